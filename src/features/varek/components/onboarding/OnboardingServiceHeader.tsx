/*
 * Shows the name of an initiative, its organization and its logo, or grey shapes as long as no
 * initiative is given. The missing prop is the sole sign of loading. An initiative without a logo
 * address shows the names alone.
 */
import { Image, StyleSheet, View } from "react-native";
import { Skeleton } from "@/design/Skeleton";
import { HSpacer } from "@/design/Spacers";
import { VStack } from "@/design/Stack";
import { Body, H2 } from "@/design/Text";
import type { InitiativeDataDTO } from "@/features/varek/api/onboarding";

/**
 * Shared by the image and its placeholder, so the row does not change height for the logo when it
 * arrives. Half of it, 24, rounds the placeholder to a circle.
 */
const LOGO = 48;

/** Whose initiative it is. */
export const OnboardingServiceHeader = ({ initiative }: { initiative?: InitiativeDataDTO }) => (
  <View style={styles.row}>
    {initiative ? (
      <>
        <View style={styles.names}>
          <H2 role="heading">{initiative.initiativeName}</H2>
          <Body>{initiative.organizationName}</Body>
        </View>
        <HSpacer size={16} />
        {initiative.logoURL && (
          <Image
            source={{ uri: initiative.logoURL }}
            style={styles.logo}
            resizeMode="contain"
            accessibilityIgnoresInvertColors
          />
        )}
      </>
    ) : (
      <>
        <VStack space={8}>
          <Skeleton width={110} height={16} radius={4} />
          <Skeleton width={150} height={21} radius={4} />
        </VStack>
        <Skeleton width={LOGO} height={LOGO} radius={LOGO / 2} />
      </>
    )}
  </View>
);

/**
 * The names may shrink, so a long one wraps instead of pushing the logo out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-between", alignItems: "center" },
  names: { flexShrink: 1 },
  logo: { width: LOGO, height: LOGO }
});
