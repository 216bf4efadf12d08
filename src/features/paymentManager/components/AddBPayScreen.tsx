import { isError } from "@/core/remoteValue";
import type { BPay } from "@/features/paymentManager/api/instruments";
import { useOneByOne } from "@/features/paymentManager/hooks/useOneByOne";
import {
  onboardingBPayAddingResultSelector,
  onboardingBPayChosenPanSelector
} from "@/features/paymentManager/store/bPay";
import {
  addBPayToWalletAction,
  walletAddBPayCancel,
  walletAddBPayCompleted
} from "@/features/paymentManager/store/bPayActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { AddBPayComponent } from "./AddBPayComponent";
import { WaitForBankComponent } from "./WaitForBankComponent";

/** The accounts that were found, of which there is at least one. */
export const AddBPayScreen = ({ accounts }: { accounts: ReadonlyArray<BPay> }) => {
  const dispatch = useZelvoDispatch();
  const addingResult = useZelvoSelector(onboardingBPayAddingResultSelector);
  const chosen = useZelvoSelector(onboardingBPayChosenPanSelector);
  const add = (account: BPay) => dispatch(addBPayToWalletAction.request(account));
  const { item, index, isAdding, addItem, skipItem } = useOneByOne({
    items: accounts,
    addingResult,
    add,
    onDone: () => dispatch(walletAddBPayCompleted())
  });
  if (isAdding) {
    return (
      <WaitForBankComponent
        isLoading={!isError(addingResult)}
        caption={I18n.t("wallet.onboarding.bPay.loadingAdd")}
        onCancel={() => dispatch(walletAddBPayCancel())}
        onRetry={() => chosen && add(chosen)}
      />
    );
  }
  return (
    item && (
      <AddBPayComponent
        account={item}
        accountsNumber={accounts.length}
        currentIndex={index}
        handleContinue={addItem}
        handleSkip={skipItem}
      />
    )
  );
};
