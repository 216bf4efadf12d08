/** Where a new card leads: on with the payment that it was added for, back to its notice, or to the wallet. */
import type { Action, Dispatch } from "@reduxjs/toolkit";
import { ROUTES } from "@/app/store/routes";
import { ZelvoToast } from "@/design/toasts";
import { I18n } from "@/i18n/engine";
import { navigateToPaymentPickPaymentMethodScreen } from "@/navigation/service/actions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { isOneOf, resetAction, routesAfter } from "@/navigation/service/routesAfter";
import type { ScreenParams } from "@/navigation/service/screens";
import { alert } from "@/platform/alert";
import type { LegacyWallet } from "./api/convertWallet";
import { dispatchPickPspOrConfirm } from "./confirmation";
import { fetchWalletsRequestWithExpBackoff } from "./store/walletsActions";

const additionScreens: ReadonlyArray<string> = [
  ROUTES.WALLET_ADD_PAYMENT_METHOD,
  ROUTES.WALLET_ADD_CARD,
  ROUTES.WALLET_CONFIRM_CARD_DETAILS,
  ROUTES.ADD_CREDIT_CARD_OUTCOMECODE_MESSAGE
];

const close = (screens: ReadonlyArray<string>) => {
  const stack = NavigationService.getNavigator()
    .getRootState()
    ?.routes.findLast(({ name }) => name === ROUTES.WALLET_NAVIGATOR)?.state;
  if (stack?.stale === false) {
    const routes = routesAfter(stack.routes, { isGone: isOneOf(screens) });
    if (routes.length > 0) {
      NavigationService.dispatchNavigationAction(resetAction(stack, routes));
    }
  }
};

/** The card is added, and the methods that are shown may lack it. */
export const offerRefresh = (dispatch: Dispatch<Action>) =>
  alert.show(
    I18n.t("wallet.saveCard.loadWalletsErrorTitle"),
    I18n.t("wallet.saveCard.loadWalletsErrorBody"),
    [
      { text: I18n.t("global.buttons.close"), style: "cancel" },
      {
        text: I18n.t("wallet.refreshWallet"),
        onPress: () => dispatch(fetchWalletsRequestWithExpBackoff())
      }
    ]
  );

/** Without a card the payment asks for another method. */
export const leadOn = (
  dispatch: Dispatch<Action>,
  { inPayment, isForNotice, keyFrom }: ScreenParams<typeof ROUTES.WALLET_CONFIRM_CARD_DETAILS>,
  wallet?: LegacyWallet
) => {
  if (isForNotice) {
    close(additionScreens);
    return;
  }
  if (!inPayment) {
    NavigationService.close([ROUTES.WALLET_NAVIGATOR], {
      screen: ROUTES.WALLET_HOME,
      params: { newMethodAdded: wallet !== undefined, keyFrom }
    });
    return;
  }
  let callOff = () => {};
  NavigationService.onceLeft(() => {
    // whoever leaves before the card's provider is known chooses anew, perhaps another card
    callOff();
    // else back would lead from the payment to the card's form, with all that was typed into it
    close(additionScreens);
  });
  callOff = dispatchPickPspOrConfirm(dispatch)({
    payment: inPayment,
    wallet,
    onFailure: reason => {
      if (reason === "FETCH_PSPS_FAILURE") {
        ZelvoToast.warning(I18n.t("wallet.payWith.fetchPspFailure"));
      } else {
        ZelvoToast.error(I18n.t("wallet.payWith.noPspsAvailable"));
      }
      navigateToPaymentPickPaymentMethodScreen(inPayment);
    }
  });
};
