import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, View } from "react-native";
import { dorvanEaaVerifierBaseUrl } from "@/app/config";
import { FeatureInfo } from "@/design/FeatureInfo";
import { Icon } from "@/design/Icon";
import { Body, Caption, H6 } from "@/design/Text";
import { ZelvoThemeLight } from "@/design/themes";
import { CREDENTIALS_MAP, trackWalletCredentialShowTrustmark } from "@/features/dorvan/analytics";
import type { StoredCredential } from "@/features/dorvan/api/credential";
import { QrCodeImage } from "@/features/dorvan/components/QrCodeImage";
import { getCredentialNameFromType } from "@/features/dorvan/credentialLooks";
import { generateTrustmarkUrl, hasTrustmark } from "@/features/dorvan/trustmark";
import { LightCard } from "@/features/wallet/components/LightCard";
import { I18n } from "@/i18n/engine";
import { CardPressableBase } from "@/ui/CardPressableBase";
import { useToday } from "@/ui/hooks/useNow";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

interface DorvanCredentialTrustmarkProps {
  credential: StoredCredential;
  testID?: string;
}

/** Leads to the code by which others check that the document is authentic. */
export const DorvanCredentialTrustmark = ({
  credential,
  testID
}: DorvanCredentialTrustmarkProps) => {
  const url = hasTrustmark(credential, useToday())
    ? generateTrustmarkUrl(credential, dorvanEaaVerifierBaseUrl)
    : undefined;
  return url && <Trustmark credentialType={credential.credentialType} url={url} testID={testID} />;
};

interface TrustmarkProps {
  credentialType: string;
  url: string;
}

const Trustmark = ({ testID, ...code }: TrustmarkProps & { testID?: string }) => {
  const { present, bottomSheet } = useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("features.dorvan.presentation.trustmark.title"),
    component: <QrCodeBottomSheetContent {...code} />
  });
  const label = I18n.t("features.dorvan.presentation.trustmark.cta");
  return (
    <>
      <CardPressableBase
        testID={testID}
        accessibilityLabel={label}
        onPress={() => {
          trackWalletCredentialShowTrustmark(CREDENTIALS_MAP[code.credentialType]);
          present();
        }}
      >
        <LightCard>
          <LinearGradient {...shine} style={styles.strip}>
            <View style={styles.logo}>
              <Icon name="legalValue" size={79.2} color={ZelvoThemeLight["icon-decorative"]} />
            </View>
            <Caption weight="Semibold" style={styles.label}>
              {label}
            </Caption>
          </LinearGradient>
        </LightCard>
      </CardPressableBase>
      {bottomSheet}
    </>
  );
};

const QrCodeBottomSheetContent = ({ credentialType, url }: TrustmarkProps) => (
  <View style={styles.sheet}>
    <View style={styles.code}>
      <QrCodeImage value={url} size={170} />
    </View>
    <View style={styles.texts}>
      <H6>{getCredentialNameFromType(credentialType)}</H6>
      <Body>{I18n.t("features.dorvan.presentation.trustmark.usageDescription")}</Body>
    </View>
    <FeatureInfo
      iconName="security"
      body={I18n.t("features.dorvan.presentation.trustmark.certifiedLabel")}
    />
  </View>
);

/** nearly upright */
const shine = {
  colors: ["#CCCCCC", "#F2F2F2", "#E9E9E9", "#E0E0E0"],
  locations: [0, 0.35, 0.7, 1],
  start: { x: 0.49, y: 1.2 },
  end: { x: 0.51, y: 0.2 }
} as const;

const HEIGHT = 48;

const styles = StyleSheet.create({
  strip: {
    height: HEIGHT,
    justifyContent: "center",
    paddingHorizontal: 16,
    borderRadius: 12,
    overflow: "hidden"
  },
  logo: { position: "absolute", top: -0.25 * HEIGHT, right: -17.78 },
  // ends before the seal
  label: { textTransform: "uppercase", paddingRight: 46 },
  sheet: { rowGap: 24, paddingBottom: 24 },
  code: { alignItems: "center" },
  texts: { rowGap: 8 }
});
