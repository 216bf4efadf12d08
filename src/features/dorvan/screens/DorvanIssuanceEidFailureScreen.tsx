import * as O from "fp-ts/Option";
import { type ComponentProps, useEffect, useEffectEvent } from "react";
import {
  trackDorvanIdRequestFailure,
  trackDorvanIdRequestUnexpected,
  trackDorvanUnsupportedDevice,
  trackIdNotMatch,
  trackWalletCreationFailed
} from "@/features/dorvan/analytics";
import {
  selectFailureOption,
  selectIdentification,
  selectIsLoading,
  selectWantedDocument,
  useEidIssuance,
  useEidIssuanceSelector
} from "@/features/dorvan/eidIssuance";
import { issuerFailureTexts, systemFailureTexts } from "@/features/dorvan/failureTexts";
import { useDebugInfo } from "@/features/dorvan/hooks/useDebugInfo";
import { useDorvanDisableGestureNavigation } from "@/features/dorvan/hooks/useDorvanDisableGestureNavigation";
import { useWalletFailures } from "@/features/dorvan/hooks/useWalletFailures";
import { type IssuanceFailure, IssuanceFailureType } from "@/features/dorvan/issuanceFailures";
import type { EidIssuanceEvent } from "@/features/dorvan/machine/eidIssuanceMachine";
import { I18n } from "@/i18n/engine";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

type Content = ComponentProps<typeof OperationResultScreenContent>;

/** The machine has nothing to say of a page that didn't load. */
import { isClockWrong } from "@/walletProtocol/errors";

const unknownFailure: IssuanceFailure = { type: IssuanceFailureType.GENERIC };

const useContents = ({ reason }: IssuanceFailure): Record<IssuanceFailureType, Content> => {
  const machine = useEidIssuance();
  const isLoading = useEidIssuanceSelector(selectIsLoading);
  const wantedDocument = useEidIssuanceSelector(selectWantedDocument);
  const walletFailures = useWalletFailures(machine, isLoading, reason);
  const ofIssuer = issuerFailureTexts(reason);
  const ofSystem = systemFailureTexts(reason);
  const closing = (label: string) => ({ label, onPress: () => machine.send({ type: "close" }) });
  const told = (
    label: string,
    cta_category: "custom_1" | "custom_2",
    event: EidIssuanceEvent = { type: "close" }
  ) => ({
    label,
    onPress: () => {
      machine.send(event);
      trackWalletCreationFailed({ reason, cta_category, cta_id: label });
    }
  });
  return {
    ...walletFailures,
    GENERIC: {
      pictogram: "workInProgress",
      title: wantedDocument ? I18n.t("features.dorvan.renewal.failure.title") : ofSystem.title,
      subtitle: ofSystem.subtitle,
      action: closing(I18n.t("global.buttons.close"))
    },
    ISSUER_GENERIC: {
      pictogram: "workInProgress",
      title: ofIssuer.title,
      subtitle: ofIssuer.subtitle,
      action: {
        ...told(ofIssuer.retry, "custom_1", { type: "identify-again" }),
        loading: isLoading
      },
      secondaryAction: told(ofIssuer.close, "custom_2")
    },
    NOT_MATCHING_IDENTITY: {
      pictogram: "accessDenied",
      title: I18n.t("features.dorvan.issuance.notMatchingIdentityError.title"),
      subtitle: I18n.t("features.dorvan.issuance.notMatchingIdentityError.body"),
      action: closing(I18n.t("features.dorvan.issuance.notMatchingIdentityError.secondaryAction"))
    },
    WALLET_REVOCATION_GENERIC: {
      pictogram: "umbrellaNew",
      title: I18n.t("features.dorvan.walletRevocation.failureScreen.title"),
      subtitle: isClockWrong(reason)
        ? I18n.t("features.dorvan.renewal.failure.body")
        : I18n.t("features.dorvan.walletRevocation.failureScreen.subtitle"),
      action: {
        label: I18n.t("global.buttons.retry"),
        onPress: () => machine.send({ type: "revoke-wallet-instance" })
      },
      secondaryAction: closing(I18n.t("global.buttons.close"))
    }
  };
};

const useTracking = (failure: IssuanceFailure) => {
  const method = useEidIssuanceSelector(selectIdentification)?.mode;
  const track = useEffectEvent(({ type, reason }: IssuanceFailure) => {
    switch (type) {
      case IssuanceFailureType.NOT_MATCHING_IDENTITY:
        return method && trackIdNotMatch(method);
      case IssuanceFailureType.UNSUPPORTED_DEVICE:
        return trackDorvanUnsupportedDevice({ reason });
      case IssuanceFailureType.ISSUER_GENERIC:
        return trackDorvanIdRequestFailure({ DORVAN_ID_method: method, reason, type });
      case IssuanceFailureType.GENERIC:
      case IssuanceFailureType.WALLET_GONE:
      case IssuanceFailureType.NOT_STORED:
        return trackDorvanIdRequestUnexpected({ reason, type });
      case IssuanceFailureType.WALLET_REVOCATION_GENERIC:
        return;
    }
  });
  useEffect(() => {
    track(failure);
  }, [failure]);
};

/** Why there is no identity in the wallet, or why the wallet is still there. */
export const DorvanIssuanceEidFailureScreen = () => {
  const failure = O.toUndefined(useEidIssuanceSelector(selectFailureOption)) ?? unknownFailure;
  const contents = useContents(failure);
  useDorvanDisableGestureNavigation();
  useAvoidHardwareBackButton();
  useDebugInfo({ failure });
  useTracking(failure);
  return <OperationResultScreenContent {...contents[failure.type]} />;
};
