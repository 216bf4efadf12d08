/** What a message asks of the citizen, always within reach. */
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ButtonLink, ButtonOutline, ButtonSolid } from "@/design/Button";
import { buttonSolidHeight } from "@/design/constants";
import { FooterStrip } from "@/design/FooterStrip";
import { useBottomMargins } from "@/design/footerMeasurements";
import { VSpacer } from "@/design/Spacers";
import { trackKorvelOptInMessageAccepted } from "@/features/korvel/analytics";
import {
  trackCTAPressed,
  trackedService,
  trackFIMSAuthenticationStart
} from "@/features/messages/analytics";
import { gapBetweenItemsInAGrid } from "@/features/messages/layout";
import { messagePaymentDataSelector } from "@/features/messages/store/details";
import type { PaymentData } from "@/features/messages/store/message";
import { paymentsButtonStateSelector } from "@/features/messages/store/payments";
import { type CTA, type CTAS, handleCtaAction } from "@/navigation/links/callsToAction";
import { NavigationService } from "@/navigation/service/NavigationService";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { MessageDetailsPaymentButton } from "./MessagePaymentItem";

type FooterData =
  | { readonly tag: "PaymentWithDoubleCTA"; cta1: CTA; cta2: CTA; paymentData: PaymentData }
  | { readonly tag: "PaymentWithCTA"; cta1: CTA; paymentData: PaymentData }
  | { readonly tag: "DoubleCTA"; cta1: CTA; cta2: CTA }
  | { readonly tag: "Payment"; paymentData: PaymentData }
  | { readonly tag: "CTA"; cta1: CTA }
  | { readonly tag: "None" };

export const computeFooterData = (
  payment: PaymentData | undefined,
  buttonState: "hidden" | "loading" | "enabled",
  ctas: Partial<CTAS> | undefined
): FooterData => {
  const paymentData = buttonState === "hidden" ? undefined : payment;
  const { cta_1: cta1, cta_2: cta2 } = ctas ?? {};
  if (cta1 && cta2) {
    return paymentData
      ? { tag: "PaymentWithDoubleCTA", cta1, cta2, paymentData }
      : { tag: "DoubleCTA", cta1, cta2 };
  }
  if (cta1) {
    return paymentData ? { tag: "PaymentWithCTA", cta1, paymentData } : { tag: "CTA", cta1 };
  }
  return paymentData ? { tag: "Payment", paymentData } : { tag: "None" };
};

interface MessageDetailsStickyFooterProps {
  messageId: string;
  serviceId: string;
  ctas?: CTAS;
  firstCTAIsKorvelOptInMessage: boolean;
  secondCTAIsKorvelOptInMessage: boolean;
}

export const MessageDetailsStickyFooter = ({
  messageId,
  serviceId,
  ctas,
  firstCTAIsKorvelOptInMessage,
  secondCTAIsKorvelOptInMessage
}: MessageDetailsStickyFooterProps) => {
  const { getState } = useZelvoStore();
  const { bottom } = useSafeAreaInsets();
  const { bottomMargin } = useBottomMargins(false);
  const payment = useZelvoSelector(state => messagePaymentDataSelector(state, messageId));
  const buttonState = useZelvoSelector(state => paymentsButtonStateSelector(state, messageId));
  const footer = computeFooterData(payment, buttonState, ctas);
  if (footer.tag === "None") {
    return null;
  }

  const onPress = (cta: CTA, isFirst: boolean) => () => {
    trackCTAPressed(...trackedService(getState(), serviceId), isFirst, cta.text);
    if (isFirst ? firstCTAIsKorvelOptInMessage : secondCTAIsKorvelOptInMessage) {
      trackKorvelOptInMessageAccepted();
    }
    handleCtaAction(cta, NavigationService.linkTo, kind => {
      if (kind === "fims") {
        trackFIMSAuthenticationStart(...trackedService(getState(), serviceId), cta.text);
      }
    });
  };
  const first = "cta1" in footer ? footer.cta1 : undefined;
  const second = "cta2" in footer ? footer.cta2 : undefined;
  const hasPayment = "paymentData" in footer;
  const isSingle = footer.tag === "CTA" || footer.tag === "Payment";
  const firstProps = first && { label: first.text, onPress: onPress(first, true) };
  return (
    <FooterStrip paddingBottom={isSingle ? bottomMargin : bottom}>
      {hasPayment && (
        <MessageDetailsPaymentButton
          messageId={messageId}
          serviceId={serviceId}
          paymentData={footer.paymentData}
          isLoading={buttonState === "loading"}
        />
      )}
      {hasPayment && first && <VSpacer size={8} />}
      {firstProps && !hasPayment && <ButtonSolid fullWidth {...firstProps} />}
      {firstProps && hasPayment && second && <ButtonOutline fullWidth {...firstProps} />}
      {firstProps && hasPayment && !second && <LinkRow {...firstProps} />}
      {second && (
        <>
          <VSpacer size={8} />
          <LinkRow label={second.text} onPress={onPress(second, false)} />
        </>
      )}
    </FooterStrip>
  );
};

const LinkRow = (props: { label: string; onPress: () => void }) => (
  <View style={styles.link}>
    <ButtonLink {...props} />
  </View>
);

/** So that the last lines can be scrolled above the footer. */
export const MessageDetailsScrollViewAdditionalSpace = ({
  footerHeight
}: {
  footerHeight: number;
}) => {
  const { bottom } = useSafeAreaInsets();
  return <View style={{ height: Math.max(footerHeight, bottom) + gapBetweenItemsInAGrid }} />;
};

const styles = StyleSheet.create({
  link: { height: buttonSolidHeight, alignSelf: "center", justifyContent: "center" }
});
