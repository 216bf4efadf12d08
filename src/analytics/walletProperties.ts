/** What the national credential wallet holds, as the analytics properties tell it. */
import * as O from "fp-ts/Option";
import type { GlobalState } from "@/app/root/state";
import { CredentialType } from "@/features/dorvan/api/credential";
import { dorvanCredentialByTypeSelector } from "@/features/dorvan/store/credentials";

export const walletProperties = (state: GlobalState) => {
  const isHeld = (type: CredentialType) => O.isSome(dorvanCredentialByTypeSelector(type)(state));
  const validity = (type: CredentialType) => (isHeld(type) ? "valid" : "not_available");
  return {
    DORVAN_STATUS_V2: isHeld(CredentialType.PID) ? "L2" : "not_active",
    DORVAN_ID_V2: validity(CredentialType.PID),
    DORVAN_PG_V2: validity(CredentialType.DRIVING_LICENSE),
    DORVAN_TS_V2: validity(CredentialType.EUROPEAN_HEALTH_INSURANCE_CARD),
    DORVAN_CED_V2: validity(CredentialType.EUROPEAN_DISABILITY_CARD)
  };
};
