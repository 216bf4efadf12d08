import { useFocusEffect } from "@react-navigation/native";
import { Fragment, useCallback, useEffect, useRef, useState } from "react";
import { ScrollView, View } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body, H2 } from "@/design/Text";
import { ZelvoToast } from "@/design/toasts";
import { trackKestoUxConversion } from "@/features/kesto/analytics";
import { GenericErrorComponent } from "@/features/kesto/components/ErrorComponent";
import { LinkedText } from "@/features/kesto/components/LinkedText";
import { QtspClauseListItem } from "@/features/kesto/components/QtspClauseListItem";
import { useKestoAbortSignatureFlow } from "@/features/kesto/hooks/useKestoAbortSignatureFlow";
import {
  useKestoCheckService,
  useOnceServiceIsKnown
} from "@/features/kesto/hooks/useKestoCheckService";
import { useKestoEmailConfirmation } from "@/features/kesto/hooks/useKestoEmailConfirmation";
import { kestoReadDigestsSelector } from "@/features/kesto/store/documents";
import {
  kestoResumeQtspRequest,
  kestoServiceMessages,
  kestoStartSigningRequest
} from "@/features/kesto/store/kestoActions";
import {
  isKestoEmailUnconfirmedSelector,
  kestoFailedQtspStepSelector,
  kestoPollFilledDocumentReadySelector,
  kestoQtspClausesSelector,
  kestoQtspFilledDocumentUrlSelector,
  kestoQtspPrivacyTextSelector,
  kestoQtspPrivacyUrlSelector
} from "@/features/kesto/store/qtsp";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import {
  isKestoServiceUnknownSelector,
  kestoEnvironmentSelector
} from "@/features/kesto/store/signatureRequest";
import { onceEmailIsConfirmed } from "@/features/payments/emailConfirmation";
import { isEmailConfirmationAwaitedSelector } from "@/features/payments/store/emailConfirmation";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useFailedLoad } from "@/ui/hooks/useFailedLoad";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { LoadingComponent } from "@/ui/LoadingComponent";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

/** The last step: the provider's document is there, and its clauses are accepted one by one. */
export const KestoQtspClausesScreen = () => {
  const store = useZelvoStore();
  const { dispatch } = store;
  const isReady = useZelvoSelector(kestoPollFilledDocumentReadySelector);
  const documentUrl = useZelvoSelector(kestoQtspFilledDocumentUrlSelector);
  const hasFailed = useZelvoSelector(kestoFailedQtspStepSelector) !== undefined;
  const isEmailUnconfirmed = useZelvoSelector(isKestoEmailUnconfirmedSelector);
  const isConfirmationAwaited = useZelvoSelector(isEmailConfirmationAwaitedSelector);
  const confirmEmail = useKestoEmailConfirmation();
  useHeaderSecondLevel({
    title: I18n.t("features.kesto.title"),
    contextualHelp: emptyContextualHelp,
    supportRequest: true
  });
  const resume = useCallback(() => void dispatch(kestoResumeQtspRequest()), [dispatch]);
  useFocusEffect(resume);
  const [isFailure, retry] = useFailedLoad(hasFailed, !isReady && !hasFailed, resume);
  useFocusEffect(
    useCallback(() => void dispatch(kestoServiceMessages.request({ turnOn: false })), [dispatch])
  );

  const tickedUrl = useRef("");
  useWhenInFront(isReady && documentUrl, url => {
    if (tickedUrl.current !== "" && tickedUrl.current !== url) {
      ZelvoToast.warning(I18n.t("features.kesto.errors.renewed.title"));
      tickedUrl.current = "";
    }
  });
  const keepTicked = useCallback((url: string) => {
    tickedUrl.current = url;
  }, []);

  if (isReady) {
    // what was accepted goes when the document is made anew
    return <Clauses key={documentUrl} conditionsUrl={documentUrl} onTicked={keepTicked} />;
  }
  if (isEmailUnconfirmed) {
    return (
      <OperationResultScreenContent
        isHeaderVisible
        pictogram="emailDotNotif"
        title={I18n.t("features.kesto.confirmEmail.title")}
        subtitle={I18n.t("features.kesto.confirmEmail.message")}
        action={{
          label: I18n.t("features.messages.payments.confirmEmail.button"),
          loading: isConfirmationAwaited,
          // another phone may have confirmed it meanwhile
          onPress: () => onceEmailIsConfirmed(store, () => undefined, confirmEmail)
        }}
      />
    );
  }
  return isFailure ? (
    <GenericErrorComponent isHeaderVisible retry assistance onPress={retry} />
  ) : (
    <LoadingComponent />
  );
};

