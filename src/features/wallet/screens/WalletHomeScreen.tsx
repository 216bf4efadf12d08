/** What the citizen keeps: documents, payment methods, youth card, initiatives. */
import { useFocusEffect } from "@react-navigation/native";
import * as O from "fp-ts/Option";
import { type PropsWithChildren, useCallback, useRef, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import type { GlobalState } from "@/app/root/state";
import { ROUTES } from "@/app/store/routes";
import { ZelvoVisualCostants } from "@/design/constants";
import { GradientScrollView } from "@/design/GradientScrollView";
import { useZelvoToast } from "@/design/toasts";
import { youthCard } from "@/features/bonus/store/dod";
import {
  trackAllCredentialProfileAndSuperProperties,
  trackOpenWalletScreen
} from "@/features/dorvan/analytics";
import { dorvanCredentialsSelector } from "@/features/dorvan/store/credentials";
import { savedMethods } from "@/features/payments/store/methods";
import { initiatives } from "@/features/varek/store/wallet";
import { addToWalletAction } from "@/features/wallet/components/home/addToWallet";
import { WalletCardsContainer } from "@/features/wallet/components/home/WalletCardsContainer";
import { WalletCategoryFilterTabs } from "@/features/wallet/components/home/WalletCategoryFilterTabs";
import { WalletPaymentsRedirectBanner } from "@/features/wallet/components/home/WalletPaymentsRedirectBanner";
import {
  isWalletAwaitedSelector,
  isWalletIncompleteSelector
} from "@/features/wallet/store/contents";
import { selectWalletCards } from "@/features/wallet/store/wallet";
import { walletToggleLoadingState } from "@/features/wallet/store/walletActions";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoTabNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useSource } from "@/ui/hooks/useSource";
import { useUntilLoaded } from "@/ui/hooks/useUntilLoaded";

const documentCountSelector = (state: GlobalState) => {
  const { eid, credentials } = dorvanCredentialsSelector(state);
  return credentials.length + Number(O.isSome(eid));
};

/** How often the count has grown. */
const useAdditions = (count: number) => {
  const [known, setKnown] = useState({ count, additions: 0 });
  if (count !== known.count) {
    setKnown({ count, additions: known.additions + Number(count > known.count) });
  }
  return known.additions;
};

/** An empty wallet has its button in the middle. */
const WalletScrollView = ({
  isIncomplete,
  children
}: PropsWithChildren<{ isIncomplete: boolean | undefined }>) => {
  const hasNone = useZelvoSelector(selectWalletCards).length === 0;
  const isEmpty = !isIncomplete && hasNone;
  const additions = useAdditions(useZelvoSelector(documentCountSelector));
  return isEmpty ? (
    <ScrollView contentContainerStyle={styles.filling}>{children}</ScrollView>
  ) : (
    <GradientScrollView
      // who comes back with a new document begins at the top
      key={additions}
      excludeSafeAreaMargins
      primaryActionProps={addToWalletAction()}
    >
      {children}
    </GradientScrollView>
  );
};

export const WalletHomeScreen = () => {
  const { dispatch, getState } = useZelvoStore();
  const toast = useZelvoToast();
  const navigation = useZelvoTabNavigation();
  const params = useScreenParams(ROUTES.WALLET_HOME);
  const isNewMethodToTell = useRef(params?.newMethodAdded ?? false);
  useFocusEffect(
    useCallback(() => {
      trackOpenWalletScreen();
      void trackAllCredentialProfileAndSuperProperties(getState());
      if (isNewMethodToTell.current) {
        isNewMethodToTell.current = false;
        toast.success(I18n.t("features.wallet.home.toast.newMethod"));
        // another language draws all tabs anew, with what they were given
        navigation.setParams({ newMethodAdded: false });
        navigation.getParent()?.setParams({ screen: undefined, params: undefined });
      }
    }, [toast, getState, navigation])
  );
  useOnFirstRender(() => dispatch(walletToggleLoadingState(true)));
  useSource(savedMethods);
  useSource(initiatives);
  useSource(youthCard);
  const isIncomplete = useUntilLoaded(
    useZelvoSelector(isWalletIncompleteSelector),
    useZelvoSelector(isWalletAwaitedSelector)
  );
  return (
    <WalletScrollView isIncomplete={isIncomplete}>
      <WalletCategoryFilterTabs />
      <WalletPaymentsRedirectBanner />
      <WalletCardsContainer isIncomplete={isIncomplete} />
    </WalletScrollView>
  );
};

const styles = StyleSheet.create({
  filling: { flexGrow: 1, paddingHorizontal: ZelvoVisualCostants.appMarginDefault }
});
