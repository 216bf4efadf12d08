/** One shop with what it offers. */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useLayoutEffect } from "react";
import { Image, StyleSheet } from "react-native";
import { getValue, isError, isLoading } from "@/core/remoteValue";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { H1 } from "@/design/Text";
import { ZelvoToast } from "@/design/toasts";
import type { Merchant } from "@/features/bonus/api/merchants";
import { LoadFailure } from "@/features/bonus/components/LoadFailure";
import { DodAddressListItem } from "@/features/bonus/components/merchants/DodAddressListItem";
import { DodMerchantDetailScreenSkeleton } from "@/features/bonus/components/merchants/DodMerchantDetailScreenSkeleton";
import { DodMerchantDiscountItem } from "@/features/bonus/components/merchants/DodModuleDiscount";
import { dodSelectedMerchantSelector } from "@/features/bonus/store/merchants";
import { dodSelectedMerchant } from "@/features/bonus/store/merchantsActions";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useFailedLoad } from "@/ui/hooks/useFailedLoad";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { useHeaderProps } from "@/ui/largeHeaderScreens";
import { PageTitle } from "@/ui/PageTitle";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

/** by how much the content has gone when the header shows the name */
const TITLE_OFFSET = 88;

const MerchantContent = ({ merchant }: { merchant: Merchant }) => {
  const { imageUrl, name, discounts, description, addresses = [], allNationalAddresses } = merchant;
  return (
    <ContentWrapper>
      {imageUrl && (
        <>
          <Image accessibilityIgnoresInvertColors source={{ uri: imageUrl }} style={styles.image} />
          <VSpacer size={24} />
        </>
      )}
      <PageTitle as={H1}>{name}</PageTitle>
      <VSpacer size={8} />
      <ListItemHeader label={I18n.t("bonus.dod.merchantDetail.title.deals")} />
      {discounts.map(discount => (
        <DodMerchantDiscountItem key={discount.id} discount={discount} />
      ))}
      {description && (
        <ListItemInfo
          numberOfLines={0}
          label={I18n.t("bonus.dod.merchantDetail.title.description")}
          value={description}
        />
      )}
      {addresses.length > 0 && (
        <ListItemHeader label={I18n.t("bonus.dod.merchantDetail.title.contactInfo")} />
      )}
      {addresses.map((address, index) => (
        <DodAddressListItem
          // biome-ignore lint/suspicious/noArrayIndexKey: two may say the same
          key={index}
          item={address}
          isAllNationalAddress={allNationalAddresses}
        />
      ))}
    </ContentWrapper>
  );
};

export const DodMerchantDetailScreen = () => {
  const { merchantID } = useScreenParams(DOD_ROUTES.DETAILS.MERCHANTS.DETAIL);
  const { dispatch, getState } = useZelvoStore();
  const { goBack } = useZelvoNavigation();
  const selected = useZelvoSelector(dodSelectedMerchantSelector);
  const held = getValue(selected);
  const merchant = held?.id === merchantID ? held : undefined;
  // before anything is drawn
  useLayoutEffect(() => {
    dispatch(dodSelectedMerchant.request(merchantID));
  }, [dispatch, merchantID]);
  const loadMissing = useCallback(() => {
    const known = dodSelectedMerchantSelector(getState());
    if (!isLoading(known) && getValue(known)?.id !== merchantID) {
      dispatch(dodSelectedMerchant.request(merchantID));
    }
  }, [dispatch, getState, merchantID]);
  // back from where another shop was opened
  useFocusEffect(loadMissing);
  const [hasFailed, retry] = useFailedLoad(isError(selected), isLoading(selected), loadMissing);
  const header = useHeaderProps({
    title: merchant?.name ?? "",
    goBack,
    backAccessibilityLabel: I18n.t("global.buttons.back"),
    showHelp: true,
    contextualHelp: emptyContextualHelp
  });
  if (hasFailed) {
    return <LoadFailure onRetry={retry} />;
  }
  const websiteUrl = merchant?.websiteUrl;
  return (
    <ZelvoScrollView
      key={merchantID}
      testID="shop"
      headerConfig={{ ...header, isTitleInContent: true }}
      snapOffset={TITLE_OFFSET}
      includeContentMargins={false}
      actions={
        websiteUrl === undefined
          ? undefined
          : {
              type: "SingleButton",
              primary: {
                label: I18n.t("bonus.dod.merchantDetail.cta.website"),
                onPress: () =>
                  openWebUrl(websiteUrl, () =>
                    ZelvoToast.error(I18n.t("bonus.dod.generic.linkError"))
                  )
              }
            }
      }
    >
      {merchant ? <MerchantContent merchant={merchant} /> : <DodMerchantDetailScreenSkeleton />}
    </ZelvoScrollView>
  );
};

const styles = StyleSheet.create({
  image: { width: "100%", height: 210, borderRadius: 12, resizeMode: "cover" }
});
