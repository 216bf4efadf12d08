/*
 * Drives the five operations of `createKestoClient` with a fake fetch, first checking the request
 * each one sends, then how answers are decoded. `answering` makes the fetch, `ask` builds a new
 * client around it, and a `Call` picks the operation, which lets the tables hold operations as
 * plain functions. The fixtures build on each other: `listed` is spread into `detailed`, and
 * single cases change one part of them.
 */
import type { FetchFunction } from "@/core/http/request";
import { createKestoClient, type KestoClient } from "./client";

/**
 * Each call gets a new `Response`, since a body can be read only once.
 */
const answering = (status: number, body: unknown = {}) =>
  jest.fn<ReturnType<FetchFunction>, Parameters<FetchFunction>>(
    async () => new Response(JSON.stringify(body), { status })
  );

type Call = (client: KestoClient) => Promise<unknown>;
const ask = (call: Call, fetch: FetchFunction) =>
  call(createKestoClient("https://api.example", () => "token", fetch));

/**
 * The second time has an offset: 11:00 at +01:00 is 10:00 UTC, the same instant as the first. Both
 * notations must decode.
 */
const times = { created_at: "2026-01-02T10:00:00Z", updated_at: "2026-01-02T11:00:00+01:00" };
const listed = {
  id: "r1",
  signer_id: "s1",
  dossier_id: "d1",
  dossier_title: "Orto 27",
  status: "WAIT_FOR_SIGNATURE",
  expires_at: "2026-02-02T10:00:00Z",
  ...times
};
/**
 * The first field is placed by a name, the second by corners, one of them without `y`. Both must
 * pass the decoder unchanged.
 */
const fields = [
  { clause: { title: "Accetto", type: "REQUIRED" }, attrs: { unique_name: "firma", page: 3 } },
  {
    clause: { title: "Semi", type: "OPTIONAL" },
    attrs: { page: 0, bottom_left: { x: 10, y: 20 }, top_right: { x: 110.5 } }
  }
];
const detailed = {
  ...listed,
  issuer: { email: "orti@comune.example", description: "Comune", environment: "DEFAULT" },
  documents: [
    {
      id: "c1",
      url: "https://files.example/c1?sig=a",
      metadata: { title: "Contratto", signature_fields: fields },
      ...times
    }
  ]
};
const problem = { title: "Not Found", status: 404 };
/**
 * The slash in the id must arrive as `a%2Fb`; left as it is, it would split the path into one more
 * segment.
 */
const byId: Call = client => client.getSignatureRequestById({ id: "a/b" });
const fill: Call = client => client.createFilledDocument({ body: { document_url: "aGk=" } });

it.each<[string, Call, object]>([
  ["get /metadata", client => client.getMetadata({}), {}],
  [
    "get /qtsp/clauses",
    client => client.getQtspClausesMetadata({ issuerEnvironment: "TEST" }),
    { "x-zelvosign-issuer-environment": "TEST" }
  ],
  ["post /qtsp/clauses/filled_document", fill, { "Content-Type": "application/json" }],
  ["get /signature-requests", client => client.getSignatureRequests({}), {}],
  ["get /signature-requests/a%2Fb", byId, {}]
])("%s is asked for", async (request, call, headers) => {
  // 502 is declared "empty" for every operation, so one status serves the whole table, and the
  // `{}` in the body must still come out as undefined.
  const fetch = answering(502);
  expect(await ask(call, fetch)).toMatchObject({ right: { status: 502, value: undefined } });
  const [url, init] = fetch.mock.calls[0] ?? [];
  expect(`${init?.method} ${url}`).toBe(request.replace(" ", " https://api.example/api/v1/sign"));
  expect(init?.headers).toEqual({ Authorization: "Bearer token", ...headers });
});

// A status in the operation's table gives a Right, even a 404; a body that doesn't fit or an
// undeclared status gives a Left. Hence the same body passes with 201 and fails with 200. The
// undefined `expires_at` is dropped by `JSON.stringify`, so the list really arrives without it.
it.each<[string, Call, number, unknown, object]>([
  [
    "a request, whose fields stay as they came",
    byId,
    200,
    detailed,
    {
      right: {
        value: {
          expires_at: new Date("2026-02-02T10:00:00Z"),
          documents: [{ metadata: { signature_fields: fields } }]
        }
      }
    }
  ],
  ["another citizen's request", byId, 404, problem, { right: { status: 404, value: problem } }],
  ["an unknown issuer", byId, 200, { ...detailed, issuer: { environment: "X" } }, { _tag: "Left" }],
  [
    "a list without an expiry",
    client => client.getSignatureRequests({}),
    200,
    { items: [{ ...listed, expires_at: undefined }] },
    { _tag: "Left" }
  ],
  ["a document made", fill, 201, { filled_document_url: "" }, { right: { status: 201 } }],
  [
    "a document that should have been made",
    fill,
    200,
    { filled_document_url: "" },
    { _tag: "Left" }
  ]
])("tells %s", async (_, call, status, body, expected) => {
  expect(await ask(call, answering(status, body))).toMatchObject(expected);
});
