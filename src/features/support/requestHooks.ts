/** What the screens of a request for help share. */
import { useCallback, useEffect, useRef, useState } from "react";
import type { ZendeskSubCategory } from "@/api/content/zendesk";
import type { GlobalState } from "@/app/root/state";
import { getValue, isError, isLoading, isReady, isUndefined } from "@/core/remoteValue";
import {
  getZendeskConfig,
  getZendeskIdentity,
  initSupportAssistance,
  isSupportDeskAvailable,
  setUserIdentity,
  writeMailInsteadOfTicket
} from "@/features/support/desk";
import {
  getZendeskTokenStatusSelector,
  isPanicModeActive,
  zendeskConfigSelector
} from "@/features/support/store/assistanceTools";
import {
  type AssistanceMatter,
  getZendeskToken,
  getZendeskConfig as loadTopics,
  zendeskStopPolling,
  zendeskSupportCompleted,
  zendeskSupportFailure
} from "@/features/support/store/assistanceToolsActions";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { loggedInAuthSelector, zendeskTokenSelector } from "@/session/store/authentication";
import { useZelvoDispatch, useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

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

/** Goes on with what was asked for last. Who is logged in needs a token for the desk first. */
export const useDeskToken = <Way>(goOn: (way: Way) => void) => {
  const { dispatch, getState } = useZelvoStore();
  const { navigate } = useZelvoNavigation();
  const tokenStatus = useZelvoSelector(getZendeskTokenStatusSelector);
  const [awaited, setAwaited] = useState<{ readonly way: Way }>();
  useWhenInFront(tokenStatus !== "request" && awaited, ({ way }) => {
    setAwaited(undefined);
    if (tokenStatus === "success") {
      goOn(way);
    } else if (tokenStatus === "error") {
      navigate(ZENDESK_ROUTES.ERROR_REQUEST_ZENDESK_TOKEN);
    }
  });
  return {
    awaited: awaited?.way,
    goOnWithToken: (way: Way) => {
      if (isSupportDeskAvailable() && loggedInAuthSelector(getState())) {
        dispatch(getZendeskToken.request());
        setAwaited({ way });
      } else {
        goOn(way);
      }
    }
  };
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

/** Where there is no desk, a request ends in a mail. */
const useMail = () => {
  const complete = useCompletion();
  return useCallback(
    (...topic: Parameters<typeof writeMailInsteadOfTicket>) =>
      complete(onClose => {
        writeMailInsteadOfTicket(...topic);
        onClose();
      }),
    [complete]
  );
};

/** What follows the choice of a topic: the citizen's consent or a mail at once. */
export const useChosenTopic = (matter: AssistanceMatter) => {
  const { navigate } = useZelvoNavigation();
  const mail = useMail();
  return (topic: ZendeskSubCategory, detail?: ZendeskSubCategory) => {
    if (isSupportDeskAvailable()) {
      navigate(ZENDESK_ROUTES.ASK_PERMISSIONS, matter);
    } else {
      mail(topic, detail);
    }
  };
};

/** Opens a new request as soon as the topics have loaded or failed. Those that had failed before are asked for once more. */
export const useContactSupport = (params: AssistanceMatter) => {
  const { dispatch, getState } = useZelvoStore();
  const { navigate } = useZelvoNavigation();
  const mail = useMail();
  const config = useZelvoSelector(zendeskConfigSelector);
  const [isWaiting, setIsWaiting] = useState(false);
  useWhenInFront(isWaiting && !isUndefined(config) && !isLoading(config), () => {
    setIsWaiting(false);
    if (isPanicModeActive(config)) {
      navigate(ZENDESK_ROUTES.PANIC_MODE);
    } else if (
      !isSupportDeskAvailable() &&
      !getValue(config)?.zendeskCategories?.categories.length
    ) {
      mail();
    } else if (!isReady(config) || params.assistanceForPayment) {
      navigate(ZENDESK_ROUTES.ASK_PERMISSIONS, matterOf(params));
    } else {
      navigate(ZENDESK_ROUTES.CHOOSE_CATEGORY, matterOf(params));
    }
  });
  return {
    isWaiting,
    handleContactSupport: useCallback(() => {
      if (isError(zendeskConfigSelector(getState()))) {
        dispatch(loadTopics.request());
      }
      setIsWaiting(true);
    }, [dispatch, getState]),
    giveUp: () => setIsWaiting(false)
  };
};
