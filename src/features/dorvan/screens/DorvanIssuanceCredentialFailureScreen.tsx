import * as O from "fp-ts/Option";
import { useEffect } from "react";
import {
  CREDENTIALS_MAP,
  trackAddCredentialFailure,
  trackCredentialNotEntitledFailure,
  trackDorvanDeferredIssuing,
  trackWalletCreationFailed
} from "@/features/dorvan/analytics";
import {
  selectCredentialTypeOption,
  selectFailureOption,
  selectIsLoading,
  useCredentialIssuance,
  useCredentialIssuanceSelector
} from "@/features/dorvan/credentialIssuance";
import {
  selectIsLoading as selectIsIdentityLoading,
  useEidIssuance,
  useEidIssuanceSelector
} from "@/features/dorvan/eidIssuance";
import { issuerFailureTexts } from "@/features/dorvan/failureTexts";
import { useDebugInfo } from "@/features/dorvan/hooks/useDebugInfo";
import { useDorvanDisableGestureNavigation } from "@/features/dorvan/hooks/useDorvanDisableGestureNavigation";
import { useWalletFailures } from "@/features/dorvan/hooks/useWalletFailures";
import {
  type CredentialIssuanceFailure,
  CredentialIssuanceFailureTypeEnum
} from "@/features/dorvan/issuanceFailures";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { I18n } from "@/i18n/engine";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

const {
  GENERIC,
  NOT_ENTITLED,
  ASYNC_ISSUANCE,
  IDENTITY_EXPIRED,
  UNSUPPORTED_DEVICE,
  WALLET_GONE,
  NOT_STORED
} = CredentialIssuanceFailureTypeEnum;

const unknownFailure: CredentialIssuanceFailure = { type: GENERIC };

const trackFailure = ({ type, reason }: CredentialIssuanceFailure, credentialType: string) => {
  const credential = CREDENTIALS_MAP[credentialType];
  switch (type) {
    case ASYNC_ISSUANCE:
      return trackDorvanDeferredIssuing(credential);
    case NOT_ENTITLED:
      return trackCredentialNotEntitledFailure({ reason, type, credential });
    default:
      return trackAddCredentialFailure({ reason, type, credential });
  }
};

/** Why there is no new document, and what the citizen can do. */
export const DorvanIssuanceCredentialFailureScreen = () => {
  useDorvanDisableGestureNavigation();
  useAvoidHardwareBackButton();
  const issuance = useCredentialIssuance();
  const identity = useEidIssuance();
  const isIdentityLoading = useEidIssuanceSelector(selectIsIdentityLoading);
  const isRetrying = useCredentialIssuanceSelector(selectIsLoading);
  const credentialType = O.toUndefined(useCredentialIssuanceSelector(selectCredentialTypeOption));
  const failure =
    O.toUndefined(useCredentialIssuanceSelector(selectFailureOption)) ?? unknownFailure;
  const walletFailures = useWalletFailures(issuance, isRetrying, failure.reason);
  const texts = issuerFailureTexts(failure.reason);
  useDebugInfo({ failure });
  useEffect(() => {
    if (credentialType) {
      trackFailure(failure, credentialType);
    }
  }, [failure, credentialType]);

  const close = (label: string) => ({
    label,
    onPress: () => {
      issuance.send({ type: "close" });
      trackWalletCreationFailed({
        reason: failure.reason,
        cta_category: "custom_2",
        cta_id: label
      });
    }
  });
  const retry = (label: string) => ({
    label,
    loading: isRetrying,
    onPress: () => {
      issuance.send({ type: "retry" });
      trackWalletCreationFailed({
        reason: failure.reason,
        cta_category: "custom_1",
        cta_id: label
      });
    }
  });
  switch (failure.type) {
    case IDENTITY_EXPIRED:
      return (
        <OperationResultScreenContent
          pictogram="identityRefresh"
          title={I18n.t("features.dorvan.renewal.title")}
          subtitle={I18n.t("features.dorvan.renewal.body")}
          action={{
            label: I18n.t("global.buttons.continue"),
            loading: isIdentityLoading,
            onPress: () =>
              credentialType &&
              identity.send({ type: "renew-identity", wantedDocument: credentialType })
          }}
          secondaryAction={close(I18n.t("global.buttons.close"))}
        />
      );
    case UNSUPPORTED_DEVICE:
    case WALLET_GONE:
    case NOT_STORED:
      return <OperationResultScreenContent {...walletFailures[failure.type]} />;
    case ASYNC_ISSUANCE:
      return (
        <OperationResultScreenContent
          pictogram="pending"
          title={I18n.t("features.dorvan.issuance.asyncCredentialError.title")}
          subtitle={I18n.t("features.dorvan.issuance.asyncCredentialError.body")}
          action={{
            label: I18n.t("features.dorvan.issuance.asyncCredentialError.primaryAction"),
            onPress: () =>
              issuance.send({ type: "close", tab: { screen: MESSAGES_ROUTES.MESSAGES_HOME } })
          }}
        />
      );
    case NOT_ENTITLED:
      return (
        <OperationResultScreenContent
          pictogram="accessDenied"
          title={I18n.t("features.dorvan.issuance.notEntitledCredentialError.title")}
          subtitle={I18n.t("features.dorvan.issuance.notEntitledCredentialError.body")}
          action={close(
            I18n.t("features.dorvan.issuance.notEntitledCredentialError.primaryAction")
          )}
        />
      );
    default:
      return (
        <OperationResultScreenContent
          pictogram="workInProgress"
          title={texts.title}
          subtitle={texts.subtitle}
          action={retry(texts.retry)}
          secondaryAction={close(texts.close)}
        />
      );
  }
};
