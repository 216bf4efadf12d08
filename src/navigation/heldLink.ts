import type { Store } from "@reduxjs/toolkit";
import { dorvanTrialId } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { isIdentificationAnswer } from "@/features/dorvan/identityProviders";
import {
  isDorvanTrialActiveSelector,
  isLoadingTrialStatusSelector,
  trialSystemActivationStatus
} from "@/features/dorvan/store/trialSystem";
import { isArchivingInSchedulingModeSelector } from "@/features/messages/store/archiving";
import { resetMessageArchivingAction } from "@/features/messages/store/archivingActions";
import { pendingMessageStateSelector } from "@/features/notifications/store/notifications";
import { WALLET_WEBVIEW_OUTCOME_SCHEMA } from "@/features/payments/bankPage";
import { isEarlierPageEnd, leftPageEndIn } from "@/features/payments/methodPage";
import { hashedProfileFiscalCodeSelector } from "@/features/profile/store/crossSessions";
import { links } from "@/platform/links";
import { loginSession } from "@/platform/loginSession";
import {
  authenticationStateSelector,
  isSessionExpiredSelector
} from "@/session/store/authentication";
import {
  isCitizenInSelector,
  isConfirmingSelector,
  isUnlockDueSelector
} from "@/session/store/identification";
import { identificationCancel } from "@/session/store/identificationActions";
import { isForInvited } from "./linking";
import { ownLinkPrefixes, ZELVO_INTERNAL_LINK_PREFIX } from "./links/urls";
import { NavigationService, setPathOpener } from "./service/NavigationService";

/** People write addresses in their own way, and some programs add where on the page to begin. */
const tidied = (url: string) =>
  url.replace(/#.*$/s, "").replace(/^[^/?]*:\/\/[^/?]*/, start => start.toLowerCase());

/** By then the backend has told whether the session still lasts, or the citizen has gone on. */
const ANSWER_MS = 60_000;

interface Link {
  readonly url: string;
  readonly isOwn: boolean;
  /** who has unlocked the app for it: nobody else gets to see it */
  readonly citizen?: string | undefined;
}

/**
 * Holds the newest link, the one that started the app included, until the citizen is in: its screen would
 * lie over steps that aren't done, before its workers run.
 */
export const linkingSubscription =
  (store: Store<GlobalState>) =>
  (open: (url: string, isOwn: boolean) => void): (() => void) => {
    let held: Link | undefined;
    /** the one that waited for the last unlock, until the backend has told whether the session still lasts */
    let unlocked: Link | undefined;
    let unlockedAt = 0;
    /** the one that waits for the backend to tell whether the citizen is let in, and the screen that they see meanwhile */
    let asked: { readonly link: Link; readonly screen: string | undefined } | undefined;
    const isInvitationAwaited = (link: Link, state: GlobalState) => {
      if (!dorvanTrialId || isDorvanTrialActiveSelector(state) || !isForInvited(link.url)) {
        return false;
      }
      const isAsking = isLoadingTrialStatusSelector(dorvanTrialId)(state);
      if (asked?.link !== link) {
        asked = { link, screen: NavigationService.getCurrentRouteKey() };
        if (!isAsking) {
          // what is known may be of before the invitation
          store.dispatch(trialSystemActivationStatus.request(dorvanTrialId));
        }
        return true;
      }
      return isAsking;
    };
    const release = () => {
      const state = store.getState();
      if (!held || !isCitizenInSelector(state) || isInvitationAwaited(held, state)) {
        return;
      }
      const hasGoneOn =
        asked?.link === held && asked.screen !== NavigationService.getCurrentRouteKey();
      const { url, isOwn, citizen } = held;
      held = undefined;
      if (
        hasGoneOn ||
        (citizen !== undefined && citizen !== hashedProfileFiscalCodeSelector(state))
      ) {
        return;
      }
      if (isConfirmingSelector(state)) {
        // the code that is typed to reach the screen must not authorise what was asked before
        store.dispatch(identificationCancel());
      }
      if (isArchivingInSchedulingModeSelector(state)) {
        store.dispatch(resetMessageArchivingAction());
      }
      loginSession.giveWay();
      open(url, isOwn);
    };
    const receive = (url: string | null, isOwn = false) => {
      const link = tidied(url ?? "");
      if (ownLinkPrefixes.some(prefix => link.startsWith(prefix))) {
        held = { url: link, isOwn };
        unlocked = undefined;
        // the stack that opens the screen is drawn after the state has changed
        setTimeout(release);
      } else if (
        url &&
        !isIdentificationAnswer(url, "cieId") &&
        !isEarlierPageEnd(url, store.getState())
      ) {
        loginSession.endPage();
      }
    };
    setPathOpener((path, isOwn = true) =>
      receive(`${ZELVO_INTERNAL_LINK_PREFIX}${path.replace(/^\//, "")}`, isOwn)
    );
    void links.initialUrl().then(url => {
      receive(url);
      if (
        url?.startsWith(`${WALLET_WEBVIEW_OUTCOME_SCHEMA}:`) &&
        !isIdentificationAnswer(url) &&
        !leftPageEndIn(url, store.getState())
      ) {
        // the screen that waited for the page has gone with the app: what came of it shows in the wallet
        receive(`${ZELVO_INTERNAL_LINK_PREFIX}main/wallet`);
      }
    });
    const stopLinks = links.onUrl(url => receive(url));
    let former = store.getState();
    const stopStore = store.subscribe(() => {
      const state = store.getState();
      const message = pendingMessageStateSelector(state);
      if (message && !message.isKept && message !== pendingMessageStateSelector(former)) {
        // the citizen has tapped a notification since
        held = undefined;
        unlocked = undefined;
      }
      if (isUnlockDueSelector(former) && !isUnlockDueSelector(state)) {
        unlocked = held;
        unlockedAt = Date.now();
      }
      if (authenticationStateSelector(state) !== authenticationStateSelector(former)) {
        const hasJustOpened = held === undefined && Date.now() - unlockedAt < ANSWER_MS;
        if (unlocked && (held === unlocked || hasJustOpened) && isSessionExpiredSelector(state)) {
          held = { citizen: hashedProfileFiscalCodeSelector(state), ...unlocked };
        }
        unlocked = undefined;
      }
      former = state;
      if (held !== undefined) {
        setTimeout(release);
      }
    });
    return () => {
      setPathOpener(undefined);
      stopLinks();
      stopStore();
    };
  };
