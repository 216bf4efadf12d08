import { Fragment } from "react";
import { ScrollView } from "react-native";
import * as pot from "@/core/pot";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { ZelvoToast } from "@/design/toasts";
import { AvailableBonusItem } from "@/features/bonus/components/AvailableBonusItem";
import { useBonusHandlers } from "@/features/bonus/hooks/useBonusHandlers";
import {
  allAvailableBonusTypesSelector,
  isAvailableBonusLoadingSelector,
  isAvailableBonusNoneErrorSelector,
  supportedAvailableBonusSelector
} from "@/features/bonus/store/availableBonuses";
import { loadAvailableBonuses } from "@/features/bonus/store/bonusActions";
import { I18n } from "@/i18n/engine";
import { openAppStoreUrl } from "@/navigation/links/openLink";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { os } from "@/platform/os";
import { actionWithAlert } from "@/ui/classic/actionWithAlert";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { GenericErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

const offerUpdate = () => {
  const storeName = os.isIos ? "App Store" : "Play Store";
  actionWithAlert({
    title: I18n.t("titleUpdateAppAlert"),
    body: I18n.t("messageUpdateAppAlert", { storeName }),
    cancelText: I18n.t("global.buttons.cancel"),
    confirmText: I18n.t("openStore", { storeName }),
    onConfirmAction: () => openAppStoreUrl(() => ZelvoToast.error(I18n.t("msgErrorUpdateApp")))
  });
};

const BonusList = () => {
  const bonuses = useZelvoSelector(supportedAvailableBonusSelector);
  const handlers = useBonusHandlers(bonuses, ZelvoToast.show);
  return bonuses
    .filter(({ id_type, visibility }) => visibility === "visible" || handlers.has(id_type))
    .map((bonus, index) => {
      const start = handlers.get(bonus.id_type);
      return (
        <Fragment key={bonus.id_type}>
          {index > 0 && <Divider />}
          <AvailableBonusItem
            bonusItem={bonus}
            state={start ? "active" : "incoming"}
            onPress={start ?? offerUpdate}
          />
        </Fragment>
      );
    });
};

export const AvailableBonusScreen = () => {
  const dispatch = useZelvoDispatch();
  const { goBack } = useZelvoNavigation();
  const isLoading = useZelvoSelector(isAvailableBonusLoadingSelector);
  const hasFailed = useZelvoSelector(isAvailableBonusNoneErrorSelector);
  const hasNone = useZelvoSelector(state => pot.isNone(allAvailableBonusTypesSelector(state)));
  const load = () => dispatch(loadAvailableBonuses.request());
  useOnFirstRender(() => {
    if (hasNone && !isLoading) {
      load();
    }
  });
  return (
    <LoadingSpinnerOverlay isLoading={isLoading}>
      {hasFailed ? (
        <GenericErrorComponent subText=" " onRetry={load} onCancel={goBack} />
      ) : (
        <BaseScreenComponent
          goBack
          headerTitle={I18n.t("bonus.bonusList.title")}
          contextualHelpMarkdown={{
            title: "bonus.bonusList.contextualHelp.title",
            body: "bonus.bonusList.contextualHelp.body"
          }}
          faqCategories={["bonus_available_list"]}
        >
          <ScrollView contentContainerStyle={ZelvoStyles.horizontalContentPadding}>
            <BonusList />
          </ScrollView>
          <FooterWithButtons
            type="SingleButton"
            primary={{
              type: "Outline",
              buttonProps: { label: I18n.t("global.buttons.cancel"), onPress: goBack }
            }}
          />
        </BaseScreenComponent>
      )}
    </LoadingSpinnerOverlay>
  );
};
