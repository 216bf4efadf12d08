/*
 * Shows the carousels of featured institutions and featured services, each followed by its
 * skeleton. The sample lists are constants that vary the length of the names, the organization and
 * the new mark, to show how the cards cope with them. Pressing a sample shows the shared alert,
 * which takes no arguments and so ignores whatever a carousel may pass.
 */
import { VStack } from "@/design/Stack";
import { showSampleAlert as onPress } from "@/features/designSystem/components/sampleAlert";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";
import {
  FeaturedInstitutionsCarousel,
  FeaturedInstitutionsCarouselSkeleton
} from "@/features/services/components/home/FeaturedInstitutions";
import {
  FeaturedServicesCarousel,
  FeaturedServicesCarouselSkeleton
} from "@/features/services/components/home/FeaturedServices";
import { CardSection } from "./CardSection";

/**
 * Runs from a short name to a very long one; only the second is marked as new.
 */
const institutions = [
  { id: "anInstitutionId1", name: "Motorizzazione", onPress },
  {
    id: "anInstitutionId2",
    name: "Zelvo - I servizi pubblici in un’unica app",
    isNew: true,
    onPress
  },
  {
    id: "anInstitutionId3",
    name: "PCM - Rarozazazazi dad ov Odadodavu Zuvorozuz i da Devideva Dazedi Zidaziduri",
    onPress
  }
];

const onThreeLines = "Verbose Service Name on three lines";
const tooLong = "Very long Service Name that exceeds the space allowed";
const organizationName = "Organization Name";
const verboseOrganization = "Verbose Organization Name";

/**
 * Goes in pairs: the "a" entry has no organizationName, the "b" entry has one. The new mark sits
 * on "b" in the first three pairs and on "a" in the last, so it is seen both with and without an
 * organization. The ids stay distinct even where the names repeat, as in 1a and 1b.
 */
const services = [
  { id: "aServiceId1a", name: "Service Name", onPress },
  { id: "aServiceId1b", name: "Service Name", organizationName, isNew: true, onPress },
  { id: "aServiceId2a", name: "Service Name without org. name", onPress },
  { id: "aServiceId2b", name: "Service Name on two lines", organizationName, isNew: true, onPress },
  { id: "aServiceId3a", name: onThreeLines, onPress },
  {
    id: "aServiceId3b",
    name: onThreeLines,
    organizationName: verboseOrganization,
    isNew: true,
    onPress
  },
  { id: "aServiceId4a", name: tooLong, isNew: true, onPress },
  { id: "aServiceId4b", name: tooLong, organizationName: verboseOrganization, onPress }
];

export const ServicesCards = () => (
  <VStack space={40}>
    <CardSection title="InstitutionCard">
      <DSComponentViewerBox name="InstitutionCardsCarousel">
        <FeaturedInstitutionsCarousel institutions={institutions} />
      </DSComponentViewerBox>
      <DSComponentViewerBox name="InstitutionCardsCarouselSkeleton">
        <FeaturedInstitutionsCarouselSkeleton />
      </DSComponentViewerBox>
    </CardSection>
    <CardSection title="ServiceCard">
      <DSComponentViewerBox name="ServiceCardsCarousel">
        <FeaturedServicesCarousel services={services} />
      </DSComponentViewerBox>
      <DSComponentViewerBox name="ServiceCardsCarouselSkeleton">
        <FeaturedServicesCarouselSkeleton />
      </DSComponentViewerBox>
    </CardSection>
  </VStack>
);
