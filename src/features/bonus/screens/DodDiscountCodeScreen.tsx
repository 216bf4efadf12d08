/** The code of a discount, to be shown or copied. */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import * as pot from "@/core/pot";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { Icon } from "@/design/Icon";
import { VSpacer } from "@/design/Spacers";
import { Body, H1 } from "@/design/Text";
import { DodDiscountExpireProgressBar } from "@/features/bonus/components/merchants/DodDiscountExpireProgressBar";
import {
  getOtpExpirationTotal,
  getOtpTTL
} from "@/features/bonus/components/merchants/otpCountdown";
import { useCodeRequest } from "@/features/bonus/hooks/useCodeRequest";
import { dodOtpDataSelector } from "@/features/bonus/store/discountCodes";
import { dodSelectedDiscountCodeSelector } from "@/features/bonus/store/merchants";
import { dodGenerateOtp, type ReceivedOtp } from "@/features/bonus/store/merchantsActions";
import { I18n } from "@/i18n/engine";
import { clipboardSetStringWithFeedback } from "@/navigation/links/openLink";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { os } from "@/platform/os";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { PageTitle } from "@/ui/PageTitle";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

/** `otp`: only codes made for one citizen expire */
const DiscountCode = ({ otp }: { otp: ReceivedOtp | undefined }) => {
  const theme = useZelvoTheme();
  const { goBack } = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  const code = useZelvoSelector(dodSelectedDiscountCodeSelector);
  const isRenewing = pot.isLoading(useZelvoSelector(dodOtpDataSelector));
  const callbacks = useCodeRequest();
  // read once, when the countdown begins
  const [secondsLeft] = useState(() => otp && getOtpTTL(otp));
  const [isExpired, setIsExpired] = useState(secondsLeft === 0);
  const title = I18n.t("bonus.dod.merchantDetail.discount.title");
  return (
    <ZelvoScrollView
      testID="discount-code"
      headerConfig={{
        title,
        isTitleInContent: true,
        ignoreSafeAreaMargin: os.isIos,
        type: "singleAction",
        firstAction: {
          icon: "closeLarge",
          accessibilityLabel: I18n.t("global.buttons.close"),
          onPress: goBack
        }
      }}
      actions={
        code === undefined
          ? undefined
          : {
              type: "SingleButton",
              primary: isExpired
                ? {
                    label: I18n.t("bonus.dod.merchantDetail.discount.renewButton"),
                    loading: isRenewing,
                    onPress: () => dispatch(dodGenerateOtp.request(callbacks))
                  }
                : {
                    label: I18n.t("bonus.dod.merchantDetail.discount.copyButton"),
                    onPress: () => clipboardSetStringWithFeedback(code)
                  }
            }
      }
    >
      {code !== undefined && (
        <>
          <PageTitle>{title}</PageTitle>
          <VSpacer size={24} />
          <View style={[styles.box, { borderColor: ZelvoColors[theme["cardBorder-default"]] }]}>
            <Icon name="tag" color={theme["icon-decorative"]} />
            <H1 style={[styles.code, isExpired && styles.expired]}>{code}</H1>
            {isExpired && <Body>{I18n.t("bonus.dod.merchantDetail.discount.expired")}</Body>}
            {otp && secondsLeft !== undefined && !isExpired && (
              <DodDiscountExpireProgressBar
                secondsExpirationTotal={getOtpExpirationTotal(otp)}
                secondsToExpiration={secondsLeft}
                setIsExpired={setIsExpired}
              />
            )}
          </View>
        </>
      )}
    </ZelvoScrollView>
  );
};

export const DodDiscountCodeScreen = () => {
  const otp = pot.toUndefined(useZelvoSelector(dodOtpDataSelector));
  // another code begins anew
  return <DiscountCode key={otp?.code} otp={otp} />;
};

const styles = StyleSheet.create({
  box: {
    alignItems: "center",
    rowGap: 12,
    paddingVertical: 24,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderCurve: "continuous"
  },
  code: { alignSelf: "stretch", textAlign: "center" },
  expired: { textDecorationLine: "line-through" }
});
