/**
 * What a login's web view loads, bound to this device: the login carries a new key, and the identity
 * provider's page only opens once its request was found to bear that key.
 */
import * as O from "fp-ts/Option";
import { useCallback, useEffect, useEffectEvent, useRef, useState } from "react";
import { trackLollipopIdpLoginFailure } from "@/analytics/events";
import { cieFlowForDevServerEnabled } from "@/app/config";
import { DEFAULT_LOLLIPOP_HASH_ALGORITHM_SERVER } from "@/core/signing/keyInfo";
import { isMixpanelEnabled } from "@/features/profile/store/persistedPreferences";
import { handleRegenerateKey } from "@/session/loginKey";
import { getLollipopLoginHeaders, verifyLollipopSamlRequestTask } from "@/session/loginProof";
import { selectedIdentityProviderSelector } from "@/session/store/authentication";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { lollipopKeyTagSelector, lollipopPublicKeySelector } from "@/session/store/lollipop";
import { useZelvoStore } from "@/ui/hooks/store";

export interface LollipopCheckStatus {
  readonly status: "none" | "checking" | "trusted" | "untrusted";
  readonly url?: string;
}

export interface LoginSource {
  readonly uri: string;
  readonly headers?: Readonly<Record<string, string>>;
}

const samlRequestOf = (url: string): string | undefined =>
  (URL.canParse(url) && new URL(url).searchParams.get("SAMLRequest")) || undefined;

export const useLollipopLoginSource = (onLollipopCheckFailure: () => void, loginUri?: string) => {
  const { dispatch, getState } = useZelvoStore();
  const [lollipopCheckStatus, setCheck] = useState<LollipopCheckStatus>({ status: "none" });
  const [webviewSource, setSource] = useState<LoginSource | undefined>();
  // the web view asks faster than a screen is drawn
  const status = useRef<LollipopCheckStatus["status"]>("none");
  // an answer to an attempt that was given up changes nothing
  const attempt = useRef(0);

  const setStatus = useCallback((next: LollipopCheckStatus) => {
    status.current = next.status;
    setCheck(next);
  }, []);

  const prepare = useEffectEvent(async () => {
    const own = ++attempt.current;
    if (loginUri === undefined) {
      return;
    }
    const state = getState();
    const keyTag = O.toUndefined(lollipopKeyTagSelector(state));
    if (keyTag === undefined || O.isNone(lollipopPublicKeySelector(state))) {
      trackLollipopIdpLoginFailure("Missing key tag while trying to login with lollipop");
      setSource({ uri: loginUri });
      return;
    }
    const key = await handleRegenerateKey(keyTag, isMixpanelEnabled(state), dispatch);
    if (own !== attempt.current) {
      return;
    }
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
    void prepare();
    return () => {
      attempt.current++;
    };
  }, []);

  const verify = async (url: string, samlRequest: string) => {
    const own = attempt.current;
    const publicKey = lollipopPublicKeySelector(getState());
    setSource(undefined);
    if (O.isNone(publicKey)) {
      return;
    }
    const isTrusted = await verifyLollipopSamlRequestTask(url, samlRequest, publicKey.value).then(
      () => true,
      () => false
    );
    if (own !== attempt.current) {
      return;
    }
    setStatus({ status: isTrusted ? "trusted" : "untrusted", url });
    if (isTrusted) {
      setSource({ uri: url });
    } else {
      onLollipopCheckFailure();
    }
  };

  return {
    lollipopCheckStatus,
    webviewSource,
    retryLollipopLogin: () => {
      setStatus({ status: "none" });
      setSource(undefined);
      void prepare();
    },
    shouldBlockUrlNavigationWhileCheckingLollipop: (url: string): boolean => {
      const samlRequest = samlRequestOf(url);
      if (samlRequest === undefined) {
        return false;
      }
      const state = getState();
      if (
        status.current === "none" &&
        O.isSome(lollipopKeyTagSelector(state)) &&
        O.isSome(lollipopPublicKeySelector(state))
      ) {
        setStatus({ status: "checking", url });
        void verify(url, samlRequest);
      }
      return status.current === "checking";
    }
  };
};
