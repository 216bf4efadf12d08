/** The signing backend: requests for a signature, their documents, and the trust service provider behind it. */
import { type Context, Hono } from "hono";
import {
  type Clause,
  FilledDocumentDetailView,
  Metadata,
  QtspClausesMetadataDetailView,
  SignatureDetailView,
  SignatureRequestDetailView,
  SignatureRequestList,
  type SignatureRequestStatus
} from "@/features/kesto/api/records";
import type { Citizen, Profile } from "../data/citizens";
import { type Attachment, serviceOf } from "../data/mailbox";
import { cutConnection } from "../faults";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { jsonBody, originOf, problem, type Signed, signedIn } from "../lib/http";
import { secret, ulid } from "../lib/ids";
import { button, choice } from "../lib/panel";
import { checkSignature } from "../lib/signature";
import { preferenceOf } from "../services/backend";
import { fieldsOf, type Template, writeDocument } from "./documents";
import {
  clauses,
  filledConditions,
  privacyText,
  providerDocuments,
  signedTemplate,
  templates
} from "./dossier";
import { faultOfSigning } from "./signing";
import {
  createKestoState,
  openRequest,
  type SignableDocument,
  type SignatureRequest
} from "./state";

const BASE = "/api/v1/sign";
const FILES = "/sign-files";
/** the service whose messages bring the signed documents */
const SERVICE = "anagrafe-montefiorito";
const READS_OF_LATE_DOCUMENT = 3;

const written = new Map<string, Promise<Uint8Array<ArrayBuffer>>>();
/** The same bytes each time: they are what is signed. */
const fileOf = (name: string, template: Template) => {
  const file = written.get(name) ?? writeDocument(template);
  written.set(name, file);
  return file;
};

const templateOf = ({ template, edition }: SignableDocument): Template => {
  const original: Template = templates[template];
  return {
    ...original,
    title: edition === 1 ? original.title : `${original.title}, versione ${edition}`
  };
};
const contentOf = (document: SignableDocument) =>
  fileOf(`${document.template}/${document.edition}`, templateOf(document));

/** The same text, with the signature. */
const signedCopy = async (
  document: SignableDocument,
  clauses: ReadonlyArray<Clause>,
  { name, family_name }: Profile
): Promise<Attachment> => {
  const template = templateOf(document);
  return {
    id: document.id,
    name: `${template.title}.pdf`,
    contentType: "application/pdf",
    content: await writeDocument(signedTemplate(template, `${name} ${family_name}`, clauses))
  };
};

const pdfAnswer = (c: Context, content: Uint8Array<ArrayBuffer>) =>
  c.body(content, 200, { "content-type": "application/pdf", "cache-control": "no-store" });

const base64 = (text: string) => Buffer.from(text, "utf8").toString("base64");
const iso = (time: number) => new Date(time).toISOString();

const listItem = ({ id, fiscalCode, status, createdAt, expiresAt }: SignatureRequest) => ({
  id,
  signer_id: base64(fiscalCode),
  dossier_id: `${id}DOSSIER`,
  dossier_title: "Concessione dell'orto 27",
  status,
  created_at: iso(createdAt),
  updated_at: iso(createdAt),
  expires_at: iso(expiresAt)
});

const details = (request: SignatureRequest, origin: string) => ({
  ...listItem(request),
  issuer: {
    email: "orti@comune-montefiorito.example",
    description: "Comune di Montefiorito",
    environment: "TEST" as const
  },
  documents: request.documents.map(({ id, template, name, key }) => ({
    id,
    metadata: { title: templates[template].title, signature_fields: fieldsOf(templates[template]) },
    url: `${origin}${FILES}/${id}/${name}?sig=${key}`,
    created_at: iso(request.createdAt),
    updated_at: iso(request.createdAt)
  }))
});

const requestStates = {
  WAIT_FOR_SIGNATURE: "The request waits",
  EXPIRED: "The request has expired",
  WAIT_FOR_QTSP: "The request is being processed",
  SIGNED: "The request is signed",
  REJECTED: "The provider refused the request",
  CANCELLED: "The request was withdrawn"
} satisfies Readonly<Record<SignatureRequestStatus | "EXPIRED", string>>;

