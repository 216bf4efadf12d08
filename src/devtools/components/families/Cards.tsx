import { Each, Samples } from "@/devtools/components/Samples";
import { samplePicture } from "@/devtools/components/samplePicture";
import { DodCard } from "@/features/wallet/components/bonus/DodCard";
import { VarekCard } from "@/features/wallet/components/bonus/VarekCard";
import { PaymentCard } from "@/features/wallet/components/payment/PaymentCard";
import { PaymentCardBig } from "@/features/wallet/components/payment/PaymentCardBig";
import {
  PaymentCardsCarousel,
  PaymentCardsCarouselSkeleton
} from "@/features/wallet/components/payment/PaymentCardsCarousel";
import { BankPreviewItem } from "@/features/wallet/components/payment/PaymentLogos";

const onPress = () => undefined;
const expireDate = new Date(2027, 2);
const holderName = "Maria Rossi";
const holderEmail = "m***@posta.example";
const holderPhone = "+39 *** *** *567";

export const Cards = () => (
  <>
    <Samples title="PaymentCard">
      <Each
        of={PaymentCard}
        samples={[
          { hpan: "9999", brand: "MASTERCARD", expireDate },
          { hpan: "9999", brand: "MASTERCARD", expireDate, isExpired: true },
          { hpan: "1234", holderName, expireDate },
          { holderEmail },
          { holderPhone, holderName },
          { isLoading: true }
        ]}
      />
    </Samples>
    <Samples title="PaymentCardBig">
      <Each
        of={PaymentCardBig}
        samples={[
          { cardType: "PAYPAL", holderEmail },
          { cardType: "BANCOMATPAY", phoneNumber: holderPhone, holderName },
          { cardType: "PAGOBANCOMAT", holderName, abiCode: "08509", expirationDate: expireDate },
          { cardType: "COBADGE", holderName, cardIcon: "maestro", bankName: "Banca di Ripalta" },
          {
            cardType: "CREDIT",
            holderName,
            cardIcon: "visa",
            hpan: "1234",
            expirationDate: expireDate
          },
          { isLoading: true }
        ]}
      />
    </Samples>
    <Samples title="PaymentCardsCarousel">
      <PaymentCardsCarousel
        cards={[
          { hpan: "9999", brand: "VISA", onPress },
          { hpan: "1234", brand: "MAESTRO", isExpired: true, onPress },
          { holderEmail, onPress },
          { holderPhone }
        ]}
      />
      <PaymentCardsCarouselSkeleton />
    </Samples>
    <Samples title="BankPreviewItem" isList>
      <BankPreviewItem bank={{ abi: "08509", logoUrl: samplePicture.uri }} onPress={onPress} />
    </Samples>
    <Samples title="VarekCard">
      <VarekCard
        name="Bonus per chi si muove senza automobile"
        avatarSource={samplePicture}
        amount={100_000}
        expireDate={expireDate}
      />
    </Samples>
    <Samples title="DodCard">
      <DodCard expireDate={expireDate} withEycaLogo />
      <DodCard />
    </Samples>
  </>
);
