import type { FetchFunction } from "@/core/http/request";
import { toThumbprint } from "@/core/signing/keyInfo";
import { keyStore } from "@/platform/keyStore";
import { BackendClient } from "./client";

const URL = "https://api.example";

/** Answers every request alike, and keeps what was sent. */
const answering = (status: number, body: string | null = "{}") =>
  jest.fn<ReturnType<FetchFunction>, Parameters<FetchFunction>>(
    async () => new Response(body, { status })
  );

const clientOf = (fetchApi: FetchFunction) =>
  BackendClient(URL, () => "token", {}, fetchApi, fetchApi);

const authorised = { Authorization: "Bearer token" };
const json = { ...authorised, "Content-Type": "application/json" };

type Call = (client: BackendClient) => Promise<unknown>;

describe("what is sent", () => {
  it.each<[string, Call, RequestInit]>([
    ["/api/v1/session", client => client.getSession({}), { method: "get", headers: json }],
    [
      "/api/v1/session?fields=(spidLevel%2CwalletToken)",
      client => client.getSession({ fields: "(spidLevel,walletToken)" }),
      { method: "get", headers: json }
    ],
    [
      "/api/v1/messages?enrich_result_data=true&page_size=12&archived=false",
      client => client.getMessages({ archived: false, page_size: 12, enrich_result_data: true }),
      { method: "get", headers: authorised }
    ],
    [
      "/api/v1/messages?maximum_id=9&enrich_result_data=true&minimum_id=1&page_size=12",
      client =>
        client.getMessages({
          page_size: 12,
          minimum_id: "1",
          enrich_result_data: true,
          maximum_id: "9"
        }),
      { method: "get", headers: authorised }
    ],
    [
      "/api/v1/messages/a%2Fb%3Fc?public_message=false",
      client => client.getMessage({ id: "a/b?c", public_message: false }),
      { method: "get", headers: authorised }
    ],
    [
      "/api/v1/messages/m1/message-status",
      client =>
        client.upsertMessageStatusAttributes({
          id: "m1",
          body: { change_type: "archiving", is_archived: true }
        }),
      { method: "put", headers: json, body: '{"change_type":"archiving","is_archived":true}' }
    ],
    [
      "/api/v1/payment-requests/90000000019302000000000000001?test=false",
      client => client.getVerificaRpt({ rptId: "90000000019302000000000000001", test: false }),
      { method: "get", headers: authorised }
    ],
    [
      "/api/v1/payment-activations?test=true",
      client =>
        client.postAttivaRpt({
          test: true,
          body: { rptId: "r", codiceContestoPagamento: "c", importoSingoloVersamento: 1 }
        }),
      {
        method: "post",
        headers: json,
        body: '{"rptId":"r","codiceContestoPagamento":"c","importoSingoloVersamento":1}'
      }
    ],
    [
      "/api/v1/user-data-processing/DELETE",
      client => client.deleteUserDataProcessingRequest({ choice: "DELETE" }),
      { method: "delete", headers: json }
    ],
    ["/logout", client => client.logout({}), { method: "post", headers: json, body: "{}" }],
    [
      "/api/v1/profile",
      client => client.getProfile({ Bearer: "other" }),
      { method: "get", headers: { Authorization: "Bearer other" } }
    ]
  ])("%s", async (path, call, init) => {
    const fetch = answering(401);
    await call(clientOf(fetch));
    expect(fetch.mock.calls).toEqual([[URL + path, init]]);
  });

  it.each([".", "..", ""])('nothing for the identifier "%s"', async id => {
    const fetch = answering(200);
    const client = clientOf(fetch);
    const calls = [
      client.getMessage({ id }),
      client.getService({ service_id: id }),
      client.upsertMessageStatusAttributes({
        id,
        body: { change_type: "reading", is_read: true }
      })
    ];
    for (const call of calls) {
      await expect(call).rejects.toThrow("identifier");
    }
    expect(fetch).not.toHaveBeenCalled();
  });
});

describe("an answer", () => {
  const failed = { _tag: "Left" };
  const told = (status: number, value?: unknown) => ({ _tag: "Right", right: { status, value } });

  it.each<[string, Call, number, string | null, object]>([
    ["of a listed status", client => client.getSession({}), 200, "{}", told(200, {})],
    ["without a session", client => client.getSession({}), 401, "<html>not read", told(401)],
    ["of another status", client => client.getSession({}), 403, "{}", failed],
    ["that there is none", client => client.getSubscription({ trialId: "t" }), 404, "", told(404)],
    [
      "of a gateway in the backend's place",
      client => client.getSubscription({ trialId: "t" }),
      404,
      '<?xml version="1.0"?>\n<!DOCTYPE html><html>Not Found</html>',
      failed
    ],
    [
      "that describes its problem",
      client => client.getProfile({}),
      500,
      '{"title":"Busy"}',
      told(500, { type: "about:blank", title: "Busy" })
    ],
    ["with a wrong problem", client => client.getProfile({}), 500, '{"status":600}', failed],
    [
      "about a notice that can't be paid",
      client => client.getVerificaRpt({ rptId: "r", test: false }),
      504,
      '{"detail":"PAYMENT_DUPLICATED","detail_v2":"PAA_PAGAMENTO_DUPLICATO"}',
      told(504, {
        type: "about:blank",
        detail: "PAYMENT_DUPLICATED",
        detail_v2: "PAA_PAGAMENTO_DUPLICATO"
      })
    ],
    [
      "to a logout",
      client => client.logout({}),
      200,
      '{"message":"ok"}',
      told(200, { message: "ok" })
    ],
    ["to a logout, without a message", client => client.logout({}), 200, "{}", failed],
    ["to a logout, refused", client => client.logout({}), 400, "{}", failed],
    [
      "about a request that isn't there",
      client => client.getUserDataProcessingRequest({ choice: "DELETE" }),
      500,
      "{}",
      failed
    ]
  ])("%s", async (_, call, status, body, expected) => {
    expect(await call(clientOf(answering(status, body)))).toMatchObject(expected);
  });

  it("that isn't JSON fails the call", async () => {
    await expect(clientOf(answering(200, "<html>")).getProfile({})).rejects.toThrow("JSON");
  });
});

it("each load of another body's content has its own nonce", async () => {
  const publicKey = await keyStore.generate("device");
  const keyInfo = {
    keyTag: "device",
    publicKey,
    publicKeyThumbprint: toThumbprint(publicKey)
  };
  const fetch = jest
    .spyOn(globalThis, "fetch")
    .mockImplementation(async () => new Response(null, { status: 204 }));
  const { getThirdPartyMessagePrecondition } = BackendClient(URL, () => "token", keyInfo);
  for (const _ of [1, 2]) {
    expect(await getThirdPartyMessagePrecondition()({ id: "m1" })).toMatchObject({
      right: { status: 204, value: undefined }
    });
  }
  const nonces = fetch.mock.calls.map(
    ([, init]) =>
      /nonce="([^"]+)"/.exec(new Headers(init?.headers).get("signature-input") ?? "")?.[1]
  );
  fetch.mockRestore();
  expect(nonces).toEqual([expect.any(String), expect.any(String)]);
  expect(nonces[0]).not.toBe(nonces[1]);
});
