/** The cards that were found, one after the other. */
import { isError } from "@/core/remoteValue";
import type { PaymentInstrument } from "@/features/paymentManager/api/instruments";
import { WaitForBankComponent } from "@/features/paymentManager/components/WaitForBankComponent";
import { useOneByOne } from "@/features/paymentManager/hooks/useOneByOne";
import {
  onboardingCobadgeAddingResultSelector,
  onboardingCobadgeChosenSelector
} from "@/features/paymentManager/store/coBadge";
import {
  addCoBadgeToWallet,
  walletAddCoBadgeCancel,
  walletAddCoBadgeCompleted
} from "@/features/paymentManager/store/coBadgeActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { AddCobadgeComponent } from "./AddCobadgeComponent";

/**
 * Leads through the found cards with useOneByOne, which holds the position and says whether an
 * addition is under way. The screen supplies the request, its result from the store, and what
 * happens after the last card.
 */
export const AddCoBadgeScreen = ({ cards }: { cards: ReadonlyArray<PaymentInstrument> }) => {
  const dispatch = useZelvoDispatch();
  const addingResult = useZelvoSelector(onboardingCobadgeAddingResultSelector);
  const chosen = useZelvoSelector(onboardingCobadgeChosenSelector);
  // Serves the hook for a first attempt and the retry below for another one.
  const add = (card: PaymentInstrument) => dispatch(addCoBadgeToWallet.request(card));
  const { item, index, isAdding, addItem, skipItem } = useOneByOne({
    items: cards,
    addingResult,
    add,
    // Completes the whole flow, not one card.
    onDone: () => dispatch(walletAddCoBadgeCompleted())
  });
  // The wait takes the card's place until the hook moves on. An error sets isLoading to false,
  // which brings up cancel and retry. Retry sends the card that the store keeps as chosen,
  // straight through add and not through addItem; with none chosen it does nothing.
  if (isAdding) {
    return (
      <WaitForBankComponent
        isLoading={!isError(addingResult)}
        caption={I18n.t("wallet.onboarding.coBadge.add.loading")}
        onCancel={() => dispatch(walletAddCoBadgeCancel())}
        onRetry={() => chosen && add(chosen)}
      />
    );
  }
  // Without a current item nothing is drawn.
  return (
    item && (
      <AddCobadgeComponent
        card={item}
        index={index}
        length={cards.length}
        onAdd={addItem}
        onSkip={skipItem}
      />
    )
  );
};
