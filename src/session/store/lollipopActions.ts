import { createAction } from "@reduxjs/toolkit";
import type { PublicKey } from "@/platform/types";

export const lollipopKeyTagSave = createAction<{ readonly keyTag: string }>(
  "LOLLIPOP_KEY_TAG_SAVE"
);
export const lollipopSetPublicKey = createAction<{ readonly publicKey: PublicKey }>(
  "LOLLIPOP_SET_PUBLIC_KEY"
);
export const lollipopRemovePublicKey = createAction("LOLLIPOP_REMOVE_PUBLIC_KEY");
export const lollipopSetSupportedDevice = createAction<boolean>("LOLLIPOP_SET_SUPPORTED_DEVICE");
