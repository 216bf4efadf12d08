import * as t from "io-ts";
import { readableReport } from "@/core/codecs/reporters";
import {
  ApiHeaderJson,
  ApiRequestBuilder,
  basicResponseDecoder,
  composeHeaderProducers,
  composeResponseDecoders,
  constantResponseDecoder,
  createFetchRequestForApi,
  type DecodedBy,
  type FetchFunction,
  ioResponseDecoder,
  ParamAuthorizationBearerHeaderProducer,
  type RequestDefinition
} from "@/core/http/request";

interface Params {
  readonly token: string;
  readonly query?: Readonly<Record<string, string | number | boolean>>;
}

const response_decoder = composeResponseDecoders(
  ioResponseDecoder(200, t.type({ id: t.string }, "Thing")),
  constantResponseDecoder(401, undefined)
);
const definition: RequestDefinition<Params, DecodedBy<typeof response_decoder>> = {
  method: "post",
  url: () => "/things",
  query: ({ query = {} }) => query,
  headers: composeHeaderProducers(ParamAuthorizationBearerHeaderProducer(), ApiHeaderJson),
  body: () => '{"a":1}',
  response_decoder
};

const answers = (status: number, body: unknown) =>
  jest.fn<ReturnType<FetchFunction>, Parameters<FetchFunction>>(
    async () => new Response(JSON.stringify(body), { status })
  );

it.each<[string, Params["query"], string]>([
  ["https://api", undefined, "https://api/things"],
  [
    "https://api/v1",
    { page_size: 12, archived: false },
    "https://api/v1/things?page_size=12&archived=false"
  ],
  ["", { q: "a b&c/é~(1)" }, "/things?q=a%20b%26c%2F%C3%A9~(1)"]
])("writes the address %s %j", async (baseUrl, query, expected) => {
  const fetchApi = answers(200, { id: "x" });
  await createFetchRequestForApi(definition, { baseUrl, fetchApi })({ token: "T", query });
  expect(fetchApi.mock.calls[0]?.[0]).toBe(expected);
});

it("sends headers and body, and no body where there can't be one", async () => {
  const fetchApi = answers(200, { id: "x" });
  const headers = { Authorization: "Bearer T", "Content-Type": "application/json" };
  await createFetchRequestForApi(definition, { fetchApi })({ token: "T" });
  await createFetchRequestForApi({ ...definition, method: "delete" }, { fetchApi })({ token: "T" });
  expect(fetchApi.mock.calls.map(([, init]) => init)).toEqual([
    { method: "post", headers, body: '{"a":1}' },
    { method: "delete", headers }
  ]);
});

it.each([
  [200, { id: "x" }, { right: { status: 200, value: { id: "x" } } }],
  [401, "not read", { right: { status: 401, value: undefined } }]
])("reads an answer %i", async (status, body, expected) => {
  const call = createFetchRequestForApi(definition, { fetchApi: answers(status, body) });
  expect(await call({ token: "T" })).toMatchObject(expected);
});

it.each([
  [200, { id: 1 }, "value [1] at [root.id] is not a valid [string]"],
  [503, {}, 'value [{"status":503}] at [root] (decoder info n/a)']
])("tells why an answer %i is no good", async (status, body, reason) => {
  const call = createFetchRequestForApi(definition, { fetchApi: answers(status, body) });
  const result = await call({ token: "T" });
  expect(result._tag === "Left" && readableReport(result.left)).toBe(reason);
});

it("rejects what isn't JSON", async () => {
  const fetchApi = async () => new Response("<html>", { status: 200 });
  await expect(createFetchRequestForApi(definition, { fetchApi })({ token: "T" })).rejects.toThrow(
    "not valid JSON"
  );
});

it("doesn't ask the second decoder when the first refused the body", async () => {
  const second = jest.fn();
  const decoder = composeResponseDecoders(basicResponseDecoder(t.number), second);
  await decoder(new Response('"text"'));
  expect(second).not.toHaveBeenCalled();
});

it("builds definitions step by step", async () => {
  const post = ApiRequestBuilder.ofPost().withQuery(({ page }: { page: number }) => ({
    page,
    a: 1
  }));
  const complete = post
    .withQuery(() => ({ a: 2 }))
    .withHeaders(ParamAuthorizationBearerHeaderProducer())
    .withResponseDecoder(response_decoder);
  const fetchApi = answers(200, { id: "x" });
  const params = { page: 3, token: "T" };
  const call = createFetchRequestForApi(complete.get(), {
    baseUrl: "https://api/",
    fetchApi
  });
  expect(await call(params)).toMatchObject({ right: { value: { id: "x" } } });
  expect(await createFetchRequestForApi(post.get(), { fetchApi })(params)).toMatchObject({
    left: [{ value: { status: 200 } }]
  });
  const headers = { "Content-Type": "application/json" };
  expect(fetchApi.mock.calls).toEqual([
    [
      "https://api/?page=3&a=2",
      { method: "post", body: "{}", headers: { ...headers, Authorization: "Bearer T" } }
    ],
    ["?page=3&a=1", { method: "post", body: "{}", headers }]
  ]);
});
