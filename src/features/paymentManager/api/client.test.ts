import { createPaymentManagerClient } from "./client";

const euros = (amount: number) => ({ amount, currency: "EUR", decimalDigits: 2 });
const transaction = {
  id: 71,
  idPayment: 82,
  idWallet: 3,
  created: "2022-11-28T17:42:09+01:00",
  description: "/RFB/301000000000000012/25.00/TXT/Mensa",
  merchant: "Comune",
  amount: euros(2500),
  fee: euros(100),
  grandTotal: euros(2600),
  statusMessage: "Confermato",
  idStatus: 8
};
const psp = { id: 40, logoPSP: "", fixedCost: euros(100), businessName: "Banca" };

const access = { token: "T", lookUpId: undefined };

const fetchApi = jest.fn<Promise<Response>, [string, RequestInit?]>();
const client = createPaymentManagerClient("https://manager.example", fetchApi);
const answering = (body: unknown) =>
  fetchApi.mockResolvedValue(new Response(JSON.stringify(body), { status: 200 }));

it.each([
  [
    "a session",
    { data: { sessionToken: "T" } },
    () => client.getSession({ walletToken: "a b&c" }),
    "/v1/users/actions/start-session?token=a%20b%26c",
    { method: "get" },
    { data: { sessionToken: "T" } }
  ],
  [
    "a page",
    { data: [transaction], total: 34 },
    () => client.getTransactions({ ...access, start: 20 }),
    "/v1/transactions?start=20&size=10",
    { method: "get", headers: { Authorization: "Bearer T" } },
    { data: [{ created: new Date("2022-11-28T16:42:09Z"), fee: euros(100) }], total: 34 }
  ],
  [
    "a provider",
    { data: psp },
    () => client.getPsp({ ...access, id: 40 }),
    "/v1/psps/40",
    { method: "get", headers: { Authorization: "Bearer T" } },
    { data: psp }
  ]
])("%s is asked for and read", async (_, body, ask, path, request, value) => {
  answering(body);
  expect(await ask()).toMatchObject({ right: { status: 200, value } });
  expect(fetchApi).toHaveBeenLastCalledWith(`https://manager.example${path}`, request);
});

it("a page with an unreadable payment is refused", async () => {
  answering({ data: [transaction, { ...transaction, statusMessage: undefined }] });
  expect(await client.getTransactions({ ...access, start: 0 })).toMatchObject({ _tag: "Left" });
});
