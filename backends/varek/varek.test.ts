/*
 * Drives a running backend through the app's own typed client, so that the routes, their codecs
 * and the client are tested against each other. Each test gets a new backend and a citizen signed
 * in to it. Besides sending requests, the tests reach into the backend's state: they set how long
 * linking takes, remove a card, settle an application or order a refusal. They then read the
 * outcome through the client or from that same state.
 */
import { isRight, right } from "fp-ts/Either";
import { createVarekClient } from "@/features/varek/api/client";
import { OperationWithDetails } from "@/features/varek/operations";
import { mariaRossi } from "../data/citizens";
import { type RunningBackend, startBackend } from "../testing";
import { therapy } from "./joining";
import type { RefusalCode } from "./refusals";

let backend: RunningBackend;
let client: ReturnType<typeof createVarekClient>;
let citizen: { bearerAuth: string; "Accept-Language": "it_IT" };
beforeEach(async () => {
  backend = await startBackend();
  client = createVarekClient(backend.url);
  citizen = { bearerAuth: `bpd-${await backend.signIn()}`, "Accept-Language": "it_IT" };
});
afterEach(() => backend.close());

test("a card waits until it is linked, and until it no longer is", async () => {
  const initiativeId = "bonus-terme";
  // The id comes from the backend's own data, so the test holds whatever ids a start hands out.
  const idWallet = backend.payments.state.methods.get(mariaRossi)?.[0]?.id ?? "";
  // Asks anew at each call. A refusal or a missing initiative gives undefined, which fails the
  // `toMatchObject` that follows.
  const status = async () => {
    const answer = await client.getInitiativesWithInstrument({ ...citizen, idWallet });
    return isRight(answer) && answer.right.status === 200
      ? answer.right.value.initiativeList.find(each => each.initiativeId === initiativeId)
      : undefined;
  };
  const { state } = backend.varek;
  // An endless delay holds an instrument in its pending status for as long as the test looks at
  // it. Zero, set further down, lets the next request find it settled.
  state.linkingMs = Number.POSITIVE_INFINITY;
  expect(await status()).toMatchObject({ status: "INACTIVE" });
  await client.enrollInstrument({ ...citizen, initiativeId, idWallet });
  expect(await status()).toMatchObject({ status: "PENDING_ENROLLMENT_REQUEST" });
  state.linkingMs = 0;
  const linked = await status();
  expect(linked).toMatchObject({ status: "ACTIVE" });
  expect(await client.getWalletDetail({ ...citizen, initiativeId })).toMatchObject(
    right({ value: { status: "REFUNDABLE", nInstr: 1 } })
  );

  state.linkingMs = Number.POSITIVE_INFINITY;
  // Deleting goes by the instrument's own id, not by the card's, so it is kept from the answer
  // read while the card was linked.
  const instrumentId = linked?.idInstrument ?? "";
  await client.deleteInstrument({ ...citizen, initiativeId, instrumentId });
  expect(await status()).toMatchObject({ status: "PENDING_DEACTIVATION_REQUEST" });
  state.linkingMs = 0;
  expect(await status()).toMatchObject({ status: "INACTIVE" });
  // Newest first: the removal stands before the linking. Both are written once they have settled.
  expect(await client.getTimeline({ ...citizen, initiativeId, page: 0, size: 2 })).toMatchObject(
    right({
      value: {
        operationList: [{ operationType: "DELETE_INSTRUMENT" }, { operationType: "ADD_INSTRUMENT" }]
      }
    })
  );
});

test("a card is the same under its ids in both payment systems, and goes with either", async () => {
  const initiativeId = "bonus-terme";
  const { payments, paymentManager, varek } = backend;
  const [card] = paymentManager.state.methods.cards(mariaRossi);
  // The card has two ids, one of them a number here, while the routes compare text.
  const ids = [card?.walletId ?? "", String(card?.idWallet)];
  varek.state.linkingMs = 0;
  const linked = async () => {
    const answer = await client.getInstrumentList({ ...citizen, initiativeId });
    return isRight(answer) && answer.right.status === 200 && answer.right.value.instrumentList;
  };
  // The second pass enrols the same card by its other id. `toMatchObject` also compares the length
  // of an array, so a second instrument for that card would fail the test.
  for (const idWallet of ids) {
    await client.enrollInstrument({ ...citizen, initiativeId, idWallet });
    expect(await linked()).toMatchObject([{ idWallet: ids[1], maskedPan: "1234" }]);
    expect(await client.getInitiativesWithInstrument({ ...citizen, idWallet })).toMatchObject(
      right({
        value: {
          idWallet,
          initiativeList: expect.arrayContaining([
            expect.objectContaining({ initiativeId, status: "ACTIVE" })
          ])
        }
      })
    );
  }
  // Taking the card out of one payment system is enough for its instrument to go, without any
  // request to delete it.
  payments.state.methods.get(mariaRossi)?.shift();
  expect(await linked()).toEqual([]);
});

