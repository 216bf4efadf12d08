/*
 * Lays small payment cards out in a carousel, with a matching skeleton for the time before they
 * are known. Both take their card width from the same hook that sizes the card itself, so the two
 * agree at any text scale.
 */
import { Carousel } from "@/ui/Carousel";
import {
  PaymentCardSmall,
  type PaymentCardSmallProps,
  PaymentCardSmallSkeleton,
  usePaymentCardSmallWidth
} from "./PaymentCardSmall";

interface PaymentCardsCarouselProps {
  cards: ReadonlyArray<PaymentCardSmallProps>;
  testID?: string;
}

export const PaymentCardsCarousel = ({ cards, testID }: PaymentCardsCarouselProps) => (
  <Carousel
    cards={cards}
    cardWidth={usePaymentCardSmallWidth()}
    cardName="home_payment_card"
    renderCard={card => <PaymentCardSmall {...card} />}
    testID={testID}
  />
);

/**
 * The keys of a five-place array are 0 to 4, which gives five placeholders. Scrolling is off, as
 * there is nothing yet to scroll to.
 */
export const PaymentCardsCarouselSkeleton = ({ testID }: { testID?: string }) => (
  <Carousel
    cards={[...Array(5).keys()]}
    cardWidth={usePaymentCardSmallWidth()}
    cardName="home_payment_card"
    renderCard={() => <PaymentCardSmallSkeleton />}
    scrollEnabled={false}
    testID={testID}
  />
);
