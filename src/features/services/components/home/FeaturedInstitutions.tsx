import { useMemo } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { Avatar } from "@/design/Avatar";
import { ZelvoVisualCostants } from "@/design/constants";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { VSpacer } from "@/design/Spacers";
import { H6 } from "@/design/Text";
import { trackInstitutionSelected } from "@/features/services/analytics";
import { getLogoForInstitution } from "@/features/services/api/logos";
import type { Institution } from "@/features/services/api/types";
import {
  featuredInstitutions,
  featuredInstitutionsSelector,
  isErrorFeaturedInstitutionsSelector,
  isLoadingFeaturedInstitutionsSelector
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

/** As wide as the page. */
const useCardWidth = () => useWindowDimensions().width - 2 * ZelvoVisualCostants.appMarginDefault;

interface FeaturedInstitutionCardProps extends CardPressableBaseProps {
  id: string;
  name: string;
  isNew?: boolean;
}

export const FeaturedInstitutionCard = ({
  id,
  name,
  isNew = false,
  ...pressable
}: FeaturedInstitutionCardProps) => (
  <CardPressableBase {...pressable}>
    <CardFrame width={useCardWidth()} isNew={isNew} style={styles.card}>
      <Avatar size="small" logoUri={getLogoForInstitution(id)} />
      <H6
        numberOfLines={2}
        ellipsizeMode="head"
        color={isNew ? "hanPurple-850" : undefined}
        style={styles.texts}
      >
        {name}
      </H6>
    </CardFrame>
  </CardPressableBase>
);

export const FeaturedInstitutionCardSkeleton = () => (
  <CardFrame width={useCardWidth()} style={styles.card}>
    <CardFrameSkeleton
      width={ZelvoVisualCostants.avatarSizeSmall}
      height={ZelvoVisualCostants.avatarSizeSmall}
      radius={ZelvoVisualCostants.avatarRadiusSizeSmall}
    />
    <View style={[styles.texts, styles.bars]}>
      <CardFrameSkeleton width="70%" height={16} radius={8} />
      <CardFrameSkeleton width="55%" height={16} radius={8} />
    </View>
  </CardFrame>
);

interface FeaturedInstitutionsCarouselProps {
  institutions: ReadonlyArray<FeaturedInstitutionCardProps>;
  testID?: string;
}

export const FeaturedInstitutionsCarousel = ({
  institutions,
  testID
}: FeaturedInstitutionsCarouselProps) => (
  <Carousel
    cards={institutions}
    cardWidth={useCardWidth()}
    cardName="featured_institution_card"
    renderCard={(card, name) => <FeaturedInstitutionCard testID={name} {...card} />}
    testID={testID}
  />
);

export const FeaturedInstitutionsCarouselSkeleton = ({ testID }: { testID?: string }) => (
  <Carousel
    cards={[...Array(3).keys()]}
    cardWidth={useCardWidth()}
    cardName="featured_institution_card"
    renderCard={() => <FeaturedInstitutionCardSkeleton />}
    testID={testID}
  />
);

const open = ({ fiscal_code, name }: Institution) => {
  trackInstitutionSelected({
    organization_fiscal_code: fiscal_code,
    organization_name: name,
    source: "featured_organizations"
  });
  NavigationService.navigate(SERVICES_ROUTES.SERVICES_NAVIGATOR, {
    screen: SERVICES_ROUTES.INSTITUTION_SERVICES,
    params: { institutionId: fiscal_code, institutionName: name }
  });
};

/** Left out if there are none, or none could be loaded yet. */
export const FeaturedInstitutionList = () => {
  const featured = useZelvoSelector(featuredInstitutionsSelector);
  const isBusy = useZelvoSelector(isLoadingFeaturedInstitutionsSelector);
  const hasFailed = useUntilLoaded(useZelvoSelector(isErrorFeaturedInstitutionsSelector), isBusy);
  const isLoading = isBusy && !hasFailed;
  useSource(featuredInstitutions);
  const institutions = useMemo(
    () =>
      featured.map(institution => ({
        id: institution.id,
        name: institution.name,
        isNew: institution.isNew,
        accessibilityLabel: institution.name,
        onPress: () => open(institution)
      })),
    [featured]
  );
  if (!(isLoading || institutions.length > 0)) {
    return null;
  }
  return (
    <>
      <ListItemHeader label={I18n.t("services.home.featured.institutions.title")} />
      {isLoading ? (
        <FeaturedInstitutionsCarouselSkeleton testID="featured_institutions_loading" />
      ) : (
        <FeaturedInstitutionsCarousel institutions={institutions} testID="featured_institutions" />
      )}
      <VSpacer size={16} />
    </>
  );
};

const styles = StyleSheet.create({
  // grows with large texts
  card: {
    minHeight: 72,
    flexDirection: "row",
    alignItems: "center",
    columnGap: 16,
    paddingVertical: 8
  },
  texts: { flex: 1 },
  bars: { rowGap: 8 }
});
