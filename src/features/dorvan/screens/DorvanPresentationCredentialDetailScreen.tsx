import { useIsFocused } from "@react-navigation/native";
import * as O from "fp-ts/Option";
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { ButtonSolidProps } from "@/design/Button";
import { ZelvoVisualCostants } from "@/design/constants";
import {
  CREDENTIALS_MAP,
  trackCredentialDetail,
  trackWalletCredentialShowFAC_SIMILE
} from "@/features/dorvan/analytics";
import { parseClaims } from "@/features/dorvan/api/claims";
import {
  CredentialType,
  type StoredCredential,
  WellKnownClaim
} from "@/features/dorvan/api/credential";
import { DorvanGenericErrorContent } from "@/features/dorvan/components/DorvanGenericErrorContent";
import { DorvanCredentialTrustmark } from "@/features/dorvan/components/detail/DorvanCredentialTrustmark";
import { DorvanPresentationAdditionalInfoSection } from "@/features/dorvan/components/detail/DorvanPresentationAdditionalInfoSection";
import { DorvanPresentationAlertsSection } from "@/features/dorvan/components/detail/DorvanPresentationAlertsSection";
import { DorvanPresentationClaimsSection } from "@/features/dorvan/components/detail/DorvanPresentationClaimsSection";
import { DorvanPresentationDetailsFooter } from "@/features/dorvan/components/detail/DorvanPresentationDetailsFooter";
import { DorvanPresentationDetailsHeader } from "@/features/dorvan/components/detail/DorvanPresentationDetailsHeader";
import { DorvanPresentationDetailsScreenBase } from "@/features/dorvan/components/detail/DorvanPresentationDetailsScreenBase";
import { useDebugInfo } from "@/features/dorvan/hooks/useDebugInfo";
import { dorvanCredentialByTypeSelector } from "@/features/dorvan/store/credentials";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";

/** The attached document, if there is one. */
const getCtaProps = (
  { credentialType, parsedCredential }: StoredCredential,
  navigation: ReturnType<typeof useZelvoNavigation>
): ButtonSolidProps | undefined => {
  const attachmentClaim = parseClaims(parsedCredential).find(
    ({ id }) => id === WellKnownClaim.content
  );
  return (
    attachmentClaim && {
      label: I18n.t("features.dorvan.presentation.ctas.openPdf"),
      icon: "docPaymentTitle",
      onPress: () => {
        if (credentialType === CredentialType.EUROPEAN_HEALTH_INSURANCE_CARD) {
          trackWalletCredentialShowFAC_SIMILE();
        }
        navigation.navigate(DORVAN_ROUTES.MAIN, {
          screen: DORVAN_ROUTES.PRESENTATION.CREDENTIAL_ATTACHMENT,
          params: { attachmentClaim }
        });
      }
    }
  );
};

export const DorvanPresentationCredentialDetailScreen = () => {
  const { credentialType } = useScreenParams(DORVAN_ROUTES.PRESENTATION.CREDENTIAL_DETAIL);
  const navigation = useZelvoNavigation();
  const stored = O.toUndefined(useZelvoSelector(dorvanCredentialByTypeSelector(credentialType)));
  const isFocused = useIsFocused();
  const [last, setLast] = useState(stored);
  if (stored && stored !== last) {
    setLast(stored);
  }
  // a document that was just removed stays in sight while its page goes
  const credential = stored ?? (isFocused ? undefined : last);

  useDebugInfo({ parsedCredential: stored?.parsedCredential });
  const isStored = stored !== undefined;
  // a status that changes meanwhile is no new visit
  const onVisit = useEffectEvent((type: typeof credentialType) =>
    trackCredentialDetail({
      credential: CREDENTIALS_MAP[type],
      credential_status: stored?.storedStatusAttestation?.credentialStatus ?? "not_valid"
    })
  );
  useEffect(() => {
    if (isFocused && isStored) {
      onVisit(credentialType);
    }
  }, [isFocused, isStored, credentialType]);

  if (!credential) {
    return <DorvanGenericErrorContent />;
  }
  return (
    <DorvanPresentationDetailsScreenBase
      credential={credential}
      ctaProps={getCtaProps(credential, navigation)}
    >
      <View style={styles.column}>
        <DorvanPresentationDetailsHeader credential={credential} />
        <View style={[styles.column, styles.content]}>
          <DorvanPresentationAdditionalInfoSection credential={credential} />
          <DorvanPresentationAlertsSection credential={credential} />
          <DorvanCredentialTrustmark credential={credential} />
          <DorvanPresentationClaimsSection credential={credential} />
        </View>
        <DorvanPresentationDetailsFooter credential={credential} />
      </View>
    </DorvanPresentationDetailsScreenBase>
  );
};

const styles = StyleSheet.create({
  column: { rowGap: 16 },
  content: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault }
});
