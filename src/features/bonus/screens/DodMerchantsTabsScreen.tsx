/** The frame of the second search for shops, which has only its filters yet. */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { DodMerchantsFilters } from "@/features/bonus/components/merchants/DodMerchantsFilters";
import { I18n } from "@/i18n/engine";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { BottomTopAnimation, useLightModal } from "@/ui/LightModal";

export const DodMerchantsTabsScreen = () => {
  const { showAnimatedModal, hideModal } = useLightModal();
  // the filters go with their screen
  useFocusEffect(useCallback(() => hideModal, [hideModal]));
  return (
    <BaseScreenComponent
      goBack
      headerTitle={I18n.t("bonus.dod.merchantsList.navigationTitle")}
      contextualHelp={emptyContextualHelp}
      customRightIcon={{
        iconName: "search",
        accessibilityLabel: I18n.t("global.buttons.search"),
        onPress: () =>
          showAnimatedModal(
            <DodMerchantsFilters onClose={hideModal} onConfirm={() => undefined} />,
            BottomTopAnimation
          )
      }}
    />
  );
};
