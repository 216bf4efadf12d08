import { execFile } from "node:child_process";
import { promisify } from "node:util";
import type { Right } from "fp-ts/Either";
import type * as t from "io-ts";
import { mariaRossi } from "@/../backends/data/citizens";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import type { DecodedResponse } from "@/core/http/request";
import { type Access, createPaymentManagerClient, type PaymentManagerClient } from "./client";
import { createSessionManager, type SessionManager } from "./sessionManager";

const root = "/payment-manager";
const sessions = `${root}/v1/users/actions/start-session`;
const idPayment = "0c5f5bb0/1?x";
const lookUpId = "7f9c24e5-2f1b-4c6a-9d3e-5b8f0a1c2d3e";

let backend: RunningBackend;
let walletToken: string;
let client: PaymentManagerClient;
let manager: SessionManager;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());
beforeEach(async () => {
  backend.reset();
  walletToken = `wallet-${await backend.signIn(mariaRossi)}`;
  client = createPaymentManagerClient(backend.url + root);
  manager = createSessionManager(async () => {
    const answer = await client.getSession({ walletToken });
    return "right" in answer ? answer.right.value?.data.sessionToken : undefined;
  });
  const [notice] = backend.state.notices.values();
  if (notice) {
    backend.state.activated.set(idPayment, { notice, fiscalCode: mariaRossi });
  }
});

type Ask = (access: Access) => Promise<t.Validation<DecodedResponse>>;
const run = (ask: Ask) => manager.withRefresh(token => ask({ token, lookUpId }))();

/** What an answer of status 200 tells. */
const told = async <R extends DecodedResponse>(answer: Promise<t.Validation<R>>) => {
  const result = await answer;
  expect(result).toMatchObject({ right: { status: 200 } });
  const { value } = (result as Right<R>).right;
  return value as Extract<R, { readonly status: 200 }>["value"];
};
const access = async (): Promise<Access> => ({
  token: (await manager.getNewToken()) ?? "",
  lookUpId
});
const lastBody = (path: string) => JSON.parse(backend.requests(root + path).at(-1)?.body ?? "");

const creditCard = {
  pan: "5100000000000404",
  holder: "Maria Rossi",
  expireMonth: "04",
  expireYear: "31",
  securityCode: "123"
} as never; // refined texts, which the codecs check
const newCard = { type: "CREDIT_CARD", favourite: false, creditCard } as const;

