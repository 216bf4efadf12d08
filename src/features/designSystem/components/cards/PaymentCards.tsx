/*
 * Shows the wallet's payment cards in two sections, large ones in rows that scroll sideways and
 * small ones in pairs, followed by the carousel and its skeleton. Sample values are built once
 * when the module loads and spread into the cards, so one change reaches several samples. The
 * exception is the expiry date of some large cards, which is taken anew at each render.
 */
import type { PropsWithChildren } from "react";
import { ScrollView, StyleSheet, View, type ViewStyle } from "react-native";
import { ZelvoVisualCostants } from "@/design/constants";
import { HStack, VStack } from "@/design/Stack";
import { showSampleAlert as onPress } from "@/features/designSystem/components/sampleAlert";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";
import { sampleHolder } from "@/features/designSystem/sampleHolder";
import { PaymentCard } from "@/features/wallet/components/payment/PaymentCard";
import {
  PaymentCardBig,
  type PaymentCardBigProps
} from "@/features/wallet/components/payment/PaymentCardBig";
import {
  PaymentCardSmall,
  type PaymentCardSmallProps
} from "@/features/wallet/components/payment/PaymentCardSmall";
import {
  PaymentCardsCarousel,
  PaymentCardsCarouselSkeleton
} from "@/features/wallet/components/payment/PaymentCardsCarousel";
import { CardSection } from "./CardSection";

/**
 * 4,320,000,000 milliseconds. Days are counted as 24 hours, so a clock change may shift the local
 * hour of the result.
 */
const FIFTY_DAYS_MS = 50 * 24 * 60 * 60 * 1000;
/**
 * Read once, so that both dates below are measured from the same instant and lie exactly 100 days
 * apart.
 */
const loadedAt = Date.now();
const future = { expireDate: new Date(loadedAt + FIFTY_DAYS_MS) };
/**
 * The flag is passed beside the date, so keep the two in agreement when changing either.
 */
const past = { expireDate: new Date(loadedAt - FIFTY_DAYS_MS), isExpired: true };

const { name: holderName, email, maskedEmail, phone, maskedPhone } = sampleHolder;
const credit = { hpan: "9900", brand: "MASTERCARD" };
const payPal = { holderEmail: maskedEmail };

const { appMarginDefault } = ZelvoVisualCostants;

interface CardRowProps {
  style?: ViewStyle;
}

/** Large cards side by side, from one edge of the screen to the other. */
const CardRow = ({ style, children }: PropsWithChildren<CardRowProps>) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={[styles.row, style]}
    contentContainerStyle={styles.cards}
  >
    {children}
  </ScrollView>
);

/**
 * Gives the card a fixed width, since a row that scrolls sideways sets no limit of its own.
 */
const BigCard = (card: PaymentCardBigProps) => (
  <View style={styles.big}>
    <PaymentCardBig {...card} />
  </View>
);

/**
 * A plain function that is called, not a component that is rendered: a hook added here would
 * belong to PaymentCards.
 */
const renderLargeCards = () => {
  const now = new Date();
  // The const assertion keeps cardType as the literal "COBADGE" instead of widening it to string,
  // which the spread into BigCard relies on.
  const coBadge = {
    cardType: "COBADGE",
    holderName,
    expirationDate: now,
    cardIcon: "visa"
  } as const;
  return (
    <>
      <DSComponentViewerBox name="PaymentCard">
        <CardRow style={styles.wide}>
          <PaymentCard {...credit} {...future} />
          <PaymentCard {...payPal} {...future} />
          <PaymentCard {...credit} {...past} />
          <PaymentCard {...payPal} {...past} />
          <PaymentCard isLoading />
        </CardRow>
      </DSComponentViewerBox>
      <DSComponentViewerBox name="PaymentCardBig (Pre DORVAN)">
        <CardRow>
          <BigCard
            cardType="PAGOBANCOMAT"
            expirationDate={now}
            holderName="A very very very long citizen name"
            abiCode="03069"
          />
          <BigCard cardType="PAYPAL" holderEmail={email} />
          <BigCard {...coBadge} abiCode="08509" />
          <BigCard {...coBadge} abiCode="08508" />
          <BigCard cardType="BANCOMATPAY" holderName={holderName} phoneNumber={phone} />
          <BigCard isLoading />
        </CardRow>
      </DSComponentViewerBox>
    </>
  );
};

/**
 * Month 10 is November and the day defaults to the first: 1 November 2021.
 */
const expired = { isExpired: true, expireDate: new Date(2021, 10) };

interface SmallCardsProps {
  name: string;
  card: PaymentCardSmallProps;
  /**
   * Left out, it is the first card with the expired values laid over it: the PayPal card keeps its
   * holderEmail and gains isExpired and the 2021 date. An explicit empty object counts as given
   * and stops this default.
   */
  second?: PaymentCardSmallProps;
}

/**
 * Only the first card of the pair gets the sample alert; the second is passed no onPress here.
 */
const SmallCards = ({ name, card, second = { ...card, ...expired } }: SmallCardsProps) => (
  <DSComponentViewerBox name={name}>
    <HStack space={16}>
      <PaymentCardSmall {...card} onPress={onPress} />
      <PaymentCardSmall {...second} />
    </HStack>
  </DSComponentViewerBox>
);

const bankName = "Intesa San Paolo";

/**
 * Later spreads win over earlier keys, and the third entry carries no expiry date at all.
 */
const carousel: ReadonlyArray<PaymentCardSmallProps> = [
  { hpan: "9999", brand: "maestro", ...future, onPress },
  { holderEmail: email, ...future, onPress },
  { holderPhone: "1234", onPress },
  { hpan: "9999", brand: "", ...future, onPress },
  { hpan: "9999", brand: "maestro", ...past, onPress },
  { holderEmail: email, ...past, onPress }
];

const renderSmallCards = () => (
  <>
    <SmallCards name="Credit card · Active and expired" card={{ hpan: "9900", brand: "maestro" }} />
    <SmallCards
      name="PagoBANCOMAT · Active and without bankName"
      card={{ brand: "pagoBancomat", bankName }}
      second={{}}
    />
    <SmallCards name="PayPal · Active and expired" card={payPal} />
    <SmallCards name="Co-badge · Active and expired" card={{ brand: "maestro", bankName }} />
    <SmallCards
      name="BANCOMAT Pay · Active and expired"
      card={{ holderName, holderPhone: maskedPhone }}
    />
    <DSComponentViewerBox name="PaymentCardsCarousel">
      <PaymentCardsCarousel cards={carousel} />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="PaymentCardsCarouselSkeleton">
      <PaymentCardsCarouselSkeleton />
    </DSComponentViewerBox>
  </>
);

export const PaymentCards = () => (
  <VStack space={40}>
    <CardSection title="PaymentCard">{renderLargeCards()}</CardSection>
    <CardSection title="PaymentCardSmall">{renderSmallCards()}</CardSection>
  </VStack>
);

/**
 * The negative margin of the row and the padding of its content cancel out: cards start where the
 * page's content does, yet scroll on to the edge. Change both together. A wide row takes its
 * height from its width, so 320 across gives 180.
 */
const styles = StyleSheet.create({
  row: { marginHorizontal: -appMarginDefault },
  cards: { columnGap: 16, paddingHorizontal: appMarginDefault },
  wide: { aspectRatio: 16 / 9 },
  // reaches the edge of the smallest phone
  big: { width: 296 }
});
