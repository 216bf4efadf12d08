import { StyleSheet, View } from "react-native";
import { Alert } from "@/design/Alert";
import { getCredentialExpireDays, getCredentialStatus } from "@/features/dorvan/api/claims";
import { CredentialType, type StoredCredential } from "@/features/dorvan/api/credential";
import { useCredentialIssuance } from "@/features/dorvan/credentialIssuance";
import { I18n } from "@/i18n/engine";
import { useToday } from "@/ui/hooks/useNow";

/** Whether the document is still valid, and where it may be used. */
export const DorvanPresentationAlertsSection = ({
  credential
}: {
  credential: StoredCredential;
}) => {
  const issuance = useCredentialIssuance();
  const { credentialType, parsedCredential } = credential;
  const today = useToday();
  const status = getCredentialStatus(credential, today);
  if (status === "expired") {
    const known = Object.values(CredentialType).find(type => type === credentialType);
    return (
      <Alert
        variant="error"
        content={I18n.t("features.dorvan.presentation.alerts.expired.content")}
        action={I18n.t("features.dorvan.presentation.alerts.expired.action")}
        onPress={() =>
          known &&
          issuance.send({
            type: "select-credential",
            credentialType: known,
            skipNavigation: false
          })
        }
      />
    );
  }
  return (
    <View style={styles.column}>
      {status === "expiring" && (
        <Alert
          variant="warning"
          content={I18n.t("features.dorvan.presentation.alerts.expiring.content", {
            days: getCredentialExpireDays(parsedCredential, today) ?? 0
          })}
        />
      )}
      {credentialType === CredentialType.DRIVING_LICENSE && (
        <Alert variant="info" content={I18n.t("features.dorvan.presentation.alerts.mdl.content")} />
      )}
      {credentialType === CredentialType.EUROPEAN_HEALTH_INSURANCE_CARD && (
        <Alert variant="info" content={I18n.t("features.dorvan.presentation.alerts.ehc.content")} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ column: { rowGap: 16 } });
