/** What the citizen's identity in the wallet says, and the way to give the wallet up. */
import * as O from "fp-ts/Option";
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { Alert } from "@/design/Alert";
import { ButtonSolid } from "@/design/Button";
import { useZelvoTheme } from "@/design/contexts";
import { Icon } from "@/design/Icon";
import { HStack, VStack } from "@/design/Stack";
import { H4 } from "@/design/Text";
import { trackWalletStartDeactivation } from "@/features/dorvan/analytics";
import { parseClaims } from "@/features/dorvan/api/claims";
import { WellKnownClaim } from "@/features/dorvan/api/credential";
import { isIdentityExpired } from "@/features/dorvan/identity";
import { dorvanCredentialsEidSelector } from "@/features/dorvan/store/credentials";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { format } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import type { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useNow } from "@/ui/hooks/useNow";
import { ZelvoMarkdown } from "@/ui/markdown/ZelvoMarkdown";
import type { BottomSheet } from "@/ui/sheets/bottomSheet";
import { PreviewedClaims } from "./DorvanCredentialPreviewClaimsList";

export const DorvanEidInfoBottomSheetTitle = () => {
  const theme = useZelvoTheme();
  return (
    <HStack space={8} style={styles.title}>
      <View aria-hidden>
        <Icon name="legalValue" color={theme["interactiveElem-default"]} />
      </View>
      <H4 role="heading" style={styles.heading}>
        {I18n.t("features.dorvan.presentation.bottomSheets.eidInfo.title")}
      </H4>
    </HStack>
  );
};

interface ContentProps {
  /** the screen's own, since a sheet is drawn outside of its screen */
  navigation: Pick<ReturnType<typeof useZelvoNavigation>, "navigate">;
  dismiss: BottomSheet["dismiss"];
}

export const DorvanEidInfoBottomSheetContent = memo(({ navigation, dismiss }: ContentProps) => {
  const now = useNow();
  const eid = O.toUndefined(useZelvoSelector(dorvanCredentialsEidSelector));
  if (!eid) {
    return null;
  }
  const claims = parseClaims(eid.parsedCredential, {
    exclude: [WellKnownClaim.unique_id, WellKnownClaim.content]
  });
  const { issuedAt } = eid.jwt;
  const isExpired = isIdentityExpired(eid, now);
  const deactivate = () => {
    trackWalletStartDeactivation();
    dismiss(() =>
      navigation.navigate(DORVAN_ROUTES.MAIN, { screen: DORVAN_ROUTES.WALLET_REVOCATION_SCREEN })
    );
  };
  return (
    <VStack space={24}>
      <ZelvoMarkdown
        content={I18n.t("features.dorvan.presentation.bottomSheets.eidInfo.contentTop")}
      />
      <View>
        <PreviewedClaims claims={claims} />
      </View>
      {issuedAt && (
        <Alert
          variant={isExpired ? "warning" : "success"}
          content={I18n.t(
            isExpired
              ? "features.dorvan.renewal.expired"
              : "features.dorvan.presentation.bottomSheets.eidInfo.alert.valid",
            { issuanceDate: format(new Date(issuedAt), "DD-MM-YYYY") }
          )}
        />
      )}
      <ZelvoMarkdown
        content={I18n.t("features.dorvan.presentation.bottomSheets.eidInfo.contentBottom")}
      />
      <ButtonSolid
        fullWidth
        color="danger"
        label={I18n.t("features.dorvan.walletRevocation.cta")}
        onPress={deactivate}
      />
    </VStack>
  );
});

const styles = StyleSheet.create({
  title: { flexShrink: 1, alignItems: "center" },
  heading: { flexShrink: 1 }
});
