import { Image, StyleSheet, View } from "react-native";
import { ZelvoStyles } from "@/design/constants";
import { H3, H4 } from "@/design/Text";
import type { EUCovidCertificateHeaderData } from "@/features/certificates/store/euCovidCertActions";

interface HeaderProps {
  headerData: EUCovidCertificateHeaderData;
  /** the logo is there, or won't come */
  onLogoEnd?: () => void;
}

export const EuCovidCertHeader = ({
  headerData: { title, subTitle, logoUrl },
  onLogoEnd
}: HeaderProps) => (
  <View style={ZelvoStyles.rowSpaceBetween}>
    <View style={ZelvoStyles.flex}>
      <H3 role="heading" testID="EuCovidCertHeaderTitle">
        {title}
      </H3>
      <H4 testID="EuCovidCertHeaderSubTitle">{subTitle}</H4>
    </View>
    {logoUrl.trim() !== "" && (
      <Image
        source={{ uri: logoUrl }}
        onLoadEnd={onLogoEnd}
        resizeMode="contain"
        // Android would still be fading it in when a picture of it is taken
        fadeDuration={0}
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        accessibilityIgnoresInvertColors
        style={styles.logo}
        testID="EuCovidCertHeaderLogoID"
      />
    )}
  </View>
);

const styles = StyleSheet.create({ logo: { width: 84, height: 84 } });
