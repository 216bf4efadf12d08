import { Fragment, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useZelvoTheme } from "@/design/contexts";
import { Divider } from "@/design/Divider";
import { IconButton } from "@/design/IconButton";
import { H6 } from "@/design/Text";
import { getCredentialStatus, type LabelledClaim, parseClaims } from "@/features/dorvan/api/claims";
import { type StoredCredential, WellKnownClaim } from "@/features/dorvan/api/credential";
import { DorvanCredentialClaim } from "@/features/dorvan/components/DorvanCredentialClaim";
import { DorvanIssuanceMetadata } from "@/features/dorvan/components/DorvanIssuanceMetadata";
import { QrCodeImage } from "@/features/dorvan/components/QrCodeImage";
import { I18n } from "@/i18n/engine";
import { useToday } from "@/ui/hooks/useNow";

export const DorvanPresentationClaimsSection = ({
  credential
}: {
  credential: StoredCredential;
}) => {
  const theme = useZelvoTheme();
  const [isHidden, setHidden] = useState(false);
  const status = getCredentialStatus(credential, useToday());
  const claims = parseClaims(credential.parsedCredential, {
    exclude: [WellKnownClaim.unique_id, WellKnownClaim.content]
  });
  return (
    <View>
      {claims.length > 0 && (
        <View style={styles.header}>
          <H6 accessibilityRole="header" color={theme["textBody-tertiary"]} style={styles.title}>
            {I18n.t("features.dorvan.presentation.credentialDetails.documentDataTitle")}
          </H6>
          <IconButton
            icon={isHidden ? "eyeHide" : "eyeShow"}
            accessibilityLabel={I18n.t(
              `features.dorvan.presentation.credentialDetails.actions.${isHidden ? "showClaimValues" : "hideClaimValues"}`
            )}
            onPress={() => setHidden(!isHidden)}
          />
        </View>
      )}
      {claims.map((claim, index) =>
        claim.id === WellKnownClaim.link_qr_code ? (
          <DorvanQrCodeClaimImage key={claim.id} claim={claim} />
        ) : (
          <Fragment key={claim.id}>
            {index > 0 && <Divider />}
            <DorvanCredentialClaim
              claim={claim}
              isPreview={false}
              hidden={isHidden}
              credentialStatus={status}
            />
          </Fragment>
        )
      )}
      {claims.length > 0 && <Divider />}
      <DorvanIssuanceMetadata credential={credential} isPreview={false} />
    </View>
  );
};

export const DorvanQrCodeClaimImage = ({ claim: { value, label } }: { claim: LabelledClaim }) =>
  typeof value === "string" &&
  value !== "" && (
    <View style={styles.code}>
      <QrCodeImage value={value} size={230} accessibilityLabel={label} />
    </View>
  );

const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 16
  },
  title: { flexShrink: 1 },
  code: { alignItems: "center", marginTop: 12, marginBottom: 24 }
});
