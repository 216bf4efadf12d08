/** How screens reach the machine that adds further documents to the wallet. */
import { useSelector } from "@xstate/react";
import * as O from "fp-ts/Option";
import { createContext, use } from "react";
import type { ActorRefFrom, SnapshotFrom } from "xstate";
import { DorvanTags } from "./issuanceTags";
import type { dorvanCredentialIssuanceMachine } from "./machine/credentialIssuanceMachine";

type Machine = typeof dorvanCredentialIssuanceMachine;
type Snapshot = SnapshotFrom<Machine>;

export const DorvanCredentialIssuanceMachineContext = createContext<
  ActorRefFrom<Machine> | undefined
>(undefined);

/** to raise events: `useCredentialIssuance().send({ type: "retry" })` */
export const useCredentialIssuance = (): ActorRefFrom<Machine> => {
  const actor = use(DorvanCredentialIssuanceMachineContext);
  if (actor === undefined) {
    throw new Error("The machine runs beneath the wallet's stack only");
  }
  return actor;
};

export const useCredentialIssuanceSelector = <T>(select: (snapshot: Snapshot) => T): T =>
  useSelector(useCredentialIssuance(), select);

export const selectIsLoading = (snapshot: Snapshot) => snapshot.hasTag(DorvanTags.Loading);
/** The citizen has agreed to the document's issuance. */
export const selectIsIssuing = (snapshot: Snapshot) =>
  snapshot.hasTag(DorvanTags.Issuing) || snapshot.context.hasAgreed === true;
export const selectIsDisplayingPreview = (snapshot: Snapshot) =>
  snapshot.matches("DisplayingCredentialPreview");
export const selectCredentialTypeOption = ({ context }: Snapshot) =>
  O.fromNullable(context.credentialType);
export const selectRequestedCredentialOption = ({ context }: Snapshot) =>
  O.fromNullable(context.requestedCredential);
/** the address of its picture */
export const selectIssuerLogo = ({ context }: Snapshot) =>
  context.issuerConf?.federation_entity.logo_uri;
export const selectCredentialOption = ({ context }: Snapshot) => O.fromNullable(context.credential);
export const selectFailureOption = ({ context }: Snapshot) => O.fromNullable(context.failure);
