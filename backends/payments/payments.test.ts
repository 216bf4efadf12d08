import { mariaRossi } from "../data/citizens";
import { type RunningBackend, startBackend } from "../testing";

const lucaBianchi = "BNCLCU98M14F205E";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());
beforeEach(() => backend.reset());

const checkout = "/wallet/ecommerce/zelvo/v2";
const wallet = "/wallet/zelvo-payment-wallet/v1";
const receipts = "/wallet/bizevents/notices-service-jwt/v1";

const ask = async (
  token: string,
  method: string,
  path: string,
  body?: object,
  headers?: Readonly<Record<string, string>>
) => {
  const response = await fetch(backend.url + path, {
    method,
    headers: { authorization: `Bearer ${token}`, ...headers },
    body: body && JSON.stringify(body),
    redirect: "manual"
  });
  const text = await response.text();
  return {
    status: response.status,
    headers: response.headers,
    body: text.startsWith("{") ? JSON.parse(text) : text
  };
};

const enter = async (citizen = mariaRossi) => {
  const session = await backend.signIn(citizen);
  const { body: members } = await ask(session, "GET", "/api/v1/session");
  const { status, body } = await ask(
    members.walletToken,
    "POST",
    "/wallet/session-wallet/v1/session",
    {}
  );
  expect(status).toBe(201);
  const token: string = body.token;
  return {
    session,
    ask: (...request: Parameters<typeof ask> extends [string, ...infer Rest] ? Rest : never) =>
      ask(token, ...request)
  };
};
type Citizen = Awaited<ReturnType<typeof enter>>;

const arrived = () => {
  const { payment } = backend.deliver({ pay: { amount: 6140, reason: "TARI - seconda rata" } });
  if (payment === undefined) {
    throw new Error("The message has no notice");
  }
  return payment.notice;
};

const create = (citizen: Citizen, { rptId, amount }: { rptId: string; amount: number }) =>
  citizen.ask("POST", `${checkout}/transactions`, { paymentNotices: [{ rptId, amount }] });

/** Leads to the bank's page. */
const authorize = async (citizen: Citizen, notice = arrived()) => {
  const { body: created } = await create(citizen, notice);
  const transaction = `${checkout}/transactions/${created.transactionId}`;
  expect(created.status).toBe("ACTIVATION_REQUESTED");
  expect((await citizen.ask("GET", transaction)).body.status).toBe("ACTIVATION_REQUESTED");
  expect((await citizen.ask("GET", transaction)).body.status).toBe("ACTIVATED");

  const [method] = (await citizen.ask("GET", `${checkout}/wallets`)).body.wallets;
  const fees = await citizen.ask("POST", `${checkout}/payment-methods/cards/fees`, {
    paymentToken: created.payments[0].paymentToken,
    walletId: method.walletId,
    paymentAmount: notice.amount
  });
  const request = (idPsp: string) => {
    const offer = fees.body.bundles.find((bundle: { idPsp: string }) => bundle.idPsp === idPsp);
    return citizen.ask("POST", `${transaction}/auth-requests`, {
      amount: notice.amount,
      fee: offer.taxPayerFee,
      pspId: idPsp,
      isAllCCP: false,
      language: "IT",
      details: { detailType: "wallet", walletId: method.walletId }
    });
  };
  const { status, body } = await request("BancaValsole");
  expect(status).toBe(200);
  const url: string = body.authorizationUrl;
  return { notice, transaction, request, method, page: url.replace(backend.url, "") };
};

