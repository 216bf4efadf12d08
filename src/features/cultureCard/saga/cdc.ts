/** Asks which years of the culture card the citizen can request, and requests them. */
import * as E from "fp-ts/Either";
import type * as t from "io-ts";
import { put, select } from "typed-redux-saga";
import { bonusApiUrlPrefix } from "@/app/config";
import { askUntilClear } from "@/app/saga/lostAnswer";
import { takeLatest } from "@/app/saga/watch";
import { getGenericError, getNetworkError } from "@/core/errors";
import type { DecodedResponse } from "@/core/http/request";
import { BackendCdcClient } from "@/features/cultureCard/api/client";
import {
  type Anno,
  type ListaEsitoRichiestaPerAnno,
  StatoBeneficiarioEnum
} from "@/features/cultureCard/api/records";
import { cdcHasFailedSelector } from "@/features/cultureCard/store/cdc";
import {
  type CdcBonusRequestItem,
  type CdcEnrollResult,
  type CdcRequestOutcome,
  cdcEnrollUserToBonus,
  cdcRequestBonusList
} from "@/features/cultureCard/store/cdcActions";
import { ThirdPartyTokenError, withThirdPartyRefreshApiCall } from "@/session/saga/refreshApiCall";
import { bpdTokenSelector } from "@/session/store/authentication";

const { VALUTAZIONE, ATTIVO } = StatoBeneficiarioEnum;

/** What an expired session had refused is asked for again once the session is renewed. */
const answerTo = <R extends DecodedResponse>(
  baseUrl: string,
  ask: (client: ReturnType<typeof BackendCdcClient>) => Promise<t.Validation<R>>
) =>
  withThirdPartyRefreshApiCall({
    token: bpdTokenSelector,
    ask: token => ask(BackendCdcClient(baseUrl, token)),
    errorHandling: { errorMessage: "401", skipThrowingError: true }
  });

function* readYears(baseUrl: string) {
  const answer = yield* answerTo(baseUrl, client => client.getStatoBeneficiario({}));
  if (E.isLeft(answer)) {
    throw new Error("Invalid payload from getStatoBeneficiario");
  }
  if (answer.right.status !== 200) {
    throw new Error(String(answer.right.status));
  }
  return answer.right.value.listaStatoPerAnno.map(
    ({ annoRiferimento, statoBeneficiario }): CdcBonusRequestItem => ({
      year: annoRiferimento,
      status: statoBeneficiario
    })
  );
}

export function* handleGetStatoBeneficiario(baseUrl: string) {
  try {
    yield* put(cdcRequestBonusList.success(yield* readYears(baseUrl)));
  } catch (thrown) {
    yield* put(cdcRequestBonusList.failure(getNetworkError(thrown)));
  }
}

const resultOf = (
  requested: ReadonlyArray<CdcRequestOutcome>,
  abroad: ReadonlyArray<CdcRequestOutcome>
): CdcEnrollResult => {
  // why a year was refused is told also where none was taken: no later try would help
  if (requested.every(({ outcome }) => outcome === "NOT_TAKEN")) {
    return { kind: "genericError" };
  }
  const isWhole = abroad.length === 0 && requested.every(({ outcome }) => outcome === "OK");
  return { kind: isWhole ? "success" : "partialSuccess", value: [...requested, ...abroad] };
};

/** `isRepeated`: what had been asked for already was taken by the request that has failed. */
const outcomesOf = (
  { listaEsitoRichiestaPerAnno }: ListaEsitoRichiestaPerAnno,
  isRepeated: boolean
) =>
  listaEsitoRichiestaPerAnno.map(
    ({ annoRiferimento, esitoRichiesta }): CdcRequestOutcome => ({
      year: annoRiferimento,
      outcome: isRepeated && esitoRichiesta === "CIT_REGISTRATO" ? "OK" : esitoRichiesta
    })
  );

/** The backend may have heard a request without an answer all the same: the years tell. */
const outcomesIn = (held: ReadonlyArray<CdcBonusRequestItem>, years: ReadonlyArray<Anno>) => {
  const taken = held
    .filter(({ status }) => status === VALUTAZIONE || status === ATTIVO)
    .map(({ year }) => year);
  return years.map(
    (year): CdcRequestOutcome => ({ year, outcome: taken.includes(year) ? "OK" : "NOT_TAKEN" })
  );
};

export function* handlePostRegistraBeneficiario(
  baseUrl: string,
  { payload }: ReturnType<typeof cdcEnrollUserToBonus.request>
) {
  const living = (where: string) =>
    payload.filter(({ residence }) => residence === where).map(({ year }) => year);
  const years = living("italy");
  const abroad = living("notItaly").map(
    (year): CdcRequestOutcome => ({ year, outcome: "RESIDENCE_ABROAD" })
  );
  if (abroad.length === payload.length) {
    yield* put(cdcEnrollUserToBonus.success({ kind: "requirementsError" }));
    return;
  }
  const look = function* () {
    return outcomesIn(yield* readYears(baseUrl), years);
  };
  const isRepeated = yield* select(cdcHasFailedSelector);
  // the backend may still be at work as long as a request has no answer
  let isAtWork = false;
  try {
    if (isRepeated) {
      const former = resultOf(yield* look(), abroad);
      if (former.kind !== "genericError") {
        yield* put(cdcEnrollUserToBonus.success(former));
        return;
      }
    }
    const body = { anniRif: years.map(anno => ({ anno })) };
    isAtWork = true;
    const answer = yield* answerTo(baseUrl, client => client.postRegistraBeneficiario({ body }));
    isAtWork = false;
    if (E.isLeft(answer)) {
      throw new Error("Invalid payload from postRegistraBeneficiario");
    }
    const response = answer.right;
    switch (response.status) {
      case 200:
        yield* put(
          cdcEnrollUserToBonus.success(resultOf(outcomesOf(response.value, isRepeated), abroad))
        );
        return;
      case 400:
        yield* put(
          cdcEnrollUserToBonus.success({ kind: "wrongFormat", reason: response.value.status })
        );
        return;
      case 500:
        throw new Error("500");
      default:
        yield* put(
          cdcEnrollUserToBonus.failure(getGenericError(new Error(String(response.status))))
        );
    }
  } catch (thrown) {
    const isRefused = thrown instanceof ThirdPartyTokenError;
    const isOpen = (outcomes: ReadonlyArray<CdcRequestOutcome>) =>
      outcomes.some(({ outcome }) => outcome === "NOT_TAKEN");
    const found = isRefused ? [] : yield* askUntilClear(look, isOpen, thrown, !isAtWork);
    const result = resultOf(found ?? [], abroad);
    yield* put(
      result.kind === "genericError"
        ? cdcEnrollUserToBonus.failure(getNetworkError(thrown))
        : cdcEnrollUserToBonus.success(result)
    );
  }
}

export function* watchBonusCdcSaga(baseUrl = bonusApiUrlPrefix) {
  yield* takeLatest(cdcRequestBonusList.request, handleGetStatoBeneficiario, baseUrl);
  yield* takeLatest(cdcEnrollUserToBonus.request, handlePostRegistraBeneficiario, baseUrl);
}
