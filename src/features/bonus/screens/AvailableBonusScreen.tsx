import { Fragment, useEffect } from "react";
import { ScrollView } from "react-native";
import type { BonusAvailable } from "@/api/content/bonuses";
import * as pot from "@/core/pot";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { ZelvoToast } from "@/design/toasts";
import { AvailableBonusItem } from "@/features/bonus/components/AvailableBonusItem";
import {
  allAvailableBonusTypesSelector,
  ID_CDC_TYPE,
  ID_DOD_TYPE,
  isAvailableBonusLoadingSelector,
  isAvailableBonusNoneErrorSelector,
  serviceFromAvailableBonusSelector,
  supportedAvailableBonusSelector
} from "@/features/bonus/store/availableBonuses";
import { isCdcEnabledSelector, isDODEnabledSelector } from "@/features/bonus/store/bonus";
import { loadAvailableBonuses } from "@/features/bonus/store/bonusActions";
import { dodActivationStart } from "@/features/bonus/store/dodActions";
import { loadServiceDetail } from "@/features/services/store/detailsActions";
import { I18n } from "@/i18n/engine";
import { openAppStoreUrl } from "@/navigation/links/openLink";
import { navigateToServiceDetailsScreen } from "@/navigation/service/actions";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { os } from "@/platform/os";
import { actionWithAlert } from "@/ui/classic/actionWithAlert";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { GenericErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

const serviceOfCdcSelector = serviceFromAvailableBonusSelector(ID_CDC_TYPE);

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

/** What a press on a bonus does, by its type; none for those that the app can't start now. */
const useHandlers = (bonuses: ReadonlyArray<BonusAvailable>) => {
  const dispatch = useZelvoDispatch();
  const isDodEnabled = useZelvoSelector(isDODEnabledSelector);
  const isCdcEnabled = useZelvoSelector(isCdcEnabledSelector);
  const cdcService = useZelvoSelector(serviceOfCdcSelector);
  const cdcServiceId = isCdcEnabled
    ? bonuses.find(({ id_type }) => id_type === ID_CDC_TYPE)?.service_id
    : undefined;
  useEffect(() => {
    if (cdcServiceId) {
      dispatch(loadServiceDetail.request(cdcServiceId));
    }
  }, [dispatch, cdcServiceId]);

  const handlers = new Map<number, () => void>();
  if (isDodEnabled) {
    handlers.set(ID_DOD_TYPE, () => dispatch(dodActivationStart()));
  }
  if (isCdcEnabled) {
    handlers.set(ID_CDC_TYPE, () => {
      if (cdcService) {
        navigateToServiceDetailsScreen({ serviceId: cdcService.service_id });
        return;
      }
      ZelvoToast.show(I18n.t("bonus.cdc.serviceEntryPoint.notAvailable"));
      if (cdcServiceId) {
        // or it wouldn't be there later either
        dispatch(loadServiceDetail.request(cdcServiceId));
      }
    });
  }
  return handlers;
};

const BonusList = () => {
  const bonuses = useZelvoSelector(supportedAvailableBonusSelector);
  const handlers = useHandlers(bonuses);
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
