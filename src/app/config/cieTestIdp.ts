import { os } from "@/platform/os";
import { cieTestIdpUrl } from "./index";

/** Where the card's proof goes in the test environment; null: the card issuer's own identity provider. */
export const getCieUatEndpoint = (): string | null =>
  cieTestIdpUrl === undefined
    ? null
    : new URL(os.isIos ? "/idp/Authn/SSL/Login2" : "/idp/", cieTestIdpUrl).href;
