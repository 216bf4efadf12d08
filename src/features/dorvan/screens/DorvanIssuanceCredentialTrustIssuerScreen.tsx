import { useFocusEffect } from "@react-navigation/native";
import * as O from "fp-ts/Option";
import { useCallback } from "react";
import { dorvanIpzsPrivacyUrl } from "@/app/config";
import { Avatar } from "@/design/Avatar";
import { FeatureInfo } from "@/design/FeatureInfo";
import { ForceScrollDownView } from "@/design/ForceScrollDownView";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper, VStack } from "@/design/Stack";
import {
  CREDENTIALS_MAP,
  trackOpenDorvanTos,
  trackWalletDataShare,
  trackWalletDataShareAccepted
} from "@/features/dorvan/analytics";
import { parseClaims } from "@/features/dorvan/api/claims";
import { type StoredCredential, WellKnownClaim } from "@/features/dorvan/api/credential";
import { DorvanGenericErrorContent } from "@/features/dorvan/components/DorvanGenericErrorContent";
import { DorvanRequestedClaimsList } from "@/features/dorvan/components/DorvanRequestedClaimsList";
import {
  selectCredentialTypeOption,
  selectIsIssuing,
  selectIsLoading,
  selectIssuerLogo,
  selectRequestedCredentialOption,
  useCredentialIssuance,
  useCredentialIssuanceSelector
} from "@/features/dorvan/credentialIssuance";
import { getCredentialNameFromType } from "@/features/dorvan/credentialLooks";
import { DorvanMarkdown } from "@/features/dorvan/DorvanMarkdown";
import { useDebugInfo } from "@/features/dorvan/hooks/useDebugInfo";
import { useDorvanDisableGestureNavigation } from "@/features/dorvan/hooks/useDorvanDisableGestureNavigation";
import { useIssuanceExit } from "@/features/dorvan/hooks/useIssuanceExit";
import { dorvanCredentialsEidSelector } from "@/features/dorvan/store/credentials";
import { ISSUER_MOCK_NAME } from "@/features/dorvan/testCredentials";
import { AppMark, ConsentMarks } from "@/features/fims/components/ConsentMarks";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";
import { PageTitle } from "@/ui/PageTitle";

/** The citizen agrees to what the issuer gets to know. */
export const DorvanIssuanceCredentialTrustIssuerScreen = () => {
  useDorvanDisableGestureNavigation();
  useAvoidHardwareBackButton();
  const eid = O.toUndefined(useZelvoSelector(dorvanCredentialsEidSelector));
  const isLoading = useCredentialIssuanceSelector(selectIsLoading);
  const isIssuing = useCredentialIssuanceSelector(selectIsIssuing);
  const request = useCredentialIssuanceSelector(selectRequestedCredentialOption);
  const credentialType = O.toUndefined(useCredentialIssuanceSelector(selectCredentialTypeOption));
  if (isLoading && !isIssuing) {
    return <LoadingScreenContent contentTitle={I18n.t("global.genericWaiting")} />;
  }
  return credentialType && O.isSome(request) && eid ? (
    <Consent credentialType={credentialType} eid={eid} />
  ) : (
    <DorvanGenericErrorContent />
  );
};

const Consent = ({ credentialType, eid }: { credentialType: string; eid: StoredCredential }) => {
  const issuance = useCredentialIssuance();
  const isIssuing = useCredentialIssuanceSelector(selectIsIssuing);
  const logo = useCredentialIssuanceSelector(selectIssuerLogo);
  const leave = useIssuanceExit(credentialType);
  const tracked = CREDENTIALS_MAP[credentialType];
  useDebugInfo({ parsedCredential: eid.parsedCredential });
  useFocusEffect(useCallback(() => trackWalletDataShare(tracked), [tracked]));
  const claims = parseClaims(eid.parsedCredential, {
    exclude: [WellKnownClaim.unique_id, WellKnownClaim.link_qr_code]
  });
  const source = getCredentialNameFromType(eid.credentialType);
  const confirm = () => {
    issuance.send({ type: "confirm-trust-data" });
    trackWalletDataShareAccepted(tracked);
  };
  return (
    <ForceScrollDownView
      actions={{
        type: "TwoButtons",
        primary: {
          label: I18n.t("global.buttons.continue"),
          loading: isIssuing,
          onPress: confirm
        },
        secondary: { label: I18n.t("global.buttons.cancel"), onPress: leave }
      }}
    >
      <ContentWrapper>
        <ConsentMarks>
          <Avatar size="small" logoUri={logo ? { uri: logo } : undefined} />
          <AppMark />
        </ConsentMarks>
        <VSpacer size={24} />
        <PageTitle>
          {I18n.t("features.dorvan.issuance.credentialAuth.title", {
            credentialName: getCredentialNameFromType(credentialType)
          })}
        </PageTitle>
        <VSpacer size={8} />
        <DorvanMarkdown>
          {I18n.t("features.dorvan.issuance.credentialAuth.subtitle", {
            organization: ISSUER_MOCK_NAME
          })}
        </DorvanMarkdown>
        <ListItemHeader
          label={I18n.t("features.dorvan.issuance.credentialAuth.requiredClaims")}
          iconName="security"
        />
        <DorvanRequestedClaimsList items={claims.map(claim => ({ claim, source }))} />
        <VSpacer size={24} />
        <VStack space={24}>
          <FeatureInfo
            iconName="fornitori"
            body={I18n.t("features.dorvan.issuance.credentialAuth.disclaimer.0")}
          />
          <FeatureInfo
            iconName="trashcan"
            body={I18n.t("features.dorvan.issuance.credentialAuth.disclaimer.1")}
          />
        </VStack>
        <VSpacer size={24} />
        <DorvanMarkdown styles={{ body: { fontSize: 14 } }} onLinkOpen={trackOpenDorvanTos}>
          {I18n.t("features.dorvan.issuance.credentialAuth.tos", {
            privacyUrl: dorvanIpzsPrivacyUrl
          })}
        </DorvanMarkdown>
      </ContentWrapper>
    </ForceScrollDownView>
  );
};
