/** The welfare initiatives. */
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";

export interface VarekState {
  readonly code: {
    /** by initiative: the banner of the payment code was closed */
    readonly isVarekInitiativeBannerClosed: Readonly<Record<string, true>>;
  };
}

const initialState: VarekState = { code: { isVarekInitiativeBannerClosed: {} } };

export const varekReducer = (state: VarekState = initialState): VarekState => state;

export const varekCodePersistConfig: PersistConfig = {
  key: "code",
  storage: keyValueStorage,
  whitelist: ["isVarekInitiativeBannerClosed"]
};
