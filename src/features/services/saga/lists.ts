/** Loads the lists of public bodies and of their services. */
import type { Action } from "@reduxjs/toolkit";
import { delay } from "typed-redux-saga";
import { apiUrlPrefix } from "@/app/config";
import { takeLatest } from "@/app/saga/watch";
import { getNetworkError, type NetworkError } from "@/core/errors";
import type { DecodedResponse } from "@/core/http/request";
import { createServicesClient, type ServicesClient } from "@/features/services/api/client";
import {
  featuredInstitutionsGet,
  featuredServicesGet,
  paginatedInstitutionsGet,
  paginatedServicesGet,
  searchPaginatedInstitutionsGet
} from "@/features/services/store/listsActions";
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";

type Asked<F extends { readonly request: (...args: never) => Action }> = ReturnType<F["request"]>;
type AskedOrLeft<
  F extends { readonly request: (...args: never) => Action; readonly cancel: () => Action }
> = Asked<F> | ReturnType<F["cancel"]>;

/** how long a search waits for another letter, which replaces it */
const TYPING_MS = 500;

interface Ends<Value> {
  readonly success: (value: Value) => Action;
  readonly failure: (error: NetworkError) => Action;
}

const outcomesOf = <Value>({ success, failure }: Ends<Value>, repeat: Action) => ({
  answers: { 200: success },
  failure: (error: Error) => failure(getNetworkError(error)),
  reason: ({ status }: DecodedResponse) => `response status code ${status}`,
  repeat
});

function* handleFindInstitutions(
  session: Session,
  client: ServicesClient,
  action: Asked<typeof paginatedInstitutionsGet>
) {
  const ask = () => client.findInstitutions(action.payload);
  yield* request(session, ask, outcomesOf(paginatedInstitutionsGet, action));
}

function* handleGetFeaturedInstitutions(
  session: Session,
  client: ServicesClient,
  action: Asked<typeof featuredInstitutionsGet>
) {
  const ask = () => client.getFeaturedInstitutions({});
  yield* request(session, ask, outcomesOf(featuredInstitutionsGet, action));
}

function* handleGetFeaturedServices(
  session: Session,
  client: ServicesClient,
  action: Asked<typeof featuredServicesGet>
) {
  const ask = () => client.getFeaturedServices({});
  yield* request(session, ask, outcomesOf(featuredServicesGet, action));
}

function* handleFindInstitutionServices(
  session: Session,
  client: ServicesClient,
  action: AskedOrLeft<typeof paginatedServicesGet>
) {
  if (!paginatedServicesGet.request.match(action)) {
    return;
  }
  const { payload } = action;
  const { success, failure } = paginatedServicesGet;
  const ends = {
    success,
    failure: (error: NetworkError) => failure({ ...error, id: payload.institutionId })
  };
  const ask = () => client.findInstutionServices(payload);
  yield* request(session, ask, outcomesOf(ends, action));
}

function* handleSearch(
  session: Session,
  client: ServicesClient,
  action: AskedOrLeft<typeof searchPaginatedInstitutionsGet>
) {
  if (!searchPaginatedInstitutionsGet.request.match(action)) {
    return;
  }
  yield* delay(TYPING_MS);
  const ask = () => client.findInstitutions(action.payload);
  yield* request(session, ask, outcomesOf(searchPaginatedInstitutionsGet, action));
}

/** Of each list only the latest request runs, up to a cancel. */
export function* watchListsSaga(session: Session) {
  const client = createServicesClient(apiUrlPrefix, session.token);
  yield* takeLatest(paginatedInstitutionsGet.request, handleFindInstitutions, session, client);
  yield* takeLatest(
    featuredInstitutionsGet.request,
    handleGetFeaturedInstitutions,
    session,
    client
  );
  yield* takeLatest(featuredServicesGet.request, handleGetFeaturedServices, session, client);
  yield* takeLatest(
    [paginatedServicesGet.request, paginatedServicesGet.cancel],
    handleFindInstitutionServices,
    session,
    client
  );
  yield* takeLatest(
    [searchPaginatedInstitutionsGet.request, searchPaginatedInstitutionsGet.cancel],
    handleSearch,
    session,
    client
  );
}
