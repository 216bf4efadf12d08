/** The sheet with an operation's details, which are loaded each time that it opens. */
import { useCallback, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import * as pot from "@/core/pot";
import { ButtonOutline } from "@/design/Button";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import type { OperationDTO, OperationListDTO } from "@/features/varek/api/timeline";
import { Skeleton } from "@/features/varek/components/Skeleton";
import { OperationWithDetails } from "@/features/varek/operations";
import { varekTimelineDetailsSelector } from "@/features/varek/store/initiative";
import { varekTimelineDetailsGet } from "@/features/varek/store/initiativeActions";
import { VarekConfigurationRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { H3 } from "@/ui/classic/Text";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";
import { TimelineDiscountTransactionDetailsComponent } from "./TimelineDiscountTransactionDetailsComponent";
import { TimelineRefundDetailsComponent } from "./TimelineRefundDetailsComponent";
import { TimelineTransactionDetailsComponent } from "./TimelineTransactionDetailsComponent";

const texts = "varek.initiative.operationDetails";
const SHEET_PADDING = 150;
const ROWS = ["first", "second", "third", "fourth", "fifth", "sixth"];

interface Opened {
  readonly id: string;
  readonly type: OperationWithDetails;
}

/** Header and content read the details themselves: the screen below needn't be drawn anew. */
const useDetails = (opened: Opened | undefined) => {
  const details = useZelvoSelector(varekTimelineDetailsSelector);
  const held = pot.toUndefined(details);
  return {
    hasFailed: pot.isError(details),
    operation: held && held.operationId === opened?.id ? held : undefined
  };
};

const SheetTitle = ({ opened }: { opened: Opened | undefined }) => {
  const { hasFailed, operation } = useDetails(opened);
  return (
    <View style={styles.title}>
      {opened &&
        !hasFailed &&
        (operation ? (
          <H3 role="heading">{I18n.t(`${texts}.title.${opened.type}`)}</H3>
        ) : (
          <Skeleton width={100} height={21} />
        ))}
    </View>
  );
};

const ContentSkeleton = () =>
  ROWS.map(row => (
    <View key={row} style={styles.loadingRow}>
      <Skeleton width={100} height={21} />
      <Skeleton width={150} height={21} />
    </View>
  ));

const ErrorComponent = () => (
  <View style={styles.error}>
    <Pictogram name="attention" size={72} />
    <VSpacer size={24} />
    <H3 style={styles.errorText}>{I18n.t(`${texts}.errorBody`)}</H3>
  </View>
);

const Details = ({
  operation,
  onEditIban
}: {
  operation: OperationDTO;
  onEditIban: () => void;
}) => {
  switch (operation.operationType) {
    case "TRANSACTION":
    case "REVERSAL":
      return operation.operationType === "REVERSAL" || operation.channel === "RTD" ? (
        <TimelineTransactionDetailsComponent transaction={operation} />
      ) : (
        <TimelineDiscountTransactionDetailsComponent transaction={operation} />
      );
    case "PAID_REFUND":
    case "REJECTED_REFUND":
      return <TimelineRefundDetailsComponent refund={operation} onEditIban={onEditIban} />;
    default:
      return null;
  }
};

const SheetContent = ({
  opened,
  onEditIban
}: {
  opened: Opened | undefined;
  onEditIban: () => void;
}) => {
  const { hasFailed, operation } = useDetails(opened);
  if (hasFailed) {
    return <ErrorComponent />;
  }
  return operation ? (
    <Details operation={operation} onEditIban={onEditIban} />
  ) : (
    <ContentSkeleton />
  );
};

/** `present` does nothing for an operation of which there is no more to tell. */
export const useTimelineDetailsBottomSheet = (initiativeId: string) => {
  const dispatch = useZelvoDispatch();
  const [opened, setOpened] = useState<Opened>();
  const editIban = () =>
    sheet.dismiss(() =>
      NavigationService.navigate(VarekConfigurationRoutes.VAREK_CONFIGURATION_NAVIGATOR, {
        screen: VarekConfigurationRoutes.VAREK_CONFIGURATION_IBAN_ENROLLMENT,
        params: { initiativeId }
      })
    );
  const sheet = useZelvoBottomSheetAutoresizableModal(
    {
      title: <SheetTitle opened={opened} />,
      component: <SheetContent opened={opened} onEditIban={editIban} />,
      footer: (
        <View style={styles.footer}>
          <ButtonOutline
            fullWidth
            label={I18n.t("global.buttons.close")}
            onPress={() => sheet.dismiss()}
          />
        </View>
      )
    },
    SHEET_PADDING
  );
  const rise = useRef(sheet.present);
  useEffect(() => {
    rise.current = sheet.present;
  });
  // always the same: the rows of a long list hold it
  const present = useCallback(
    ({ operationId, operationType }: OperationListDTO) => {
      if (OperationWithDetails.is(operationType)) {
        setOpened({ id: operationId, type: operationType });
        dispatch(varekTimelineDetailsGet.request({ initiativeId, operationId }));
        rise.current();
      }
    },
    [dispatch, initiativeId]
  );
  return { bottomSheet: sheet.bottomSheet, dismiss: sheet.dismiss, present };
};

const styles = StyleSheet.create({
  title: { flex: 1 },
  loadingRow: { flexDirection: "row", justifyContent: "space-between", paddingVertical: 10 },
  error: { alignItems: "center", paddingVertical: 24 },
  errorText: { textAlign: "center" },
  footer: { paddingHorizontal: 24, paddingTop: 16 }
});
