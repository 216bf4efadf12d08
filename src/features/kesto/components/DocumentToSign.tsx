import { FooterWithButtons } from "@/design/BlockButtons";
import { trackKestoSigningDoc } from "@/features/kesto/analytics";
import type { DocumentDetailView } from "@/features/kesto/api/records";
import { useKestoNoSignatureFields } from "@/features/kesto/hooks/useKestoNoSignatureFields";
import { getSignatureFieldsLength } from "@/features/kesto/signatureFields";
import { kestoDocumentRead } from "@/features/kesto/store/kestoActions";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { kestoEnvironmentSelector } from "@/features/kesto/store/signatureRequest";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { PagedDocument, useDocumentPages } from "./useDocumentPages";

interface DocumentToSignProps {
  document: DocumentDetailView;
  currentDoc: number;
  file: { readonly path: string; readonly digest: string };
  /** the page that shows, from 1, and how another one does */
  page: readonly [number, (page: number) => void];
  onCancel: () => void;
  /** it can't be drawn, so nobody can sign it */
  onError: () => void;
}

/** A document that is there, page by page; its signature comes after the last. */
export const DocumentToSign = ({
  document,
  currentDoc,
  file: { path, digest },
  page,
  onCancel,
  onError
}: DocumentToSignProps) => {
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();
  const environment = useZelvoSelector(kestoEnvironmentSelector);
  const { currentPage, totalPages, turnTo, bar, pages } = useDocumentPages(currentDoc, page);
  const { present, bottomSheet } = useKestoNoSignatureFields({ currentDoc });
  const hasRead = currentPage === totalPages;

  const toSignature = () => {
    dispatch(kestoDocumentRead({ document_id: document.id, digest }));
    if (getSignatureFieldsLength(document) > 0) {
      trackKestoSigningDoc(environment);
      navigation.push(KESTO_ROUTES.SIGNATURE_FIELDS, { documentId: document.id, currentDoc });
    } else {
      present();
    }
  };
  return (
    <>
      {bar}
      <PagedDocument
        {...pages}
        source={path}
        accessibilityLabel={document.metadata.title}
        onError={onError}
      />
      <FooterWithButtons
        type="TwoButtonsInlineThird"
        primary={{
          type: "Outline",
          buttonProps: {
            label: I18n.t("features.kesto.documents.footer.cancel"),
            onPress: onCancel
          }
        }}
        secondary={
          hasRead
            ? {
                type: "Solid",
                buttonProps: {
                  label: I18n.t("features.kesto.documents.footer.continue"),
                  onPress: toSignature
                }
              }
            : {
                type: "Outline",
                buttonProps: {
                  label: I18n.t("global.buttons.continue"),
                  disabled: totalPages === undefined,
                  onPress: () => totalPages && turnTo(totalPages)
                }
              }
        }
      />
      {bottomSheet}
    </>
  );
};
