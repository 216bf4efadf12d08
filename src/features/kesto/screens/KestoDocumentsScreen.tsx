import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useState } from "react";
import { isDeepEqual } from "@/core/equality";
import { trackKestoDocOpeningSuccess } from "@/features/kesto/analytics";
import { DocumentToSign } from "@/features/kesto/components/DocumentToSign";
import { GenericErrorComponent } from "@/features/kesto/components/ErrorComponent";
import { useDocumentFile } from "@/features/kesto/hooks/useDocumentFile";
import { useKestoAbortSignatureFlow } from "@/features/kesto/hooks/useKestoAbortSignatureFlow";
import {
  getOptionalSignatureFields,
  getRequiredSignatureFields,
  selectionOf
} from "@/features/kesto/signatureFields";
import { kestoDocumentSignaturesSelector } from "@/features/kesto/store/documents";
import {
  kestoClearStateRequest,
  kestoUpdateDocumentSignaturesRequest
} from "@/features/kesto/store/kestoActions";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import {
  kestoEnvironmentSelector,
  kestoSignatureDetailDocumentsSelector,
  kestoSignatureRequestIdSelector
} from "@/features/kesto/store/signatureRequest";
import { I18n } from "@/i18n/engine";
import {
  useReplaceNavigator,
  useScreenParams,
  useZelvoNavigation
} from "@/navigation/service/hooks";
import { isWayBack } from "@/navigation/service/screens";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { LoadingComponent } from "@/ui/LoadingComponent";

/** Each document of the request has its choice before the citizen can sign any. */
const useSelection = () => {
  const { dispatch, getState } = useZelvoStore();
  const documents = useZelvoSelector(kestoSignatureDetailDocumentsSelector);
  useEffect(() => {
    const before = kestoDocumentSignaturesSelector(getState());
    for (const document of documents) {
      const selection = selectionOf(document, before);
      if (!before.some(entry => isDeepEqual(entry, selection))) {
        dispatch(kestoUpdateDocumentSignaturesRequest(selection));
      }
    }
  }, [dispatch, getState, documents]);
};

/** One of the documents to sign, as the citizen reads it. */
export const KestoDocumentsScreen = () => {
  const { currentDoc = 0 } = useScreenParams(KESTO_ROUTES.DOCUMENTS) ?? {};
  const navigation = useZelvoNavigation();
  const replaceNavigator = useReplaceNavigator();
  const { dispatch } = useZelvoStore();
  const document = useZelvoSelector(kestoSignatureDetailDocumentsSelector)[currentDoc];
  const signatureRequestId = useZelvoSelector(kestoSignatureRequestIdSelector);
  const environment = useZelvoSelector(kestoEnvironmentSelector);
  const { file, hasFailed, failureTexts, isOutdated, retry, onUnreadable } = useDocumentFile(
    document?.url
  );
  const [place, setPlace] = useState({ page: 1, digest: "" });
  const { present, bottomSheet } = useKestoAbortSignatureFlow();

  useSelection();
  useHeaderSecondLevel({
    title: I18n.t("features.kesto.title"),
    supportRequest: true,
    contextualHelp: emptyContextualHelp
  });
  useEffect(
    () =>
      navigation.addListener("beforeRemove", ({ data }) => {
        if (currentDoc === 0 && isWayBack(data.action)) {
          dispatch(kestoClearStateRequest());
        }
      }),
    [navigation, dispatch, currentDoc]
  );
  useFocusEffect(
    useCallback(() => {
      if (document) {
        const fields = document.metadata.signature_fields;
        trackKestoDocOpeningSuccess(
          currentDoc + 1,
          getRequiredSignatureFields(fields).length,
          getOptionalSignatureFields(fields).length,
          environment
        );
      }
    }, [document, currentDoc, environment])
  );

  // the router tells what became of the request
  useWhenInFront(isOutdated, () =>
    replaceNavigator(KESTO_ROUTES.MAIN, {
      screen: KESTO_ROUTES.ROUTER,
      params: { signatureRequestId }
    })
  );
  const content = () => {
    if (hasFailed) {
      return (
        <GenericErrorComponent {...failureTexts} isHeaderVisible retry assistance onPress={retry} />
      );
    }
    if (!document || !file) {
      return <LoadingComponent />;
    }
    const { digest } = file;
    return (
      <DocumentToSign
        document={document}
        currentDoc={currentDoc}
        file={file}
        // a text that has replaced the one read so far is read from its beginning
        page={[place.digest === digest ? place.page : 1, page => setPlace({ page, digest })]}
        onCancel={present}
        onError={onUnreadable}
      />
    );
  };
  return (
    <>
      {content()}
      {bottomSheet}
    </>
  );
};
