import { useFocusEffect, useNavigation } from "@react-navigation/native";
import * as O from "fp-ts/Option";
import { useCallback, useEffectEvent } from "react";
import { CREDENTIALS_MAP, trackDorvanHasAlreadyCredential } from "@/features/dorvan/analytics";
import { getCredentialStatus } from "@/features/dorvan/api/claims";
import { CredentialType } from "@/features/dorvan/api/credential";
import { DorvanGenericErrorContent } from "@/features/dorvan/components/DorvanGenericErrorContent";
import {
  selectIsIssuing,
  selectIsLoading,
  useCredentialIssuance
} from "@/features/dorvan/credentialIssuance";
import { useDorvanDismissalDialog } from "@/features/dorvan/hooks/useDorvanDismissalDialog";
import { dorvanCredentialByTypeSelector } from "@/features/dorvan/store/credentials";
import { dorvanLifecycleIsValidSelector } from "@/features/dorvan/store/dorvan";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { I18n } from "@/i18n/engine";
import { useReplaceNavigator, useScreenParams } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useToday } from "@/ui/hooks/useNow";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { DorvanIssuanceCredentialTrustIssuerScreen } from "./DorvanIssuanceCredentialTrustIssuerScreen";

const { MAIN, DISCOVERY, ISSUANCE, PRESENTATION } = DORVAN_ROUTES;

/** A link may name anything. */
const issuable = Object.values(CredentialType).filter(type => type !== CredentialType.PID);

/** A message leads here once an issuer is ready to make a document that the citizen has asked for. */
export const DorvanIssuanceCredentialAsyncContinuationScreen = () => {
  const params = useScreenParams(ISSUANCE.CREDENTIAL_ASYNC_FLOW_CONTINUATION);
  const credentialType = issuable.find(type => type === params?.credentialType);
  const today = useToday();
  const isWalletValid = useZelvoSelector(dorvanLifecycleIsValidSelector);
  const credential = O.toUndefined(
    useZelvoSelector(dorvanCredentialByTypeSelector(credentialType ?? ""))
  );
  if (!credentialType) {
    return <DorvanGenericErrorContent />;
  }
  if (!isWalletValid) {
    return <InactiveWallet />;
  }
  return credential && getCredentialStatus(credential, today) === "valid" ? (
    <AlreadyAdded credentialType={credentialType} />
  ) : (
    <Issuance key={credentialType} credentialType={credentialType} />
  );
};

const InactiveWallet = () => {
  const replaceWallet = useReplaceNavigator();
  const { goBack } = useNavigation();
  return (
    <OperationResultScreenContent
      pictogram="dorvan"
      title={I18n.t("features.dorvan.issuance.walletInstanceNotActive.title")}
      subtitle={[
        { text: I18n.t("features.dorvan.issuance.walletInstanceNotActive.body") },
        {
          text: I18n.t("features.dorvan.issuance.walletInstanceNotActive.bodyBold"),
          weight: "Bold"
        }
      ]}
      action={{
        label: I18n.t("features.dorvan.issuance.walletInstanceNotActive.primaryAction"),
        onPress: () => replaceWallet(MAIN, { screen: DISCOVERY.INFO })
      }}
      secondaryAction={{
        label: I18n.t("features.dorvan.issuance.walletInstanceNotActive.secondaryAction"),
        onPress: goBack
      }}
    />
  );
};

const AlreadyAdded = ({ credentialType }: { credentialType: CredentialType }) => {
  const replaceWallet = useReplaceNavigator();
  const { goBack } = useNavigation();
  useFocusEffect(
    useCallback(
      () =>
        trackDorvanHasAlreadyCredential({
          credential: CREDENTIALS_MAP[credentialType],
          credential_status: "valid"
        }),
      [credentialType]
    )
  );
  return (
    <OperationResultScreenContent
      pictogram="dorvan"
      title={I18n.t("features.dorvan.issuance.credentialAlreadyAdded.title")}
      subtitle={I18n.t("features.dorvan.issuance.credentialAlreadyAdded.body")}
      action={{
        label: I18n.t("features.dorvan.issuance.credentialAlreadyAdded.primaryAction"),
        onPress: () =>
          replaceWallet(MAIN, {
            screen: PRESENTATION.CREDENTIAL_DETAIL,
            params: { credentialType }
          })
      }}
      secondaryAction={{ label: I18n.t("global.buttons.close"), onPress: goBack }}
    />
  );
};

const Issuance = ({ credentialType }: { credentialType: CredentialType }) => {
  const issuance = useCredentialIssuance();
  const replaceWallet = useReplaceNavigator();
  const { goBack } = useNavigation();
  const startAfresh = () =>
    replaceWallet(MAIN, {
      screen: ISSUANCE.CREDENTIAL_ASYNC_FLOW_CONTINUATION,
      params: { credentialType }
    });
  const dialog = useDorvanDismissalDialog(startAfresh, goBack);
  const start = useEffectEvent(() => {
    const snapshot = issuance.getSnapshot();
    if (snapshot.matches("Idle")) {
      issuance.send({ type: "select-credential", credentialType, skipNavigation: true });
    } else if (selectIsIssuing(snapshot) || snapshot.matches("DisplayingCredentialPreview")) {
      // the citizen has agreed to another document, and doesn't hold it yet
      dialog.show();
    } else if (!selectIsLoading(snapshot) || snapshot.context.credentialType !== credentialType) {
      // a link has led back here from another attempt, which would go on instead
      startAfresh();
    }
  });
  useFocusEffect(useCallback(() => start(), []));
  return <DorvanIssuanceCredentialTrustIssuerScreen />;
};
