import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent, useRef, useState } from "react";
import { appCurrentStateSelector } from "@/app/store/appState";
import * as pot from "@/core/pot";
import { ZelvoToast } from "@/design/toasts";
import { WalletOnboardingOutcomeEnum } from "@/features/payments/api/wallet/outcomes";
import {
  type LeftPageEnd,
  mayBePayments,
  ONBOARDING_CALLBACK_URL_SCHEMA,
  type OnboardingResult,
  resultIn
} from "@/features/payments/methodPage";
import {
  paymentsWalletUserMethodsSelector,
  savedMethodIdsSelector,
  savedMethods,
  selectMethodPage,
  selectPaymentOnboardingRequestResult,
  selectPaymentOnboardingRptIdToResume
} from "@/features/payments/store/methods";
import {
  paymentsFindAddedMethodAction,
  paymentsOnboardingPageLeftAction,
  paymentsOnboardingPageOpenedAction,
  paymentsOnboardingScreenLeftAction,
  paymentsStartOnboardingAction
} from "@/features/payments/store/methodsActions";
import { isPageUnopened, tellUnopenedPage } from "@/features/payments/unopenedPage";
import { I18n } from "@/i18n/engine";
import { loginSession } from "@/platform/loginSession";
import { os } from "@/platform/os";
import type { LoginError } from "@/platform/types";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useSource } from "@/ui/hooks/useSource";
import { useOnceInFront, useWhenInFront } from "@/ui/hooks/useWhenInFront";

const { SUCCESS, GENERIC_ERROR, CANCELED_BY_USER } = WalletOnboardingOutcomeEnum;
/** The citizen has closed the page. */
const closed: OnboardingResult = { outcome: CANCELED_BY_USER };
/** They were led back by a link that may be another page's. */
const untold: OnboardingResult = { outcome: CANCELED_BY_USER };

/**
 * Adds a method on its provider's pages, in the system's browser, which leads back to the app. `left`: the end of a page
 * that has outlasted its screen.
 */
export const useWalletOnboardingWebView = (
  onOnboardingOutcome: (result: OnboardingResult) => void,
  left?: LeftPageEnd
) => {
  const { dispatch, getState } = useZelvoStore();
  const result = useZelvoSelector(selectPaymentOnboardingRequestResult);
  const isActive = useZelvoSelector(appCurrentStateSelector) === "active";
  const [isChecking, setIsChecking] = useState(false);
  // a new method is found by comparing with those saved before
  useSource(savedMethods);
  const methods = useZelvoSelector(paymentsWalletUserMethodsSelector);
  const areMethodsAwaited = pot.isNone(methods) && pot.isLoading(methods);

  const onceInFront = useOnceInFront();
  const tell = (end: OnboardingResult) => onceInFront(() => onOnboardingOutcome(end));
  const conclude = ({ end, knownIds }: LeftPageEnd) => {
    dispatch(paymentsOnboardingPageLeftAction());
    if (end !== closed) {
      // a method chosen meanwhile would open its own page over the answer
      dispatch(paymentsStartOnboardingAction.cancel());
    }
    const isSuccess = end.outcome === SUCCESS;
    const isTold = end !== closed && end !== untold;
    const isAmbiguous = isTold && mayBePayments(end, getState());
    // any app may have followed the link, and who has closed the page may have confirmed there before
    const isDoubtful = !isTold || (os.isAndroid && isSuccess) || isAmbiguous;
    if (!isDoubtful) {
      tell(end);
      return;
    }
    const onEnd = (found: { readonly walletId?: string } | undefined) => {
      setIsChecking(false);
      if (found?.walletId !== undefined) {
        tell({ outcome: SUCCESS, walletId: found.walletId });
      } else if (isTold) {
        // where the platform doesn't tell, most links are true
        tell(found || isAmbiguous ? { outcome: GENERIC_ERROR } : end);
      } else if (found && end === untold) {
        tell(end);
      }
      // else nobody knows, or the citizen has closed the page: they stay with the list of methods
    };
    if (knownIds) {
      setIsChecking(end !== closed);
      dispatch(paymentsFindAddedMethodAction({ knownIds, onEnd }));
    } else {
      onEnd(undefined);
    }
  };
  const concludeLeft = useEffectEvent(conclude);
  // the link that ends the page may come while this screen is open
  useEffect(() => {
    if (left) {
      concludeLeft(left);
    }
  }, [left]);

  const hasGone = useRef(false);
  const open = async (url: string) => {
    // each address opens one page
    dispatch(paymentsStartOnboardingAction.cancel());
    const state = getState();
    const areKnown = pot.isSome(paymentsWalletUserMethodsSelector(state));
    const knownIds = areKnown ? savedMethodIdsSelector(state) : undefined;
    const rptId = selectPaymentOnboardingRptIdToResume(state);
    dispatch(paymentsOnboardingPageOpenedAction({ knownIds, rptId }));
    const end = await loginSession
      .open(url, ONBOARDING_CALLBACK_URL_SCHEMA, { isLinkDoubtful: true })
      .then(resultIn, (error: LoginError) => {
        if (isPageUnopened(error)) {
          return undefined;
        }
        return error.userInfo?.url ? untold : closed;
      });
    if (!end) {
      dispatch(paymentsOnboardingPageLeftAction());
      void tellUnopenedPage();
      return;
    }
    // if this screen was closed meanwhile, even by the session's end, a worker deals with the link
    const isWorkers = hasGone.current && os.isAndroid && end !== closed;
    if (!isWorkers && !selectMethodPage(getState())?.end) {
      conclude({ end, knownIds });
    }
  };
  const url = pot.isStrictSome(result) ? result.value.redirectUrl : undefined;
  // not while another app is in front
  useWhenInFront(isActive && !areMethodsAwaited && url, address => void open(address));

  useWhenInFront(pot.isError(result), () => {
    dispatch(paymentsStartOnboardingAction.cancel());
    ZelvoToast.error(I18n.t("global.genericError"));
  });

  // who goes elsewhere meanwhile isn't led on from there
  useFocusEffect(
    useCallback(
      () => () => {
        dispatch(paymentsStartOnboardingAction.cancel());
      },
      [dispatch]
    )
  );

  useEffect(
    () => () => {
      hasGone.current = true;
      dispatch(paymentsOnboardingScreenLeftAction());
    },
    [dispatch]
  );

  return {
    isLoading: pot.isLoading(result),
    /** the platform is asked whether the method was added */
    isChecking,
    startOnboarding: (paymentMethodId: string) => {
      dispatch(paymentsStartOnboardingAction.request({ paymentMethodId }));
    }
  };
};
