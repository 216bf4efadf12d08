/** One discount, and the way to its code. */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useState } from "react";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import * as pot from "@/core/pot";
import { getValue, isLoading } from "@/core/remoteValue";
import { ZelvoVisualCostants } from "@/design/constants";
import type { FooterActionsContent } from "@/design/FooterActions";
import { ZelvoToast } from "@/design/toasts";
import { trackDiscount } from "@/features/bonus/analytics";
import type { Discount, Merchant } from "@/features/bonus/api/merchants";
import { DodDiscountContent } from "@/features/bonus/components/merchants/DodDiscountContent";
import { DodDiscountHeader } from "@/features/bonus/components/merchants/DodDiscountHeader";
import { useCodeRequest } from "@/features/bonus/hooks/useCodeRequest";
import { dodBucketSelector, dodOtpDataSelector } from "@/features/bonus/store/discountCodes";
import {
  dodSelectedDiscountCodeSelector,
  dodSelectedDiscountSelector,
  dodSelectedMerchantSelector
} from "@/features/bonus/store/merchants";
import {
  dodCodeFromBucket,
  dodCodeFromBucketReset,
  dodGenerateOtp,
  resetMerchantDiscountCode,
  resetOtpState,
  selectMerchantDiscount,
  setMerchantDiscountCode
} from "@/features/bonus/store/merchantsActions";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { profileSelector } from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import { isForBrowser } from "@/navigation/links/urls";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { useHeaderProps } from "@/ui/largeHeaderScreens";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

const { DISCOUNT_CODE, LANDING_WEBVIEW } = DOD_ROUTES.DETAILS.MERCHANTS;

/** The first button leads to the code, the second to the shop's page. */
const useActions = (discount: Discount, merchant: Merchant): FooterActionsContent | undefined => {
  const { dispatch, getState } = useZelvoStore();
  const { navigate } = useZelvoNavigation();
  const isOtpLoading = pot.isLoading(useZelvoSelector(dodOtpDataSelector));
  const isBucketLoading = isLoading(useZelvoSelector(dodBucketSelector));
  const callbacks = useCodeRequest();
  const track = (event: Parameters<typeof trackDiscount>[0]) =>
    trackDiscount(
      event,
      discount,
      merchant,
      pot.toUndefined(profileSelector(getState()))?.date_of_birth
    );
  const { discountCodeType } = merchant;
  const { id, staticCode, discountUrl, landingPageUrl, landingPageReferrer } = discount;

  const openOutside = (url: string) =>
    openWebUrl(url, () => ZelvoToast.error(I18n.t("bonus.dod.generic.linkError")));

  const onPressDiscountCode = () => {
    if (dodSelectedDiscountCodeSelector(getState()) !== undefined) {
      navigate(DISCOUNT_CODE);
      return;
    }
    switch (discountCodeType) {
      case "landingpage":
        if (landingPageUrl) {
          track("DOD_LANDING_PAGE_REQUEST");
          if (isForBrowser(landingPageUrl)) {
            openOutside(landingPageUrl);
          } else {
            navigate(LANDING_WEBVIEW, { landingPageUrl, landingPageReferrer });
          }
        }
        break;
      case "api":
        track("DOD_OTP_START_REQUEST");
        dispatch(dodGenerateOtp.request(callbacks));
        break;
      case "bucket":
        track("DOD_BUCKET_CODE_START_REQUEST");
        dispatch(dodCodeFromBucket.request({ discountId: id, ...callbacks }));
        break;
      case "static":
        if (staticCode) {
          track("DOD_STATIC_CODE_REQUEST");
          dispatch(setMerchantDiscountCode(staticCode));
          navigate(DISCOUNT_CODE);
        }
    }
  };
  const primary = discountCodeType && {
    label: I18n.t(`bonus.dod.merchantDetail.discount.cta.${discountCodeType}`),
    loading: isOtpLoading || isBucketLoading,
    onPress: onPressDiscountCode
  };
  const secondary =
    discountUrl && discountCodeType !== "landingpage"
      ? {
          label: I18n.t("bonus.dod.merchantDetail.discount.secondaryCta"),
          onPress: () => {
            track("DOD_DISCOUNT_URL_REQUEST");
            openOutside(discountUrl);
          }
        }
      : undefined;
  return primary || secondary ? { type: "TwoButtons", primary, secondary } : undefined;
};

const DiscountDetail = ({ discount, merchant }: { discount: Discount; merchant: Merchant }) => {
  const { goBack } = useZelvoNavigation();
  const { top } = useSafeAreaInsets();
  const [triggerOffset, setTriggerOffset] = useState(0);
  const header = useHeaderProps({
    title: discount.name,
    goBack,
    backAccessibilityLabel: I18n.t("global.buttons.back"),
    showHelp: true,
    contextualHelp: emptyContextualHelp
  });
  return (
    <ZelvoScrollView
      testID="discount"
      headerConfig={{ ...header, isTitleInContent: true, transparent: true }}
      snapOffset={triggerOffset}
      includeContentMargins={false}
      actions={useActions(discount, merchant)}
    >
      <DodDiscountHeader
        discountDetails={discount}
        onLayout={({ nativeEvent }) =>
          setTriggerOffset(
            known => known || nativeEvent.layout.height - top - ZelvoVisualCostants.headerHeight
          )
        }
      />
      <DodDiscountContent discountDetails={discount} />
    </ZelvoScrollView>
  );
};

export const DodDiscountDetailScreen = () => {
  const { dispatch, getState } = useZelvoStore();
  // it stays this one, whatever a link opens above
  const [{ discount, merchant }] = useState(() => ({
    discount: getValue(dodSelectedDiscountSelector(getState())),
    merchant: getValue(dodSelectedMerchantSelector(getState()))
  }));
  useEffect(() => {
    dispatch(resetMerchantDiscountCode());
    dispatch(resetOtpState());
    dispatch(dodCodeFromBucketReset());
  }, [dispatch]);
  useFocusEffect(
    useCallback(() => {
      if (discount && getValue(dodSelectedDiscountSelector(getState())) !== discount) {
        dispatch(selectMerchantDiscount(discount));
      }
    }, [dispatch, getState, discount])
  );
  return discount && merchant ? <DiscountDetail discount={discount} merchant={merchant} /> : null;
};
