import type { GlobalState } from "@/app/root/state";
import { ButtonSolid } from "@/design/Button";
import { isDODEnabledSelector } from "@/features/bonus/store/bonus";
import {
  isKorvelAppVersionSupportedSelector,
  isKorvelEnabledSelector
} from "@/features/korvel/store/korvel";
import { I18n } from "@/i18n/engine";
import { openAppStoreUrl } from "@/navigation/links/openLink";
import { useZelvoSelector } from "@/ui/hooks/store";

interface Flow {
  readonly isEnabled: (state: GlobalState) => boolean;
  readonly isSupported: (state: GlobalState) => boolean;
}

const flows = new Map<string, Flow>([
  ["dod", { isEnabled: isDODEnabledSelector, isSupported: () => true }],
  [
    "korvel",
    { isEnabled: isKorvelEnabledSelector, isSupported: isKorvelAppVersionSupportedSelector }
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
  customSpecialFlowOpt: name
}: {
  customSpecialFlowOpt: string | undefined;
}) => {
  const needsUpdate = useZelvoSelector(state => {
    const flow = name && flows.get(name);
    return flow ? flow.isEnabled(state) && !flow.isSupported(state) : name !== undefined;
  });
  return needsUpdate && <UpdateAppCta />;
};
