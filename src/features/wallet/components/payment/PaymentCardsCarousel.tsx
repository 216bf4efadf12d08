import { Carousel } from "@/ui/Carousel";
import {
  PAYMENT_CARD_SMALL_WIDTH,
  PaymentCardSmall,
  type PaymentCardSmallProps,
  PaymentCardSmallSkeleton
} from "./PaymentCardSmall";

interface PaymentCardsCarouselProps {
  cards: ReadonlyArray<PaymentCardSmallProps>;
  testID?: string;
}

export const PaymentCardsCarousel = ({ cards, testID }: PaymentCardsCarouselProps) => (
  <Carousel
    cards={cards}
    cardWidth={PAYMENT_CARD_SMALL_WIDTH}
    cardName="home_payment_card"
    renderCard={card => <PaymentCardSmall {...card} />}
    testID={testID}
  />
);

export const PaymentCardsCarouselSkeleton = ({ testID }: { testID?: string }) => (
  <Carousel
    cards={[...Array(5).keys()]}
    cardWidth={PAYMENT_CARD_SMALL_WIDTH}
    cardName="home_payment_card"
    renderCard={() => <PaymentCardSmallSkeleton />}
    scrollEnabled={false}
    testID={testID}
  />
);
