import type { FetchFunction } from "@/core/http/request";
import type { VarekClient } from "./client";

const mockFetch = jest.fn<ReturnType<FetchFunction>, Parameters<FetchFunction>>();
jest.mock("@/platform/http", () => ({
  httpFetch: (url: string, init?: RequestInit) => mockFetch(url, init)
}));

const { createVarekClient }: typeof import("./client") = require("./client");
const client = createVarekClient("https://varek.example");

const bearerAuth = "token";
const citizen = { bearerAuth, "Accept-Language": "it_IT" } as const;
const initiative = { ...citizen, initiativeId: "I 1" };
const body = { initiativeId: "I 1" };
const payment = { bearerAuth, trxCode: "abc" };

type Call = (client: VarekClient) => Promise<unknown>;

it.each<[request: string, Call]>([
  ["get /iban/IT60", c => c.getIban({ ...citizen, iban: "IT60" })],
  ["get /iban/", c => c.getIbanList(citizen)],
  ["get /onboarding/service/S1", c => c.getInitiativeData({ ...citizen, serviceId: "S1" })],
  ['put /onboarding/ {"initiativeId":"I 1"}', c => c.onboardingCitizen({ ...citizen, body })],
  [
    'put /onboarding/initiative {"initiativeId":"I 1"}',
    c => c.checkPrerequisites({ ...citizen, body })
  ],
  [
    'put /onboarding/consent {"initiativeId":"I 1","ombrinAccept":true,"selfDeclarationList":[]}',
    c =>
      c.consentOnboarding({
        ...citizen,
        body: { ...body, ombrinAccept: true, selfDeclarationList: [] }
      })
  ],
  ["get /onboarding/I%201/status", c => c.onboardingStatus(initiative)],
  ["get /timeline/I%201", c => c.getTimeline(initiative)],
  ["get /timeline/I%201?page=0&size=5", c => c.getTimeline({ ...initiative, page: 0, size: 5 })],
  ["get /timeline/I%201/O%2F1", c => c.getTimelineDetail({ ...initiative, operationId: "O/1" })],
  ["get /wallet/", c => c.getWallet(citizen)],
  ["get /wallet/I%201/detail", c => c.getInitiativeBeneficiaryDetail(initiative)],
  ["get /wallet/I%201", c => c.getWalletDetail(initiative)],
  [
    'put /wallet/I%201/iban {"iban":"IT60","description":"Mio"}',
    c => c.enrollIban({ ...initiative, body: { iban: "IT60", description: "Mio" } })
  ],
  [
    "put /wallet/I%201/instruments/W1 {}",
    c => c.enrollInstrument({ ...initiative, idWallet: "W1" })
  ],
  ["get /wallet/I%201/instruments", c => c.getInstrumentList(initiative)],
  [
    "delete /wallet/I%201/instruments/N1",
    c => c.deleteInstrument({ ...initiative, instrumentId: "N1" })
  ],
  ["delete /wallet/I%201/unsubscribe", c => c.unsubscribe(initiative)],
  ["get /wallet/I%201/status", c => c.getWalletStatus(initiative)],
  [
    "get /wallet/instrument/W1/initiatives",
    c => c.getInitiativesWithInstrument({ ...citizen, idWallet: "W1" })
  ],
  ["put /wallet/I%201/code/instruments {}", c => c.enrollInstrumentCode(initiative)]
])("%s tells the citizen's language", async (request, call) => {
  expect(await requestOf(call)).toEqual([request, "it_IT"]);
});

it.each<[request: string, Call]>([
  ["get /wallet/code/status", c => c.getVarekCodeStatus({ bearerAuth })],
  ['post /wallet/code/generate {"initiativeId":"I 1"}', c => c.generateCode({ bearerAuth, body })],
  ["post /wallet/code/generate {}", c => c.generateCode({ bearerAuth, body: {} })],
  ["put /payment/qr-code/abc/relate-user {}", c => c.putPreAuthPayment(payment)],
  ["put /payment/qr-code/abc/authorize {}", c => c.putAuthPayment(payment)],
  ["delete /payment/qr-code/abc", c => c.deletePayment(payment)],
  [
    'post /payment/bar-code {"initiativeId":"I 1"}',
    c => c.createBarCodeTransaction({ bearerAuth, body })
  ]
])("%s is the same in every language", async (request, call) => {
  expect(await requestOf(call)).toEqual([request, undefined]);
});

const requestOf = async (call: Call) => {
  mockFetch.mockReset().mockResolvedValue(new Response(null, { status: 401 }));
  await call(client);
  const [url, { method, headers, body: sent } = {}] = mockFetch.mock.calls[0] ?? [];
  const { "Accept-Language": language, ...others } = headers as Record<string, string>;
  expect(others).toEqual({
    Authorization: "Bearer token",
    ...(method !== "get" && { "Content-Type": "application/json" })
  });
  const path = url?.replace("https://varek.example/varek", "");
  return [[method, path, sent].filter(Boolean).join(" "), language];
};

const refusal = { code: "WALLET_USER_UNSUBSCRIBED", message: "" };
const unreadable = { _tag: "Left" };
it.each<[string, Call, status: number, answer: unknown, expected: object]>([
  ["a refusal", c => c.unsubscribe(initiative), 400, refusal, { right: { value: refusal } }],
  ["an unknown refusal", c => c.unsubscribe(initiative), 400, { code: "NEW" }, unreadable],
  ["an unexpected status", c => c.getWallet(citizen), 502, {}, unreadable],
  [
    "an expired session",
    c => c.getWallet(citizen),
    401,
    undefined,
    { right: { status: 401, value: undefined } }
  ]
])("reads %s", async (_, call, status, answer, expected) => {
  mockFetch.mockReset().mockResolvedValue(new Response(JSON.stringify(answer), { status }));
  expect(await call(client)).toMatchObject(expected);
});