test("no payment code is linked to an initiative that the citizen has left", async () => {
  const initiativeId = "bonus-bicicletta";
  // A code exists before the citizen leaves, so the refusal below cannot come from the lack of
  // one.
  await client.generateCode({ ...citizen, body: {} });
  await client.unsubscribe({ ...citizen, initiativeId });
  expect(await client.enrollInstrumentCode({ ...citizen, initiativeId })).toMatchObject(
    right({ status: 400, value: { code: "WALLET_USER_UNSUBSCRIBED" } })
  );
  // Naming the initiative while generating a code would link it as well, so this second way in has
  // to refuse too.
  expect(await client.generateCode({ ...citizen, body: { initiativeId } })).toMatchObject(
    right({ status: 403, value: { code: "PAYMENT_INSTRUMENT_USER_UNSUBSCRIBED" } })
  );
});

test("all 37 operations are told, and the details of those that have some", async () => {
  const initiativeId = "bonus-trasporti";
  // A size of 50 puts all 37 on page 0, which also stays clear of the failure that can be ordered
  // for the third page.
  const answer = await client.getTimeline({ ...citizen, initiativeId, page: 0, size: 50 });
  const operations =
    isRight(answer) && answer.right.status === 200 ? answer.right.value.operationList : [];
  expect(operations).toHaveLength(37);
  expect(new Set(operations.map(({ operationType }) => operationType)).size).toBe(13);
  for (const { operationId, operationType } of operations) {
    // Details are asked only for the types that the app itself would open. Others may answer 404,
    // as rejected instruments do.
    if (OperationWithDetails.is(operationType)) {
      expect(
        await client.getTimelineDetail({ ...citizen, initiativeId, operationId })
      ).toMatchObject(right({ status: 200, value: { operationId } }));
    }
  }
});

test("joining asks for nothing before the terms are accepted, and for no terms once it is asked", async () => {
  const body = { initiativeId: "bonus-psicologo" };
  const acceptTerms = () => client.onboardingCitizen({ ...citizen, body });
  const ask = () => client.checkPrerequisites({ ...citizen, body });
  // The order of calls is the point here: asking first is refused, accepting twice is harmless,
  // and accepting after the request was taken is refused again.
  expect(await ask()).toMatchObject(right({ status: 400 }));
  expect(await acceptTerms()).toMatchObject(right({ status: 204 }));
  expect(await acceptTerms()).toMatchObject(right({ status: 204 }));
  expect(await ask()).toMatchObject(right({ status: 202 }));
  expect(await acceptTerms()).toMatchObject(right({ status: 400 }));
});

// Each row gives what happens between the request and its decision, the status expected afterwards
// and the number of messages the citizen gets.
test.each<[string, () => void, string | undefined, number]>([
  ["is accepted, and its citizen hears of it", () => undefined, "ONBOARDING_OK", 1],
  [
    "stays as it was decided meanwhile",
    () => backend.varek.joining.decide(therapy, "ONBOARDING_KO"),
    "ONBOARDING_KO",
    0
  ],
  ["is forgotten by a reset", () => backend.reset(), undefined, 0]
])("a request to join %s", async (_, interfere, status, told) => {
  const body = { initiativeId: therapy.id };
  // The spy still sets the real timer. It serves to get hold of the callback, which is found by
  // its delay of an hour and called by hand, so nothing waits.
  const handled = jest.spyOn(globalThis, "setTimeout");
  backend.state.handlingMs = 3_600_000;
  await client.onboardingCitizen({ ...citizen, body });
  await client.checkPrerequisites({ ...citizen, body });
  const [decide] = handled.mock.calls.findLast(([, ms]) => ms === 3_600_000)!;
  // This has to come before `decide`, which must then notice that the application is already
  // settled or gone.
  interfere();
  decide();
  const { applications } = backend.varek.joining.state;
  // Applications are kept under the fiscal code and the initiative's id, joined by a space.
  expect(applications.get(`${mariaRossi} ${therapy.id}`)?.status).toBe(status);
  const { messages } = backend.state.citizens.get(mariaRossi)!;
  expect(messages.filter(({ subject }) => /^Bonus Psicologo/.test(subject))).toHaveLength(told);
});

test.each<[RefusalCode, number, "getWallet" | "getWalletDetail" | "unsubscribe" | "getTimeline"]>([
  ["WALLET_GENERIC_ERROR", 500, "getWallet"],
  ["WALLET_USER_NOT_ONBOARDED", 404, "getWalletDetail"],
  ["WALLET_INVALID_REQUEST", 400, "unsubscribe"],
  ["TIMELINE_REFUNDS_NOT_FOUND", 404, "getTimeline"]
])("the chosen refusal %s comes as %s", async (code, status, operation) => {
  // The order overrides what the route would say otherwise: this citizen takes part in the
  // initiative, yet is told of not having joined.
  backend.varek.state.refusal = code;
  expect(await client[operation]({ ...citizen, initiativeId: "bonus-terme" })).toMatchObject(
    right({ status, value: { code } })
  );
});
