export const KESTO_ROUTES = {
  MAIN: "KESTO_MAIN",
  /** Loads a request, and finds out where it leads: every way into the signing goes through here. */
  ROUTER: "KESTO_ROUTER",
  DOCUMENTS: "KESTO_DOCUMENTS",
  SIGNATURE_FIELDS: "KESTO_SIGNATURE_FIELDS",
  USER_DATA_SHARE: "KESTO_USER_DATA_SHARE",
  QTSP_TOS: "KESTO_QTSP_TOS",
  DOC_PREVIEW: "KESTO_DOC_PREVIEW",
  /** what became of the signature */
  TYP: "KESTO_TYP",
  SIGNATURE_REQUESTS: "KESTO_SIGNATURE_REQUESTS",
  /** no screen has it */
  SIGNATURE_DETAIL_REQUEST_ERROR: "KESTO_SIGNATURE_DETAIL_REQUEST_ERROR"
} as const;

declare global {
  interface ZelvoScreens {
    [KESTO_ROUTES.MAIN]: "navigator";
    /** a link may lack it */
    [KESTO_ROUTES.ROUTER]: { signatureRequestId?: string };
    [KESTO_ROUTES.DOCUMENTS]:
      | {
          /** place of the document in the request, from 0 */
          currentDoc: number;
        }
      | undefined;
    [KESTO_ROUTES.SIGNATURE_FIELDS]: { documentId: string; currentDoc: number };
    [KESTO_ROUTES.USER_DATA_SHARE]: undefined;
    [KESTO_ROUTES.QTSP_TOS]: undefined;
    [KESTO_ROUTES.DOC_PREVIEW]: { documentUrl?: string };
    [KESTO_ROUTES.TYP]: undefined;
    [KESTO_ROUTES.SIGNATURE_REQUESTS]: undefined;
  }
}
