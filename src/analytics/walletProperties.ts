/** What the national credential wallet holds, as the analytics properties tell it. */
import * as O from "fp-ts/Option";
import type { GlobalState } from "@/app/root/state";
import { isRecord } from "@/core/collections";

export const walletProperties = (state: GlobalState) => {
  const { eid, credentials } = state.features.dorvan.credentials;
  const types = new Set(
    credentials.flatMap(credential =>
      O.isSome(credential) && isRecord(credential.value) ? [credential.value.credentialType] : []
    )
  );
  const validity = (isHeld: boolean) => (isHeld ? "valid" : "not_available");
  return {
    DORVAN_STATUS_V2: O.isSome(eid) ? "L2" : "not_active",
    DORVAN_ID_V2: validity(O.isSome(eid)),
    DORVAN_PG_V2: validity(types.has("MDL")),
    DORVAN_TS_V2: validity(types.has("EuropeanHealthInsuranceCard")),
    DORVAN_CED_V2: validity(types.has("EuropeanDisabilityCard"))
  };
};
