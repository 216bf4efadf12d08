import { FlatList } from "react-native";
import * as pot from "@/core/pot";
import { Badge } from "@/design/Badge";
import { Divider } from "@/design/Divider";
import { ListItemAction } from "@/design/listItems/ListItemAction";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { ContentWrapper, HStack } from "@/design/Stack";
import { Body, H6 } from "@/design/Text";
import { getCategorySpecs } from "@/features/bonus/api/categories";
import type { ProductCategoryWithNewDiscountsCount } from "@/features/bonus/api/merchants";
import { MerchantSeparator } from "@/features/bonus/components/merchants/MerchantSeparator";
import { dodCategoriesListSelector } from "@/features/bonus/store/merchants";
import { dodCategories } from "@/features/bonus/store/merchantsActions";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { isDesignSystemEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { useFailureToast } from "@/features/services/hooks/useFailureToast";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { RefreshControl } from "@/platform/RefreshControl";
import { LoadingErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useFailedLoad } from "@/ui/hooks/useFailedLoad";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";
import { useScreenEndMargin } from "@/ui/ZelvoScrollView";

const CategoryRow = ({ productCategory, newDiscounts }: ProductCategoryWithNewDiscountsCount) => {
  const { navigate } = useZelvoNavigation();
  const specs = getCategorySpecs(productCategory);
  if (!specs) {
    return null;
  }
  const name = I18n.t(specs.nameKey);
  return (
    <ListItemNav
      icon={specs.icon}
      iconColor="grey-300"
      value={
        newDiscounts > 0 ? (
          <HStack space={8} style={{ alignItems: "center" }}>
            <H6 style={{ flexShrink: 1 }}>{name}</H6>
            <Badge variant="purple" text={`${newDiscounts}`} />
          </HStack>
        ) : (
          name
        )
      }
      accessibilityLabel={name}
      onPress={() =>
        navigate(DOD_ROUTES.DETAILS.MERCHANTS.LIST_BY_CATEGORY, { category: specs.type })
      }
    />
  );
};

const HowTheyAreOrdered = () => {
  const { present, bottomSheet } = useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("bonus.dod.merchantsList.categoriesList.bottomSheet.title"),
    component: <Body>{I18n.t("bonus.dod.merchantsList.categoriesList.bottomSheet.content")}</Body>
  });
  return (
    <>
      <Divider />
      <ListItemAction
        variant="primary"
        label={I18n.t("bonus.dod.merchantsList.categoriesList.bottomSheet.cta")}
        onPress={present}
      />
      {bottomSheet}
    </>
  );
};

export const DodMerchantCategoriesListScreen = () => {
  const dispatch = useZelvoDispatch();
  const list = useZelvoSelector(dodCategoriesListSelector);
  const isDesignSystem = useZelvoSelector(isDesignSystemEnabledSelector);
  const { screenEndMargin } = useScreenEndMargin();
  const load = () => dispatch(dodCategories.request());
  useOnFirstRender(load);
  const [hasFailed = false, retry] = useFailedLoad(pot.isError(list), pot.isLoading(list), load);
  useFailureToast(hasFailed);
  if (hasFailed && !pot.isSome(list)) {
    return <LoadingErrorComponent isLoading={false} onRetry={retry} />;
  }
  return (
    <FlatList
      testID="shop-categories"
      data={pot.toUndefined(list) ?? []}
      keyExtractor={({ productCategory }) => productCategory}
      renderItem={({ item }) => (
        <ContentWrapper>
          <CategoryRow {...item} />
        </ContentWrapper>
      )}
      ItemSeparatorComponent={MerchantSeparator}
      ListFooterComponent={
        isDesignSystem ? (
          <ContentWrapper>
            <HowTheyAreOrdered />
          </ContentWrapper>
        ) : undefined
      }
      contentContainerStyle={{ paddingBottom: screenEndMargin }}
      refreshControl={<RefreshControl refreshing={pot.isLoading(list)} onRefresh={retry} />}
    />
  );
};
