import { type RunningBackend, startBackend } from "@/../backends/testing";
import { holdAnswer } from "@/../tests/answers";
import { type SignedIn, signedIn } from "@/../tests/signedIn";
import * as config from "@/app/config";
import * as pot from "@/core/pot";
import { trackServicesAction } from "@/features/services/analytics";
import * as home from "@/features/services/store/home";
import * as institution from "@/features/services/store/institution";
import {
  featuredServicesGet,
  paginatedInstitutionsGet,
  paginatedServicesGet,
  searchPaginatedInstitutionsGet
} from "@/features/services/store/listsActions";
import * as search from "@/features/services/store/search";
import { sessionExpired } from "@/session/store/authenticationActions";
import { watchServicesSaga } from "./services";

const mockTrack = jest.fn();
jest.mock("@/analytics/client", () => ({
  ...jest.requireActual("@/analytics/client"),
  mixpanelTrack: (event: string, properties: object) => mockTrack(event, properties)
}));

const INSTITUTIONS = "/api/v2/institutions";
const SERVICES = `${INSTITUTIONS}/*/services`;

let backend: RunningBackend;
let session: SignedIn;

beforeEach(async () => {
  mockTrack.mockClear();
  backend = await startBackend();
  Object.assign(config, { apiUrlPrefix: backend.url });
  session = await signedIn(backend, watchServicesSaga);
});
afterEach(async () => {
  session.end();
  await backend.close();
});

const state = () => session.store.getState();
const refuse = (path: string, status: number) =>
  backend.addFault({ path, kind: "status", status, times: 1 });

const national = (page: number) =>
  paginatedInstitutionsGet.request({ offset: page * 10, limit: 10, scope: "NATIONAL" });
const servicesOf = (institutionId: string, page = 0) =>
  paginatedServicesGet.request({ institutionId, offset: page * 20, limit: 20 });
const find = (text: string) =>
  searchPaginatedInstitutionsGet.request({ search: text, offset: 0, limit: 15 });

const loadNational = async (page: number) => {
  session.store.dispatch(national(page));
  await session.until(now => !pot.isLoadingOrUpdating(home.paginatedInstitutionsPotSelector(now)));
};
const homeList = () => ({
  rows: home.paginatedInstitutionsSelector(state())?.institutions.length,
  page: home.paginatedInstitutionsCurrentPageSelector(state()),
  isLast: home.paginatedInstitutionsLastPageSelector(state()),
  isError: home.isErrorPaginatedInstitutionsSelector(state())
});

it("the home's list grows page by page, whatever comes between", async () => {
  await loadNational(0);
  expect(homeList()).toEqual({ rows: 10, page: 0, isLast: false, isError: false });

  refuse(INSTITUTIONS, 401);
  session.store.dispatch(national(1));
  await session.refused();
  await session.renew();
  await session.until(now => !home.isUpdatingPaginatedInstitutionsSelector(now));
  expect(homeList()).toEqual({ rows: 20, page: 1, isLast: false, isError: false });

  refuse(INSTITUTIONS, 500);
  await loadNational(2);
  expect(homeList()).toEqual({ rows: 20, page: 1, isLast: false, isError: true });
  await loadNational(2);
  expect(homeList()).toEqual({ rows: 26, page: 2, isLast: true, isError: false });
  const ids = home.paginatedInstitutionsSelector(state())?.institutions.map(({ id }) => id);
  expect(new Set(ids).size).toBe(26);

  // whoever comes back later finds all of it, in the same place
  const institutions = home.paginatedInstitutionsSelector(state())?.institutions;
  session.store.dispatch(home.nationalInstitutions.request());
  await session.until(now => !home.isUpdatingPaginatedInstitutionsSelector(now));
  expect(homeList()).toEqual({ rows: 26, page: 2, isLast: true, isError: false });
  expect(home.paginatedInstitutionsSelector(state())?.institutions).toEqual(institutions);

  // a reload keeps the rows until the first page is there
  session.store.dispatch(national(0));
  expect(homeList().rows).toBe(26);
  // and the end of the session doesn't leave it loading
  session.store.dispatch(sessionExpired());
  expect(home.isUpdatingPaginatedInstitutionsSelector(state())).toBe(false);
});

it("a list that was left is filled neither by a late answer nor after a renewal", async () => {
  const { store, until, renew } = session;
  const answer = holdAnswer(backend, { path: `${INSTITUTIONS}/regione-valsole/services` });
  store.dispatch(servicesOf("regione-valsole"));
  store.dispatch(paginatedServicesGet.cancel());
  expect(institution.paginatedServicesPotSelector(state())).toEqual(pot.none);

  refuse(SERVICES, 401);
  store.dispatch(servicesOf("korvel"));
  await session.refused();
  store.dispatch(paginatedServicesGet.cancel());
  await renew();

  answer();
  store.dispatch(servicesOf("acque-valsole"));
  await until(now => institution.paginatedServicesSelector(now) !== undefined);
  expect(institution.paginatedServicesSelector(state())).toMatchObject({
    count: 1,
    services: [{ id: "bolletta-acqua" }]
  });
  expect(session.actions.filter(paginatedServicesGet.success.match)).toHaveLength(1);
  expect(backend.requests(`${INSTITUTIONS}/korvel/services`)).toHaveLength(1);
});

it("a search waits for the last letter, and for none once it is given up", async () => {
  const { store, until } = session;
  store.dispatch(find("given up"));
  store.dispatch(searchPaginatedInstitutionsGet.cancel());
  for (const text of ["bor", "borg", "borgol", "borgola"]) {
    store.dispatch(find(text));
  }
  await until(now => search.paginatedInstitutionsSelector(now) !== undefined);
  expect(search.paginatedInstitutionsSelector(state())?.institutions).toMatchObject([
    { name: "Comune di Borgolago" }
  ]);
  expect(backend.requests(INSTITUTIONS).map(({ query }) => query)).toEqual([
    "?search=borgola&limit=15&offset=0"
  ]);
});

it("failures and results are told to analytics", async () => {
  const timeout = { kind: "timeout" } as const;
  const failure = { kind: "generic", value: new Error("response status code 500") } as const;
  const page = { institutions: [], offset: 15, limit: 15, count: 31 };
  for (const action of [
    featuredServicesGet.failure(timeout),
    paginatedInstitutionsGet.failure(failure),
    paginatedServicesGet.failure({ ...failure, id: "A" }),
    searchPaginatedInstitutionsGet.success(page),
    paginatedInstitutionsGet.success(page)
  ]) {
    trackServicesAction({} as never, action);
  }
  const reason = "response status code 500";
  expect(mockTrack.mock.calls).toEqual([
    [
      "SERVICES_ERROR",
      expect.objectContaining({
        event_category: "KO",
        reason: "timeout",
        source: "featured_services"
      })
    ],
    ["SERVICES_ERROR", expect.objectContaining({ reason, source: "main_list" })],
    [
      "SERVICES_ORGANIZATION_DETAIL_ERROR",
      expect.objectContaining({ reason, organization_fiscal_code: "A" })
    ],
    ["SERVICES_SEARCH_RESULT_PAGE", expect.objectContaining({ results_count: 31 })]
  ]);
});
