/** The large face of a method saved in the former payment system. */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { capitalize } from "@/core/text";
import { LogoPaymentExt, LogoPaymentWithFallback } from "@/design/PaymentLogo";
import { VSpacer } from "@/design/Spacers";
import { H3, H6, LabelSmall } from "@/design/Text";
import {
  CardSkeleton,
  cardColors,
  cardDetailInk,
  LightCard
} from "@/features/wallet/components/LightCard";
import { I18n } from "@/i18n/engine";
import { LogoPaymentExtended } from "./PaymentLogos";
import { expiryText, spacedForSpeech } from "./texts";

/**
 * The fields shared by the two kinds of card that show a bank's logo. Just the holder's name is
 * certain; the code, the bank's name and the date may be missing.
 */
interface OfBank {
  holderName: string;
  abiCode?: string;
  bankName?: string;
  expirationDate?: Date;
}

/**
 * A union told apart by cardType: the switches below rely on it to know which fields exist. A new
 * kind needs a case in both the top and the bottom section, since their default branches would
 * silently draw nothing for it.
 */
type Method =
  | { cardType: "PAYPAL"; holderEmail: string }
  | { cardType: "BANCOMATPAY"; phoneNumber: string; holderName: string }
  | ({ cardType: "PAGOBANCOMAT" } & OfBank)
  | ({ cardType: "COBADGE"; cardIcon: string } & OfBank)
  | {
      cardType: "CREDIT";
      holderName: string;
      /** the circuit */
      cardIcon: string;
      /** the last digits */
      hpan: string;
      expirationDate?: Date;
    };

/**
 * While loading, no method has to be given; once isLoading is false or left out, the type demands
 * a complete one.
 */
export type PaymentCardBigProps = { testID?: string } & (
  | { isLoading: true }
  | ({ isLoading?: false } & Method)
);

/**
 * Without spoken the label stays undefined and the visible text is read as it is.
 */
const Detail = ({ spoken, children }: { spoken?: string; children: string }) => (
  <LabelSmall color={cardDetailInk} weight="Regular" accessibilityLabel={spoken}>
    {children}
  </LabelSmall>
);

/**
 * The spacer belongs to the date, so a method without one leaves no empty gap under the logo or
 * title.
 */
const ExpDateComponent = ({ expirationDate }: { expirationDate?: Date }) =>
  expirationDate && (
    <>
      <VSpacer size={8} />
      <Detail>{expiryText(expirationDate)}</Detail>
    </>
  );

/**
 * A long name or email is cut at its end on one line, but spoken still carries it in full.
 */
const BottomSectionText = ({ spoken, children }: { spoken: string; children: string }) => (
  <H6 accessibilityLabel={spoken} numberOfLines={1} ellipsizeMode="tail" style={styles.bottomText}>
    {children}
  </H6>
);

/**
 * The row shared by the kinds that show a logo beside the holder. The logo comes as a ready
 * element because its component differs from one kind to another.
 */
const HolderAndLogo = ({
  holderName,
  spoken,
  logo
}: {
  holderName: string;
  spoken: string;
  logo: ReactNode;
}) => (
  <View style={styles.bottomRow}>
    <BottomSectionText spoken={spoken}>{holderName}</BottomSectionText>
    {logo}
  </View>
);

/**
 * Chooses the upper half: a wordmark for the two accounts, the bank's logo for the two bank cards,
 * and the circuit with its digits for a credit card.
 */
const BigPaymentCardTopSection = (method: Method) => {
  switch (method.cardType) {
    case "PAYPAL":
      return <LogoPaymentExtended dimensions={{ width: 114, height: 32 }} icon="payPal" />;
    case "BANCOMATPAY":
      return <LogoPaymentExtended dimensions={{ width: 170, height: 32 }} icon="bpay" />;
    case "PAGOBANCOMAT":
    case "COBADGE": {
      const { cardType, abiCode, bankName, expirationDate } = method;
      // The two kinds differ here just in the sentence spoken for the logo. A missing bank name is
      // put in as a blank, so the translation still receives a value for its placeholder.
      return (
        <View>
          <LogoPaymentExtended
            dimensions={{ width: 213, height: 32 }}
            abiCode={abiCode}
            imageA11yLabel={I18n.t(
              cardType === "COBADGE"
                ? "wallet.methodDetails.a11y.cobadge.bank"
                : "wallet.methodDetails.a11y.bancomat.bank",
              { bankName: bankName ?? " " }
            )}
          />
          <ExpDateComponent expirationDate={expirationDate} />
        </View>
      );
    }
    case "CREDIT": {
      const { cardIcon, hpan, expirationDate } = method;
      // "visa" with "1234" gives "visa ••1234", which the title style shows as "Visa ••1234". A
      // style doesn't alter the accessibility label, so the circuit is capitalised there by
      // function, and the digits are spaced to be read one by one.
      const title = `${cardIcon} ••${hpan}`;
      return (
        <View>
          <H3
            style={styles.title}
            accessibilityLabel={I18n.t("wallet.methodDetails.a11y.credit.hpan", {
              circuit: capitalize(cardIcon || I18n.t("wallet.methodDetails.cardGeneric")),
              spacedHpan: spacedForSpeech(hpan)
            })}
          >
            {title}
          </H3>
          <ExpDateComponent expirationDate={expirationDate} />
        </View>
      );
    }
    default:
      return null;
  }
};

