import { os } from "@/platform/os";

/** The card issuer's pages only serve the phone's own browser: on iOS, a web view takes that browser's name. */
export const loginUserAgent = os.isIos
  ? "Mozilla/5.0 (iPhone; CPU iPhone OS 14_0_1 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/14.0 Mobile/15E148 Safari/604.1"
  : undefined;