const idWallet = 31;
const operations: Readonly<Record<keyof PaymentManagerClient, readonly [Ask, number]>> = {
  getSession: [() => client.getSession({ walletToken }), 200],
  getTransactions: [use => client.getTransactions({ ...use, start: 20 }), 200],
  getTransaction: [use => client.getTransaction({ ...use, id: 7_100_001 }), 200],
  checkPayment: [() => client.checkPayment({ id: idPayment }), 200],
  deletePayment: [use => client.deletePayment({ ...use, id: idPayment }), 200],
  getPspList: [use => client.getPspList({ ...use, idPayment }), 200],
  getAllPspList: [use => client.getAllPspList({ ...use, idPayment, idWallet }), 200],
  getPsp: [use => client.getPsp({ ...use, id: 40 }), 200],
  getPspV2: [use => client.getPspV2({ ...use, idPayment, idWallet }), 200],
  searchPayPalPsp: [use => client.searchPayPalPsp(use), 200],
  getWallets: [use => client.getWallets(use), 200],
  getWalletsV2: [use => client.getWalletsV2(use), 200],
  addWalletCreditCard: [use => client.addWalletCreditCard({ ...use, data: newCard }), 200],
  updateWalletPsp: [
    use =>
      client.updateWalletPsp({
        ...use,
        id: idWallet,
        body: { data: { idPsp: 41, idPagamentoFromEC: idPayment } }
      }),
    200
  ],
  favouriteWallet: [use => client.favouriteWallet({ ...use, id: idWallet }), 200],
  updatePaymentStatus: [
    use => client.updatePaymentStatus({ ...use, idWallet, paymentEnabled: false }),
    200
  ],
  deleteWallet: [use => client.deleteWallet({ ...use, id: idWallet }), 200],
  deleteAllPaymentMethodsByFunction: [
    use => client.deleteAllPaymentMethodsByFunction({ ...use, service: "tallix" }),
    200
  ],
  getAbi: [use => client.getAbi(use), 200],
  getPans: [use => client.getPans(use), 200],
  addPans: [
    async use => {
      const { data } = await told(client.getPans({ ...use, abi: "90001" }));
      return client.addPans({ ...use, body: { data: { data: data?.data ?? [] } } });
    },
    200
  ],
  searchBPay: [use => client.searchBPay(use), 200],
  addBPayToWallet: [
    async use => {
      const { data = [] } = await told(client.searchBPay({ ...use, abi: "90002" }));
      return client.addBPayToWallet({ ...use, body: { data } });
    },
    200
  ],
  getCobadgePans: [use => client.getCobadgePans({ ...use, PanCode: "123" }), 200],
  searchCobadgePans: [
    async use => {
      backend.paymentManager.state.cobadgeSearch = "pending";
      const { data } = await told(client.getCobadgePans(use));
      expect(data?.payload?.searchRequestMetadata).toMatchObject([{ executionStatus: "PENDING" }]);
      const { searchRequestId = "" } = data?.payload ?? {};
      return client.searchCobadgePans({ ...use, searchRequestId });
    },
    200
  ],
  addCobadgeToWallet: [
    async use => {
      const { data } = await told(client.getCobadgePans({ ...use, abiCode: "90003" }));
      const { paymentInstruments = [] } = data?.payload ?? {};
      return client.addCobadgeToWallet({
        ...use,
        body: { data: { payload: { paymentInstruments } } }
      });
    },
    200
  ]
};

it.each(Object.entries(operations))("%s is understood", async (_, [ask, status]) => {
  expect(await run(ask)).toMatchObject({ _tag: "Right", right: { status } });
});

it("only requests with a token tell whose they are, and for which payment", async () => {
  await run(operations.getPsp[0]);
  await run(operations.checkPayment[0]);
  const [start, psp, check] = backend.requests(`${root}/*`);
  expect(psp?.headers).toMatchObject({
    authorization: `Bearer ${manager.get()}`,
    "request-id": lookUpId
  });
  for (const request of [start, check]) {
    expect(request?.headers).not.toHaveProperty("authorization");
    expect(request?.headers).not.toHaveProperty("request-id");
  }
});

it("a card's code goes into a header, and an empty one nowhere", async () => {
  const use = await access();
  await told(client.getCobadgePans({ ...use, PanCode: "123" }));
  await told(client.getCobadgePans({ ...use, PanCode: "" }));
  expect(
    backend
      .requests(`${root}/v1/cobadge/pans`)
      .map(({ query, headers }) => [query, headers.pancode])
  ).toEqual([
    ["", "123"],
    ["", undefined]
  ]);
});

it("ten requests with tokens that serve five need two of them", async () => {
  backend.paymentManager.state.callsPerToken = 5;
  for (let count = 0; count < 10; count++) {
    expect(await run(operations.getPsp[0])).toMatchObject({ right: { status: 200 } });
  }
  expect(backend.requests(sessions)).toHaveLength(2);
});

it("a request whose token was refused late goes out with the one that a payment page has got", async () => {
  await run(operations.getPsp[0]);
  backend.paymentManager.expireTokens();
  let page: string | undefined;
  const answer = await run(async use => {
    const late = await client.getWalletsV2(use);
    page ??= await manager.getNewToken();
    return late;
  });
  expect(answer).toMatchObject({ right: { status: 200 } });
  expect(manager.get()).toBe(page);
  expect(backend.requests(sessions)).toHaveLength(2);
});

