import { StyleSheet, View } from "react-native";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { BodyMonospace, LabelSmallAlt } from "@/design/Text";
import { CredentialType, type StoredCredential } from "@/features/dorvan/api/credential";
import { selectFiscalCodeFromEid } from "@/features/dorvan/store/credentials";
import { I18n } from "@/i18n/engine";
import { Barcode } from "@/ui/Barcode";
import { useZelvoSelector } from "@/ui/hooks/store";

export const DorvanPresentationAdditionalInfoSection = ({
  credential
}: {
  credential: StoredCredential;
}) =>
  credential.credentialType === CredentialType.EUROPEAN_HEALTH_INSURANCE_CARD && (
    <DorvanPresentationFiscalCode />
  );

/** Nothing without an identity that has one. */
export const DorvanPresentationFiscalCode = () => {
  const theme = useZelvoTheme();
  const fiscalCode = useZelvoSelector(selectFiscalCodeFromEid);
  return (
    fiscalCode !== "" && (
      <View style={styles.block}>
        <LabelSmallAlt weight="Regular" color={theme["textBody-tertiary"]}>
          {I18n.t("features.dorvan.presentation.credentialDetails.fiscalCode")}
        </LabelSmallAlt>
        <BodyMonospace>{fiscalCode}</BodyMonospace>
        <View style={styles.barcode}>
          <Barcode text={fiscalCode} format="CODE39" barWidth={1.25} height={50} />
        </View>
      </View>
    )
  );
};

const styles = StyleSheet.create({
  block: { paddingVertical: 12 },
  // from edge to edge: small screens have no pixel to spare
  barcode: { marginTop: 8, marginHorizontal: -ZelvoVisualCostants.appMarginDefault }
});
