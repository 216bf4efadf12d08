import { type RunningBackend, startBackend } from "@/../backends/testing";
import { messageFrom, type SignedIn, signedIn } from "@/../tests/signedIn";
import type { BackendClient } from "@/api/backend/client";
import { stateRestored } from "@/app/root/persistor";
import { watchSources } from "@/app/saga/sources";
import { entitiesPersistConfig } from "@/app/store/entities";
import { sourceHidden, sourceShown } from "@/app/store/sources";
import {
  addUserSelectedPaymentRptId,
  cancelPaymentStatusTracking,
  cancelQueuedPaymentUpdates,
  startPaymentStatusTracking,
  updatePaymentForMessage
} from "@/features/messages/store/messagesActions";
import { isPaymentMessageWithPaidNoticeSelector } from "@/features/messages/store/paymentByRptId";
import {
  createNoticeSource,
  paymentStatusForUISelector,
  shouldUpdatePaymentSelector
} from "@/features/messages/store/payments";
import { paymentFoundClosed } from "@/features/paymentManager/store/paymentsActions";
import {
  paymentCompletedSuccess,
  paymentReleasedAction
} from "@/features/payments/store/checkoutActions";
import { watchMessagesSaga } from "./messages";

const mockTrack = jest.fn();
jest.mock("@/analytics/client", () => ({
  ...jest.requireActual("@/analytics/client"),
  mixpanelTrack: (...event: ReadonlyArray<unknown>) => mockTrack(...event)
}));

let backend: RunningBackend;
let session: SignedIn;
/** what each check under way waits for */
let gates: Array<() => void>;
let asked: Array<string>;

/** The backend's own answers, each held back until the test lets it go. */
const gated =
  (getVerificaRpt: BackendClient["getVerificaRpt"]): BackendClient["getVerificaRpt"] =>
  async params => {
    asked.push(params.rptId);
    await new Promise<void>(resolve => gates.push(resolve));
    return getVerificaRpt(params);
  };

beforeEach(async () => {
  [gates, asked] = [[], []];
  backend = await startBackend();
  session = await signedIn(backend, function* ({ client, ...others }) {
    yield* watchSources();
    yield* watchMessagesSaga({
      ...others,
      client: { ...client, getVerificaRpt: gated(client.getVerificaRpt) }
    });
  });
});
afterEach(async () => {
  jest.restoreAllMocks();
  session.end();
  await backend.close();
});

const serviceId = "tari-montefiorito";
const check = (paymentId: string) =>
  updatePaymentForMessage.request({ messageId: "m", paymentId, serviceId });
const notice = (paymentId: string) =>
  session.store.getState().entities.messages.payments.byMessageId.m?.[paymentId];
const answers = () =>
  session.actions.filter(
    action =>
      updatePaymentForMessage.success.match(action) || updatePaymentForMessage.failure.match(action)
  );
const answered = (count: number) =>
  session.until(() => {
    gates.splice(0).forEach(open => {
      open();
    });
    return answers().length === count;
  });
const payable = () => messageFrom(backend, serviceId).payment!.notice.rptId;

it("five notices are checked at a time; those given up are neither lost nor checked twice", async () => {
  const notices = Array.from({ length: 8 }, (_, i) => `0000000000100200000000000000${i}`);
  const { store, ask } = session;
  for (const id of notices) {
    store.dispatch(check(id));
  }
  expect(asked).toEqual(notices.slice(0, 5));
  gates.shift()?.();
  await session.until(() => answers().length === 1);
  expect(asked).toEqual(notices.slice(0, 6));

  const { payload } = await ask(cancelQueuedPaymentUpdates(), updatePaymentForMessage.cancel.match);
  const left = notices.slice(6);
  expect(payload).toEqual(left.map(paymentId => ({ messageId: "m", paymentId, serviceId })));
  expect(notices.filter(id => shouldUpdatePaymentSelector(store.getState(), "m", id))).toEqual(
    left
  );
  store.dispatch(cancelQueuedPaymentUpdates());
  expect(session.actions.filter(updatePaymentForMessage.cancel.match)).toHaveLength(1);

  for (const id of left) {
    store.dispatch(check(id));
  }
  await answered(8);
  expect(asked).toEqual(notices);
});

