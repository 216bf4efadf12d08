import { useEffect, useEffectEvent } from "react";
import { SafeAreaView } from "react-native-safe-area-context";
import { getErrorFromNetworkError, isTimeoutError, type NetworkError } from "@/core/errors";
import { NothingDoneError } from "@/core/http/fetch";
import * as pot from "@/core/pot";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { Pictogram } from "@/design/Pictogram";
import { trackKestoUxSuccess } from "@/features/kesto/analytics";
import { SignatureRequestStatusEnum, TypeEnum } from "@/features/kesto/api/records";
import {
  ExpiredConditionsError,
  OutdatedRequestError,
  RefusedError,
  ReplacedError,
  UnclearError
} from "@/features/kesto/challenges";
import { GenericErrorComponent } from "@/features/kesto/components/ErrorComponent";
import { InfoScreenComponent } from "@/features/kesto/components/InfoScreenComponent";
import { canBeSigned, SuccessComponent } from "@/features/kesto/components/SuccessComponent";
import { getClausesCountByTypes } from "@/features/kesto/signatureFields";
import { kestoDocumentSignaturesSelector } from "@/features/kesto/store/documents";
import { kestoEndRequest, kestoLoadQtspClauses } from "@/features/kesto/store/kestoActions";
import { kestoSignatureSelector } from "@/features/kesto/store/qtsp";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import {
  areKestoServiceMessagesOnSelector,
  kestoEnvironmentSelector,
  kestoSignatureRequestSelector
} from "@/features/kesto/store/signatureRequest";
import { I18n } from "@/i18n/engine";
import { useReplaceNavigator, useZelvoNavigation } from "@/navigation/service/hooks";
import { isWayBack } from "@/navigation/service/screens";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { useNow } from "@/ui/hooks/useNow";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { LoadingComponent } from "@/ui/LoadingComponent";

/** Behind this screen lie the steps that led to the signature: nobody goes back to them. */
const useWayBack = (end: (() => void) | undefined) => {
  const navigation = useZelvoNavigation();
  const onBack = useEffectEvent(() => end?.());
  useBackGesture(end !== undefined);
  useEffect(
    () =>
      navigation.addListener("beforeRemove", event => {
        if (isWayBack(event.data.action)) {
          event.preventDefault();
          onBack();
        }
      }),
    [navigation]
  );
};

/** What became of the signature. */
export const KestoThankyouScreen = () => {
  const dispatch = useZelvoDispatch();
  const signature = useZelvoSelector(kestoSignatureSelector);
  const isSettled = pot.isStrictSome(signature) || pot.isError(signature);
  const end = () => void dispatch(kestoEndRequest());
  useWayBack(isSettled ? end : undefined);
  if (!isSettled) {
    return <LoadingComponent />;
  }
  return pot.isError(signature) ? (
    <Failure error={signature.error} />
  ) : (
    <Confirmation onClose={end} />
  );
};

/** The request was loaded again after the failure: all may be signed, and only the answer lost. */
const Failure = ({ error }: { error: NetworkError }) => {
  const now = useNow();
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();
  const request = useZelvoSelector(kestoSignatureRequestSelector);
  const replaceNavigator = useReplaceNavigator();
  const known = pot.toUndefined(request);
  const reason = getErrorFromNetworkError(error);
  const isAnswered = !isTimeoutError(error) && !(reason instanceof UnclearError);
  // one that still waits may be signed in a moment, unless the backend has said no
  const isClear =
    !pot.isError(request) &&
    (isAnswered || known?.status !== SignatureRequestStatusEnum.WAIT_FOR_SIGNATURE);
  if (isClear && known && !canBeSigned(known, now)) {
    return <SuccessComponent signatureRequest={known} />;
  }
  const startAfresh = () =>
    replaceNavigator(KESTO_ROUTES.MAIN, {
      screen: KESTO_ROUTES.ROUTER,
      params: { signatureRequestId: known?.id }
    });
  const toClauses = () => navigation.navigate(KESTO_ROUTES.QTSP_TOS);
  const acceptAnew = () => {
    // the new conditions come with their clauses, none of which is accepted yet
    dispatch(kestoLoadQtspClauses.request());
    toClauses();
  };
  if (reason instanceof ExpiredConditionsError) {
    return (
      <GenericErrorComponent
        title={I18n.t("features.kesto.errors.renewed.title")}
        subTitle={I18n.t("features.kesto.errors.renewed.subTitle")}
        retry
        assistance
        onPress={acceptAnew}
      />
    );
  }
  if (reason instanceof ReplacedError) {
    const { titles, areConditionsReplaced } = reason;
    const conditions = I18n.t("features.kesto.errors.replaced.conditions");
    return (
      <GenericErrorComponent
        title={I18n.t("features.kesto.errors.replaced.title")}
        subTitle={I18n.t("features.kesto.errors.replaced.subTitle", {
          titles: [...titles, ...(areConditionsReplaced ? [conditions] : [])].join(", ")
        })}
        retry
        assistance
        onPress={titles.length > 0 ? startAfresh : acceptAnew}
      />
    );
  }
  const isWithdrawn = reason instanceof RefusedError || reason instanceof OutdatedRequestError;
  const tryAgain = () => {
    if (reason instanceof NothingDoneError) {
      // all that was read and ticked still holds
      toClauses();
    } else if (isClear && known && !isWithdrawn) {
      // what was read still holds: it is compared once more
      acceptAnew();
    } else {
      startAfresh();
    }
  };
  return (
    <GenericErrorComponent
      title={I18n.t(`features.kesto.errors.generic.${isClear ? "signing" : "default"}.title`)}
      subTitle={I18n.t(
        `features.kesto.errors.${isClear ? "generic.signing.subTitle" : "unconfirmed"}`
      )}
      retry
      assistance
      onPress={tryAgain}
    />
  );
};

const Confirmation = ({ onClose }: { onClose: () => void }) => {
  const selection = useZelvoSelector(kestoDocumentSignaturesSelector);
  const environment = useZelvoSelector(kestoEnvironmentSelector);
  const areMessagesOn = useZelvoSelector(areKestoServiceMessagesOnSelector);
  useOnFirstRender(() =>
    trackKestoUxSuccess(
      selection.length,
      getClausesCountByTypes(selection, [TypeEnum.REQUIRED, TypeEnum.UNFAIR]),
      getClausesCountByTypes(selection, [TypeEnum.OPTIONAL]),
      environment
    )
  );
  return (
    <SafeAreaView edges={["top"]} style={ZelvoStyles.flex}>
      <InfoScreenComponent
        image={<Pictogram name="success" size={120} />}
        title={I18n.t("features.kesto.thankYouPage.title")}
        body={I18n.t(`features.kesto.thankYouPage.${areMessagesOn ? "content" : "noMessages"}`)}
      />
      <FooterWithButtons
        type="SingleButton"
        primary={{
          type: "Solid",
          buttonProps: { label: I18n.t("features.kesto.thankYouPage.cta"), onPress: onClose }
        }}
      />
    </SafeAreaView>
  );
};