const filledDocuments = {
  ready: "The provider's document is there",
  late: "The provider's document is late",
  never: "The provider's document never comes"
};

const signatureAnswers = {
  done: "The signature is taken",
  lost: "Taken, but the answer gets lost",
  failed: "The signature fails (500)"
};

export const kesto = ({ state, control, remember }: Ground) => {
  const own = remember(() => createKestoState());
  const find = (id: string) => own.requests.find(request => request.id === id);

  /** Moves a request to another state, or makes it wait anew. */
  const change = (status: keyof typeof requestStates, id = openRequest) => {
    const request = find(id);
    if (request) {
      const week = 7 * 86_400_000;
      request.status = status === "EXPIRED" ? "WAIT_FOR_SIGNATURE" : status;
      request.expiresAt = Date.now() + (status === "EXPIRED" ? -week : week);
    }
  };
  /** The provider has signed: the citizen gets the documents, if the service may write. */
  const finish = async (request: SignatureRequest, citizen: Citizen) => {
    const attachments = await Promise.all(
      request.documents.map(document =>
        signedCopy(document, request.signedClauses, citizen.profile)
      )
    );
    // meanwhile a reset may have replaced the request, or the panel moved it on
    if (!own.requests.includes(request) || request.status !== "WAIT_FOR_QTSP") {
      return;
    }
    request.status = "SIGNED";
    if (preferenceOf(citizen, serviceOf(SERVICE)).is_inbox_enabled) {
      control.deliver(
        {
          service: SERVICE,
          subject: "Documenti firmati",
          markdown:
            "Trovi in allegato i documenti dell'**orto urbano** con la tua firma. Puoi salvarli o condividerli quando vuoi.",
          thirdParty: { attachments }
        },
        request.fiscalCode
      );
    }
  };
  const documentsOf = (template: SignableDocument["template"] | undefined) =>
    (find(openRequest)?.documents ?? []).filter(
      document => template === undefined || document.template === template
    );
  /** The addresses that the app has open nothing any more; a request that is loaded anew has others. */
  const expireLinks = (template?: SignableDocument["template"]) => {
    for (const document of documentsOf(template)) {
      document.key = secret();
    }
  };
  /** At the same address there is another text. */
  const replaceDocument = (template: SignableDocument["template"]) => {
    for (const document of documentsOf(template)) {
      document.edition += 1;
    }
  };

  const routes = new Hono<Signed>()
    .get(`${BASE}/metadata`, signedIn(state), c => answer(c, Metadata, { serviceId: SERVICE }))
    .get(`${BASE}/signature-requests`, signedIn(state), c => {
      const { fiscal_code } = c.get("citizen").profile;
      const items = own.requests.filter(({ fiscalCode }) => fiscalCode === fiscal_code);
      return answer(c, SignatureRequestList, { items: items.map(listItem) });
    })
    .get(`${BASE}/signature-requests/:id`, signedIn(state), c => {
      const request = find(c.req.param("id"));
      c.header("X-Zelvo-Sign-Environment", "test");
      return request?.fiscalCode === c.get("citizen").profile.fiscal_code
        ? answer(c, SignatureRequestDetailView, details(request, originOf(c)))
        : problem(c, 404, "Not Found", { detail: "There is no such request for this citizen" });
    })
    .get(`${BASE}/qtsp/clauses`, signedIn(state), c => {
      const issuer = c.req.header("x-zelvosign-issuer-environment");
      if (issuer !== "TEST" && issuer !== "DEFAULT") {
        return problem(c, 500, "Internal Server Error", { detail: "Which issuer?" });
      }
      const nonce = secret();
      own.nonces.set(nonce, {
        fiscalCode: c.get("citizen").profile.fiscal_code,
        isTaken: false
      });
      const file = (name: string) => `${originOf(c)}${FILES}/provider/${name}`;
      return answer(c, QtspClausesMetadataDetailView, {
        clauses,
        document_url: file("condizioni"),
        privacy_url: file("privacy"),
        terms_and_conditions_url: file("condizioni"),
        privacy_text: privacyText,
        nonce
      });
    })
    .post(`${BASE}/qtsp/clauses/filled_document`, signedIn(state), async c => {
      const { document_url } = (await jsonBody(c)) ?? {};
      if (document_url !== base64(`${originOf(c)}${FILES}/provider/condizioni`)) {
        return c.body(null, 400);
      }
      const { fiscal_code, name, family_name, email } = c.get("citizen").profile;
      const id = ulid(Date.now(), own.filledDocuments.size);
      own.filledDocuments.set(id, {
        fiscalCode: fiscal_code,
        content: await writeDocument(filledConditions(`${name} ${family_name}`, email ?? "")),
        readsUntilReady: { ready: 0, late: READS_OF_LATE_DOCUMENT, never: Infinity }[
          own.filledDocument
        ]
      });
      const filled_document_url = `${originOf(c)}${FILES}/filled/${id}`;
      return answer(c, FilledDocumentDetailView, { filled_document_url }, 201);
    })
    .post(`${BASE}/signatures`, signedIn(state), async c => {
      if (own.signatureAnswer === "failed") {
        return problem(c, 500, "Internal Server Error");
      }
      const { key } = c.get("session");
      const check = await checkSignature(c, id => (id === key?.thumbprint ? key : undefined));
      const body = await jsonBody(c);
      const request = find(String(body?.signature_request_id));
      if (request?.fiscalCode !== c.get("citizen").profile.fiscal_code) {
        return problem(c, 404, "Not Found", { detail: "There is no such request" });
      }
      const fault = await faultOfSigning({
        body,
        request,
        check,
        own,
        header: name => c.req.header(name),
        contentOf
      });
      if (fault !== undefined) {
        return problem(c, fault.status, "Not signed", { detail: fault.detail });
      }
      request.status = "WAIT_FOR_QTSP";
      const detail = { id: ulid(Date.now(), own.signatures.length), status: "CREATED" } as const;
      own.signatures.push({ requestId: request.id, ...detail });
      control.later(() => finish(request, c.get("citizen")));
      return own.signatureAnswer === "lost"
        ? cutConnection(c)
        : answer(c, SignatureDetailView, {
            ...detail,
            signature_request_id: request.id,
            qtsp_signature_request_id: `QTSP-${detail.id}`,
            created_at: iso(Date.now())
          });
    })
    .get(`${FILES}/provider/:name`, async c => {
      const name = c.req.param("name");
      const template = providerDocuments[name];
      return template ? pdfAnswer(c, await fileOf(name, template)) : c.notFound();
    })
    .get(`${FILES}/filled/:id`, c => {
      const filled = own.filledDocuments.get(c.req.param("id"));
      if (filled === undefined || filled.readsUntilReady > 0) {
        if (filled) {
          filled.readsUntilReady -= 1;
        }
        return c.notFound();
      }
      return pdfAnswer(c, filled.content);
    })
    .get(`${FILES}/:document/:name`, async c => {
      const document = own.requests
        .flatMap(({ documents }) => documents)
        .find(({ id }) => id === c.req.param("document"));
      return document?.key === c.req.query("sig") && document
        ? pdfAnswer(c, await contentOf(document))
        : c.html("<!doctype html><h1>Il collegamento è scaduto</h1>", 403);
    });

  const panel = () => {
    const request = find(openRequest);
    const isExpired = request?.status === "WAIT_FOR_SIGNATURE" && request.expiresAt < Date.now();
    return {
      title: "Signing documents",
      note: `A message of the town asks Maria Rossi to sign for a garden. Taken signatures: ${own.signatures.length}.`,
      controls: [
        choice(
          "The request",
          isExpired ? "EXPIRED" : (request?.status ?? "CANCELLED"),
          requestStates,
          status => change(status)
        ),
        button("Links to the documents expire", () => expireLinks()),
        button("The second document is replaced", () => replaceDocument("rules")),
        choice("The provider's document", own.filledDocument, filledDocuments, chosen => {
          own.filledDocument = chosen;
        }),
        choice("The signature", own.signatureAnswer, signatureAnswers, chosen => {
          own.signatureAnswer = chosen;
        })
      ]
    };
  };
  return { state: own, change, expireLinks, replaceDocument, routes, panel };
};