it.each([
  ["payable", {}, undefined, "unpaid"],
  ["expired", { status: 500, detail: "PAA_PAGAMENTO_SCADUTO" }, "PAA_PAGAMENTO_SCADUTO", "expired"],
  [
    "revoked",
    { status: 504, detail: "PAA_PAGAMENTO_ANNULLATO" },
    "PAA_PAGAMENTO_ANNULLATO",
    "revoked"
  ],
  ["paid", { status: 500, detail: "PPT_PAGAMENTO_DUPLICATO" }, "PPT_PAGAMENTO_DUPLICATO", "paid"],
  [
    "in progress",
    { status: 500, detail: "PAA_PAGAMENTO_IN_CORSO" },
    "PAA_PAGAMENTO_IN_CORSO",
    "inprogress"
  ],
  ["no such answer", { status: 500, detail: "secret" }, "GENERIC_ERROR", "error"],
  ["refused", { status: 400 }, "GENERIC_ERROR", "error"]
])(
  "tells how a notice stands: %s",
  async (_, { status, detail }: { status?: number; detail?: string }, error, tracked) => {
    if (status) {
      const body = { title: "", status, detail: "PAYMENT_UNAVAILABLE", detail_v2: detail };
      backend.addFault({ path: "/api/v1/payment-requests/*", kind: "status", status, body });
    }
    session.store.dispatch(startPaymentStatusTracking());
    session.store.dispatch(check(payable()));
    await answered(1);
    expect(notice(payable())).toMatchObject(error ? { kind: "error", error } : { kind: "ready" });
    expect(mockTrack).toHaveBeenLastCalledWith(
      "MESSAGE_PAYMENT_STATUS",
      expect.objectContaining({ service_id: serviceId, payment_status: tracked })
    );

    mockTrack.mockClear();
    session.store.dispatch(cancelPaymentStatusTracking());
    session.store.dispatch(check("1".repeat(28)));
    expect(notice("1".repeat(28))).toEqual({ kind: "error", error: "GENERIC_ERROR" });
    expect(asked).toEqual([payable()]);
    expect(mockTrack).not.toHaveBeenCalled();
  }
);

it("a notice whose check met an expired session is checked again after the renewal", async () => {
  backend.expireSessions();
  session.store.dispatch(check(payable()));
  gates.shift()?.();
  await session.refused();
  expect(notice(payable())?.kind).toBe("loading");
  await session.renew();
  await answered(1);
  expect(notice(payable())?.kind).toBe("ready");
});

