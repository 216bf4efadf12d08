/** The shops of one category, under its colour. */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useLayoutEffect, useMemo, useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ZelvoVisualCostants } from "@/design/constants";
import { Icon } from "@/design/Icon";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body, H3 } from "@/design/Text";
import { type CategorySpecs, getCategorySpecs } from "@/features/bonus/api/categories";
import { DodMerchantListSkeleton } from "@/features/bonus/components/merchants/DodMerchantListSkeleton";
import { DodMerchantListViewRenderItem } from "@/features/bonus/components/merchants/DodMerchantListViewRenderItem";
import { MerchantSeparator } from "@/features/bonus/components/merchants/MerchantSeparator";
import { isSearchOf, useMerchants } from "@/features/bonus/components/merchants/useMerchants";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { os } from "@/platform/os";
import { RefreshControl } from "@/platform/RefreshControl";
import { FocusAwareStatusBar } from "@/ui/classic/controls";
import { GenericErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { useZelvoStore } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { NotLoaded } from "@/ui/NotLoaded";
import { useScreenEndMargin } from "@/ui/ZelvoScrollView";

const { LIST_BY_CATEGORY, DETAIL } = DOD_ROUTES.DETAILS.MERCHANTS;

const CategoryBanner = ({
  specs: { icon, nameKey, colors, textColor },
  onHeight
}: {
  specs: CategorySpecs;
  onHeight: (height: number) => void;
}) => {
  const { top } = useSafeAreaInsets();
  return (
    <View
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
      style={[styles.banner, { backgroundColor: colors, paddingTop: top + SPACE_ABOVE }]}
    >
      {/* shows when the list is pulled down */}
      {os.isIos && <View style={[styles.above, { backgroundColor: colors }]} />}
      <View style={styles.icon}>
        <Icon name={icon} size={32} color={textColor} />
      </View>
      <H3 role="heading" color={textColor}>
        {I18n.t(nameKey)}
      </H3>
    </View>
  );
};

export const DodMerchantsListByCategory = () => {
  const { category } = useScreenParams(LIST_BY_CATEGORY);
  const specs = getCategorySpecs(category);
  const { navigate } = useZelvoNavigation();
  const { getState } = useZelvoStore();
  const { top } = useSafeAreaInsets();
  const { screenEndMargin } = useScreenEndMargin();
  const { merchants, load, loadMissing, retry, isOwn, isLoading, hasFailed, isIncomplete } =
    useMerchants(category);
  const [isPulled, setIsPulled] = useState(false);
  const [triggerOffset, setTriggerOffset] = useState(0);
  const contentOffsetY = useSharedValue(0);

  // before anything is drawn: the shops that were there before are never seen
  useLayoutEffect(load, [load]);
  // another screen has asked for others meanwhile
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && !isOwn && !isSearchOf(getState(), category)) {
      load();
    }
  }, [isFocused, isOwn, getState, category, load]);

  useHeaderSecondLevel({
    title: I18n.t(specs?.nameKey ?? "bonus.dod.merchantsList.navigationTitle"),
    supportRequest: true,
    ...(specs &&
      !hasFailed && {
        transparent: true,
        scrollValues: { contentOffsetY, triggerOffset },
        backgroundColor: specs.colors,
        variant: specs.textColor === "white" ? "contrast" : "neutral"
      })
  });
  const renderItem = useMemo(
    () =>
      DodMerchantListViewRenderItem({
        onItemPress: merchantID => navigate(DETAIL, { merchantID })
      }),
    [navigate]
  );
  if (hasFailed) {
    return (
      <GenericErrorComponent
        onRetry={() => {
          setIsPulled(false);
          retry();
        }}
      />
    );
  }
  return (
    <>
      {specs && <FocusAwareStatusBar backgroundColor={specs.colors} barStyle="dark-content" />}
      <FlatList
        testID="shops-of-category"
        data={isLoading && !isPulled && !isIncomplete ? [] : merchants}
        keyExtractor={({ id }) => id}
        renderItem={renderItem}
        ItemSeparatorComponent={MerchantSeparator}
        ListHeaderComponent={
          <>
            {specs && (
              <CategoryBanner
                specs={specs}
                onHeight={height =>
                  setTriggerOffset(
                    known => known || height - top - ZelvoVisualCostants.headerHeight
                  )
                }
              />
            )}
            {isIncomplete && merchants.length > 0 && (
              <ContentWrapper>
                <NotLoaded onRetry={loadMissing} />
              </ContentWrapper>
            )}
          </>
        }
        ListEmptyComponent={
          isLoading || isIncomplete ? (
            <DodMerchantListSkeleton />
          ) : (
            <ContentWrapper>
              <VSpacer size={24} />
              <Body>{I18n.t("global.search.noResultsFound")}</Body>
            </ContentWrapper>
          )
        }
        windowSize={5}
        snapToOffsets={[0, triggerOffset]}
        snapToEnd={false}
        decelerationRate="normal"
        contentContainerStyle={{ paddingBottom: screenEndMargin }}
        refreshControl={
          <RefreshControl
            refreshing={isLoading && isPulled}
            onRefresh={() => {
              load();
              setIsPulled(true);
            }}
            progressViewOffset={os.isIos ? triggerOffset : undefined}
          />
        }
        onScroll={({ nativeEvent }) => contentOffsetY.set(nativeEvent.contentOffset.y)}
        scrollEventThrottle={8}
      />
    </>
  );
};

const SPACE_ABOVE = 80;
const ABOVE = 1000;
const styles = StyleSheet.create({
  banner: {
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
    paddingBottom: 24,
    rowGap: 16
  },
  above: { position: "absolute", top: -ABOVE, left: 0, right: 0, height: ABOVE },
  icon: {
    width: 66,
    height: 66,
    borderRadius: 8,
    borderCurve: "continuous",
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#FFFFFF33"
  }
});
