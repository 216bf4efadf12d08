/** How a receipt looks: what was paid on a torn-off paper, and below it a card that tells of the transaction. */
import { Fragment, type PropsWithChildren, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { ZelvoRadiusScale, ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { Divider } from "@/design/Divider";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ListItemTransaction } from "@/design/listItems/ListItemTransaction";
import { Skeleton } from "@/design/Skeleton";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body, H3, H6 } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { ReceiptTornEdgeSvg } from "./ReceiptTornEdgeSvg";

/** less than the height of the shortest receipt; `STEPS` of them are more than any screen's */
const STEP = 160;
const STEPS = 8;

/** A shadow doesn't lengthen the page, as a view would. A single large one would cost phones much memory. */
const groundBelow = (color: string) =>
  Array.from({ length: STEPS }, (_, step) => `0 ${(step + 1) * STEP}px ${color}`).join(", ");

/** `children`: the card, and what stands below it. */
export const ReceiptPaper = ({ paper, children }: PropsWithChildren<{ paper: ReactNode }>) => {
  const theme = useZelvoTheme();
  const ground = ZelvoColors[theme["appBackground-secondary"]];
  return (
    <View style={{ backgroundColor: ground, boxShadow: groundBelow(ground) }}>
      <View style={{ backgroundColor: ZelvoColors[theme["appBackground-primary"]] }}>
        <ContentWrapper>
          <VSpacer size={16} />
          {paper}
        </ContentWrapper>
      </View>
      <ReceiptTornEdgeSvg width="100%" height={24} preserveAspectRatio="xMinYMax slice" />
      <VSpacer size={16} />
      <ContentWrapper>{children}</ContentWrapper>
    </View>
  );
};

/** `totalAmount`: formatted */
export const ReceiptTotalAmount = ({
  totalAmount,
  loading
}: {
  totalAmount?: string;
  loading: boolean;
}) => {
  const theme = useZelvoTheme();
  return (
    <View style={styles.total}>
      <H6 color={theme["textBody-tertiary"]}>{I18n.t("transaction.details.totalAmount")}</H6>
      {loading ? (
        <Skeleton width={72} height={34} radius={8} />
      ) : (
        totalAmount && <H3 color={theme["textHeading-default"]}>{totalAmount}</H3>
      )}
    </View>
  );
};

/** What the provider took, if that is known. `fee`: formatted */
export const FeeAmountSection = ({
  fee,
  pspName,
  loading
}: {
  fee?: string;
  pspName?: string;
  loading: boolean;
}) => {
  if (loading) {
    return (
      <>
        <Skeleton width="100%" height={16} radius={8} />
        <VSpacer size={8} />
        <Skeleton width="60%" height={16} radius={8} />
      </>
    );
  }
  return (
    fee && (
      <Body>
        {I18n.t("transaction.details.totalFee")} <Body weight="Medium">{fee}</Body>{" "}
        {pspName
          ? I18n.t("transaction.details.totalFeePsp", { pspName })
          : I18n.t("transaction.details.totalFeeNoPsp")}
      </Body>
    )
  );
};

/** `loadingRows`: how many rows are still to come */
export const ReceiptInfoCard = ({
  loadingRows = 0,
  children
}: PropsWithChildren<{ loadingRows?: number }>) => {
  const background = ZelvoColors[useZelvoTheme()["appBackground-primary"]];
  return (
    <View style={[styles.card, { backgroundColor: background }]}>
      <ListItemHeader label={I18n.t("transaction.details.info.title")} />
      {[...Array(loadingRows).keys()].map(row => (
        <Fragment key={row}>
          {row > 0 && <Divider />}
          <ListItemTransaction isLoading title="" subtitle="" />
        </Fragment>
      ))}
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  total: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    alignItems: "center"
  },
  card: {
    borderRadius: ZelvoRadiusScale[1],
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  }
});