/**
 * Chooses the lower half from the same cardType: who owns the method, with a logo beside the name
 * for the cards and none for the accounts.
 */
const BigPaymentCardBottomSection = (method: Method) => {
  switch (method.cardType) {
    case "PAYPAL": {
      const { holderEmail } = method;
      return (
        <BottomSectionText
          spoken={I18n.t("wallet.methodDetails.a11y.paypal.owner", { email: holderEmail })}
        >
          {holderEmail}
        </BottomSectionText>
      );
    }
    case "BANCOMATPAY": {
      const { phoneNumber, holderName } = method;
      // The phone number stands above the holder, and it is spaced for speech so that it is read
      // digit by digit and not as one large number.
      return (
        <View style={styles.account}>
          <Detail
            spoken={I18n.t("wallet.methodDetails.a11y.bpay.phone", {
              phoneNumber: spacedForSpeech(phoneNumber)
            })}
          >
            {phoneNumber}
          </Detail>
          <VSpacer size={8} />
          <BottomSectionText
            spoken={I18n.t("wallet.methodDetails.a11y.bpay.owner", { fullOwnerName: holderName })}
          >
            {holderName}
          </BottomSectionText>
        </View>
      );
    }
    case "PAGOBANCOMAT":
      return (
        <HolderAndLogo
          holderName={method.holderName}
          spoken={I18n.t("wallet.methodDetails.a11y.bancomat.owner", {
            fullOwnerName: method.holderName
          })}
          logo={<LogoPaymentExt name="pagoBancomat" size={48} />}
        />
      );
    // Both kinds carry a cardIcon, which picks the logo, so they share this branch and differ in
    // the spoken sentence.
    case "COBADGE":
    case "CREDIT":
      return (
        <HolderAndLogo
          holderName={method.holderName}
          spoken={I18n.t(
            method.cardType === "COBADGE"
              ? "wallet.methodDetails.a11y.cobadge.owner"
              : "wallet.methodDetails.a11y.credit.owner",
            { fullOwnerName: method.holderName }
          )}
          logo={<LogoPaymentWithFallback isExtended brand={method.cardIcon} />}
        />
      );
    default:
      return null;
  }
};

const Bar = ({ width, height }: { width: number; height: number }) => (
  <CardSkeleton width={width} height={height} radius={8} />
);

/**
 * Two bars above and two below imitate the sections of a loaded card. The card style fixes the
 * height, so nothing around it moves when the real content replaces them.
 */
const LoadingCard = ({ testID }: { testID?: string }) => (
  <LightCard aria-hidden testID={testID && `${testID}-skeleton`} style={styles.card}>
    <View>
      <Bar width={164} height={24} />
      <VSpacer size={16} />
      <Bar width={117} height={16} />
    </View>
    <View>
      <Bar width={97} height={16} />
      <VSpacer size={4} />
      <Bar width={164} height={24} />
    </View>
  </LightCard>
);

/**
 * Testing isLoading also narrows the type: in the second branch the props are known to hold a
 * Method, so they can be spread into both sections.
 */
export const PaymentCardBig = (props: PaymentCardBigProps) =>
  props.isLoading ? (
    <LoadingCard testID={props.testID} />
  ) : (
    <LightCard testID={props.testID} style={styles.card}>
      <BigPaymentCardTopSection {...props} />
      <VSpacer size={8} />
      <BigPaymentCardBottomSection {...props} />
    </LightCard>
  );

/**
 * The card aligns its children at the start, which would shrink them to their content, so account
 * and bottomRow ask for the full width again. In bottomRow the name takes 75%, leaving a quarter
 * of the row for the logo. With 24 of padding above and below, 159 of the 207 height is left for
 * content.
 */
const styles = StyleSheet.create({
  card: {
    width: "100%",
    height: 207,
    alignItems: "flex-start",
    justifyContent: "space-between",
    borderRadius: 16,
    borderCurve: "continuous",
    backgroundColor: cardColors.background,
    padding: 24
  },
  title: { textTransform: "capitalize" },
  account: { width: "100%" },
  bottomText: { width: "75%" },
  bottomRow: {
    width: "100%",
    height: 48,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between"
  }
});