interface ClausesProps {
  conditionsUrl: string;
  onTicked: (conditionsUrl: string) => void;
}

const Clauses = ({ conditionsUrl, onTicked }: ClausesProps) => {
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();
  const clauses = useZelvoSelector(kestoQtspClausesSelector);
  const environment = useZelvoSelector(kestoEnvironmentSelector);
  const isServiceUnknown = useZelvoSelector(isKestoServiceUnknownSelector);
  const abort = useKestoAbortSignatureFlow();
  const checkService = useKestoCheckService();
  const [accepted, setAccepted] = useState<ReadonlyArray<number>>([]);
  const [isGoingOn, setIsGoingOn] = useState(false);

  const digest = useZelvoSelector(kestoReadDigestsSelector)[conditionsUrl];
  const read = useRef(digest);
  useEffect(() => {
    if (read.current !== undefined && read.current !== digest) {
      // what was accepted was another text
      setAccepted([]);
      setIsGoingOn(false);
      ZelvoToast.warning(I18n.t("features.kesto.errors.replaced.title"));
    }
    read.current = digest;
  }, [digest]);

  const openDocument = (documentUrl: string) =>
    navigation.navigate(KESTO_ROUTES.MAIN, {
      screen: KESTO_ROUTES.DOC_PREVIEW,
      params: { documentUrl }
    });
  const goOn = () => {
    // the code's page would hold a warning back until all is signed
    ZelvoToast.hideAll();
    if (isServiceUnknown) {
      dispatch(kestoServiceMessages.request({ turnOn: false }));
    }
    setIsGoingOn(true);
  };
  useOnceServiceIsKnown(isGoingOn, areMessagesOn => {
    setIsGoingOn(false);
    // messages that may be on aren't offered
    if (areMessagesOn || isServiceUnknown) {
      trackKestoUxConversion(environment);
      dispatch(kestoStartSigningRequest());
    } else {
      checkService.present();
    }
  });
  return (
    <View style={ZelvoStyles.flex}>
      <ScrollView>
        <ContentWrapper>
          <VSpacer size={16} />
          <H2 role="heading">{I18n.t("features.kesto.qtspTos.title")}</H2>
          <VSpacer size={16} />
          <Body>{I18n.t("features.kesto.qtspTos.subTitle")}</Body>
          <VSpacer size={16} />
          {clauses.map((clause, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two clauses may say the same
            <Fragment key={index}>
              <QtspClauseListItem
                clause={clause}
                checked={accepted.includes(index)}
                onChange={isAccepted => {
                  onTicked(conditionsUrl);
                  setIsGoingOn(false);
                  setAccepted(others =>
                    isAccepted ? [...others, index] : others.filter(other => other !== index)
                  );
                }}
                onLinkPress={openDocument}
              />
              <Divider />
            </Fragment>
          ))}
          <VSpacer size={16} />
          <LinkedText
            text={useZelvoSelector(kestoQtspPrivacyTextSelector)}
            replacementUrl={useZelvoSelector(kestoQtspPrivacyUrlSelector)}
            onPress={openDocument}
          />
          <VSpacer size={24} />
        </ContentWrapper>
      </ScrollView>
      <FooterWithButtons
        type="TwoButtonsInlineThird"
        primary={{
          type: "Outline",
          buttonProps: {
            label: I18n.t("global.buttons.cancel"),
            onPress: () => {
              setIsGoingOn(false);
              abort.present();
            }
          }
        }}
        secondary={{
          type: "Solid",
          buttonProps: {
            label: I18n.t("global.buttons.continue"),
            disabled: accepted.length < clauses.length,
            loading: isGoingOn,
            onPress: goOn
          }
        }}
      />
      {abort.bottomSheet}
      {checkService.bottomSheet}
    </View>
  );
};
