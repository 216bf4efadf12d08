import type { ComponentType } from "react";
import type { GlobalState } from "@/app/root/state";
import { ButtonSolid } from "@/design/Button";
import { isCdcEnabledSelector, isDODEnabledSelector } from "@/features/bonus/store/bonus";
import { CdcServiceCta } from "@/features/cultureCard/components/CdcServiceCta";
import {
  isKorvelAppVersionSupportedSelector,
  isKorvelEnabledSelector
} from "@/features/korvel/store/korvel";
import type { SERVICES_ROUTES } from "@/features/services/store/routes";
import { I18n } from "@/i18n/engine";
import { openAppStoreUrl } from "@/navigation/links/openLink";
import type { ScreenParams } from "@/navigation/service/screens";
import { useZelvoSelector } from "@/ui/hooks/store";
import { DodServiceCta } from "./DodServiceCta";
import { KorvelServiceCta } from "./KorvelServiceCta";

type ServiceDetail = ScreenParams<typeof SERVICES_ROUTES.SERVICE_DETAIL>;

interface Flow {
  readonly isEnabled: (state: GlobalState) => boolean;
  readonly isSupported: (state: GlobalState) => boolean;
  readonly Cta?: ComponentType<ServiceDetail>;
}

/** Not named by the service itself: the catalogue of bonuses tells which service has it. */
export const CULTURE_CARD_FLOW = "cdc";

const flows = new Map<string, Flow>([
  [
    CULTURE_CARD_FLOW,
    { isEnabled: isCdcEnabledSelector, isSupported: () => true, Cta: CdcServiceCta }
  ],
  ["dod", { isEnabled: isDODEnabledSelector, isSupported: () => true, Cta: DodServiceCta }],
  [
    "korvel",
    {
      isEnabled: isKorvelEnabledSelector,
      isSupported: isKorvelAppVersionSupportedSelector,
      Cta: KorvelServiceCta
    }
  ]
]);

const UpdateAppCta = () => {
  const label = I18n.t("btnUpdateApp");
  return (
    <ButtonSolid
      fullWidth
      label={label}
      accessibilityLabel={label}
      onPress={() => openAppStoreUrl()}
    />
  );
};

/** Of a service that stands for a part of the app: an app that is too old for it has to be updated. */
export const ServiceSpecialAction = ({
  customSpecialFlowOpt: name,
  ...service
}: ServiceDetail & { customSpecialFlowOpt: string | undefined }) => {
  const flow = name === undefined ? undefined : flows.get(name);
  const isEnabled = useZelvoSelector(state => flow?.isEnabled(state) ?? name !== undefined);
  const isSupported = useZelvoSelector(state => flow?.isSupported(state) ?? false);
  if (!isEnabled) {
    return null;
  }
  if (!isSupported) {
    return <UpdateAppCta />;
  }
  return flow?.Cta && <flow.Cta {...service} />;
};
