/** What proves to the wallet's provider that the app and the phone's hardware key are genuine. */
import { sha256 } from "@noble/hashes/sha2";
import { bytesToHex } from "@noble/hashes/utils";
import { dorvanGoogleCloudProjectNumber } from "@/app/config";
import { fromBase64, toBase64 } from "@/core/base64";
import { toDer } from "@/core/signing/der";
import { patiently } from "@/core/timers";
import { IntegrityServiceMissingError } from "@/features/dorvan/issuanceFailures";
import { appIntegrity } from "@/platform/appIntegrity";
import { keyStore } from "@/platform/keyStore";
import { os } from "@/platform/os";
import { random } from "@/platform/random";
import { addPadding, removePadding } from "@/walletProtocol/encodings";
import type { IntegrityContext } from "@/walletProtocol/types";

/** the key to which the wallet's attestation is bound */
export const WIA_KEYTAG = "WIA_KEYTAG";
/** the key to which an issuer's access token is bound */
export const DPOP_KEYTAG = "DPOP_KEYTAG";

const requirePlayServices = async () => {
  if (!(await appIntegrity.isPlayServicesAvailable())) {
    throw new IntegrityServiceMissingError();
  }
};

export const generateIntegrityHardwareKeyTag = async (): Promise<string> => {
  if (os.isIos) {
    return removePadding(await appIntegrity.generateHardwareKey());
  }
  // checked before the registration, which ends the wallet on the citizen's other phone
  await requirePlayServices();
  const tag = random.uuid();
  await keyStore.generate(tag);
  return tag;
};

const prepareIntegrityToken = () =>
  appIntegrity.prepareIntegrityToken(dorvanGoogleCloudProjectNumber ?? "");

export const ensureIntegrityServiceIsReady = async (): Promise<boolean> => {
  if (os.isIos) {
    return appIntegrity.isAttestationServiceAvailable();
  }
  if (!(await appIntegrity.isPlayServicesAvailable())) {
    return false;
  }
  await prepareIntegrityToken();
  return true;
};

const requestIntegrityToken = async (requestHash: string) => {
  try {
    return await appIntegrity.requestIntegrityToken(requestHash);
  } catch (error) {
    if (Object(error).code !== "NOT_PREPARED") {
      throw error;
    }
    // the preparation at the start failed, or has expired since
    await requirePlayServices();
    await prepareIntegrityToken();
    return appIntegrity.requestIntegrityToken(requestHash);
  }
};

const signOnIos = async (clientData: string, keyId: string) =>
  appIntegrity.decodeAssertion(
    await appIntegrity.generateHardwareSignatureWithAssertion(clientData, keyId)
  );

const signOnAndroid = async (clientData: string, keyTag: string) => ({
  signature: toBase64(toDer(fromBase64(await keyStore.sign(clientData, keyTag)))),
  authenticatorData: await requestIntegrityToken(bytesToHex(sha256(clientData)))
});

/** Android may refuse a key for good, as after some system updates. */
export const isIntegrityKeyRefused = (keyTag: string): Promise<boolean> =>
  os.isIos
    ? Promise.resolve(false)
    : patiently(() => keyStore.sign("", keyTag), { tries: 3 }).then(
        () => false,
        () => true
      );

export const getIntegrityContext = (hardwareKeyTag: string): IntegrityContext => {
  // stored without the padding, which iOS wants to see again
  const key = os.isIos ? addPadding(hardwareKeyTag) : hardwareKeyTag;
  return {
    getHardwareKeyTag: () => hardwareKeyTag,
    getAttestation: challenge => appIntegrity.getAttestation(challenge, key),
    getHardwareSignatureWithAuthData: clientData =>
      os.isIos ? signOnIos(clientData, key) : signOnAndroid(clientData, key)
  };
};

export const regenerateCryptoKey = async (keyTag: string): Promise<void> => {
  await keyStore.deleteKey(keyTag).catch(() => undefined);
  await keyStore.generate(keyTag);
};
