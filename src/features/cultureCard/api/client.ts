import { platformOperations } from "@/features/payments/api/operations";
import { ListaEsitoRichiestaPerAnno, ListaStatoPerAnno, RichiestaCartaErrata } from "./records";

const refusals = { 401: "empty", 403: "empty", 404: "empty", 500: "empty" } as const;

export const getStatoBeneficiarioDefaultResponses = {
  200: ListaStatoPerAnno,
  ...refusals
} as const;
export const registraBeneficiarioDefaultResponses = {
  200: ListaEsitoRichiestaPerAnno,
  400: RichiestaCartaErrata,
  ...refusals
} as const;

interface Registration {
  readonly body: { readonly anniRif: ReadonlyArray<{ readonly anno: string }> };
}

/** This backend wants "BearerAuth" before the token, not "Bearer". */
export const BackendCdcClient = (baseUrl: string, token: string) => {
  const headers = () => ({ Authorization: `BearerAuth ${token}` });
  const { askTwice, once } = platformOperations<object>(baseUrl, "/cdc/beneficiario", () => token);
  return {
    getStatoBeneficiario: askTwice("get", () => "/stato", getStatoBeneficiarioDefaultResponses, {
      headers
    }),
    postRegistraBeneficiario: once(
      "post",
      () => "/registrazione",
      registraBeneficiarioDefaultResponses,
      { headers, body: ({ body }: Registration) => body }
    )
  };
};
