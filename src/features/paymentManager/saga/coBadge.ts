/** Cards of other circuits: the screens that lead to them, the search at the banks, and what the citizen adds. */

import type { NavigationState } from "@react-navigation/native";
import { put, select, take } from "typed-redux-saga";
import { ContentClient } from "@/api/content/client";
import { loadDocument } from "@/app/content/saga/content";
import { takeLatest, unlessChanged } from "@/app/saga/watch";
import {
  executeWorkUnit,
  type WorkUnitResult,
  withFailureHandling,
  withResetNavigationStack
} from "@/app/saga/workUnit";
import { ROUTES } from "@/app/store/routes";
import { readablePrivacyReport } from "@/core/codecs/reporters";
import { getNetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import { searchTracker } from "@/features/paymentManager/analytics";
import { isRawCreditCard } from "@/features/paymentManager/api/methodKinds";
import { navigateToOnboardingCoBadgeSearchStartScreen } from "@/features/paymentManager/navigation";
import {
  coBadgeAbiConfigurationSelector,
  onboardingCoBadgeSearchRequestId
} from "@/features/paymentManager/store/coBadge";
import {
  addCoBadgeToWallet,
  coBadgeSearchForgotten,
  loadCoBadgeAbiConfiguration,
  searchUserCoBadge,
  walletAddCoBadgeBack,
  walletAddCoBadgeCancel,
  walletAddCoBadgeCompleted,
  walletAddCoBadgeFailure,
  walletAddCoBadgeStart
} from "@/features/paymentManager/store/coBadgeActions";
import { WALLET_ONBOARDING_COBADGE_ROUTES } from "@/features/paymentManager/store/onboardingRoutes";
import {
  bancomatListVisibleInWalletSelector,
  cobadgeListVisibleInWalletSelector
} from "@/features/paymentManager/store/wallets";
import {
  fetchWalletsRequest,
  runSendAddCobadgeTrackSaga,
  sendAddCobadgeMessage
} from "@/features/paymentManager/store/walletsActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { addFoundMethod } from "./foundMethods";
import { inWalletHome } from "./landings";
import { outcomeOf, type PaymentManager } from "./outcome";

// the screens

const unit = {
  startScreenNavigation: navigateToOnboardingCoBadgeSearchStartScreen,
  startScreenName: WALLET_ONBOARDING_COBADGE_ROUTES.START,
  complete: walletAddCoBadgeCompleted,
  cancel: walletAddCoBadgeCancel,
  back: walletAddCoBadgeBack,
  failure: walletAddCoBadgeFailure
};

/** Whoever is done with their cards has no more to choose there. */
const choices: ReadonlySet<string | undefined> = new Set([
  ROUTES.WALLET_ADD_CARD,
  WALLET_ONBOARDING_COBADGE_ROUTES.CHOOSE_TYPE
]);

/**
 * Only a completed flow that began on one of these choices goes to the wallet's home. One that was
 * given up leaves the routes alone, as does one begun elsewhere or without a known route.
 */
const landingFrom =
  (start: string | undefined) => (result: WorkUnitResult, routes: NavigationState["routes"]) =>
    result === "completed" && choices.has(start) ? inWalletHome(routes) : routes;

function* coBadgeWorkUnit() {
  // Read before the unit starts, since its first screen would otherwise be taken for the place
  // where the flow began.
  const landing = landingFrom(NavigationService.getCurrentRouteName());
  return yield* withResetNavigationStack(() => executeWorkUnit(unit), { landing });
}

function* addCoBadgeToWalletSaga({ payload: bank }: ReturnType<typeof walletAddCoBadgeStart>) {
  // The configuration is asked for but not waited for, so the screens open without delay. A flow
  // without a chosen bank doesn't need it.
  if (bank !== undefined) {
    yield* put(loadCoBadgeAbiConfiguration.request());
  }
  // The wallets are loaded again only when something may have been added; any other ending leaves
  // them as they are.
  if ((yield* withFailureHandling(coBadgeWorkUnit)) === "completed") {
    yield* put(fetchWalletsRequest());
  }
}

// the cards

/** Goes on with a search that some bank hadn't answered yet. */
function* handleSearchUserCoBadge(
  paymentManager: PaymentManager,
  { payload: abiCode }: ReturnType<typeof searchUserCoBadge.request>
) {
  const { client } = paymentManager;
  const { success, failure } = searchUserCoBadge;
  // An id in the store means that the last search isn't finished. It decides both which request is
  // made and what the tracker is told.
  const searchRequestId = yield* select(onboardingCoBadgeSearchRequestId);
  const track = searchTracker(searchRequestId !== undefined);
  track.request(abiCode);
  // Gives an action that isn't dispatched yet, so that it can be replaced and tracked first. The
  // bank goes out only with a new search: one under an id keeps its own scope, whatever abiCode
  // says.
  let outcome = yield* outcomeOf(
    paymentManager,
    access =>
      searchRequestId === undefined
        ? client.getCobadgePans({ ...access, abiCode })
        : client.searchCobadgePans({ ...access, searchRequestId }),
    {
      answers: {
        // An answer without data can't tell whether the search is finished, so it counts as a
        // failure and not as an empty result.
        200: ({ data }) =>
          data ? success(data) : failure(getNetworkError(new Error("data is undefined"))),
        // Has an action of its own, because an id that the backend no longer knows must leave the
        // store. If it stayed, each further search would go on under it and get the same 404.
        404: () => coBadgeSearchForgotten()
      },
      failure: error => failure(getNetworkError(error)),
      insists: true
    }
  );
  // Two actions come of one 404: the id is forgotten first, and then the search fails as it would
  // for any other status. The outcome is replaced, so the tracking and the last put below see the
  // failure.
  if (coBadgeSearchForgotten.match(outcome)) {
    yield* put(outcome);
    outcome = failure(getNetworkError(new Error("response status 404")));
  }
  // A pending answer is a success too; that some banks are still to answer is told by its payload.
  if (success.match(outcome)) {
    track.success(outcome.payload);
  } else if (failure.match(outcome)) {
    track.failure(outcome.payload);
  }
  yield* put(outcome);
}

function* handleAddCoBadgeToWallet(
  paymentManager: PaymentManager,
  { payload: card }: ReturnType<typeof addCoBadgeToWallet.request>
) {
  const { client } = paymentManager;
  const { success, failure } = addCoBadgeToWallet;
  // The service takes a list of cards within a payload, and here it holds the chosen one. Its hpan
  // is what the card is then recognised by among the credit cards.
  const body = { data: { payload: { paymentInstruments: [card] } } };
  yield* addFoundMethod(paymentManager, {
    ask: access => client.addCobadgeToWallet({ ...access, body }),
    isOfKind: isRawCreditCard,
    hash: card.hpan,
    notFound: "cannot find added cobadge in wallets list response",
    success,
    failure: error => failure(getNetworkError(error))
  });
}

// which banks take part

function* handleLoadCoBadgeConfiguration() {
  const { success, failure } = loadCoBadgeAbiConfiguration;
  // The loader reports a plain Error, whereas the failure action carries a network error, so it is
  // converted on the way.
  const outcome = { success, failure: (error: Error) => failure(getNetworkError(error)) };
  yield* loadDocument(ContentClient().getCobadgeServices, outcome, readablePrivacyReport);
}

/** Whether one of the citizen's banks might have issued another card. */
function* sendAddCobadgeMessageSaga() {
  const bancomats = pot.getOrElse(yield* select(bancomatListVisibleInWalletSelector), []);
  // Without a Bancomat there is no bank to ask about, so the answer is no, and the configuration
  // isn't loaded for it.
  if (bancomats.length === 0) {
    yield* put(sendAddCobadgeMessage(false));
    return;
  }
  // A configuration that is already there is used again. Otherwise it is asked for, and either
  // ending lets the saga go on, so a failed load can't leave it waiting.
  if (pot.isNone(yield* select(coBadgeAbiConfigurationSelector))) {
    yield* put(loadCoBadgeAbiConfiguration.request());
    yield* take([loadCoBadgeAbiConfiguration.success, loadCoBadgeAbiConfiguration.failure]);
  }
  const statuses = pot.toUndefined(yield* select(coBadgeAbiConfigurationSelector));
  // If the load failed and there are no statuses, no message is sent at all: not knowing isn't the
  // same as no.
  if (statuses) {
    const cards = pot.getOrElse(yield* select(cobadgeListVisibleInWalletSelector), []);
    const held = new Set(cards.map(({ info }) => info.issuerAbiCode));
    // One bank is enough, but it must be known, enabled and without a card in the wallet. A
    // citizen with a Bancomat of 90001 and a card of the same bank gets false, even though that
    // bank is enabled.
    const canAdd = bancomats.some(
      ({ info: { issuerAbiCode: abi } }) =>
        abi !== undefined && statuses[abi] === "enabled" && !held.has(abi)
    );
    yield* put(sendAddCobadgeMessage(canAdd));
  }
}

export function* watchCoBadgeSaga(paymentManager: PaymentManager) {
  yield* takeLatest(walletAddCoBadgeStart, addCoBadgeToWalletSaga);
  // a late answer would decide what the next flow searches for
  yield* takeLatest(
    searchUserCoBadge.request,
    unlessChanged([walletAddCoBadgeStart], handleSearchUserCoBadge),
    paymentManager
  );
  yield* takeLatest(addCoBadgeToWallet.request, handleAddCoBadgeToWallet, paymentManager);
  // The message saga below depends on this watcher too: it puts the request and waits for the
  // success or failure that this handler brings about.
  yield* takeLatest(loadCoBadgeAbiConfiguration.request, handleLoadCoBadgeConfiguration);
  yield* takeLatest(runSendAddCobadgeTrackSaga, sendAddCobadgeMessageSaga);
}
