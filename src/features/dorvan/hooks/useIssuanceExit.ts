import { useRoute } from "@react-navigation/native";
import { CREDENTIALS_MAP, trackDorvanExit } from "@/features/dorvan/analytics";
import { useCredentialIssuance } from "@/features/dorvan/credentialIssuance";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useDorvanDismissalDialog } from "./useDorvanDismissalDialog";

/** The only way out of a document's issuance: the header's back and the given function ask first. */
export const useIssuanceExit = (credentialType: string, canLeave = true) => {
  const issuance = useCredentialIssuance();
  const { name } = useRoute();
  const { show } = useDorvanDismissalDialog(() => {
    issuance.send({ type: "close" });
    trackDorvanExit({ exit_page: name, credential: CREDENTIALS_MAP[credentialType] });
  });
  useHeaderSecondLevel({ title: "", canGoBack: canLeave, goBack: show });
  return show;
};
