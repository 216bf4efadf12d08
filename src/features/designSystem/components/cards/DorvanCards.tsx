/*
 * Lays out credential cards by type and status, and adds flippable skeumorphic ones for two of the
 * types. A plain section maps one shared list of statuses to captioned cards, so its samples
 * differ only in type and in whether the expiring one is shown. The skeumorphic sections take a
 * whole stored credential from the mocks instead of a type and a status.
 */
import { useState } from "react";
import { VStack } from "@/design/Stack";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";
import {
  type CredentialStatus,
  CredentialType,
  type StoredCredential
} from "@/features/dorvan/api/credential";
import { DorvanCredentialCard } from "@/features/dorvan/components/DorvanCredentialCard";
import { DorvanSkeumorphicCard } from "@/features/dorvan/components/faces/DorvanSkeumorphicCard";
import { DorvanStoredCredentialsMocks } from "@/features/dorvan/testCredentials";
import { Pressable } from "@/platform/Pressable";
import { CardSection } from "./CardSection";

const DorvanSkeumorphicCardPreview = ({ credential }: { credential: StoredCredential }) => {
  // Held by each preview on its own, so flipping one card leaves the other as it was. The card
  // itself only receives the value; the press is caught by the Pressable around it.
  const [isFlipped, setIsFlipped] = useState(false);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Flip card"
      onPress={() => setIsFlipped(!isFlipped)}
    >
      <DorvanSkeumorphicCard credential={credential} isFlipped={isFlipped} />
    </Pressable>
  );
};

interface CredentialSectionProps {
  title: string;
  credentialType: CredentialType;
  /**
   * False drops the expiring sample: eID shows the preview and three statuses, the other types the
   * preview and four.
   */
  canExpireSoon?: boolean;
}

/**
 * The order here is the order on the page. The status is also the React key, so it may appear only
 * once.
 */
const captions: ReadonlyArray<readonly [CredentialStatus, caption: string]> = [
  ["valid", "Valid"],
  ["expired", "Expired"],
  ["expiring", "Expiring"],
  ["pending", "Pending"]
];

const CredentialSection = ({
  title,
  credentialType,
  canExpireSoon = true
}: CredentialSectionProps) => (
  <CardSection title={title}>
    <DSComponentViewerBox name="Preview">
      <DorvanCredentialCard isPreview credentialType={credentialType} />
    </DSComponentViewerBox>
    {captions.map(
      ([status, caption]) =>
        (canExpireSoon || status !== "expiring") && (
          <DSComponentViewerBox key={status} name={caption}>
            <DorvanCredentialCard credentialType={credentialType} status={status} />
          </DSComponentViewerBox>
        )
    )}
  </CardSection>
);

const SkeumorphicSection = ({
  title,
  credential
}: {
  title: string;
  credential: StoredCredential;
}) => (
  <CardSection title={title}>
    <DSComponentViewerBox name="Valid">
      <DorvanSkeumorphicCardPreview credential={credential} />
    </DSComponentViewerBox>
  </CardSection>
);

export const DorvanCards = () => (
  <VStack space={40}>
    <CredentialSection title="eID" credentialType={CredentialType.PID} canExpireSoon={false} />
    <CredentialSection title="Driving License" credentialType={CredentialType.DRIVING_LICENSE} />
    <SkeumorphicSection
      title="Skeumorphic Driving License"
      credential={DorvanStoredCredentialsMocks.mdl}
    />
    <CredentialSection
      title="Disability Card"
      credentialType={CredentialType.EUROPEAN_DISABILITY_CARD}
    />
    <SkeumorphicSection
      title="Skeumorphic Disability Card"
      credential={DorvanStoredCredentialsMocks.dc}
    />
    <CredentialSection
      title="Health Insurance Card"
      credentialType={CredentialType.EUROPEAN_HEALTH_INSURANCE_CARD}
    />
  </VStack>
);
