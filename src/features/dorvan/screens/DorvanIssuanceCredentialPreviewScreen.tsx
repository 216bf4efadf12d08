import { useFocusEffect } from "@react-navigation/native";
import * as O from "fp-ts/Option";
import { useCallback } from "react";
import { ForceScrollDownView } from "@/design/ForceScrollDownView";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { CREDENTIALS_MAP, trackCredentialPreview } from "@/features/dorvan/analytics";
import type { StoredCredential } from "@/features/dorvan/api/credential";
import { DorvanCredentialPreviewClaimsList } from "@/features/dorvan/components/DorvanCredentialPreviewClaimsList";
import { DorvanGenericErrorContent } from "@/features/dorvan/components/DorvanGenericErrorContent";
import {
  selectCredentialOption,
  selectCredentialTypeOption,
  selectIsDisplayingPreview,
  selectIsIssuing,
  useCredentialIssuance,
  useCredentialIssuanceSelector
} from "@/features/dorvan/credentialIssuance";
import { getCredentialNameFromType } from "@/features/dorvan/credentialLooks";
import { useDebugInfo } from "@/features/dorvan/hooks/useDebugInfo";
import { useDorvanDisableGestureNavigation } from "@/features/dorvan/hooks/useDorvanDisableGestureNavigation";
import { useIssuanceExit } from "@/features/dorvan/hooks/useIssuanceExit";
import { useSavingToWallet } from "@/features/dorvan/hooks/useSavingToWallet";
import { I18n } from "@/i18n/engine";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";
import { PageTitle } from "@/ui/PageTitle";

/** A new document, before the citizen takes it into the wallet. */
export const DorvanIssuanceCredentialPreviewScreen = () => {
  useDorvanDisableGestureNavigation();
  useAvoidHardwareBackButton();
  const isIssuing = useCredentialIssuanceSelector(selectIsIssuing);
  const credentialType = O.toUndefined(useCredentialIssuanceSelector(selectCredentialTypeOption));
  const credential = O.toUndefined(useCredentialIssuanceSelector(selectCredentialOption));
  if (isIssuing) {
    return (
      <LoadingScreenContent
        contentTitle={I18n.t("features.dorvan.issuance.credentialPreview.loading")}
        tellsDelay={false}
      />
    );
  }
  return credentialType && credential ? (
    <Preview credentialType={credentialType} credential={credential} />
  ) : (
    <DorvanGenericErrorContent />
  );
};

const Preview = ({
  credentialType,
  credential
}: {
  credentialType: string;
  credential: StoredCredential;
}) => {
  const issuance = useCredentialIssuance();
  // from then on it is in the wallet, and nothing is left to be called off
  const isStoring = !useCredentialIssuanceSelector(selectIsDisplayingPreview);
  const leave = useIssuanceExit(credentialType, !isStoring);
  useDebugInfo({ parsedCredential: credential.parsedCredential });
  useFocusEffect(
    useCallback(() => trackCredentialPreview(CREDENTIALS_MAP[credentialType]), [credentialType])
  );
  const save = useSavingToWallet(credential, () => issuance.send({ type: "add-to-wallet" }));
  return (
    <ForceScrollDownView
      actions={{
        type: "TwoButtons",
        primary: {
          label: I18n.t("features.dorvan.issuance.credentialPreview.actions.primary"),
          loading: isStoring,
          icon: "add",
          iconPosition: "end",
          onPress: save
        },
        secondary: isStoring
          ? undefined
          : {
              label: I18n.t("features.dorvan.issuance.credentialPreview.actions.secondary"),
              onPress: leave
            }
      }}
    >
      <ContentWrapper>
        <PageTitle>
          {I18n.t("features.dorvan.issuance.credentialPreview.title", {
            credential: getCredentialNameFromType(credentialType)
          })}
        </PageTitle>
        <VSpacer size={24} />
        <DorvanCredentialPreviewClaimsList data={credential} />
      </ContentWrapper>
    </ForceScrollDownView>
  );
};
