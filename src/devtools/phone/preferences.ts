/** What the app can only be told from outside, until it has switches for it. */
import { persistor, store } from "@/app/root/store";
import { isVarekTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { restartApp } from "./appLife";

export const hasInitiatives = {
  get: () => isVarekTestEnabledSelector(store.getState()),
  subscribe: store.subscribe
};

/** The app asks for the initiatives only if it finds this when it starts. */
export const switchInitiatives = async () => {
  store.dispatch(preferencesVarekTestSetEnabled({ isVarekTestEnabled: !hasInitiatives.get() }));
  await persistor.saved("root");
  restartApp();
};
