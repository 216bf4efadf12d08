import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Directions, Gesture, GestureDetector } from "react-native-gesture-handler";
import { ButtonLink } from "@/design/Button";
import { CREDENTIALS_MAP, trackWalletShowBack } from "@/features/dorvan/analytics";
import { getCredentialStatus } from "@/features/dorvan/api/claims";
import { CredentialType, type StoredCredential } from "@/features/dorvan/api/credential";
import { DorvanCredentialCard } from "@/features/dorvan/components/DorvanCredentialCard";
import { CARD_MARGIN } from "@/features/dorvan/components/faces/CardClaim";
import { DorvanSkeumorphicCard } from "@/features/dorvan/components/faces/DorvanSkeumorphicCard";
import { getThemeColorByCredentialType } from "@/features/dorvan/credentialLooks";
import { I18n } from "@/i18n/engine";
import { useToday } from "@/ui/hooks/useNow";

interface CardProps {
  credential: StoredCredential;
}

/** The header's colour runs down behind the upper part of the card. */
const Band = ({ credentialType }: { credentialType: string }) => {
  const { backgroundColor } = getThemeColorByCredentialType(credentialType);
  return <View style={[styles.band, { backgroundColor }]} />;
};

const TwoSidedCard = ({ credential }: CardProps) => {
  const [isFlipped, setFlipped] = useState(false);
  const flip = () => setFlipped(before => !before);
  const fling = Gesture.Fling()
    .direction(Directions.LEFT | Directions.RIGHT)
    .runOnJS(true)
    .onStart(flip);
  return (
    <View style={styles.column}>
      {/* the page scrolls up and down under the same finger */}
      <GestureDetector gesture={fling} touchAction="pan-y">
        <View style={styles.card}>
          <Band credentialType={credential.credentialType} />
          <DorvanSkeumorphicCard credential={credential} isFlipped={isFlipped} />
        </View>
      </GestureDetector>
      <View style={styles.button}>
        <ButtonLink
          icon="switchCard"
          iconPosition="end"
          label={I18n.t(
            `features.dorvan.presentation.credentialDetails.${isFlipped ? "flipCardBack" : "flipCardFront"}`
          )}
          onPress={() => {
            trackWalletShowBack(CREDENTIALS_MAP[credential.credentialType]);
            flip();
          }}
        />
      </View>
    </View>
  );
};

const twoSided: ReadonlyArray<string> = [
  CredentialType.DRIVING_LICENSE,
  CredentialType.EUROPEAN_DISABILITY_CARD
];

const OneSidedCard = ({ credential }: CardProps) => (
  <View style={styles.card}>
    <Band credentialType={credential.credentialType} />
    <DorvanCredentialCard
      credentialType={credential.credentialType}
      status={getCredentialStatus(credential, useToday())}
    />
  </View>
);

export const DorvanPresentationCredentialCard = ({ credential }: CardProps) =>
  twoSided.includes(credential.credentialType) ? (
    <TwoSidedCard credential={credential} />
  ) : (
    <OneSidedCard credential={credential} />
  );

const styles = StyleSheet.create({
  column: { rowGap: 8 },
  card: { marginHorizontal: CARD_MARGIN },
  band: {
    position: "absolute",
    left: -CARD_MARGIN,
    right: -CARD_MARGIN,
    top: "-130%",
    height: "200%"
  },
  button: { flexDirection: "row", justifyContent: "center" }
});
