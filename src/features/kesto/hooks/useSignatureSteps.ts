import { trackKestoStartSignature } from "@/features/kesto/analytics";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import {
  kestoEnvironmentSelector,
  kestoSignatureDetailDocumentsSelector
} from "@/features/kesto/store/signatureRequest";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";

/** What follows once a document is dealt with. `currentDoc`: its place in the request, from 0 */
export const useSignatureSteps = (currentDoc: number) => {
  const navigation = useZelvoNavigation();
  const environment = useZelvoSelector(kestoEnvironmentSelector);
  const isLast = currentDoc >= useZelvoSelector(kestoSignatureDetailDocumentsSelector).length - 1;
  return {
    isLast,
    goOn: () => {
      if (isLast) {
        trackKestoStartSignature(environment);
        navigation.navigate(KESTO_ROUTES.MAIN, { screen: KESTO_ROUTES.USER_DATA_SHARE });
      } else {
        navigation.push(KESTO_ROUTES.DOCUMENTS, { currentDoc: currentDoc + 1 });
      }
    }
  };
};
