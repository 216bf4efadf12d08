import { mariaRossi } from "@/../backends/data/citizens";
import type { Fault } from "@/../backends/state";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { StartupStatusEnum } from "@/app/store/startupActions";
import * as pot from "@/core/pot";
import {
  walletLatestTransactionsBizEventsListPotSelector,
  walletTransactionBizEventsDetailsPotSelector,
  walletTransactionBizEventsListPotSelector,
  walletTransactionsBizEventsReceiptPotSelector
} from "@/features/payments/store/receipts";
import {
  getPaymentsBizEventsReceiptAction,
  getPaymentsBizEventsTransactionDetailsAction,
  getPaymentsBizEventsTransactionsAction,
  getPaymentsLatestBizEventsTransactionsAction
} from "@/features/payments/store/receiptsActions";
import { profileLoadRequest } from "@/features/profile/store/profileActions";

const annaColombo = "CLMNNA68E61L219N";
const paids = "/wallet/bizevents/notices-service-jwt/v1/paids";
const documents = `${paids}/*/pdf`;

let phone: Awaited<ReturnType<typeof switchOn>>;
let app: LaunchedApp;
/** of the launched app's own phone */
let files: typeof import("@/platform/files").files;
let folder: string;

beforeEach(async () => {
  phone = await switchOn();
  app = await phone.launch({ FETCH_TIMEOUT_MS: "2000" });
  ({ files } = require("@/platform/files"));
  folder = require("@/features/payments/receiptDocument").ReceiptsDirectoryPath;
  await logIn(app);
});
afterEach(async () => {
  await phone.off();
});

const state = () => app.store.getState();
const receipts = () => phone.backend.payments.state.receipts.get(mariaRossi) ?? [];
const ids = (count = receipts().length) =>
  receipts()
    .slice(0, count)
    .map(({ id }) => id);
const failing = (fault: Partial<Fault>) =>
  phone.backend.addFault({ path: paids, kind: "status", times: 1, ...fault });

/** Gives the ids in the list, and what asks for the next page. */
const loadPage = async (continuationToken?: string) => {
  let next: string | undefined;
  app.dispatch(
    getPaymentsBizEventsTransactionsAction.request({
      firstLoad: continuationToken === undefined,
      continuationToken,
      onSuccess: token => {
        next = token;
      }
    })
  );
  const list = await app.until(() => {
    const found = walletTransactionBizEventsListPotSelector(state());
    return !pot.isLoading(found) && found;
  });
  return { list, shown: pot.toUndefined(list)?.map(({ eventId }) => eventId), next };
};

it("loads page after page to the end, and begins anew", async () => {
  const first = await loadPage();
  expect(first.shown).toEqual(ids(10));
  const second = await loadPage(first.next);
  expect(second.shown).toEqual(ids(20));

  failing({ status: 500 });
  const failed = await loadPage(second.next);
  expect([pot.isError(failed.list), failed.shown]).toEqual([true, ids(20)]);
  failing({ status: 404 });
  const { list } = await loadPage(second.next);
  // the very same: whoever watches the list needn't ask again
  expect(pot.toUndefined(list)).toBe(pot.toUndefined(failed.list));

  expect(await loadPage(second.next)).toMatchObject({ shown: ids(23), next: undefined });
  expect((await loadPage()).shown).toEqual(ids(10));
});

it("the latest are five, or none", async () => {
  const latest = async () => {
    app.dispatch(getPaymentsLatestBizEventsTransactionsAction.request());
    return app.until(() => {
      const found = walletLatestTransactionsBizEventsListPotSelector(state());
      return !pot.isLoading(found) && pot.toUndefined(found)?.map(({ eventId }) => eventId);
    });
  };
  expect(await latest()).toEqual(ids(5));
  failing({ status: 404 });
  expect(await latest()).toEqual([]);
});

const fetchDocument = () =>
  new Promise<ReturnType<typeof walletTransactionsBizEventsReceiptPotSelector>>(resolve => {
    const end = () => resolve(walletTransactionsBizEventsReceiptPotSelector(state()));
    app.dispatch(
      getPaymentsBizEventsReceiptAction.request({
        transactionId: ids()[0] ?? "",
        onSuccess: end,
        onError: end
      })
    );
  });

it.each([
  ['attachment; filename="ricevuta.pdf"', "ricevuta.pdf"],
  ["attachment; filename=ricevuta.pdf; size=9", "ricevuta.pdf"],
  ['attachment; filename="../../altro.pdf"', ".._.._altro.pdf"],
  ['attachment; filename=".."', "...pdf"],
  ["attachment", "Ricevuta Tallix.pdf"]
])(
  "a document that comes with %s is there as %s before anybody hears of it",
  async (disposition, name) => {
    failing({
      path: documents,
      status: 200,
      body: "%PDF-1.7",
      headers: { "content-disposition": disposition }
    });
    const held = await fetchDocument();
    expect(pot.isStrictSome(held)).toBe(true);
    expect(await files.readText(`${folder}/${name}`)).toContain("%PDF-1.7");
  }
);

it("a document that can't be had leaves nothing, nor does one that nobody waits for", async () => {
  failing({ path: documents, status: 422 });
  expect(pot.isError(await fetchDocument())).toBe(true);

  const end = jest.fn();
  const write = files.writeBase64;
  const writing = jest.spyOn(files, "writeBase64").mockImplementation(async (...file) => {
    await write(...file);
    // the citizen leaves at this very moment
    app.dispatch(getPaymentsBizEventsReceiptAction.cancel());
  });
  void fetchDocument().then(end);
  await app.until(() => writing.mock.calls.length > 0);
  await loadPage();
  expect(end).not.toHaveBeenCalled();
  expect(walletTransactionsBizEventsReceiptPotSelector(state())).toEqual(pot.none);
  expect(await files.exists(folder)).toBe(false);
});

it("shows nothing of the receipt opened before", async () => {
  const [first = "", second = ""] = ids();
  const details = () => walletTransactionBizEventsDetailsPotSelector(state());
  const open = (transactionId: string) =>
    app.dispatch(getPaymentsBizEventsTransactionDetailsAction.request({ transactionId }));
  open(first);
  const held = await app.until(() => pot.isStrictSome(details()) && details());
  open(first);
  expect(details()).toEqual(pot.toLoading(held));
  open(second);
  expect(details()).toEqual(pot.noneLoading);
  const { infoNotice } = await app.until(() => pot.toUndefined(details()));
  expect(infoNotice?.eventId).toBe(second);
});

it("leaves nothing to the next citizen", async () => {
  const [receipt] = receipts();
  const isKnown = () => JSON.stringify(state().features.payments).includes(receipt?.id ?? "?");
  await loadPage();
  await fetchDocument();
  expect([isKnown(), await files.exists(folder)]).toEqual([true, true]);

  phone.backend.revokeSessions();
  app.dispatch(profileLoadRequest());
  await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  // so that nothing is asked of her but a code
  Object.assign(phone.backend.state.citizens.get(annaColombo)?.profile ?? {}, {
    email: "anna.colombo@posta.example",
    is_email_validated: true
  });
  await logIn(app, annaColombo);
  expect([isKnown(), await files.exists(folder)]).toEqual([false, false]);
});
