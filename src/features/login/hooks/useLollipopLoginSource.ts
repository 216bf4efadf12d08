/**
 * What a login's web view loads, bound to this device: the login carries a new key, and the identity
 * provider's page only opens once its request was found to bear that key.
 */
import * as O from "fp-ts/Option";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { cieFlowForDevServerEnabled } from "@/app/config";
import { DEFAULT_LOLLIPOP_HASH_ALGORITHM_SERVER } from "@/core/signing/keyInfo";
import { parsedUrl } from "@/core/urls";
import { isMixpanelEnabled } from "@/features/profile/store/persistedPreferences";
import { loginSession } from "@/platform/loginSession";
import type { PublicKey } from "@/platform/types";
import { trackLollipopIdpLoginFailure } from "@/session/analytics";
import { handleRegenerateKey } from "@/session/loginKey";
import { getLollipopLoginHeaders, verifyLollipopSamlRequestTask } from "@/session/loginProof";
import { selectedIdentityProviderSelector } from "@/session/store/authentication";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { lollipopKeyTagSelector, lollipopPublicKeySelector } from "@/session/store/lollipop";
import { useZelvoStore } from "@/ui/hooks/store";

interface LoginSource {
  readonly uri: string;
  readonly headers?: Readonly<Record<string, string>>;
}

const samlRequestOf = (url: string): string | undefined =>
  parsedUrl(url)?.searchParams.get("SAMLRequest") || undefined;

export const useLollipopLoginSource = (onLollipopCheckFailure: () => void, loginUri?: string) => {
  const { dispatch, getState } = useZelvoStore();
  const [webviewSource, setSource] = useState<LoginSource>();
  // no state: the web view asks faster than a screen is drawn
  const check = useRef<"none" | "checking" | "done">("none");
  const isOpen = useRef(true);

  const prepare = useEffectEvent(async () => {
    if (loginUri === undefined) {
      return;
    }
    // the provider would know whoever logged in before
    await loginSession.clearCookies().catch(() => undefined);
    const state = getState();
    const keyTag = O.toUndefined(lollipopKeyTagSelector(state));
    if (keyTag === undefined || O.isNone(lollipopPublicKeySelector(state))) {
      trackLollipopIdpLoginFailure("Missing key tag while trying to login with lollipop");
      setSource({ uri: loginUri });
      return;
    }
    const key = await handleRegenerateKey(keyTag, isMixpanelEnabled(state), dispatch);
    setSource({
      uri: loginUri,
      headers:
        key &&
        getLollipopLoginHeaders(
          key,
          DEFAULT_LOLLIPOP_HASH_ALGORITHM_SERVER,
          isFastLoginEnabledSelector(getState()),
          cieFlowForDevServerEnabled ? selectedIdentityProviderSelector(getState())?.id : undefined
        )
    });
  });

  useEffect(() => {
    isOpen.current = true;
    void prepare();
    return () => {
      isOpen.current = false;
    };
  }, []);

  const verify = async (url: string, samlRequest: string, publicKey: PublicKey) => {
    check.current = "checking";
    setSource(undefined);
    const isTrusted = await verifyLollipopSamlRequestTask(url, samlRequest, publicKey).then(
      () => true,
      () => false
    );
    check.current = "done";
    if (isTrusted) {
      setSource({ uri: url });
    } else if (isOpen.current) {
      onLollipopCheckFailure();
    }
  };

  return {
    /** nothing while a key or a request is being dealt with, and after a refused one */
    webviewSource,
    shouldBlockUrlNavigationWhileCheckingLollipop: (url: string): boolean => {
      const samlRequest = samlRequestOf(url);
      if (samlRequest === undefined) {
        return false;
      }
      const state = getState();
      const publicKey = lollipopPublicKeySelector(state);
      if (
        check.current === "none" &&
        O.isSome(publicKey) &&
        O.isSome(lollipopKeyTagSelector(state))
      ) {
        void verify(url, samlRequest, publicKey.value);
      }
      return check.current === "checking";
    }
  };
};
