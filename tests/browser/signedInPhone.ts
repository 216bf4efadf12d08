/** What the app keeps on a phone whose citizen has logged in and answered all that a first run asks. */
import { createPrivateKey, createPublicKey, generateKeyPairSync } from "node:crypto";
import { type Action, configureStore, Tuple } from "@reduxjs/toolkit";
import type { createControl } from "@/../backends/control";
import { mariaRossi } from "@/../backends/data/citizens";
import { setMixpanelEnabled } from "@/analytics/store/mixpanelActions";
import { UserDataProcessingChoiceEnum } from "@/api/backend/userData";
import { persistedEntries } from "@/app/root/persistedEntries";
import { createPersistor } from "@/app/root/persistor";
import { rootReducer } from "@/app/root/reducer";
import { previousInstallationDataDeleteSuccess } from "@/app/store/installationActions";
import { keyValueStorage } from "@/app/store/persistence";
import { fingerprintAcknowledged } from "@/features/onboarding/store/onboardingActions";
import { setProfileHashedFiscalCode } from "@/features/profile/store/crossSessionsActions";
import { preferenceFingerprintIsEnabledSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import { loadUserDataProcessing } from "@/features/profile/store/userDataProcessingActions";
import { keepPhoneIn } from "@/platform/simulated/phone";
import { setPin } from "@/session/pin";
import { idpSelected, loginSuccess } from "@/session/store/authenticationActions";
import { setFastLoginOptIn, setSecurityAdviceAcknowledged } from "@/session/store/fastLoginActions";
import { lollipopKeyTagSave } from "@/session/store/lollipopActions";

type Texts = Readonly<Record<string, string>>;

export interface PhoneMemory {
  /** of the simulated phone itself */
  readonly sections: Texts;
  /** in its key-value store */
  readonly texts: Texts;
  readonly keyTag: string;
  readonly privateKey: JsonWebKey;
  readonly publicKey: JsonWebKey;
}

const idp = { id: "posteid", name: "Poste ID", logo: "", profileUrl: "" };

const makeKey = () => {
  // read anew: Node can lock up if it exports a new key while it garbage-collects what made it
  const key = createPrivateKey(
    generateKeyPairSync("ec", {
      namedCurve: "P-256",
      publicKeyEncoding: { type: "spki", format: "pem" },
      privateKeyEncoding: { type: "pkcs8", format: "pem" }
    }).privateKey
  );
  return {
    privateKey: key.export({ format: "jwk" }) as JsonWebKey,
    publicKey: createPublicKey(key).export({ format: "jwk" }) as JsonWebKey
  };
};

/** The session is one of this backend's, for a device key of its own. */
export const memoryOfSignedIn = async (
  control: ReturnType<typeof createControl>,
  unlockCode: string,
  changes: ReadonlyArray<Action> = []
): Promise<PhoneMemory> => {
  const keyTag = "device";
  const { privateKey, publicKey } = makeKey();
  const { crv, x, y } = publicKey;
  const token = await control.signIn(mariaRossi, { kty: "EC", crv, x, y });
  const sections = new Map<string, string>();
  const texts = new Map<string, string>();
  keepPhoneIn({
    getItem: key => sections.get(key) ?? null,
    setItem: (key, value) => sections.set(key, value),
    removeItem: key => sections.delete(key)
  });
  const storage = {
    getItem: async (key: string) => texts.get(key),
    setItem: async (key: string, value: string) => texts.set(key, value),
    removeItem: async (key: string) => texts.delete(key)
  };
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
  const persistor = createPersistor(
    store,
    persistedEntries.map(entry =>
      entry.storage === keyValueStorage ? { ...entry, storage } : entry
    )
  );
  await persistor.restored;
  for (const action of [
    previousInstallationDataDeleteSuccess(),
    lollipopKeyTagSave({ keyTag }),
    setFastLoginOptIn({ enabled: true }),
    idpSelected(idp),
    loginSuccess({ token, idp: idp.id }),
    setProfileHashedFiscalCode(mariaRossi),
    setMixpanelEnabled(true),
    fingerprintAcknowledged(),
    preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: false }),
    setSecurityAdviceAcknowledged(true),
    loadUserDataProcessing.success({ choice: UserDataProcessingChoiceEnum.DELETE }),
    ...changes
  ]) {
    store.dispatch(action);
  }
  await setPin(unlockCode);
  await persistor.flush();
  keepPhoneIn(undefined);
  return {
    sections: Object.fromEntries(sections),
    texts: Object.fromEntries(texts),
    keyTag,
    privateKey,
    publicKey
  };
};

/** Runs in the page, before the app does. */
export const fillMemory = ({ sections, texts, keyTag, privateKey, publicKey }: PhoneMemory) => {
  Object.assign(localStorage, sections);
  const curve = { name: "ECDSA", namedCurve: "P-256" };
  const pair = Promise.all([
    crypto.subtle.importKey("jwk", privateKey, curve, false, ["sign"]),
    crypto.subtle.importKey("jwk", publicKey, curve, true, ["verify"])
  ]);
  return pair.then(
    keys =>
      new Promise<void>(resolve => {
        const opening = indexedDB.open("phone", 1);
        opening.onupgradeneeded = () => opening.result.createObjectStore("records");
        opening.onsuccess = () => {
          const transaction = opening.result.transaction("records", "readwrite");
          const records = transaction.objectStore("records");
          records.put({ privateKey: keys[0], publicKey: keys[1] }, `keyStore/${keyTag}`);
          for (const key of Object.keys(texts)) {
            records.put(texts[key], `keyValueStore/${key}`);
          }
          transaction.oncomplete = () => {
            opening.result.close();
            resolve();
          };
        };
      })
  );
};
