import type { ComponentProps } from "react";
import { WalletKeyLostError } from "@/features/dorvan/issuanceFailures";
import { dorvanLifecycleWalletReset } from "@/features/dorvan/store/dorvanActions";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { I18n } from "@/i18n/engine";
import { useReplaceNavigator } from "@/navigation/service/hooks";
import { useZelvoDispatch } from "@/ui/hooks/store";
import type { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

type Content = ComponentProps<typeof OperationResultScreenContent>;

/** What is said of a failure that concerns the wallet itself, whichever document was on its way into it. */
export const useWalletFailures = (
  issuance: { readonly send: (event: { readonly type: "add-to-wallet" | "close" }) => void },
  isStoring: boolean,
  reason: unknown
) => {
  const dispatch = useZelvoDispatch();
  const replaceWallet = useReplaceNavigator();
  const close = () => issuance.send({ type: "close" });
  const secondaryAction = { label: I18n.t("global.buttons.close"), onPress: close };
  const isKeyLost = reason instanceof WalletKeyLostError;
  return {
    WALLET_GONE: {
      pictogram: "dorvan",
      title: I18n.t(`features.dorvan.${isKeyLost ? "keyLost" : "deactivated"}.title`),
      subtitle: I18n.t(`features.dorvan.${isKeyLost ? "keyLost" : "deactivated"}.body`),
      action: {
        label: I18n.t("features.dorvan.deactivated.action"),
        onPress: () => {
          if (isKeyLost) {
            dispatch(dorvanLifecycleWalletReset());
          }
          replaceWallet(DORVAN_ROUTES.MAIN, { screen: DORVAN_ROUTES.DISCOVERY.INFO });
        }
      },
      secondaryAction
    },
    UNSUPPORTED_DEVICE: {
      pictogram: "workInProgress",
      title: I18n.t("features.dorvan.unsupportedDevice.error.title"),
      subtitle: I18n.t("features.dorvan.unsupportedDevice.error.body"),
      action: {
        label: I18n.t("features.dorvan.unsupportedDevice.error.primaryAction"),
        onPress: close
      }
    },
    NOT_STORED: {
      pictogram: "attention",
      title: I18n.t("features.dorvan.notStored.title"),
      subtitle: I18n.t("features.dorvan.notStored.body"),
      action: {
        label: I18n.t("global.buttons.retry"),
        loading: isStoring,
        onPress: () => issuance.send({ type: "add-to-wallet" })
      },
      secondaryAction: isStoring ? undefined : secondaryAction
    }
  } satisfies Record<string, Content>;
};
