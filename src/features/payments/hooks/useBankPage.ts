import { useEffect, useEffectEvent, useRef, useState } from "react";
import { appCurrentStateSelector } from "@/app/store/appState";
import {
  type WalletPaymentOutcome,
  WalletPaymentOutcomeEnum
} from "@/features/payments/api/checkout/outcomes";
import {
  awaitedPayments,
  outcomeIn,
  WALLET_WEBVIEW_OUTCOME_SCHEMA
} from "@/features/payments/bankPage";
import {
  askPaymentAtBankAction,
  isAtBankSelector,
  type PaymentAtBank,
  paymentBackFromBankAction,
  paymentLinkedFromBankAction,
  paymentTakenToBankAction
} from "@/features/payments/store/atBank";
import { loginSession } from "@/platform/loginSession";
import { os } from "@/platform/os";
import { isCoveredSelector } from "@/session/store/identification";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";

const { SUCCESS, IN_APP_BROWSER_CLOSED_BY_USER, WAITING_CONFIRMATION_EMAIL } =
  WalletPaymentOutcomeEnum;

interface Page {
  /** this screen's own record of it: another screen may lead to the same page later */
  readonly payment: PaymentAtBank;
  /** a link has led back to the app */
  isLinked: boolean;
}
const pageOf = (payment: PaymentAtBank): Page => {
  const own = { ...payment };
  awaitedPayments.add(own);
  return { payment: own, isLinked: false };
};
const isAwaited = (page: Page | undefined): page is Page =>
  page !== undefined && awaitedPayments.has(page.payment);

/**
 * Lets the citizen confirm a payment at their bank, in the system's browser, which leads back to the app. That may
 * take minutes, a confirmation in the bank's own app and an unlock. iOS says when they closed the page, Android never
 * does, and takes the link of any payment for this one's: so the platform is asked how this one stands.
 */
export const useBankPage = (
  onOutcome: (outcome: WalletPaymentOutcome, payment: PaymentAtBank) => void
) => {
  const { dispatch, getState } = useZelvoStore();
  const page = useRef<Page>(undefined);
  const [isBusy, setIsBusy] = useState(false);

  const ask = ({ payment: { transactionId } }: Page, told?: WalletPaymentOutcome) =>
    new Promise<WalletPaymentOutcome | undefined>(onAnswer => {
      dispatch(askPaymentAtBankAction({ transactionId, told, onAnswer }));
    });

  /** `outcome`: nothing while the citizen can still confirm it. That it has no end yet is told once. */
  const tell = ({ payment }: Page, outcome?: WalletPaymentOutcome) => {
    const isTold = awaitedPayments.delete(payment);
    const isOver = outcome !== undefined && outcome !== WAITING_CONFIRMATION_EMAIL;
    if (!isTold && !(isOver && isAtBankSelector(getState(), payment))) {
      return;
    }
    const said = outcome ?? IN_APP_BROWSER_CLOSED_BY_USER;
    if (isTold) {
      onOutcome(said, payment);
    }
    dispatch(paymentBackFromBankAction({ payment, outcome: said, isTold, isOver }));
  };

  const show = async (shown: Page) => {
    const address = await loginSession
      .open(shown.payment.url, WALLET_WEBVIEW_OUTCOME_SCHEMA)
      .catch(() => undefined);
    if (address === undefined) {
      tell(shown, await ask(shown));
      return;
    }
    shown.isLinked = true;
    const told = outcomeIn(address);
    const outcome = await ask(shown, told);
    shown.isLinked = false;
    if (outcome === undefined && os.isAndroid) {
      // the link was another payment's
      setIsBusy(false);
    } else {
      // Android may have taken another payment's link for this one's
      const isConfirmed = told === SUCCESS && os.isIos;
      dispatch(paymentLinkedFromBankAction({ payment: shown.payment, isConfirmed }));
      tell(shown, outcome ?? WAITING_CONFIRMATION_EMAIL);
    }
  };

  const isBack = useZelvoSelector(
    state => appCurrentStateSelector(state) === "active" && !isCoveredSelector(state)
  );
  const findOut = useEffectEvent(async () => {
    const left = page.current;
    if (!os.isAndroid || !isAwaited(left)) {
      return;
    }
    const outcome = await ask(left);
    if (outcome) {
      tell(left, outcome);
    } else if (!left.isLinked) {
      setIsBusy(false);
    }
  });
  useEffect(() => {
    if (isBack) {
      void findOut();
    }
  }, [isBack]);
  useEffect(
    () => () => {
      if (page.current) {
        awaitedPayments.delete(page.current.payment);
      }
    },
    []
  );

  return {
    isBusy,
    isAwaited: () => isAwaited(page.current),
    open: (payment: PaymentAtBank) => {
      page.current = pageOf(payment);
      setIsBusy(true);
      dispatch(paymentTakenToBankAction(payment));
      void show(page.current);
    },
    /** Leads back to the page of a payment that is at the bank already, unless that was decided meanwhile. */
    reopen: async (payment = page.current?.payment) => {
      const left = isAwaited(page.current) ? page.current : payment && pageOf(payment);
      if (!left) {
        return;
      }
      page.current = left;
      setIsBusy(true);
      const outcome = await ask(left);
      if (outcome) {
        tell(left, outcome);
      } else if (isAwaited(left)) {
        void show(left);
      }
    },
    /** The citizen goes elsewhere. What the page ends with still counts. */
    leave: () => {
      if (isAwaited(page.current)) {
        tell(page.current);
      }
    }
  };
};
