import { memo } from "react";
import { StyleSheet } from "react-native";
import type { StoredCredential } from "@/features/dorvan/api/credential";
import { CardBackground } from "./CardBackground";
import { CardData, type CardSide } from "./CardData";
import { FlippableCard } from "./FlippableCard";

interface FaceProps {
  credential: StoredCredential;
  side: CardSide;
}

/** A turn draws neither face anew: photos are large. */
const Face = memo(({ credential, side }: FaceProps) => (
  <>
    <CardBackground credentialType={credential.credentialType} side={side} />
    <CardData credential={credential} side={side} />
  </>
));

interface DorvanSkeumorphicCardProps {
  credential: StoredCredential;
  isFlipped?: boolean;
}

/** A document as it is printed, front and back. */
export const DorvanSkeumorphicCard = memo(
  ({ credential, isFlipped = false }: DorvanSkeumorphicCardProps) => (
    <FlippableCard
      containerStyle={styles.card}
      FrontComponent={<Face credential={credential} side="front" />}
      BackComponent={<Face credential={credential} side="back" />}
      isFlipped={isFlipped}
    />
  )
);

const styles = StyleSheet.create({ card: { aspectRatio: 1600 / 1009 } });
