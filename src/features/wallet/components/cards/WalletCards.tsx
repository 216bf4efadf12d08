/** How each card of the wallet looks, and where it leads. */
import * as O from "fp-ts/Option";
import type { ComponentType } from "react";
import { StyleSheet, View } from "react-native";
import { FadeIn, FadeOut } from "react-native-reanimated";
import { isExpiredDate } from "@/core/dates";
import * as pot from "@/core/pot";
import { useTextScale } from "@/design/contexts";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { getCredentialStatus } from "@/features/dorvan/api/claims";
import { DorvanCredentialCard } from "@/features/dorvan/components/DorvanCredentialCard";
import { dorvanCredentialByTypeSelector } from "@/features/dorvan/store/credentials";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { PaymentsMethodDetailsRoutes } from "@/features/payments/store/routes";
import { profileSelector } from "@/features/profile/store/profile";
import { VarekDetailsRoutes } from "@/features/varek/store/routes";
import { leftInitiativesSelector } from "@/features/varek/store/unsubscription";
import { DodCard } from "@/features/wallet/components/bonus/DodCard";
import { VarekCard } from "@/features/wallet/components/bonus/VarekCard";
import { PaymentCard } from "@/features/wallet/components/payment/PaymentCard";
import type { WalletCard } from "@/features/wallet/store/walletActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { Moving } from "@/platform/Moving";
import { Pressable } from "@/platform/Pressable";
import { CardPressableBase } from "@/ui/CardPressableBase";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useToday } from "@/ui/hooks/useNow";

type CardOf<Type extends WalletCard["type"]> = Extract<WalletCard, { type: Type }>;

interface WalletCardProps<Card> {
  cardProps: Card;
  /** the next card lies over all of it but its top */
  isStacked?: boolean;
}

const TRANSITION_MS = 200;

/** On a narrow phone too, the next card leaves a name of two lines in sight. */
const stripMargins = 22;
const stripLines = 40;

const withWalletCardBaseComponent =
  <Card extends WalletCard>(Face: ComponentType<{ card: Card; isStacked: boolean }>) =>
  ({ cardProps, isStacked = false }: WalletCardProps<Card>) => {
    const minHeight = stripMargins + stripLines * useTextScale();
    return (
      <Moving
        style={isStacked && { minHeight }}
        entering={FadeIn.duration(TRANSITION_MS)}
        exiting={FadeOut.duration(TRANSITION_MS)}
      >
        {/* on phones, a least height of its own would widen what has a fixed ratio */}
        <View style={isStacked ? styles.stacked : styles.whole}>
          <Face card={cardProps} isStacked={isStacked} />
        </View>
      </Moving>
    );
  };

/** The European card goes to those who are younger; only the years count. */
const EYCA_END = 31;

const DodWalletCard = ({ card }: { card: CardOf<"dod"> }) => {
  const today = useToday();
  const birth = pot.toUndefined(useZelvoSelector(profileSelector))?.date_of_birth;
  return (
    <CardPressableBase
      onPress={() =>
        NavigationService.navigate(DOD_ROUTES.DETAILS.MAIN, { screen: DOD_ROUTES.DETAILS.DETAILS })
      }
    >
      <DodCard
        expireDate={card.expireDate}
        isExpired={card.isExpired}
        isRevoked={card.isRevoked}
        withEycaLogo={
          birth !== undefined && today.getFullYear() - birth.getUTCFullYear() < EYCA_END
        }
      />
    </CardPressableBase>
  );
};

const VarekWalletCard = ({ card }: { card: CardOf<"varek"> }) => {
  const hasLeft = useZelvoSelector(leftInitiativesSelector).includes(card.initiativeId);
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() =>
        NavigationService.navigate(VarekDetailsRoutes.VAREK_DETAILS_MAIN, {
          screen: VarekDetailsRoutes.VAREK_DETAILS_MONITORING,
          params: { initiativeId: card.initiativeId }
        })
      }
    >
      <VarekCard
        name={card.name}
        amount={card.amount}
        isRemoved={card.isRemoved || hasLeft}
        isPaused={card.isPaused}
        avatarSource={card.avatarSource}
        expireDate={card.expireDate}
      />
    </Pressable>
  );
};

const PaymentWalletCard = ({ card }: { card: CardOf<"payment"> }) => {
  const { key, walletId, ...method } = card;
  const today = useToday();
  return (
    <CardPressableBase
      onPress={() =>
        NavigationService.navigate(PaymentsMethodDetailsRoutes.PAYMENT_METHOD_DETAILS_NAVIGATOR, {
          screen: PaymentsMethodDetailsRoutes.PAYMENT_METHOD_DETAILS_SCREEN,
          params: { walletId }
        })
      }
    >
      <PaymentCard
        {...method}
        isExpired={method.expireDate && isExpiredDate(method.expireDate, today)}
      />
    </CardPressableBase>
  );
};

const DorvanCredentialWalletCard = ({
  card,
  isStacked
}: {
  card: CardOf<"dorvan">;
  isStacked: boolean;
}) => {
  const { credentialType } = card;
  const today = useToday();
  const credential = O.toUndefined(
    useZelvoSelector(dorvanCredentialByTypeSelector(credentialType))
  );
  const status = credential ? getCredentialStatus(credential, today) : card.status;
  return (
    <CardPressableBase
      onPress={() =>
        NavigationService.navigate(DORVAN_ROUTES.MAIN, {
          screen: DORVAN_ROUTES.PRESENTATION.CREDENTIAL_DETAIL,
          params: { credentialType }
        })
      }
    >
      <DorvanCredentialCard
        credentialType={credentialType}
        status={status}
        nameLines={isStacked ? 2 : undefined}
      />
    </CardPressableBase>
  );
};

/** Stands where a card is about to come. */
export const WalletCardSkeleton = () => <PaymentCard isLoading testID="walletCard" />;

const walletCardComponentMapper: {
  readonly [Type in WalletCard["type"]]: ComponentType<WalletCardProps<CardOf<Type>>>;
} = {
  dod: withWalletCardBaseComponent(DodWalletCard),
  varek: withWalletCardBaseComponent(VarekWalletCard),
  payment: withWalletCardBaseComponent(PaymentWalletCard),
  dorvan: withWalletCardBaseComponent(DorvanCredentialWalletCard),
  placeholder: withWalletCardBaseComponent(WalletCardSkeleton)
};

export const renderWalletCardFn = (card: WalletCard, isStacked = false) => {
  // the table has for each type what draws it
  const Card = walletCardComponentMapper[card.type] as ComponentType<WalletCardProps<WalletCard>>;
  return <Card cardProps={card} isStacked={isStacked} />;
};

const styles = StyleSheet.create({ whole: { aspectRatio: 1.6 }, stacked: { aspectRatio: 16 / 3 } });