test("a notice is paid once, and counts as paid everywhere", async () => {
  const maria = await enter();
  const { notice, page, method } = await authorize(maria);
  const verify = () => maria.ask("GET", `${checkout}/payment-requests/${notice.rptId}`);
  const verifyInMessage = () =>
    ask(maria.session, "GET", `/api/v1/payment-requests/${notice.rptId}`);
  expect(await verify()).toMatchObject({
    status: 409,
    body: { faultCodeCategory: "PAYMENT_ONGOING" }
  });
  expect((await verifyInMessage()).body.detail).toBe("PAYMENT_ONGOING");
  expect((await create(maria, notice)).status).toBe(409);

  expect((await ask("", "GET", page)).body).toContain("Paga 62,50 €");
  const end = await ask("", "GET", `${page}/end/0`);
  expect(end.headers.get("location")).toMatch(/^zelvowallet:\/\/.*\?outcome=0$/);

  expect(await verify()).toMatchObject({
    status: 409,
    body: { faultCodeCategory: "PAYMENT_DUPLICATED" }
  });
  expect((await verifyInMessage()).body.detail).toBe("PAYMENT_DUPLICATED");
  expect((await ask("", "GET", `${page}/end/0`)).status).toBe(410);

  const [latest, earlier] = (await maria.ask("GET", `${receipts}/paids`)).body.notices;
  expect(latest).toMatchObject({ payeeTaxCode: notice.payeeFiscalCode, amount: "62,50" });
  expect(earlier.noticeDate < latest.noticeDate).toBe(true);
  const receipt = `${receipts}/paids/${latest.eventId}`;
  expect((await maria.ask("GET", receipt)).body).toMatchObject({
    infoNotice: { fee: "1,10", pspName: "Banca di Valsole", walletInfo: { blurredNumber: "1234" } },
    carts: [{ refNumberValue: notice.number }]
  });
  const document = await maria.ask("GET", `${receipt}/pdf`);
  expect(document.headers.get("content-disposition")).toMatch(/filename="ricevuta-.*\.pdf"/);
  expect(document.body).toMatch(/^%PDF-.*\(Totale\).*\(62,50 .*%%EOF\n$/s);
  expect((await maria.ask("GET", `${checkout}/user/lastPaymentMethodUsed`)).body).toMatchObject({
    type: "wallet",
    walletId: method.walletId
  });
});

test("a legal notification tells which of its notices were paid meanwhile", async () => {
  const { thirdParty } = backend.korvel.deliver("One notice, one F24");
  const notice = [...backend.state.notices.values()].at(-1);
  expect(thirdParty?.details?.completedPayments).toEqual([]);
  const { page } = await authorize(await enter(), notice);
  await ask("", "GET", `${page}/end/0`);
  expect(thirdParty?.details?.completedPayments).toEqual([notice?.number]);
});

test.each([
  ["2", "outcome=2", "can be paid again"],
  ["none", "", "PAYMENT_ONGOING"],
  ["17", "outcome=17", "PAYMENT_ONGOING"]
])("a payment that ends with %s at the bank: its notice is %s %s", async (end, query, state) => {
  const maria = await enter();
  const { notice, page, transaction } = await authorize(maria);
  const { headers } = await ask("", "GET", `${page}/end/${end}`);
  expect(headers.get("location")?.split("?")[1]).toBe(query);
  const stateNow = async () =>
    (await maria.ask("GET", `${checkout}/payment-requests/${notice.rptId}`)).body
      .faultCodeCategory ?? "can be paid again";
  expect(await stateNow()).toBe(state);
  await maria.ask("DELETE", transaction);
  expect(await stateNow()).toBe("can be paid again");
});

test("a payment that nobody ends runs out, and its notice can be paid again", async () => {
  const maria = await enter();
  const notice = arrived();
  const timers = jest.spyOn(globalThis, "setTimeout");
  await create(maria, notice);
  const [expire] = timers.mock.calls.findLast(([, ms]) => ms === 15 * 60_000)!;
  expect((await create(maria, notice)).status).toBe(409);
  expire();
  expect((await create(maria, notice)).status).toBe(200);
});

test("an authorisation takes the place of the one before, and needs an offer that holds", async () => {
  const maria = await enter();
  const { page, request } = await authorize(maria);
  const { body } = await request("CassaMontefiorito");
  expect((await ask("", "GET", page)).status).toBe(410);
  expect((await ask("", "GET", body.authorizationUrl.replace(backend.url, ""))).body).toContain(
    "Paga 62,10 €"
  );
  backend.payments.state.offers = "dearer";
  expect((await request("BancaValsole")).status).toBe(422);
});

test("each notice that came by post is refused for its own reason, or can be paid", async () => {
  const maria = await enter();
  const answers = [];
  for (const { rptId } of backend.state.paperNotices) {
    const { status, body } = await maria.ask("GET", `${checkout}/payment-requests/${rptId}`);
    answers.push(`${status} ${body.faultCodeCategory ?? body.amount}`);
  }
  expect(answers).toEqual([
    "200 8000",
    "200 1250",
    "200 123456",
    "502 GENERIC_ERROR",
    "502 PAYMENT_UNAVAILABLE",
    "404 PAYMENT_DATA_ERROR",
    "503 DOMAIN_UNKNOWN",
    "409 PAYMENT_ONGOING",
    "409 PAYMENT_EXPIRED",
    "409 PAYMENT_CANCELED",
    "409 PAYMENT_DUPLICATED",
    "404 PAYMENT_UNKNOWN"
  ]);
  const wrongAmount = await create(maria, { ...arrived(), amount: 1 });
  expect(wrongAmount.body.faultCodeDetail).toBe("PAA_ATTIVA_RPT_IMPORTO_NON_VALIDO");
});

test("a token opens only what is its citizen's, and can end", async () => {
  const maria = await enter();
  const luca = await enter(lucaBianchi);
  const { transaction, method } = await authorize(maria);
  expect((await luca.ask("GET", transaction)).status).toBe(404);
  expect((await luca.ask("GET", `${wallet}/wallets/${method.walletId}`)).status).toBe(404);
  expect((await luca.ask("GET", `${receipts}/paids`)).status).toBe(404);
  expect(backend.requests(transaction).map(({ citizen }) => citizen)).toContain(lucaBianchi);

  expect((await ask(maria.session, "GET", `${wallet}/wallets`)).status).toBe(401);
  backend.payments.expireTokens();
  expect((await maria.ask("GET", `${wallet}/wallets`)).status).toBe(401);
  backend.payments.state.platformSession = "refused";
  expect((await (await enter()).ask("GET", `${wallet}/wallets`)).status).toBe(401);
  backend.expireSessions();
  const ended = `wallet-${maria.session}`;
  expect((await ask(ended, "POST", "/wallet/session-wallet/v1/session", {})).status).toBe(401);
});

test("a method that was added or removed is so in the wallet and in the checkout", async () => {
  const luca = await enter(lucaBianchi);
  const statuses = async () => [
    (await luca.ask("GET", `${wallet}/wallets`)).status,
    (await luca.ask("GET", `${checkout}/wallets`)).status
  ];
  expect(await statuses()).toEqual([404, 404]);
  const start = (paymentMethodId: string) =>
    luca.ask("POST", `${wallet}/wallets`, { applications: ["TALLIX"], paymentMethodId });
  expect((await start("out-of-service")).status).toBe(400);
  const { body } = await start("paypal");
  const end = `${body.redirectUrl.replace(backend.url, "")}/end/0`;
  const back = new URL((await ask("", "GET", end)).headers.get("location") ?? "");
  expect(await statuses()).toEqual([200, 200]);
  const added = `${wallet}/wallets/${back.searchParams.get("walletId")}`;
  expect((await luca.ask("GET", added)).body.details.maskedEmail).toBeDefined();
  expect((await luca.ask("DELETE", added)).status).toBe(204);
  expect(await statuses()).toEqual([404, 200]);
});

test("receipts come in pages that a new one doesn't shift", async () => {
  const maria = await enter();
  const pages: string[][] = [];
  let next: string | null = "";
  while (next !== null) {
    const { body, headers } = await maria.ask("GET", `${receipts}/paids?size=10`, undefined, {
      ...(next !== "" && { "x-continuation-token": next })
    });
    pages.push(body.notices.map(({ eventId }: { eventId: string }) => eventId));
    if (next === "") {
      const { page } = await authorize(maria);
      await ask("", "GET", `${page}/end/0`);
    }
    next = headers.get("x-continuation-token");
  }
  expect(pages.map(({ length }) => length)).toEqual([10, 10, 3]);
  expect(new Set(pages.flat()).size).toBe(23);
});
