/** Whether a signature is what the citizen's own device says of the backend's own files. */
import { isRecord } from "@/core/collections";
import { isDeepEqual } from "@/core/equality";
import type { SignatureCheck } from "@/core/signing/verify";
import type { SignatureField } from "@/features/kesto/api/records";
import { signChallenge, tosChallenge } from "./challenges";
import { fieldsOf, type Template } from "./documents";
import { clauses, templates } from "./dossier";
import type { KestoState, SignableDocument, SignatureRequest } from "./state";

const METHOD_AND_ADDRESS = ["x-tallix-lollipop-original-method", "x-tallix-lollipop-original-url"];
const TOS = "x-tallix-lollipop-custom-tos-challenge";
const SIGN = "x-tallix-lollipop-custom-sign-challenge";

interface Signing {
  body: Readonly<Record<string, unknown>> | undefined;
  request: SignatureRequest;
  check: SignatureCheck;
  own: KestoState;
  header: (name: string) => string | undefined;
  contentOf: (document: SignableDocument) => Promise<Uint8Array>;
}

/** The fields chosen on a document, if they are its own and none is missing that must be signed. */
const chosenFields = (chosen: unknown, template: Template) => {
  const all = fieldsOf(template);
  const fields = Array.isArray(chosen)
    ? chosen.map(field => all.find(own => isDeepEqual(own, field)))
    : [undefined];
  const isWhole = all.every(field => field.clause.type === "OPTIONAL" || fields.includes(field));
  return isWhole && new Set(fields).size === fields.length && !fields.includes(undefined)
    ? (fields as ReadonlyArray<SignatureField>) // none is missing
    : undefined;
};

const refusal = (status: 400 | 403, detail: string) => ({ status, detail });

/** Takes the nonce, and notes what was signed, when nothing is wrong. */
export const faultOfSigning = async ({ body, request, check, own, header, contentOf }: Signing) => {
  if (request.status !== "WAIT_FOR_SIGNATURE" || request.expiresAt < Date.now()) {
    return refusal(400, "The request doesn't wait for a signature");
  }
  const acceptance = isRecord(body?.qtsp_clauses) ? body.qtsp_clauses : {};
  const nonce = String(acceptance.nonce);
  const known = own.nonces.get(nonce);
  if (known?.fiscalCode !== request.fiscalCode || known.isTaken) {
    return refusal(400, "The nonce isn't the citizen's, or is taken");
  }
  if (
    check.kind !== "valid" ||
    !isDeepEqual(
      check.signatures.map(({ covered }) => covered),
      [METHOD_AND_ADDRESS, [TOS], [SIGN]]
    ) ||
    check.signatures.some(signature => signature.nonce !== nonce)
  ) {
    return refusal(403, "The device key must sign the request and both challenges with the nonce");
  }

  const address = Buffer.from(String(acceptance.filled_document_url), "base64").toString("utf8");
  const filled = own.filledDocuments.get(address.slice(address.lastIndexOf("/") + 1));
  if (filled?.fiscalCode !== request.fiscalCode || filled.readsUntilReady > 0) {
    return refusal(400, "The provider's document isn't the citizen's, or isn't ready");
  }
  if (!isDeepEqual(acceptance.accepted_clauses, clauses)) {
    return refusal(400, "Not all clauses are accepted");
  }
  if (header(TOS) !== tosChallenge(nonce, filled.content, clauses)) {
    return refusal(400, "The challenge of the clauses is another one");
  }

  const selections = Array.isArray(body?.documents_to_sign) ? body.documents_to_sign : [];
  const signed = await Promise.all(
    request.documents.map(async document => ({
      content: await contentOf(document),
      fields: chosenFields(
        selections.find(selection => selection?.document_id === document.id)?.signature_fields,
        templates[document.template]
      )
    }))
  );
  const complete = signed.flatMap(({ content, fields }) => (fields ? [{ content, fields }] : []));
  if (complete.length < signed.length || selections.length !== signed.length) {
    return refusal(400, "The chosen fields aren't those of the documents");
  }
  if (header(SIGN) !== signChallenge(complete)) {
    return refusal(400, "The challenge of the documents is another one");
  }
  known.isTaken = true;
  request.signedClauses = complete.flatMap(({ fields }) => fields.map(({ clause }) => clause));
  return undefined;
};
