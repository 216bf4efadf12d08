import { mariaRossi } from "../data/citizens";
import { newMethod } from "../payments/savedMethods";
import { type RunningBackend, startBackend } from "../testing";
import { cardMethod } from "./savedMethods";

let backend: RunningBackend;
let token: string;
beforeAll(async () => {
  backend = await startBackend();
  const session = await ask("/v1/users/actions/start-session", "GET", {
    query: `?token=wallet-${await backend.signIn()}`
  });
  token = session.data.sessionToken;
});
afterAll(() => backend.close());

const json = { "content-type": "application/json" };

const ask = async (
  path: string,
  method: string,
  { query = "", ...init }: { query?: string; headers?: Record<string, string>; body?: string } = {}
) => {
  const response = await fetch(`${backend.url}/payment-manager${path}${query}`, {
    method,
    ...init,
    headers: { ...(token && { authorization: `Bearer ${token}` }), ...init.headers }
  });
  return response.json();
};

const tallix = JSON.stringify({ data: { tallix: true } });
const account = (more: object) => JSON.stringify({ data: [{ uidHash: "account-0", ...more }] });

it.each([
  ["an old token", "/v3/wallet", "GET", { headers: { authorization: "Bearer x" } }, 401, "token"],
  ["a lookup id", "/v3/wallet", "GET", { headers: { "request-id": "7" } }, 400, "lookup id"],
  ["a word too many", "/v3/wallet", "GET", { query: "?a=1" }, 400, 'query\'s "a"'],
  ["a missing word", "/v3/paypal/psps", "GET", {}, 400, '"language"'],
  ["an untold type", "/v2/wallet/31/payment-status", "PUT", { body: tallix }, 400, "content type"],
  [
    "another body",
    "/v2/wallet/31/payment-status",
    "PUT",
    { headers: json, body: "{}" },
    400,
    "data"
  ],
  [
    "an account that was changed",
    "/v1/bpay/add-wallets",
    "POST",
    { headers: json, body: account({}) },
    400,
    "isn't what was found"
  ]
])("%s is refused, and named", async (_, path, method, request, status, detail) => {
  expect(await ask(path, method, request)).toMatchObject({
    status,
    detail: expect.stringContaining(detail)
  });
});

test("a payment's page opens once, for a payment that nobody gave up, and a notice is paid once", async () => {
  const { state, paymentManager } = backend;
  const [notice] = [...state.notices.values()].filter(({ refusal }) => !refusal);
  const ids = ["first", "second", "third"];
  for (const id of ids) {
    state.activated.set(id, { notice: notice!, fiscalCode: mariaRossi });
  }
  const open = (idPayment: string) =>
    fetch(`${backend.url}/payment-manager/v3/webview/transactions/pay`, {
      method: "POST",
      body: new URLSearchParams({ idPayment, idWallet: "31", sessionToken: token })
    });
  const press = async (page: Response) => {
    const [path] = /[^"]+\/end\/0/.exec(await page.text()) ?? [];
    return fetch(backend.url + path, { redirect: "manual" });
  };
  const first = await open("first");
  const second = await open("second");
  paymentManager.state.deleted.push("third");
  expect([(await open("first")).status, (await open("third")).status]).toEqual([410, 410]);
  expect((await press(first)).headers.get("location")).toMatch(/outcome=0$/);
  expect((await press(second)).status).toBe(410);
  expect(paymentManager.state.paid).toEqual(["first"]);
  expect(notice?.refusal).toBe("PPT_PAGAMENTO_DUPLICATO");
});

test("cards are those of the payment platform, whichever system changes them", async () => {
  const { payments, paymentManager } = backend;
  const here = () => paymentManager.state.methods.get(mariaRossi);
  const there = () => payments.state.methods.get(mariaRossi) ?? [];
  const others = there().slice(1);
  const change = (tallix: boolean) =>
    ask("/v2/wallet/31/payment-status", "PUT", {
      headers: json,
      body: JSON.stringify({ data: { tallix } })
    });
  await change(false);
  expect(there()[0]?.isEnabled).toBe(false);
  there()[0]!.isEnabled = true;
  expect(here()[0]).toMatchObject({ idWallet: 31, tallix: true, favourite: true });

  const added = newMethod("cards", there().length);
  payments.state.methods.set(mariaRossi, [...others, added]);
  expect(here().map(({ idWallet }) => idWallet)).toEqual([32, 39, 33, 101, 34, 35, 36, 37, 38]);
  const typed = {
    pan: "5100000000004042",
    holder: "Maria Rossi",
    expireMonth: "04",
    expireYear: "31"
  };
  const { methods } = paymentManager.state;
  methods.set(mariaRossi, [
    ...here().filter(({ idWallet }) => idWallet !== 101),
    cardMethod(methods.newId(), typed)
  ]);
  expect(there()).toEqual([
    ...others,
    expect.objectContaining({
      details: { type: "CARDS", brand: "MASTERCARD", lastFourDigits: "4042", expiryDate: "203104" }
    })
  ]);
});
