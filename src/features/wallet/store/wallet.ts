/** The cards of the wallet tab, and what it remembers of them between launches. */
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";

export interface WalletFeatureState {
  readonly preferences: { readonly shouldShowPaymentsRedirectBanner: boolean };
  readonly placeholders: {
    /** from a card's key to its category */
    readonly items: Readonly<Record<string, string>>;
    readonly isLoading: boolean;
  };
}

const initialState: WalletFeatureState = {
  preferences: { shouldShowPaymentsRedirectBanner: true },
  placeholders: { items: {}, isLoading: false }
};

export const walletFeatureReducer = (
  state: WalletFeatureState = initialState
): WalletFeatureState => state;

export const walletPersistConfigs: ReadonlyArray<PersistConfig> = [
  {
    path: ["features", "wallet", "preferences"],
    key: "walletPreferences",
    storage: keyValueStorage,
    whitelist: ["shouldShowPaymentsRedirectBanner"]
  },
  {
    path: ["features", "wallet", "placeholders"],
    key: "walletPlaceholders",
    storage: keyValueStorage
  }
];
