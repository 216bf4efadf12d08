/*
 * Runs the services client against a mocked fetch that answers with a chosen status and body. The
 * first table checks the address, the header and the decoded value of each operation, the second
 * how refused or malformed answers are told. The last test checks that a bad id stops the call
 * before anything is sent.
 */
import type { FetchFunction } from "@/core/http/request";
import { createServicesClient, type ServicesClient } from "./client";

/**
 * Builds a new `Response` for each call, since a response's body can be read only once.
 */
const answering = (status: number, body: unknown = {}) =>
  jest.fn<ReturnType<FetchFunction>, Parameters<FetchFunction>>(
    async () => new Response(JSON.stringify(body), { status })
  );

const clientOf = (fetchApi: FetchFunction) =>
  createServicesClient("https://api.example", () => "token", fetchApi);

/**
 * One signature for all operations, so that a table can hold calls with different parameters.
 */
type Call = (client: ServicesClient) => Promise<unknown>;

const page = { offset: 0, limit: 10, count: 1 };
/**
 * The fiscal code has eleven digits; the second table shows that one with ten is refused.
 */
const institution = { id: "i1", name: "Comune", fiscal_code: "90000000019" };
const details = {
  id: "s1",
  name: "TARI",
  organization: { name: "Comune", fiscal_code: "90000000019" },
  metadata: { scope: "LOCAL", category: "STANDARD", topic: { id: 1, name: "Tributi" } },
  version: 1
};
const getDetails: Call = client => client.getServiceById({ serviceId: "s1" });

// Each row holds the expected address, the call and the body answered. The first shows the
// encoding, with "città di" sent as `citt%C3%A0%20di`, and the order of the query. The second
// shows that without parameters no question mark is left behind.
it.each<[string, Call, object]>([
  [
    "/institutions?search=citt%C3%A0%20di&scope=NATIONAL&limit=10&offset=0",
    client =>
      client.findInstitutions({ offset: 0, limit: 10, scope: "NATIONAL", search: "città di" }),
    { institutions: [institution], ...page }
  ],
  ["/institutions", client => client.findInstitutions({}), { institutions: [], ...page }],
  [
    "/institutions/featured",
    client => client.getFeaturedInstitutions({}),
    { institutions: [institution] }
  ],
  [
    "/institutions/i1/services?limit=10&offset=0",
    client => client.findInstutionServices({ institutionId: "i1", limit: 10, offset: 0 }),
    { services: [{ id: "s1", name: "TARI", is_new: true }], ...page }
  ],
  [
    "/services/featured",
    client => client.getFeaturedServices({}),
    { services: [{ id: "s1", name: "TARI" }] }
  ],
  ["/services/s1", getDetails, details]
])("%s is asked for and read", async (path, call, value) => {
  const fetch = answering(200, value);
  expect(await call(clientOf(fetch))).toMatchObject({ right: { status: 200, value } });
  // Comparing the whole list of calls also proves that exactly one request was made.
  expect(fetch.mock.calls).toEqual([
    [
      `https://api.example/api/v2${path}`,
      { method: "get", headers: { Authorization: "Bearer token" } }
    ]
  ]);
});

// A 404 is a valid answer without a value where the operation declares it, as for a single
// service. Where it isn't declared, as for a list, it becomes a `Left`, and so does the undeclared
// 403.
it.each<[string, Call, number, unknown, object]>([
  ["an unknown service", getDetails, 404, {}, { right: { status: 404, value: undefined } }],
  ["nothing where a list is", client => client.findInstitutions({}), 404, {}, { _tag: "Left" }],
  ["a refusal", getDetails, 403, {}, { _tag: "Left" }],
  ["no version", getDetails, 200, { ...details, version: undefined }, { _tag: "Left" }],
  [
    "a short fiscal code",
    getDetails,
    200,
    { ...details, organization: { name: "Comune", fiscal_code: "9000000001" } },
    { _tag: "Left" }
  ]
])("tells %s", async (_, call, status, body, expected) => {
  expect(await call(clientOf(answering(status, body)))).toMatchObject(expected);
});

it("never leaves the catalogue's address", async () => {
  const fetch = answering(200);
  // Left as it is, ".." would turn `/institutions/../services` into `/services`, a different
  // resource.
  await expect(clientOf(fetch).findInstutionServices({ institutionId: ".." })).rejects.toThrow();
  expect(fetch).not.toHaveBeenCalled();
});
