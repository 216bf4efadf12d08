import { configureStore, Tuple } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import { createPersistor, stateRestored } from "@/app/root/persistor";
import type { GlobalState } from "@/app/root/state";
import { createEncryptedStorage } from "@/app/store/encryptedStorage";
import { toBase64Url } from "@/core/base64";
import type { StoredCredential } from "@/features/dorvan/api/credential";
import { resetPhone } from "@/platform/simulated/phone";
import {
  dorvanCredentialByTypeSelector,
  dorvanCredentialsInitialState,
  dorvanCredentialsPersistConfig,
  dorvanCredentialsReducer
} from "./credentials";
import {
  dorvanCredentialsRemove,
  dorvanCredentialsStatusUpdated,
  dorvanCredentialsStore
} from "./dorvanActions";

const document = (credentialType: string, keyTag = credentialType) =>
  ({ credentialType, keyTag }) as StoredCredential;
const PID = "PersonIdentificationData";
const store = (...documents: ReadonlyArray<StoredCredential>) => dorvanCredentialsStore(documents);
const known = { credentialStatus: "unknown" } as const;

it.each<readonly [string, ReadonlyArray<Parameters<typeof dorvanCredentialsReducer>[1]>, string]>([
  ["an identity alone", [store(document(PID))], `${PID}:`],
  ["nothing without an identity", [store(document("MDL"))], ":"],
  ["both at once", [store(document(PID), document("MDL"))], `${PID}:MDL`],
  [
    "the later of two of a type",
    [store(document(PID), document("A", "1"), document("A", "2"))],
    `${PID}:2`
  ],
  [
    "a new one in the place of the old",
    [store(document(PID), document("A"), document("B")), store(document("A", "new"))],
    `${PID}:new,B`
  ],
  [
    "all documents under a new identity",
    [store(document(PID), document("A")), store(document(PID, "new"))],
    "new:A"
  ],
  [
    "what isn't removed; the identity never is",
    [
      store(document(PID), document("A"), document("B")),
      dorvanCredentialsRemove(document("A")),
      dorvanCredentialsRemove(document(PID))
    ],
    `${PID}:B`
  ],
  [
    "the status of the same document only",
    [
      store(document(PID), document("A", "new"), document("B")),
      dorvanCredentialsStatusUpdated(
        ["old", "B", "gone"].map(keyTag => ({ keyTag, storedStatusAttestation: known }))
      )
    ],
    `${PID}:new,B unknown`
  ]
])("the wallet holds %s", (_, actions, expected) => {
  const { eid, credentials } = actions.reduce(
    dorvanCredentialsReducer,
    dorvanCredentialsInitialState
  );
  const held = credentials.map(each =>
    O.isSome(each)
      ? [each.value.keyTag, each.value.storedStatusAttestation?.credentialStatus]
          .filter(Boolean)
          .join(" ")
      : "none"
  );
  expect(`${O.isSome(eid) ? eid.value.keyTag : ""}:${held.join(",")}`).toBe(expected);
});

it("a type that nobody issues, such as a link may name, is not held", () => {
  const state = { features: { dorvan: { credentials: dorvanCredentialsInitialState } } };
  for (const type of [PID, "MDL", "constructor"]) {
    expect(dorvanCredentialByTypeSelector(type)(state as GlobalState)).toEqual(O.none);
  }
});

describe("an entry of a former version", () => {
  beforeEach(resetPhone);

  const launch = async (entry: object) => {
    await createEncryptedStorage().setItem("persist:dorvanCredentials", JSON.stringify(entry));
    const initial = { credentials: dorvanCredentialsInitialState };
    const app = configureStore({
      middleware: () => new Tuple(),
      reducer: (state: typeof initial = initial, action) =>
        stateRestored.match(action) ? (action.payload as typeof initial) : state
    });
    const config = { ...dorvanCredentialsPersistConfig, path: ["credentials"] };
    await createPersistor(app, [config]).restored;
    return app.getState().credentials;
  };

  const base64 = (value: unknown) => toBase64Url(new TextEncoder().encode(JSON.stringify(value)));
  const sdJwt = (...disclosures: ReadonlyArray<unknown>) => {
    const header = { typ: "vc+sd-jwt", alg: "ES256" };
    const payload = {
      iss: "https://issuer.example",
      sub: "holder",
      exp: 1_900_000_000,
      _sd_alg: "sha-256",
      status: { status_attestation: { credential_hash_alg: "sha-256" } },
      cnf: { jwk: { kty: "EC" } },
      vct: "MDL",
      _sd: []
    };
    return [`${base64(header)}.${base64(payload)}.AA`, ...disclosures.map(base64)].join("~");
  };
  const expiration = "2030-03-17T17:46:40.000Z";

  it.each([
    [undefined, { expiration, issuedAt: "2023-11-14T22:13:20.000Z" }, "forgotten"],
    [0, { expiration, issuedAt: "2023-11-14T22:13:20.000Z" }, "known"],
    [1, undefined, "known"]
  ])(
    "of version %s gains what it lacks; one that can't be read costs the others nothing",
    async (version, jwt, status) => {
      const issued = { ...document(PID), credential: sdJwt(["s", "iat", 1_700_000_000]) };
      const stored = (each: object) => O.some({ ...each, storedStatusAttestation: "known" });
      const { eid, credentials } = await launch({
        eid: stored(issued),
        credentials: [
          O.none,
          stored({ ...document("A"), credential: "mdoc" }),
          stored({ ...document("B"), credential: sdJwt(["s", "iat", "ieri"]) })
        ],
        ...(version !== undefined && { _persist: { version } })
      });
      const rest = status === "known" ? { storedStatusAttestation: "known" } : {};
      const has = (each: object, times: object) =>
        O.some({ ...each, ...rest, ...(jwt && { jwt: times }) });
      expect(eid).toEqual(has(issued, jwt ?? {}));
      expect(credentials).toEqual([
        O.none,
        has({ ...document("A"), credential: "mdoc" }, {}),
        has({ ...document("B"), credential: sdJwt(["s", "iat", "ieri"]) }, { expiration })
      ]);
    }
  );
});
