import { useFocusEffect, useNavigation } from "@react-navigation/native";
import * as O from "fp-ts/Option";
import { useCallback, useEffect, useLayoutEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useZelvoTheme } from "@/design/contexts";
import { ForceScrollDownView } from "@/design/ForceScrollDownView";
import { HeaderSecondLevel } from "@/design/headers/HeaderSecondLevel";
import { Icon } from "@/design/Icon";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper, HStack } from "@/design/Stack";
import {
  trackCredentialPreview,
  trackDorvanExit,
  trackDorvanRequestSuccess
} from "@/features/dorvan/analytics";
import type { StoredCredential } from "@/features/dorvan/api/credential";
import { DorvanCredentialPreviewClaimsList } from "@/features/dorvan/components/DorvanCredentialPreviewClaimsList";
import { DorvanGenericErrorContent } from "@/features/dorvan/components/DorvanGenericErrorContent";
import { DorvanIssuanceLoadingScreen } from "@/features/dorvan/components/DorvanIssuanceLoadingScreen";
import { DorvanMarkdown } from "@/features/dorvan/DorvanMarkdown";
import {
  selectEidOption,
  selectIdentification,
  selectIsDisplayingPreview,
  selectWantedDocument,
  useEidIssuance,
  useEidIssuanceSelector
} from "@/features/dorvan/eidIssuance";
import { useDebugInfo } from "@/features/dorvan/hooks/useDebugInfo";
import { useDorvanDisableGestureNavigation } from "@/features/dorvan/hooks/useDorvanDisableGestureNavigation";
import { useDorvanDismissalDialog } from "@/features/dorvan/hooks/useDorvanDismissalDialog";
import { useSavingToWallet } from "@/features/dorvan/hooks/useSavingToWallet";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { I18n } from "@/i18n/engine";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { PageTitle } from "@/ui/PageTitle";

/** The identity while it is requested, and before the citizen takes it into the wallet. */
export const DorvanIssuanceEidPreviewScreen = () => {
  useDorvanDisableGestureNavigation();
  useAvoidHardwareBackButton();
  const machine = useEidIssuance();
  // goes on with an identification that an earlier run of the app began; a machine under way ignores this
  useEffect(() => machine.send({ type: "finish-identification" }), [machine]);
  const eid = O.toUndefined(useEidIssuanceSelector(selectEidOption));
  const isPreview = useEidIssuanceSelector(
    // once stored, it stays until the result has covered it
    snapshot =>
      selectIsDisplayingPreview(snapshot) ||
      snapshot.matches("Storing") ||
      snapshot.matches("Success")
  );
  if (!isPreview) {
    return <DorvanIssuanceLoadingScreen />;
  }
  return eid ? <Preview eid={eid} /> : <DorvanGenericErrorContent />;
};

const useCloseHeader = (onPress: () => void, canClose: boolean) => {
  const navigation = useNavigation();
  const header = canClose ? (
    <HeaderSecondLevel
      title=""
      type="singleAction"
      firstAction={{
        icon: "closeLarge",
        accessibilityLabel: I18n.t("global.buttons.close"),
        onPress
      }}
    />
  ) : (
    <HeaderSecondLevel title="" type="base" />
  );
  useLayoutEffect(
    () => navigation.setOptions({ header: () => header, headerShown: true }),
    [navigation, header]
  );
};

const Preview = ({ eid }: { eid: StoredCredential }) => {
  const machine = useEidIssuance();
  const theme = useZelvoTheme();
  const mode = useEidIssuanceSelector(selectIdentification)?.mode;
  // from then on it is in the wallet, and nothing is left to be called off
  const isStoring = !useEidIssuanceSelector(selectIsDisplayingPreview);
  const isRenewal = useEidIssuanceSelector(selectWantedDocument) !== undefined;
  const dialog = useDorvanDismissalDialog(() => {
    machine.send({ type: "close" });
    trackDorvanExit({ exit_page: DORVAN_ROUTES.ISSUANCE.EID_PREVIEW, credential: "DORVAN_ID_V2" });
  });
  useCloseHeader(dialog.show, !isStoring);
  useDebugInfo({ parsedCredential: eid.parsedCredential });
  useFocusEffect(
    useCallback(() => {
      trackCredentialPreview("DORVAN_ID_V2");
      trackDorvanRequestSuccess(mode);
    }, [mode])
  );
  const confirm = useSavingToWallet(eid, () => machine.send({ type: "add-to-wallet" }));
  return (
    <ForceScrollDownView
      actions={{
        type: "TwoButtons",
        primary: {
          label: I18n.t("features.dorvan.issuance.eidPreview.actions.primary"),
          loading: isStoring,
          onPress: confirm
        },
        secondary: isStoring
          ? undefined
          : {
              label: I18n.t("features.dorvan.issuance.eidPreview.actions.secondary"),
              onPress: dialog.show
            }
      }}
    >
      <ContentWrapper>
        <HStack space={8} style={styles.title}>
          <View aria-hidden>
            <Icon name="legalValue" color={theme["interactiveElem-default"]} />
          </View>
          <PageTitle style={styles.heading}>
            {I18n.t("features.dorvan.issuance.eidPreview.title")}
          </PageTitle>
        </HStack>
        <VSpacer size={8} />
        <DorvanMarkdown>
          {I18n.t(
            isRenewal
              ? "features.dorvan.renewal.preview"
              : "features.dorvan.issuance.eidPreview.subtitle"
          )}
        </DorvanMarkdown>
        <DorvanCredentialPreviewClaimsList data={eid} releaserVisible={false} />
      </ContentWrapper>
    </ForceScrollDownView>
  );
};

const styles = StyleSheet.create({
  title: { alignItems: "center" },
  heading: { flexShrink: 1 }
});
