import { memo } from "react";
import { StyleSheet } from "react-native";
import { ZelvoVisualCostants } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { FooterActions } from "@/design/FooterActions";
import { useFooterActionsMeasurements } from "@/design/footerMeasurements";
import type { Consent, ConsentsResponseDTO } from "@/features/fims/api/records";
import { useFimsHistoryExport } from "@/features/fims/hooks/useFimsHistoryExport";
import { isFimsHistoryExportingSelector } from "@/features/fims/store/history";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector } from "@/ui/hooks/store";
import { PagedList } from "@/ui/PagedList";
import { FimsHistoryHeaderComponent } from "./FimsHistoryHeaderComponent";
import { FimsHistoryListItem } from "./FimsHistoryListItem";
import { LoadingFimsHistoryItemsFooter } from "./FimsHistoryLoaders";

/** Drawn once, whatever the list does around it. */
const Row = memo(FimsHistoryListItem);
const renderRow = ({ item }: { item: Consent }) => <Row item={item} />;
const Separator = memo(() => <Divider />);

export const FimsHistoryNonEmptyContent = ({
  consents,
  isLoading,
  fetchMore,
  onRetry
}: {
  consents: ConsentsResponseDTO | undefined;
  isLoading: boolean;
  fetchMore: () => void;
  onRetry: (() => void) | false | undefined;
}) => {
  const { footerActionsMeasurements, handleFooterActionsMeasurements } =
    useFooterActionsMeasurements();
  const isExporting = useZelvoSelector(isFimsHistoryExportingSelector);
  const { handleExportOnPress } = useFimsHistoryExport();
  const items = consents?.items ?? [];
  return (
    <>
      <PagedList
        testID="accesses"
        data={items}
        keyExtractor={({ id }) => id}
        renderItem={renderRow}
        ItemSeparatorComponent={Separator}
        ListHeaderComponent={FimsHistoryHeaderComponent}
        ListFooterComponent={
          isLoading ? (
            <LoadingFimsHistoryItemsFooter showFirstDivider={items.length > 0} />
          ) : undefined
        }
        contentContainerStyle={[
          styles.content,
          { paddingBottom: footerActionsMeasurements.safeBottomAreaHeight }
        ]}
        held={consents}
        isBusy={isLoading}
        onEnd={fetchMore}
        onRetry={onRetry}
      />
      {(items.length > 0 || !isLoading) && (
        <FooterActions
          onMeasure={handleFooterActionsMeasurements}
          actions={{
            type: "SingleButton",
            primary: {
              label: I18n.t("FIMS.history.exportData.CTA"),
              loading: isExporting,
              onPress: handleExportOnPress
            }
          }}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault }
});
