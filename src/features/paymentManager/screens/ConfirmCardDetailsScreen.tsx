/** The citizen looks at the typed card once more, and then the bank does. */
import { NavigationContext, useFocusEffect, useNavigationState } from "@react-navigation/native";
import { useCallback, useContext, useEffect, useLayoutEffect, useRef, useState } from "react";
import { ScrollView } from "react-native";
import { tallixApiUrlPrefix, tallixApiUrlPrefixTest } from "@/app/config";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { isError, isLoading, isReady } from "@/core/remoteValue";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ListItemSwitch } from "@/design/listItems/ListItemSwitch";
import { VSpacer } from "@/design/Spacers";
import { ZelvoToast } from "@/design/toasts";
import { CardComponent } from "@/features/paymentManager/components/CardComponent";
import { PayWebViewModal } from "@/features/paymentManager/components/PayWebViewModal";
import { newCard } from "@/features/paymentManager/newCard";
import { leadOn, offerRefresh } from "@/features/paymentManager/newCardSteps";
import type { OnPageEnd } from "@/features/paymentManager/payWebPage";
import { getLookUpIdPO } from "@/features/paymentManager/store/lookUp";
import { addCreditCardOutcomeCode } from "@/features/paymentManager/store/outcomeCodes";
import {
  paymentStartPayloadSelector,
  pmSessionTokenSelector
} from "@/features/paymentManager/store/payment";
import { getAllWallets } from "@/features/paymentManager/store/wallets";
import {
  addCreditCardWebViewEnd,
  addWalletCreditCardEnd,
  addWalletCreditCardInit,
  creditCardPaymentNavigationUrls,
  runStartOrResumeAddCreditCardSaga
} from "@/features/paymentManager/store/walletsActions";
import { isTallixTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { I18n } from "@/i18n/engine";
import { getLocalePrimaryWithFallback } from "@/i18n/locale";
import { isGestureEnabled } from "@/navigation/links/urls";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { alert } from "@/platform/alert";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { InfoBox } from "@/ui/classic/infoBlocks";
import { LoadingErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { Body, H1 } from "@/ui/classic/Text";
import { themeVariables } from "@/ui/classic/theme";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { Overlay } from "@/ui/Overlay";

type Step = () => void;

const ownScreens: ReadonlyArray<string | undefined> = [
  ROUTES.WALLET_CONFIRM_CARD_DETAILS,
  ROUTES.ADD_CREDIT_CARD_OUTCOMECODE_MESSAGE
];

/** Takes the step as soon as the citizen is here: they may be in their bank's app, or reading a message. */
const Pending = ({ step, onTaken }: { step: Step | undefined; onTaken: () => void }) => {
  useWhenInFront(step, take => {
    onTaken();
    take();
  });
  return null;
};

export const ConfirmCardDetailsScreen = () => {
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();
  const stack = useContext(NavigationContext)?.getParent();
  const params = useScreenParams(ROUTES.WALLET_CONFIRM_CARD_DETAILS);
  const [card] = useState(newCard.get);
  const [setAsFavourite, setSetAsFavourite] = useState(true);
  const [step, setStep] = useState<Step>();
  const hasEnded = useRef(false);
  const isStepDue = useRef(false);
  const later = (next: Step) => {
    isStepDue.current = true;
    setStep(() => next);
  };
  const onStepTaken = useCallback(() => {
    isStepDue.current = false;
    setStep(undefined);
  }, []);

  const { creditCardAddWallet: added } = useZelvoSelector(getAllWallets);
  const token = useZelvoSelector(pmSessionTokenSelector);
  const isTokenOfPayment = useZelvoSelector(paymentStartPayloadSelector) !== undefined;
  const lookUpId = useZelvoSelector(getLookUpIdPO);
  const isTest = useZelvoSelector(isTallixTestEnabledSelector);
  const isHere = useNavigationState(({ routes, index }) =>
    ownScreens.includes(routes[index]?.name)
  );
  const isPageOpen = isReady(token) && !isTokenOfPayment && pot.isSome(added);
  useLayoutEffect(() => {
    // a swipe would leave the bank's page without the question that back asks
    navigation.setOptions({ gestureEnabled: !isPageOpen && isGestureEnabled });
  }, [navigation, isPageOpen]);

  useEffect(() => {
    dispatch(addWalletCreditCardInit());
    return navigation.addListener("beforeRemove", () => {
      dispatch(addWalletCreditCardEnd());
    });
  }, [dispatch, navigation]);
  useEffect(() => () => newCard.forget(card), [card]);
  useFocusEffect(
    useCallback(() => {
      // a card that was added or refused has nothing more to confirm
      if (!isStepDue.current && (!card || newCard.get() !== card)) {
        navigation.goBack();
      }
    }, [card, navigation])
  );
  if (!card) {
    return null;
  }

  const save = () => {
    dispatch(
      runStartOrResumeAddCreditCardSaga({
        setAsFavorite: setAsFavourite,
        onSuccess: wallet =>
          later(() => {
            leadOn(dispatch, params, wallet);
            if (!wallet) {
              offerRefresh(dispatch);
            }
          }),
        onFailure: reason =>
          later(() => {
            ZelvoToast.error(
              I18n.t(
                reason === "ALREADY_EXISTS"
                  ? "wallet.newPaymentMethod.failedCardAlreadyExists"
                  : "wallet.newPaymentMethod.failed"
              )
            );
            // the screen that tells the outcome leads on itself
            if (!hasEnded.current) {
              leadOn(dispatch, params);
            }
          })
      })
    );
  };
  const finish: OnPageEnd = (outcome, origins) => {
    hasEnded.current = true;
    later(() => {
      dispatch(creditCardPaymentNavigationUrls(origins));
      dispatch(addCreditCardOutcomeCode(outcome));
      navigation.navigate(ROUTES.ADD_CREDIT_CARD_OUTCOMECODE_MESSAGE, params);
      dispatch(addCreditCardWebViewEnd("EXIT_PATH"));
    });
  };
  const quit = () => {
    // the page may have ended behind the question, or a link have led elsewhere
    if (!hasEnded.current && navigation.isFocused()) {
      dispatch(addCreditCardWebViewEnd("USER_ABORT"));
      navigation.goBack();
    }
  };
  const askToQuit = () =>
    alert.show(I18n.t("wallet.abortWebView.title"), "", [
      { text: I18n.t("wallet.abortWebView.confirm"), style: "cancel", onPress: quit },
      { text: I18n.t("wallet.abortWebView.cancel") }
    ]);

  const back = I18n.t("global.buttons.back");
  const go = I18n.t(params.inPayment ? "wallet.saveCardInPayment.save" : "global.buttons.continue");
  const hasFailed = pot.isError(added)
    ? added.error.kind !== "ALREADY_EXISTS"
    : // saved, but its bank's page couldn't open
      pot.isSome(added) && isError(token);
  return (
    <Overlay
      foreground={
        isPageOpen &&
        card.securityCode && (
          <PayWebViewModal
            testID="cardVerification"
            postUri={`${isTest ? tallixApiUrlPrefixTest : tallixApiUrlPrefix}/v3/webview/transactions/cc/verify`}
            formData={{
              idWallet: added.value.data.idWallet,
              securityCode: card.securityCode,
              sessionToken: token.value,
              language: getLocalePrimaryWithFallback(),
              ...lookUpId
            }}
            finishPathName="/v3/webview/logout/bye"
            outcomeQueryparamName="outcome"
            modalHeaderTitle={I18n.t("wallet.challenge3ds.header")}
            onFinish={finish}
            onGoBack={askToQuit}
            onRetry={save}
          />
        )
      }
    >
      <NavigationContext.Provider value={stack}>
        <Pending step={isHere ? step : undefined} onTaken={onStepTaken} />
      </NavigationContext.Provider>
      <LoadingSpinnerOverlay
        isLoading={pot.isLoading(added) || isLoading(token)}
        loadingOpacity={0.98}
        loadingCaption={I18n.t("wallet.saveCard.loadingAlert")}
        onCancel={navigation.goBack}
      >
        <BaseScreenComponent
          goBack
          headerTitle={I18n.t(
            params.inPayment ? "wallet.saveCardInPayment.header" : "wallet.saveCard.header"
          )}
          contextualHelpMarkdown={{
            title: "wallet.saveCard.contextualHelpTitle",
            body: "wallet.saveCard.contextualHelpContent"
          }}
          faqCategories={["wallet_methods"]}
        >
          {hasFailed ? (
            <LoadingErrorComponent
              isLoading={false}
              errorText={I18n.t("wallet.saveCard.temporaryError")}
              errorSubText={I18n.t("wallet.saveCard.temporarySubError")}
              onRetry={save}
              onAbort={navigation.goBack}
            />
          ) : (
            <>
              <ScrollView contentContainerStyle={{ padding: themeVariables.contentPadding }}>
                <H1 role="heading">{I18n.t("wallet.saveCard.title")}</H1>
                <VSpacer size={8} />
                <Body>{I18n.t("wallet.saveCard.subtitle")}</Body>
                <VSpacer size={24} />
                <CardComponent
                  type="Full"
                  hideFavoriteIcon
                  wallet={{ creditCard: { ...card, flag3dsVerified: false, onUs: false } }}
                />
                <VSpacer size={24} />
                <InfoBox>
                  <Body>{I18n.t("wallet.saveCard.notice")}</Body>
                </InfoBox>
                <VSpacer size={16} />
                <ListItemSwitch
                  label={I18n.t("wallet.saveCard.infoTitle")}
                  description={I18n.t("wallet.saveCard.info")}
                  value={setAsFavourite}
                  onSwitchValueChange={setSetAsFavourite}
                />
              </ScrollView>
              <FooterWithButtons
                type="TwoButtonsInlineThird"
                primary={{
                  type: "Outline",
                  buttonProps: { label: back, accessibilityLabel: back, onPress: navigation.goBack }
                }}
                secondary={{
                  type: "Solid",
                  buttonProps: {
                    label: go,
                    accessibilityLabel: go,
                    onPress: save,
                    testID: "saveOrContinueButton"
                  }
                }}
              />
            </>
          )}
        </BaseScreenComponent>
      </LoadingSpinnerOverlay>
    </Overlay>
  );
};
