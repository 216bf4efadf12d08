import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ZelvoVisualCostants } from "@/design/constants";
import { H3 } from "@/design/Text";
import { CredentialType, type StoredCredential } from "@/features/dorvan/api/credential";
import { DocumentPaper } from "@/features/dorvan/components/DocumentPaper";
import {
  getCredentialNameFromType,
  getThemeColorByCredentialType
} from "@/features/dorvan/credentialLooks";
import { FocusAwareStatusBar } from "@/ui/classic/controls";
import { DorvanPresentationCredentialCard } from "./DorvanPresentationCredentialCard";

/** The top of a document's page, in its own colour up to the phone's edge. */
export const DorvanPresentationDetailsHeader = memo(
  ({ credential }: { credential: StoredCredential }) => {
    const { credentialType } = credential;
    const { backgroundColor, statusBarStyle } = getThemeColorByCredentialType(credentialType);
    const top = useSafeAreaInsets().top + ZelvoVisualCostants.headerHeight;
    return (
      <View style={{ paddingTop: top }}>
        <FocusAwareStatusBar backgroundColor={backgroundColor} barStyle={statusBarStyle} />
        {credentialType === CredentialType.EUROPEAN_HEALTH_INSURANCE_CARD ? (
          <NameOverPicture credentialType={credentialType} above={top + PULLED} />
        ) : (
          <DorvanPresentationCredentialCard credential={credential} />
        )}
      </View>
    );
  }
);

/** so far down the content may be pulled before the colour ends */
const PULLED = 300;

const NameOverPicture = ({ credentialType, above }: { credentialType: string; above: number }) => {
  const { backgroundColor, textColor } = getThemeColorByCredentialType(credentialType);
  return (
    <View style={[styles.block, { backgroundColor, marginTop: -above, paddingTop: above }]}>
      <View style={styles.picture}>
        <DocumentPaper credentialType={credentialType} width={320} height={200} />
      </View>
      <H3 style={[styles.name, { color: textColor }]}>
        {getCredentialNameFromType(credentialType)}
      </H3>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { justifyContent: "flex-end" },
  picture: { ...StyleSheet.absoluteFill, top: PULLED },
  name: {
    fontSize: 26,
    lineHeight: 34,
    minHeight: 120,
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
    paddingBottom: 24
  }
});
