import * as O from "fp-ts/Option";
import { rootReducer } from "@/app/root/reducer";
import type { StoredCredential } from "@/features/dorvan/api/credential";
import { DorvanLifecycleState } from "@/features/dorvan/store/dorvanActions";
import { selectWalletCategoryFilter } from "./wallet";
import { walletSetCategoryFilter } from "./walletActions";

const held = O.some({ credentialType: "MDL" } as StoredCredential);

it.each([
  ["without an identity", O.none, [held], undefined],
  ["with nothing besides the identity", held, [O.none], undefined],
  ["with a document", held, [held], "other"]
])("a section can be chosen only from two: %s", (_, eid, credentials, expected) => {
  const { features, ...state } = rootReducer(undefined, walletSetCategoryFilter("other"));
  const dorvan = {
    ...features.dorvan,
    lifecycle: DorvanLifecycleState.DORVAN_LIFECYCLE_VALID,
    issuance: { integrityKeyTag: O.some("key") },
    credentials: { eid, credentials }
  };
  expect(selectWalletCategoryFilter({ ...state, features: { ...features, dorvan } })).toBe(
    expected
  );
});
