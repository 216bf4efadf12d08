import { dorvanGoogleCloudProjectNumber } from "@/app/config";
import { isDevEnv } from "@/app/config/environment";
import { hardwareKeys } from "@/platform/hardwareKeys.native";
import { decodeAssertion, notPrepared, onlyOn } from "@/platform/integrityAnswers";
import { os } from "@/platform/os";
import type { AppIntegrity } from "@/platform/types";

// loading it fails in a build that lacks its native side
const service = () => import("@expo/app-integrity");

const codeOf = (error: unknown) => String(Object(error).code);

/** Until the service forgets it, which shows only when a token is asked for. */
let isPrepared = false;

const prepare = async (cloudProjectNumber: string) => {
  if (!isPrepared) {
    const { prepareIntegrityTokenProviderAsync } = await service();
    await prepareIntegrityTokenProviderAsync(cloudProjectNumber);
    isPrepared = true;
  }
};

/** An outdated service isn't missing: it will update itself. */
const MISSING_SERVICE = /_(?:API_NOT_AVAILABLE|PLAY_(?:SERVICES|STORE)_NOT_FOUND)$/;

const withKey = async <T>(answer: Promise<T>): Promise<T> => {
  try {
    return await answer;
  } catch (error) {
    throw codeOf(error) === "ERR_APP_INTEGRITY_INVALID_KEY"
      ? Object.assign(new Error("There is no such key", { cause: error }), {
          code: "KEY_NOT_FOUND"
        })
      : error;
  }
};

const requestToken = async (requestHash: string) => {
  if (!isPrepared) {
    throw notPrepared();
  }
  try {
    return await (await service()).requestIntegrityCheckAsync(requestHash);
  } catch (error) {
    if (codeOf(error) !== "ERR_APP_INTEGRITY_PROVIDER_INVALID") {
      throw error;
    }
    isPrepared = false;
    throw notPrepared(error);
  }
};

/** Google vouches only for projects that it knows: a debug build goes on with an empty text. */
const requestTokenIfPossible = async (requestHash: string) => {
  try {
    await prepare(dorvanGoogleCloudProjectNumber ?? "");
    return await requestToken(requestHash);
  } catch {
    return "";
  }
};

export const appIntegrity: AppIntegrity = {
  generateHardwareKey: onlyOn("ios", async () => (await service()).generateKeyAsync()),
  isAttestationServiceAvailable: onlyOn("ios", async () => (await service()).isSupported),
  getAttestation: async (challenge, key) =>
    os.isIos
      ? withKey((await service()).attestKeyAsync(key, challenge))
      : (await hardwareKeys.generateAttested(key, challenge)).join(","),
  generateHardwareSignatureWithAssertion: onlyOn("ios", async (clientData, keyId) =>
    withKey((await service()).generateAssertionAsync(keyId, clientData))
  ),
  decodeAssertion,
  // shows only when the service is asked for something; a debug build does without it
  isPlayServicesAvailable: onlyOn("android", () =>
    prepare(dorvanGoogleCloudProjectNumber ?? "").then(
      () => true,
      error => isDevEnv || !MISSING_SERVICE.test(codeOf(error))
    )
  ),
  prepareIntegrityToken: onlyOn("android", prepare),
  requestIntegrityToken: onlyOn("android", isDevEnv ? requestTokenIfPossible : requestToken)
};
