/** What the screens of a request for help share. */
import { useCallback, useEffect, useRef, useState } from "react";
import type { ZendeskSubCategory } from "@/api/content/zendesk";
import type { GlobalState } from "@/app/root/state";
import { isLoading, isReady, isUndefined } from "@/core/remoteValue";
import {
  getZendeskConfig,
  getZendeskIdentity,
  initSupportAssistance,
  isSupportDeskAvailable,
  setUserIdentity,
  writeMail
} from "@/features/support/desk";
import { isPanicModeActive, zendeskConfigSelector } from "@/features/support/store/assistanceTools";
import {
  type AssistanceMatter,
  zendeskStopPolling,
  zendeskSupportCompleted,
  zendeskSupportFailure
} from "@/features/support/store/assistanceToolsActions";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { zendeskTokenSelector } from "@/session/store/authentication";
import { useZelvoDispatch, useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useIsInFront } from "@/ui/hooks/useIsInFront";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";

export const matterOf = ({
  assistanceForPayment,
  assistanceForCard,
  assistanceForKesto
}: AssistanceMatter): AssistanceMatter => ({
  assistanceForPayment,
  assistanceForCard,
  assistanceForKesto
});

/** Tells the desk who writes. Gives the token, which may come later. */
export const useDeskIdentity = () => {
  const token = useZelvoSelector(zendeskTokenSelector);
  useEffect(() => {
    initSupportAssistance(getZendeskConfig(token));
    setUserIdentity(getZendeskIdentity(token));
  }, [token]);
  return token;
};

/**
 * Ends the request when its screen opens without what it needs. Only then, and not while it is drawn: whoever
 * starts a request selects its topic right afterwards, and another start takes it away again.
 */
export const useFailureWithout = (reasonOf: (state: GlobalState) => string | undefined) => {
  const { dispatch, getState } = useZelvoStore();
  useOnFirstRender(() => {
    const reason = reasonOf(getState());
    if (reason !== undefined) {
      dispatch(zendeskSupportFailure(reason));
    }
  });
};

/** Ends the request well, once, with a screen of the desk or without. */
export const useCompletion = () => {
  const dispatch = useZelvoDispatch();
  const isCompleted = useRef(false);
  return useCallback(
    (openDesk: (onClose: () => void) => void = onClose => onClose()) => {
      if (!isCompleted.current) {
        isCompleted.current = true;
        // first: a desk that closes at once must find the polling that it ends
        dispatch(zendeskSupportCompleted());
        openDesk(() => dispatch(zendeskStopPolling()));
      }
    },
    [dispatch]
  );
};

/** What follows the choice of a topic: the citizen's consent or, where there is no desk, a mail at once. */
export const useChosenTopic = (matter: AssistanceMatter) => {
  const { navigate } = useZelvoNavigation();
  const complete = useCompletion();
  return (topic: ZendeskSubCategory, detail?: ZendeskSubCategory) => {
    if (isSupportDeskAvailable()) {
      navigate(ZENDESK_ROUTES.ASK_PERMISSIONS, matter);
    } else {
      complete(onClose => {
        writeMail(topic, detail);
        onClose();
      });
    }
  };
};

/** Opens a new request as soon as the topics have loaded or failed, unless the citizen turns elsewhere first. */
export const useContactSupport = (params: AssistanceMatter) => {
  const { navigate } = useZelvoNavigation();
  const config = useZelvoSelector(zendeskConfigSelector);
  const isInFront = useIsInFront();
  const [isWaiting, setIsWaiting] = useState(false);
  useEffect(() => {
    if (!isInFront) {
      setIsWaiting(false);
      return;
    }
    if (!isWaiting || isUndefined(config) || isLoading(config)) {
      return;
    }
    setIsWaiting(false);
    if (isPanicModeActive(config)) {
      navigate(ZENDESK_ROUTES.PANIC_MODE);
    } else if (!isReady(config) || params.assistanceForPayment) {
      navigate(ZENDESK_ROUTES.ASK_PERMISSIONS, matterOf(params));
    } else {
      navigate(ZENDESK_ROUTES.CHOOSE_CATEGORY, matterOf(params));
    }
  }, [isWaiting, isInFront, config, params, navigate]);
  return {
    isWaiting,
    handleContactSupport: useCallback(() => setIsWaiting(true), []),
    giveUp: () => setIsWaiting(false)
  };
};
