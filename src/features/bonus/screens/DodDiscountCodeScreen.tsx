/** The code of a discount, to be shown or copied. */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { getValue } from "@/core/remoteValue";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { Icon } from "@/design/Icon";
import { VSpacer } from "@/design/Spacers";
import { Body, H1, H2 } from "@/design/Text";
import { DodDiscountExpireProgressBar } from "@/features/bonus/components/merchants/DodDiscountExpireProgressBar";
import {
  getOtpExpirationTotal,
  getOtpTTL
} from "@/features/bonus/components/merchants/otpCountdown";
import { dodOtpDataSelector } from "@/features/bonus/store/discountCodes";
import { dodSelectedDiscountCodeSelector } from "@/features/bonus/store/merchants";
import { I18n } from "@/i18n/engine";
import { clipboardSetStringWithFeedback } from "@/navigation/links/openLink";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

export const DodDiscountCodeScreen = () => {
  const theme = useZelvoTheme();
  const { goBack } = useZelvoNavigation();
  const { getState } = useZelvoStore();
  const code = useZelvoSelector(dodSelectedDiscountCodeSelector);
  // only codes made for one citizen expire; what is left is read once, when the countdown begins
  const [countdown] = useState(() => {
    const otp = getValue(dodOtpDataSelector(getState()));
    return otp && { total: getOtpExpirationTotal(otp), start: getOtpTTL(otp) };
  });
  const [isExpired, setIsExpired] = useState(countdown !== undefined && countdown.total <= 0);
  const title = I18n.t("bonus.dod.merchantDetail.discount.title");
  return (
    <ZelvoScrollView
      testID="discount-code"
      headerConfig={{
        title,
        isTitleInContent: true,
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
              primary: {
                label: I18n.t("bonus.dod.merchantDetail.discount.copyButton"),
                disabled: isExpired,
                onPress: () => clipboardSetStringWithFeedback(code)
              }
            }
      }
    >
      {code !== undefined && (
        <>
          <H2 role="heading">{title}</H2>
          <VSpacer size={24} />
          <View style={[styles.box, { borderColor: ZelvoColors[theme["cardBorder-default"]] }]}>
            <Icon name="tag" color={theme["icon-decorative"]} />
            <H1 style={[styles.code, isExpired && styles.expired]}>{code}</H1>
            {isExpired && <Body>{I18n.t("bonus.dod.merchantDetail.discount.expired")}</Body>}
            {countdown && !isExpired && (
              <DodDiscountExpireProgressBar
                secondsExpirationTotal={countdown.total}
                secondsToExpiration={countdown.start}
                setIsExpired={setIsExpired}
              />
            )}
          </View>
        </>
      )}
    </ZelvoScrollView>
  );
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
