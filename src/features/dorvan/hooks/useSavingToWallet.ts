import { trackSaveCredentialToWallet } from "@/features/dorvan/analytics";
import type { StoredCredential } from "@/features/dorvan/api/credential";
import { I18n } from "@/i18n/engine";
import { identificationRequest } from "@/session/store/identificationActions";
import { useZelvoDispatch } from "@/ui/hooks/store";

/** A document goes into the wallet only once the citizen has shown again who holds the phone. */
export const useSavingToWallet = ({ credentialType }: StoredCredential, save: () => void) => {
  const dispatch = useZelvoDispatch();
  return () => {
    trackSaveCredentialToWallet(credentialType);
    dispatch(
      identificationRequest({
        canResetPin: false,
        isValidatingTask: true,
        identificationCancelData: {
          label: I18n.t("global.buttons.cancel"),
          onCancel: () => undefined
        },
        identificationSuccessData: { onSuccess: save }
      })
    );
  };
};
