import { StyleSheet, View } from "react-native";
import { Avatar, type AvatarProps } from "@/design/Avatar";
import { ZelvoVisualCostants } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import { Tag } from "@/design/Tag";
import { H3, H6, LabelSmallAlt } from "@/design/Text";
import { LightCard } from "@/features/wallet/components/LightCard";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { format } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { VarekCardSvgBackground } from "./TicketBackground";

interface VarekCardProps {
  name: string;
  /** the initiative's logo */
  avatarSource: AvatarProps["logoUri"];
  /** still available, in cents */
  amount: number;
  expireDate: Date;
  /** the citizen has left it: neither amount nor date mean anything to them */
  isRemoved?: boolean;
  /** it can't be spent now */
  isPaused?: boolean;
}

/** the same in every language */
const AVAILABLE = "Disponibile";

/** The face of an initiative that the citizen has joined. */
export const VarekCard = ({
  name,
  avatarSource,
  amount,
  expireDate,
  isRemoved = false,
  isPaused = false
}: VarekCardProps) => (
  <LightCard style={styles.card}>
    <VarekCardSvgBackground />
    <View style={styles.content}>
      <View>
        <View style={styles.header}>
          <H6 color="blueItalia-850" numberOfLines={1} ellipsizeMode="tail" style={styles.name}>
            {name}
          </H6>
          {/* in sight under the next card of a stack, too */}
          {isRemoved ? (
            <View>
              <Tag variant="error" text={I18n.t("bonusCard.removed")} />
            </View>
          ) : (
            <Avatar size="small" logoUri={avatarSource} />
          )}
        </View>
        {!isRemoved && (
          <>
            <VSpacer size={16} />
            {isPaused ? (
              <Tag variant="info" text={I18n.t("bonusCard.paused")} />
            ) : (
              <>
                <LabelSmallAlt>{AVAILABLE}</LabelSmallAlt>
                <H3 color="zodeRedavi-500">{formatNumberCentsToAmount(amount, true, "right")}</H3>
              </>
            )}
          </>
        )}
      </View>
      {!isRemoved && (
        <LabelSmallAlt color="blueItalia-850">
          {I18n.t("bonusCard.validUntil", { endDate: format(expireDate, "MM/YY") })}
        </LabelSmallAlt>
      )}
    </View>
  </LightCard>
);

const styles = StyleSheet.create({
  card: { aspectRatio: 1.6 },
  content: {
    flex: 1,
    justifyContent: "space-between",
    paddingTop: 12,
    paddingRight: 12,
    paddingBottom: 16,
    paddingLeft: 16
  },
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 8,
    minHeight: ZelvoVisualCostants.avatarSizeSmall
  },
  name: { width: "80%", flexShrink: 1 }
});
