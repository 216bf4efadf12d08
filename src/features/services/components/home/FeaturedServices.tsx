import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { Avatar } from "@/design/Avatar";
import { Badge } from "@/design/Badge";
import { ZelvoVisualCostants } from "@/design/constants";
import { useTextScale, useZelvoExperimentalDesign, useZelvoTheme } from "@/design/contexts";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { VSpacer } from "@/design/Spacers";
import { H4 } from "@/design/Text";
import { type TypographicStyleProps, useTypographyFactory } from "@/design/Typography";
import { trackServiceSelected } from "@/features/services/analytics";
import { logoForService } from "@/features/services/api/logos";
import type { FeaturedService } from "@/features/services/api/types";
import {
  featuredServices,
  featuredServicesSelector,
  isErrorFeaturedServicesSelector,
  isLoadingFeaturedServicesSelector
} from "@/features/services/store/home";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { CardPressableBase, type CardPressableBaseProps } from "@/ui/CardPressableBase";
import { Carousel } from "@/ui/Carousel";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useSource } from "@/ui/hooks/useSource";
import { useUntilLoaded } from "@/ui/hooks/useUntilLoaded";
import { CardFrame, CardFrameSkeleton } from "./CardFrame";

export const CARD_WIDTH = 210;
/** a name of two lines, and whose service it is */
const TEXTS_HEIGHT = 85;

const OrganizationNameLabel = (props: TypographicStyleProps) => {
  const theme = useZelvoTheme();
  const { isExperimental } = useZelvoExperimentalDesign();
  return useTypographyFactory({
    ...props,
    font: isExperimental ? "ReadexPro" : "TitilliumSansPro",
    fontStyle: { fontSize: 14 },
    defaultWeight: "Regular",
    defaultColor: theme["textBody-tertiary"],
    numberOfLines: 1,
    ellipsizeMode: "head"
  });
};

interface FeaturedServiceCardProps extends CardPressableBaseProps {
  id: string;
  name: string;
  organizationName?: string;
  isNew?: boolean;
}

export const FeaturedServiceCard = ({
  id,
  name,
  organizationName,
  isNew = false,
  ...pressable
}: FeaturedServiceCardProps) => (
  <CardPressableBase {...pressable}>
    <CardFrame width={CARD_WIDTH} isNew={isNew}>
      <View style={styles.top}>
        <Avatar size="medium" logoUri={logoForService(id)} />
        {isNew && <Badge variant="purple" text={I18n.t("services.new")} />}
      </View>
      <VSpacer size={16} />
      <H4 numberOfLines={3} ellipsizeMode="head" color={isNew ? "hanPurple-850" : undefined}>
        {name}
      </H4>
      {organizationName && (
        <>
          <VSpacer size={4} />
          <OrganizationNameLabel color={isNew ? "hanPurple-850" : undefined}>
            {organizationName}
          </OrganizationNameLabel>
        </>
      )}
    </CardFrame>
  </CardPressableBase>
);

export const FeaturedServiceCardSkeleton = () => (
  <CardFrame width={CARD_WIDTH}>
    <CardFrameSkeleton
      width={ZelvoVisualCostants.avatarSizeMedium}
      height={ZelvoVisualCostants.avatarSizeMedium}
      radius={ZelvoVisualCostants.avatarRadiusSizeMedium}
    />
    <VSpacer size={16} />
    <View style={[styles.bars, { minHeight: TEXTS_HEIGHT * useTextScale() }]}>
      <CardFrameSkeleton width="100%" height={16} radius={8} />
      <CardFrameSkeleton width="70%" height={16} radius={8} />
      <CardFrameSkeleton width="100%" height={8} radius={8} />
    </View>
  </CardFrame>
);

const open = ({ id, name, organization_name = "" }: FeaturedService) => {
  trackServiceSelected({
    organization_name,
    service_id: id,
    service_name: name,
    source: "featured_services"
  });
  NavigationService.navigate(SERVICES_ROUTES.SERVICES_NAVIGATOR, {
    screen: SERVICES_ROUTES.SERVICE_DETAIL,
    params: { serviceId: id }
  });
};

interface FeaturedServicesCarouselProps {
  services: ReadonlyArray<FeaturedServiceCardProps>;
  testID?: string;
}

export const FeaturedServicesCarousel = ({ services, testID }: FeaturedServicesCarouselProps) => (
  <Carousel
    cards={services}
    cardWidth={CARD_WIDTH}
    cardName="featured_service_card"
    renderCard={(card, name) => <FeaturedServiceCard testID={name} {...card} />}
    testID={testID}
  />
);

export const FeaturedServicesCarouselSkeleton = ({ testID }: { testID?: string }) => (
  <Carousel
    cards={[...Array(5).keys()]}
    cardWidth={CARD_WIDTH}
    cardName="featured_service_card"
    renderCard={() => <FeaturedServiceCardSkeleton />}
    testID={testID}
  />
);

/** Left out if there are none, or none could be loaded yet. */
export const FeaturedServiceList = () => {
  const featured = useZelvoSelector(featuredServicesSelector);
  const isBusy = useZelvoSelector(isLoadingFeaturedServicesSelector);
  const hasFailed = useUntilLoaded(useZelvoSelector(isErrorFeaturedServicesSelector), isBusy);
  const isLoading = isBusy && !hasFailed;
  useSource(featuredServices);
  const services = useMemo(
    () =>
      featured.map(service => ({
        id: service.id,
        name: service.name,
        organizationName: service.organization_name,
        isNew: service.isNew,
        accessibilityLabel: [service.name, service.organization_name].filter(Boolean).join(", "),
        onPress: () => open(service)
      })),
    [featured]
  );
  if (!(isLoading || services.length > 0)) {
    return null;
  }
  return (
    <>
      <ListItemHeader label={I18n.t("services.home.featured.services.title")} />
      {isLoading ? (
        <FeaturedServicesCarouselSkeleton testID="featured_services_loading" />
      ) : (
        <FeaturedServicesCarousel services={services} testID="featured_services" />
      )}
      <VSpacer size={16} />
    </>
  );
};

const styles = StyleSheet.create({
  top: { flexDirection: "row", justifyContent: "space-between", alignItems: "flex-start" },
  bars: { rowGap: 10 }
});
