/** How screens reach the machine that brings the citizen's identity into the wallet. */
import { useSelector } from "@xstate/react";
import * as O from "fp-ts/Option";
import { createContext, use } from "react";
import type { ActorRefFrom, SnapshotFrom } from "xstate";
import { DorvanTags } from "./issuanceTags";
import type { dorvanEidIssuanceMachine, IdentificationContext } from "./machine/eidIssuanceMachine";

type Machine = typeof dorvanEidIssuanceMachine;
type Snapshot = SnapshotFrom<Machine>;

export const DorvanEidIssuanceMachineContext = createContext<ActorRefFrom<Machine> | undefined>(
  undefined
);

/** to raise events: `useEidIssuance().send({ type: "start" })` */
export const useEidIssuance = (): ActorRefFrom<Machine> => {
  const actor = use(DorvanEidIssuanceMachineContext);
  if (actor === undefined) {
    throw new Error("The machine runs beneath the wallet's stack only");
  }
  return actor;
};

export const useEidIssuanceSelector = <T>(select: (snapshot: Snapshot) => T): T =>
  useSelector(useEidIssuance(), select);

export const selectEidOption = ({ context }: Snapshot) => O.fromNullable(context.eid);
export const selectFailureOption = ({ context }: Snapshot) => O.fromNullable(context.failure);
export const selectIdentification = ({ context }: Snapshot) => context.identification;
/** "" without one */
export const selectCiePin = ({ context: { identification } }: Snapshot) =>
  identification?.mode === "ciePin" ? identification.pin : "";
export const selectCieAuthUrlOption = ({ context }: Snapshot) =>
  O.fromNullable(context.cieAuthContext?.authUrl);
/** The card's provider waits for it, at the address of `selectCieAuthUrlOption`. */
export const selectIsReadingCieCard = (snapshot: Snapshot) =>
  snapshot.matches({ UserIdentification: { CiePin: "ReadingCieCard" } });
/** The wallet's identity has expired, and is renewed on the way to this document. */
export const selectWantedDocument = ({ context }: Snapshot) => context.wantedDocument;
export const selectIsLoading = (snapshot: Snapshot) => snapshot.hasTag(DorvanTags.Loading);
/** The citizen reads the terms, or what follows their acceptance is under way. */
export const selectIsAtTerms = (snapshot: Snapshot) =>
  snapshot.matches("TosAcceptance") ||
  snapshot.matches("WalletInstanceCreation") ||
  snapshot.matches("WalletInstanceAttestationObtainment");
const isRequestBy = (mode: IdentificationContext["mode"]) => (snapshot: Snapshot) =>
  snapshot.context.identification?.mode === mode &&
  snapshot.context.earlier === undefined &&
  snapshot.matches({ Issuance: "RequestingEid" });
/** The citizen is asked by the card's own app. */
export const selectIsCieIdEidRequest = isRequestBy("cieId");
/** The citizen is asked by their provider, in the phone's browser. */
export const selectIsSpidEidRequest = isRequestBy("spid");
/** The citizen has identified themselves, or is about to, and the wallet doesn't hold the identity yet. */
export const selectIsIssuing = (snapshot: Snapshot) =>
  snapshot.matches("Issuance") || snapshot.matches("Storing");
export const selectIsDisplayingPreview = (snapshot: Snapshot) =>
  snapshot.matches({ Issuance: "DisplayingPreview" });
