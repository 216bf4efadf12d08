/** What leads citizens to the wallet's documents, one banner for each step on the way. */
import { useFocusEffect, useRoute } from "@react-navigation/native";
import { type ReactElement, useCallback, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Banner } from "@/design/Banner";
import { ZelvoVisualCostants } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import {
  trackDorvanBannerClosure,
  trackDorvanBannerTap,
  trackDorvanBannerVisualized
} from "@/features/dorvan/analytics";
import { dorvanIsWalletEmptySelector } from "@/features/dorvan/store/credentials";
import {
  dorvanLifecycleIsValidSelector,
  isDorvanOfferedSelector
} from "@/features/dorvan/store/dorvan";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { isDorvanTrialActiveSelector } from "@/features/dorvan/store/trialSystem";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { useZelvoSelector } from "@/ui/hooks/store";

interface DiscoveryBannerProps {
  withTitle?: boolean;
  ignoreMargins?: boolean;
  closable?: boolean;
}

/** For whom the wallet is ready. A closed one comes back with the next screen that has it. */
export const DorvanDiscoveryBanner = ({
  fallbackComponent,
  ...banner
}: DiscoveryBannerProps & {
  /** stands in its place while it doesn't show */
  fallbackComponent?: ReactElement;
}) => {
  const isOffered = useZelvoSelector(isDorvanOfferedSelector);
  const [isClosed, setIsClosed] = useState(false);
  return isOffered && !isClosed ? (
    <ShownDiscoveryBanner {...banner} onClose={() => setIsClosed(true)} />
  ) : (
    fallbackComponent
  );
};

const DISCOVERY_BANNER = "dorvanDiscoveryBannerTestID";
const trackedOn = (route: string) => ({
  banner_id: DISCOVERY_BANNER,
  banner_page: route,
  banner_landing: "DORVAN_INTRO"
});

const ShownDiscoveryBanner = ({
  withTitle = true,
  ignoreMargins = false,
  closable = true,
  onClose
}: DiscoveryBannerProps & { onClose: () => void }) => {
  const { name } = useRoute();
  useFocusEffect(useCallback(() => trackDorvanBannerVisualized(trackedOn(name)), [name]));
  return (
    <View style={!ignoreMargins && styles.margins}>
      <Banner
        testID={DISCOVERY_BANNER}
        size="big"
        color="turquoise"
        pictogramName="dorvan"
        title={withTitle ? I18n.t("features.dorvan.discovery.banner.title") : undefined}
        content={I18n.t("features.dorvan.discovery.banner.content")}
        action={I18n.t("features.dorvan.discovery.banner.action")}
        onPress={() => {
          trackDorvanBannerTap(trackedOn(name));
          NavigationService.navigate(DORVAN_ROUTES.MAIN, { screen: DORVAN_ROUTES.DISCOVERY.INFO });
        }}
        labelClose={closable ? I18n.t("global.buttons.close") : undefined}
        onClose={() => {
          trackDorvanBannerClosure(trackedOn(name));
          onClose();
        }}
      />
    </View>
  );
};

/** For whom the pilot programme hasn't come yet. */
export const DorvanUpcomingWalletBanner = ({ bottomSpacing }: { bottomSpacing?: number }) => {
  const isActive = useZelvoSelector(isDorvanTrialActiveSelector);
  return (
    !isActive && (
      <>
        <Banner
          size="big"
          color="neutral"
          pictogramName="notification"
          title={I18n.t("features.dorvan.discovery.upcomingWalletBanner.title")}
          content={I18n.t("features.dorvan.discovery.upcomingWalletBanner.content")}
        />
        {bottomSpacing && <VSpacer size={bottomSpacing} />}
      </>
    )
  );
};

/** For whom the wallet holds the identity, and nothing else yet. */
export const DorvanWalletReadyBanner = () => {
  const isValid = useZelvoSelector(dorvanLifecycleIsValidSelector);
  const isEmpty = useZelvoSelector(dorvanIsWalletEmptySelector);
  return (
    isValid &&
    isEmpty && (
      <Banner
        size="big"
        color="turquoise"
        pictogramName="dorvan"
        title={I18n.t("features.dorvan.issuance.eidResult.success.title")}
        content={I18n.t("features.dorvan.issuance.eidResult.success.subtitle")}
        action={I18n.t("features.dorvan.issuance.eidResult.success.actions.continueAlt")}
        onPress={() =>
          NavigationService.navigate(DORVAN_ROUTES.MAIN, { screen: DORVAN_ROUTES.ONBOARDING })
        }
      />
    )
  );
};

const styles = StyleSheet.create({
  margins: { marginHorizontal: ZelvoVisualCostants.appMarginDefault, marginVertical: 16 }
});
