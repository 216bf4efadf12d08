/** Takes the tab bar's place while messages are being chosen or moved. */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ButtonOutline, ButtonSolid } from "@/design/Button";
import { ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import {
  areThereEntriesForShownMessageListCategorySelector,
  isArchivingDisabledSelector,
  isArchivingInProcessingModeSelector,
  isArchivingInSchedulingModeSelector
} from "@/features/messages/store/archiving";
import {
  resetMessageArchivingAction,
  startProcessingMessageArchivingAction
} from "@/features/messages/store/archivingActions";
import { shownMessageCategorySelector } from "@/features/messages/store/paginated";
import { I18n } from "@/i18n/engine";
import { useZelvoTabNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useBottomTabNavigatorStyle } from "@/ui/hooks/useBottomTabNavigatorStyle";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";

export const ArchiveRestoreBar = () => {
  const { dispatch, getState } = useZelvoStore();
  const navigation = useZelvoTabNavigation();
  const tabBarStyle = useBottomTabNavigatorStyle();
  const isDisabled = useZelvoSelector(isArchivingDisabledSelector);
  useHardwareBackButton(() => {
    if (isArchivingInSchedulingModeSelector(getState())) {
      dispatch(resetMessageArchivingAction(undefined));
      return true;
    }
    return isArchivingInProcessingModeSelector(getState());
  });
  useEffect(() => {
    navigation.setOptions({
      tabBarStyle: [tabBarStyle, { display: isDisabled ? "flex" : "none" }] as never
    });
  }, [navigation, tabBarStyle, isDisabled]);
  return !isDisabled && <ArchiveRestoreCTAs />;
};

const ArchiveRestoreCTAs = () => {
  const theme = useZelvoTheme();
  const { dispatch } = useZelvoStore();
  const { bottom } = useSafeAreaInsets();
  const category = useZelvoSelector(shownMessageCategorySelector);
  const hasEntries = useZelvoSelector(state =>
    areThereEntriesForShownMessageListCategorySelector(state, category)
  );
  const isProcessing = useZelvoSelector(isArchivingInProcessingModeSelector);
  return (
    <View
      style={[
        styles.bar,
        {
          paddingBottom: 8 + bottom,
          backgroundColor: ZelvoColors[theme["appBackground-primary"]]
        }
      ]}
    >
      <View style={styles.half}>
        <ButtonOutline
          fullWidth
          label="Annulla"
          onPress={() => dispatch(resetMessageArchivingAction(undefined))}
        />
      </View>
      <View style={styles.half}>
        <ButtonSolid
          fullWidth
          label={
            category === "ARCHIVE"
              ? I18n.t("messages.cta.unarchive")
              : I18n.t("messages.cta.archive")
          }
          disabled={!hasEntries}
          loading={isProcessing}
          onPress={() => dispatch(startProcessingMessageArchivingAction())}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    flexWrap: "wrap",
    gap: 8,
    paddingTop: 8,
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  },
  // all of the row where a label needs more
  half: { flexGrow: 1, minWidth: "45%" }
});
