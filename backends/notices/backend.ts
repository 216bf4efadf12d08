/** Notices to pay: their verification, their activation, and the payment's identifier that comes a little later. */
import { randomUUID } from "node:crypto";
import { type Context, Hono } from "hono";
import {
  PaymentActivationsGetResponse,
  PaymentActivationsPostResponse,
  PaymentRequestsGetResponse
} from "@/api/backend/paymentRequests";
import type { Notice } from "../data/mailbox";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { jsonBody, problem, type Signed, signedIn } from "../lib/http";
import { choice } from "../lib/panel";

/** A payment under way, kept by the context code of its notice's verification. */
interface Activation {
  rptId: string;
  /** how many more times it is read until its identifier is there */
  readsUntilId: number;
  id: string;
}

/** when an identifier is there, in reads */
const arrivals = { soon: 3, late: 30, never: Number.POSITIVE_INFINITY };

/** The coarse code that goes with each of the platform's detailed ones. */
const coarseCodes: Readonly<Record<string, string>> = {
  PAA_PAGAMENTO_DUPLICATO: "PAYMENT_DUPLICATED",
  PPT_PAGAMENTO_DUPLICATO: "PAYMENT_DUPLICATED",
  PAA_PAGAMENTO_IN_CORSO: "PAYMENT_ONGOING",
  PPT_PAGAMENTO_IN_CORSO: "PAYMENT_ONGOING",
  PAA_PAGAMENTO_SCADUTO: "PAYMENT_EXPIRED",
  PAA_PAGAMENTO_SCONOSCIUTO: "PAYMENT_UNKNOWN",
  PPT_DOMINIO_SCONOSCIUTO: "DOMAIN_UNKNOWN",
  PAA_ATTIVA_RPT_IMPORTO_NON_VALIDO: "INVALID_AMOUNT",
  GENERIC_ERROR: "GENERIC_ERROR"
};

const refuse = (c: Context, detail_v2: string) =>
  c.json(
    {
      type: "about:blank",
      title: "Payment platform error",
      status: 500,
      detail: coarseCodes[detail_v2] ?? "PAYMENT_UNAVAILABLE",
      detail_v2
    },
    500
  );

const description = ({ amount, reason, payeeFiscalCode, payeeName }: Notice) => ({
  importoSingoloVersamento: amount,
  causaleVersamento: reason,
  enteBeneficiario: {
    identificativoUnivocoBeneficiario: payeeFiscalCode,
    denominazioneBeneficiario: payeeName
  }
});

export const notices = ({ state, remember }: Ground) => {
  const own = remember(() => ({
    /** the notices that were verified, by the code that the verification gave */
    verified: new Map<string, string>(),
    activations: new Map<string, Activation>(),
    identifiersCome: "soon" as keyof typeof arrivals,
    /** "refused": somebody else pays the notice meanwhile */
    activation: "works" as "works" | "refused" | "fails"
  }));
  const routes = new Hono<Signed>()
    .get("/api/v1/payment-requests/:rptId", signedIn(state), c => {
      const rptId = c.req.param("rptId");
      if (!/^\d{11}[0-3]\d{17}$/.test(rptId)) {
        return problem(c, 400, "Bad Request", { detail: "This is no notice identifier" });
      }
      const notice = state.notices.get(rptId);
      if (notice === undefined || notice.refusal !== undefined) {
        return refuse(c, notice?.refusal ?? "PAA_PAGAMENTO_SCONOSCIUTO");
      }
      const contextCode = randomUUID().replaceAll("-", "");
      own.verified.set(contextCode, rptId);
      return answer(c, PaymentRequestsGetResponse, {
        ...description(notice),
        codiceContestoPagamento: contextCode,
        dueDate: notice.dueDate
      });
    })
    .post("/api/v1/payment-activations", signedIn(state), async c => {
      const { rptId, codiceContestoPagamento, importoSingoloVersamento } =
        (await jsonBody(c)) ?? {};
      const notice = typeof rptId === "string" ? state.notices.get(rptId) : undefined;
      if (
        notice === undefined ||
        typeof codiceContestoPagamento !== "string" ||
        own.verified.get(codiceContestoPagamento) !== rptId
      ) {
        return problem(c, 400, "Bad Request", { detail: "Verify the notice first" });
      }
      if (notice.refusal !== undefined) {
        return refuse(c, notice.refusal);
      }
      if (own.activation !== "works") {
        return refuse(
          c,
          own.activation === "refused" ? "PPT_PAGAMENTO_IN_CORSO" : "PPT_SYSTEM_ERROR"
        );
      }
      if (importoSingoloVersamento !== notice.amount) {
        return refuse(c, "PAA_ATTIVA_RPT_IMPORTO_NON_VALIDO");
      }
      if (own.activations.has(codiceContestoPagamento)) {
        return refuse(c, "PPT_PAGAMENTO_IN_CORSO");
      }
      const id = randomUUID();
      own.activations.set(codiceContestoPagamento, {
        rptId: notice.rptId,
        id,
        readsUntilId: arrivals[own.identifiersCome]
      });
      state.activated.set(id, { notice, fiscalCode: c.get("session").fiscalCode });
      return answer(c, PaymentActivationsPostResponse, description(notice));
    })
    .get("/api/v1/payment-activations/:contextCode", signedIn(state), c => {
      const activation = own.activations.get(c.req.param("contextCode"));
      if (activation !== undefined) {
        activation.readsUntilId -= 1;
      }
      return activation === undefined || activation.readsUntilId > 0
        ? problem(c, 404, "Not Found", { detail: "There is no payment identifier yet" })
        : answer(c, PaymentActivationsGetResponse, { idPagamento: activation.id });
    });
  return {
    state: own,
    routes,
    panel: () => ({
      title: "Notices",
      controls: [
        choice(
          "Beginning to pay",
          own.activation,
          {
            works: "A verified notice can be paid",
            refused: "Somebody else is paying it",
            fails: "The platform has a problem"
          },
          wanted => {
            own.activation = wanted;
          }
        ),
        choice(
          "The payment's identifier",
          own.identifiersCome,
          {
            soon: "Identifier within seconds",
            late: "Identifier after half a minute",
            never: "No identifier ever"
          },
          wanted => {
            own.identifiersCome = wanted;
          }
        )
      ]
    })
  };
};
