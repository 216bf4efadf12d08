import * as O from "fp-ts/Option";
import { rootReducer } from "@/app/root/reducer";
import { selectWalletCategoryFilter } from "./wallet";
import { walletSetCategoryFilter } from "./walletActions";

it.each([
  ["without an identity", O.none, [O.some({})], undefined],
  ["with nothing besides the identity", O.some({}), [O.none], undefined],
  ["with a document", O.some({}), [O.some({})], "other"]
])("a section can be chosen only from two: %s", (_, eid, credentials, expected) => {
  const { features, ...state } = rootReducer(undefined, walletSetCategoryFilter("other"));
  const dorvan = {
    ...features.dorvan,
    issuance: { integrityKeyTag: O.some("key") },
    credentials: { eid, credentials }
  };
  expect(selectWalletCategoryFilter({ ...state, features: { ...features, dorvan } })).toBe(
    expected
  );
});
