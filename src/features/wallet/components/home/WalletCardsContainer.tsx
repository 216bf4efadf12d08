import Animated, { LinearTransition } from "react-native-reanimated";
import { ZelvoStyles } from "@/design/constants";
import { WalletCardSkeleton } from "@/features/wallet/components/cards/WalletCards";
import { WalletCardsCategoryContainer } from "@/features/wallet/components/cards/WalletCardsCategoryContainer";
import {
  selectIsWalletCardsLoading,
  selectWalletCards,
  selectWalletCategoryFilter,
  selectWalletOtherCards
} from "@/features/wallet/store/wallet";
import { useZelvoSelector } from "@/ui/hooks/store";
import { WalletEmptyScreenContent } from "./WalletEmptyScreenContent";

/** More cards than these are shown in a stack. */
const CARDS_IN_FULL = 4;

const OtherCardsContainer = ({ isStacked }: { isStacked: boolean }) => {
  const cards = useZelvoSelector(selectWalletOtherCards);
  return cards.length > 0 && <WalletCardsCategoryContainer cards={cards} isStacked={isStacked} />;
};

export const WalletCardsContainer = () => {
  const isLoading = useZelvoSelector(selectIsWalletCardsLoading);
  const count = useZelvoSelector(selectWalletCards).length;
  const filter = useZelvoSelector(selectWalletCategoryFilter);
  if (count === 0) {
    return isLoading ? <WalletCardSkeleton /> : <WalletEmptyScreenContent />;
  }
  return (
    <Animated.View layout={LinearTransition.duration(200)} style={ZelvoStyles.flex}>
      {filter !== "dorvan" && <OtherCardsContainer isStacked={count > CARDS_IN_FULL} />}
    </Animated.View>
  );
};
