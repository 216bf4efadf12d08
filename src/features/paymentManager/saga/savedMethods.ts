import { call, select } from "typed-redux-saga";
import { tallixApiUrlPrefix, tallixApiUrlPrefixTest } from "@/app/config";
import { decodedOrThrow } from "@/core/codecs/reporters";
import { createPaymentManagerClient } from "@/features/paymentManager/api/client";
import { getLookUpId } from "@/features/paymentManager/store/lookUp";
import { isTallixTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { withThirdPartyRefreshApiCall } from "@/session/saga/refreshApiCall";
import { walletTokenSelector } from "@/session/store/authentication";

/** Asks for the citizen's saved methods, in a session of its own. Waits for a renewal of the app's session. */
export function* readSavedMethods() {
  const isTest = yield* select(isTallixTestEnabledSelector);
  const client = createPaymentManagerClient(isTest ? tallixApiUrlPrefixTest : tallixApiUrlPrefix);
  const session = decodedOrThrow(
    yield* withThirdPartyRefreshApiCall({
      token: walletTokenSelector,
      ask: walletToken => client.getSession({ walletToken })
    })
  );
  if (session.status !== 200) {
    throw new Error(`No session starts: response status code ${session.status}`);
  }
  const token = session.value.data.sessionToken;
  const lookUpId = yield* select(getLookUpId);
  return yield* call(client.getWalletsV2, { token, lookUpId });
}
