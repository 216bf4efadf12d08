import { call, put, select } from "typed-redux-saga";
import { getError } from "@/core/errors";
import * as pot from "@/core/pot";
import { drawSignatureField, parsePdfAsBase64 } from "@/features/kesto/drawing";
import { kestoSignatureFieldDrawingSelector } from "@/features/kesto/store/documents";
import { kestoDocumentSignatureFields } from "@/features/kesto/store/kestoActions";

/** Each field is drawn on the bare document, which is kept for the next field. */
export function* handleDrawSignatureBox({
  payload: { uri, attrs }
}: ReturnType<typeof kestoDocumentSignatureFields.request>) {
  const { success, failure } = kestoDocumentSignatureFields;
  try {
    const before = pot.toUndefined(yield* select(kestoSignatureFieldDrawingSelector));
    const rawBase64 = before?.uri === uri ? before.rawBase64 : yield* call(parsePdfAsBase64, uri);
    const { drawnBase64, signaturePage } = yield* call(drawSignatureField, rawBase64, attrs);
    yield* put(success({ rawBase64, uri, drawnBase64, signaturePage: signaturePage + 1 }));
  } catch (error) {
    yield* put(failure(getError(error)));
  }
}
