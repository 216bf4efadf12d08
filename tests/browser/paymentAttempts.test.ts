/** What the former payment system leaves behind: the attempts to pay notices, and what was paid. */
import type { PaymentRequestsGetResponse } from "@/api/backend/paymentRequests";
import { type RptId, RptIdFromString } from "@/core/codecs/paymentNotice";
import { paymentOutcomeCode } from "@/features/paymentManager/store/outcomeCodes";
import {
  paymentCompletedSuccess,
  paymentVerifica
} from "@/features/paymentManager/store/paymentsActions";
import { I18n } from "@/i18n/engine";
import { type OpenPhone, openPhone } from "./phone";

/**
 * The cast skips the check for a failed decoding: a text that isn't a valid id would give
 * undefined here, without an error. The tests expect 77777777777302000000000000285 to be split
 * into the payee's 77777777777 and the notice's 302000000000000285.
 */
const notice = (text: string) => (RptIdFromString.decode(text) as { readonly right: RptId }).right;
const paid = notice("77777777777302000000000000184");
const refused = notice("77777777777302000000000000285");
/**
 * Holds just the fields that matter here, and the cast stands in for the rest. The payee's name is
 * what the paid attempt shows on its page.
 */
const verified = {
  causaleVersamento: "Mensa scolastica",
  enteBeneficiario: { denominazioneBeneficiario: "Comune di Valsole" }
} as PaymentRequestsGetResponse;
/**
 * The origin given here comes back in the support ticket, as the field with the value "message".
 */
const begin = (rptId: RptId) =>
  paymentVerifica.request({ rptId, startOrigin: "message", lookUpId: undefined });
const end = (outcome: string) => paymentOutcomeCode({ outcome, paymentMethodType: "CreditCard" });

let phone: OpenPhone;
beforeEach(async () => {
  // The order of the actions counts: the verification's success and the outcome carry no notice
  // id, so each has to follow the begin() it belongs to. The refused attempt gets no verification,
  // and so no payee's name.
  phone = await openPhone({
    signedIn: true,
    changes: [
      begin(paid),
      paymentVerifica.success(verified),
      paymentCompletedSuccess({ kind: "COMPLETED", rptId: paid }),
      end("0"),
      begin(refused),
      end("2")
    ]
  });
  // Changed before the restart, so that the app starts with this content and the wallet tab leads
  // to the former transactions.
  phone.backend.control.changeContent({ hasSettings: false });
  await phone.gesture("restartApp");
  await phone.settled();
  await phone.page.getByRole("tab", { name: I18n.t("global.navigator.wallet") }).click();
  await phone.tap(I18n.t("wallet.transactionsShow"));
});
afterEach(() => phone.close());

const openTransaction = async () => {
  await phone.tap(/Comune di Montefiorito/);
  await phone.heading(I18n.t("wallet.receipt"));
};

it("an attempt says whom it has paid, or why it failed, and the support desk hears of it", async () => {
  await openTransaction();
  await phone.tap(I18n.t("global.accessibility.contextualHelp.open.label"));
  await phone.tap(I18n.t("payment.details.list.title").toLowerCase());
  await phone.heading(I18n.t("payment.details.list.title"));
  const attempts = phone.page.getByRole("button", { name: /IUV/ });
  // The attempt begun last stands first: the refused one is first() and the paid one last() below.
  expect(await attempts.allInnerTexts()).toEqual([
    expect.stringContaining(I18n.t("payment.details.state.failed")),
    expect.stringContaining(I18n.t("payment.details.state.successful"))
  ]);
  await attempts.last().click();
  await phone.sees("Comune di Valsole");
  await phone.gesture("goBack");
  await attempts.first().click();
  await phone.sees("302000000000000285");
  await phone.sees(I18n.t("wallet.outcomeMessage.code2.description"));
  await phone.tap(I18n.t("payment.details.info.buttons.help"));
  await phone.tap("Consenti");
  await phone.type("Scrivi come possiamo aiutarti", "Ho pagato?");
  await phone.tap("Invia");
  await phone.finds("textbox", "Aggiungi un messaggio");
  // The list must hold exactly one ticket, while fields of it that aren't named here may have
  // other values. The refused notice is the one reported, since its page was open when help was
  // asked for.
  expect(phone.backend.supportDesk.state.tickets).toMatchObject([
    {
      details: {
        customFields: {
          "1900004702053": "pagamenti_tallix",
          "13442126418705": "77777777777",
          "13442200871953": "302000000000000285",
          "13442129971473": "message"
        }
      }
    }
  ]);
});

it("a payment's page shows what it has cost, and asks for its provider until it is known", async () => {
  const path = "/payment-manager/v1/psps/*";
  phone.backend.control.addFault({ path, kind: "status", status: 500, times: 1 });
  // The numbers are the requests made so far at each opening. The first one fails, which makes 1;
  // the second opening asks again, which makes 2; the third already knows the provider and stays
  // at 2.
  for (const requests of [1, 2, 2]) {
    await openTransaction();
    await phone.sees("€ 19,50");
    await phone.tap(I18n.t("global.buttons.copy"));
    expect(phone.backend.control.requests(path)).toHaveLength(requests);
    await phone.tap(I18n.t("global.buttons.close"));
    await phone.sees(I18n.t("wallet.latestTransactions"));
  }
  expect(await phone.page.evaluate(() => window.simulatedPhone?.clipboardText.get())).toBe(
    "7100034"
  );
});
