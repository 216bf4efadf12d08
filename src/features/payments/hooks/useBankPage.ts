import { useEffect, useEffectEvent, useRef, useState } from "react";
import { appCurrentStateSelector } from "@/app/store/appState";
import {
  type WalletPaymentOutcome,
  WalletPaymentOutcomeEnum
} from "@/features/payments/api/checkout/outcomes";
import { outcomeIn, WALLET_WEBVIEW_OUTCOME_SCHEMA } from "@/features/payments/bankPage";
import {
  askPaymentAtBankAction,
  type PaymentAtBank,
  paymentBackFromBankAction,
  paymentTakenToBankAction
} from "@/features/payments/store/atBank";
import { loginSession } from "@/platform/loginSession";
import { os } from "@/platform/os";
import { isCoveredSelector } from "@/session/store/identification";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

const { IN_APP_BROWSER_CLOSED_BY_USER } = WalletPaymentOutcomeEnum;

interface Page {
  readonly payment: PaymentAtBank;
  /** this screen still waits for what it ends with */
  isAwaited: boolean;
  isOver: boolean;
}

/**
 * Lets the citizen confirm a payment at their bank, in the system's browser, which leads back to the app with the
 * outcome. That may take minutes, a confirmation in the bank's own app and an unlock. iOS says when they closed the
 * page, Android never does: whoever comes back without an outcome may have paid, so the platform is asked.
 */
export const useBankPage = (
  onOutcome: (outcome: WalletPaymentOutcome, payment: PaymentAtBank) => void
) => {
  const dispatch = useZelvoDispatch();
  const page = useRef<Page>(undefined);
  const [isBusy, setIsBusy] = useState(false);

  const ask = ({ payment: { transactionId } }: Page) =>
    new Promise<WalletPaymentOutcome | undefined>(onAnswer => {
      dispatch(askPaymentAtBankAction({ transactionId, onAnswer }));
    });

  const tell = (ended: Page, outcome: WalletPaymentOutcome) => {
    const { payment, isAwaited: isTold } = ended;
    ended.isAwaited = false;
    if (isTold) {
      onOutcome(outcome, payment);
    }
    dispatch(paymentBackFromBankAction({ payment, outcome, isTold }));
  };
  /** The page's own word and the platform's may both come. */
  const end = (ended: Page, outcome: WalletPaymentOutcome) => {
    if (!ended.isOver) {
      ended.isOver = true;
      tell(ended, outcome);
    }
  };

  const show = async (shown: Page) => {
    const address = await loginSession
      .open(shown.payment.url, WALLET_WEBVIEW_OUTCOME_SCHEMA)
      .catch(() => undefined);
    end(
      shown,
      address === undefined
        ? ((await ask(shown)) ?? IN_APP_BROWSER_CLOSED_BY_USER)
        : outcomeIn(address)
    );
  };

  const isBack = useZelvoSelector(
    state => appCurrentStateSelector(state) === "active" && !isCoveredSelector(state)
  );
  const findOut = useEffectEvent(async () => {
    const left = page.current;
    if (!os.isAndroid || !left?.isAwaited) {
      return;
    }
    const outcome = await ask(left);
    if (outcome) {
      end(left, outcome);
    } else {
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
        page.current.isAwaited = false;
      }
    },
    []
  );

  return {
    isBusy,
    isAwaited: () => page.current?.isAwaited === true,
    open: (payment: PaymentAtBank) => {
      page.current = { payment, isAwaited: true, isOver: false };
      setIsBusy(true);
      dispatch(paymentTakenToBankAction(payment));
      void show(page.current);
    },
    /** Leads back to the page of a payment that is at the bank already, unless that was decided meanwhile. */
    reopen: async (payment = page.current?.payment) => {
      const left = page.current ?? (payment && { payment, isAwaited: true, isOver: false });
      if (!left) {
        return;
      }
      page.current = left;
      setIsBusy(true);
      const outcome = await ask(left);
      if (outcome) {
        end(left, outcome);
      } else if (left.isAwaited) {
        void show(left);
      }
    },
    /** The citizen goes elsewhere. What the page ends with still counts. */
    leave: () => {
      if (page.current?.isAwaited) {
        tell(page.current, IN_APP_BROWSER_CLOSED_BY_USER);
      }
    }
  };
};