it("a bank's code arrives as one value", async () => {
  const abi = "03/2?x=1&y";
  const use = await access();
  await told(client.getPans({ ...use, abi }));
  await told(client.searchBPay({ ...use, abi }));
  await told(client.getCobadgePans({ ...use, abiCode: abi }));
  expect(
    backend.requests(`${root}/v1/b*`).map(({ query }) => [...new URLSearchParams(query)])
  ).toEqual([[["abi", abi]], [["abi", abi]]]);
  expect(backend.requests(`${root}/v1/cobadge/pans`)).toMatchObject([
    { query: `?abiCode=${encodeURIComponent(abi)}` }
  ]);
});

it("what a bank found comes back whole, with what only the bank understands", async () => {
  for (const name of ["addPans", "addBPayToWallet", "addCobadgeToWallet"] as const) {
    await run(operations[name][0]);
  }
  expect(lastBody("/v1/bancomat/add-wallets").data.data).toMatchObject([
    { circuitReference: "circuit-0" }
  ]);
  expect(lastBody("/v1/bpay/add-wallets").data).toMatchObject([
    { circuitReference: "circuit-2", paymentInstruments: [{ ibanObfuscated: "IT**2" }] }
  ]);
  expect(lastBody("/v1/cobadge/add-wallets").data.payload.paymentInstruments).toMatchObject([
    { circuitReference: "circuit-1" }
  ]);
});

it("a card that is there already, and a payment that was checked before, have their answers", async () => {
  const use = await access();
  const data = { ...newCard, creditCard: { ...(creditCard as object), pan: "4000000000001234" } };
  expect(await client.addWalletCreditCard({ ...use, data: data as never })).toMatchObject({
    right: { status: 422, value: { message: "creditcard.already_exists" } }
  });
  await told(client.checkPayment({ id: idPayment }));
  expect(await client.checkPayment({ id: idPayment })).toMatchObject({
    right: { status: 422, value: undefined }
  });
});

it("only a provider's texts are its tags, each once", async () => {
  await run(operations.updateWalletPsp[0]);
  const { data } = await told(client.getWallets(await access()));
  expect(data.find(wallet => wallet.idWallet === idWallet)?.psp?.tags).toEqual(["ONUS", "VISA"]);
});

/** Adds the co-badge card that was found, and one that ends on that day where the phone is. */
const inAnotherPlace = `
  const { createPaymentManagerClient } = require("./src/features/paymentManager/api/client.ts");
  const [baseUrl, token] = process.argv.slice(1);
  const run = async client => {
    const found = await client.getCobadgePans({ token, abiCode: "90001" });
    const [card] = found.right.value.data.payload.paymentInstruments;
    const midnight = new Date(2037, 4, 31);
    for (const expiringDate of [card.expiringDate, midnight]) {
      const payload = { paymentInstruments: [{ ...card, expiringDate }] };
      const added = await client.addCobadgeToWallet({ token, body: { data: { payload } } });
      console.log(added.right.status, midnight.toISOString());
    }
  };
  run(createPaymentManagerClient(baseUrl)).then(() => process.exit());
`;
it.each([
  ["Europe/Rome", "2037-05-30T22:00:00.000Z"],
  ["America/New_York", "2037-05-31T04:00:00.000Z"]
])("a card's last day is the same in %s", async (TZ, midnight) => {
  const { token } = await access();
  const { stdout } = await promisify(execFile)(
    process.execPath,
    ["--import", "tsx", "-e", inAnotherPlace, backend.url + root, token],
    { env: { ...process.env, TZ } }
  );
  expect(stdout).toBe(`200 ${midnight}\n`.repeat(2));
  expect(
    backend
      .requests(`${root}/v1/cobadge/add-wallets`)
      .map(({ body = "" }) => JSON.parse(body).data.payload.paymentInstruments[0].expiringDate)
  ).toEqual(["2037-05-31", "2037-05-31"]);
});