describe("a notice on the screen", () => {
  const show = (messageId = "m") => {
    const { dispatch, getState } = session.store;
    const source = createNoticeSource({ messageId, paymentId: payable(), serviceId }, getState);
    dispatch(sourceShown(source));
    return {
      comeBack: (afterMs = 0) => {
        const now = Date.now() + afterMs;
        jest.spyOn(Date, "now").mockReturnValue(now);
        dispatch(sourceHidden(source));
        dispatch(sourceShown(source));
      }
    };
  };
  const stand = (refusal?: string) => {
    messageFrom(backend, serviceId).payment!.notice.refusal = refusal;
  };
  /** This member comes out of the phone's storage. */
  const restartWith = (member: "paymentByRptId") => {
    const state = session.store.getState();
    const { transforms = [] } = entitiesPersistConfig;
    const stored = transforms.reduceRight<unknown>(
      (value, { read }) => read(value, member),
      state.entities[member]
    );
    session.store.dispatch(
      stateRestored({ ...state, entities: { ...state.entities, [member]: stored } })
    );
  };
  /** Waits for every answer, and gives how many checks there were since the last call. */
  const checks = async () => {
    const count = asked.length;
    const before = answers().length;
    await answered(before + count);
    asked = [];
    return count;
  };

  it.each([
    ["can be paid", undefined, [0, 0, 1]],
    ["is being paid", "PPT_PAGAMENTO_IN_CORSO", [1, 1, 1]],
    ["has run out", "PAA_PAGAMENTO_SCADUTO", [0, 0, 1]],
    ["is paid", "PAA_PAGAMENTO_DUPLICATO", [0, 0, 0]],
    ["couldn't be checked", "PPT_SYSTEM_ERROR", [0, 1, 1]]
  ])(
    "that %s is checked again on a return at once, ten seconds and a minute later: %s %j",
    async (_, refusal, expected) => {
      stand(refusal);
      const { comeBack } = show();
      expect(await checks()).toBe(1);
      const found = [];
      for (const afterMs of [0, 10_000, 60_000]) {
        comeBack(afterMs);
        found.push(await checks());
      }
      expect(found).toEqual(expected);
    }
  );

  it("keeps what is known while it is checked again, and over a failure, and records no visit", async () => {
    const { store } = session;
    const { comeBack } = show();
    await checks();
    store.dispatch(startPaymentStatusTracking());
    mockTrack.mockClear();
    const seen = new Set<string>();
    store.subscribe(() =>
      seen.add(paymentStatusForUISelector(store.getState(), "m", payable()).kind)
    );
    stand("PPT_SYSTEM_ERROR");
    comeBack(60_000);
    expect(await checks()).toBe(1);
    stand();
    comeBack(10_000);
    expect(await checks()).toBe(1);
    expect([...seen]).toEqual(["ready"]);
    stand("PAA_PAGAMENTO_SCADUTO");
    comeBack(60_000);
    await checks();
    expect([...seen]).toEqual(["ready", "error"]);
    expect(mockTrack).not.toHaveBeenCalled();
  });

  it("is checked again for who comes back from its payment", async () => {
    const { comeBack } = show();
    await checks();
    session.store.dispatch(addUserSelectedPaymentRptId(payable()));
    comeBack();
    expect(await checks()).toBe(1);
    comeBack();
    expect(await checks()).toBe(0);
  });

  it.each([paymentReleasedAction(), paymentFoundClosed("1")])(
    "is checked again when a payment was given up: $type",
    async released => {
      stand("PPT_PAGAMENTO_IN_CORSO");
      show();
      await checks();
      stand();
      session.store.dispatch(released);
      expect(await checks()).toBe(1);
      expect(notice(payable())?.kind).toBe("ready");
    }
  );

  it.each([
    ["just now", ["COMPLETED"], true],
    ["just now, and opened once more", ["COMPLETED", "DUPLICATED"], true],
    ["in an earlier run of the app", ["COMPLETED"], false],
    ["by somebody else", ["DUPLICATED"], false]
  ] as const)(
    "that was paid %s reads so at once, whatever fails; where it can be paid after all: %s, %s",
    async (payer, kinds, expected) => {
      const rptId = payable();
      const { store } = session;
      const standing = () => {
        const state = store.getState();
        const status = paymentStatusForUISelector(state, "m", rptId);
        return {
          inMessage: status.kind === "error" && status.error === "PAA_PAGAMENTO_DUPLICATO",
          inList: isPaymentMessageWithPaidNoticeSelector(state, { tag: "PAYMENT", rptId })
        };
      };
      const paid = { inMessage: true, inList: true };
      const { comeBack } = show();
      await checks();
      for (const kind of kinds) {
        store.dispatch(paymentCompletedSuccess({ rptId, kind }));
      }
      if (payer === "in an earlier run of the app") {
        restartWith("paymentByRptId");
      }
      expect(standing()).toEqual(paid);
      stand("PPT_SYSTEM_ERROR");
      await checks();
      expect(standing()).toEqual(paid);
      stand();
      comeBack(60_000);
      await checks();
      expect(standing()).toEqual({ inMessage: expected, inList: expected });
    }
  );
});
