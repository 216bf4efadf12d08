/** What the switch of each payment card shows, by the card's id, beside a list that is read again and again. */
import * as pot from "@/core/pot";
import type { InstrumentDTO, InstrumentStatusEnum } from "./api/instruments";

/** Loading: a change is on its way. */
type InstrumentStatus = pot.Pot<InstrumentStatusEnum | undefined, never>;
export type InstrumentStatuses = Readonly<Record<string, InstrumentStatus>>;

type Instruments = ReadonlyArray<InstrumentDTO>;

const none: InstrumentStatus = pot.some(undefined);

export const statusOf = (statuses: InstrumentStatuses, idWallet: string): InstrumentStatus =>
  statuses[idWallet] ?? none;

export const isChanging = (statuses: InstrumentStatuses, idWallet: string) =>
  pot.isLoading(statusOf(statuses, idWallet));
export const isAnyChanging = (statuses: InstrumentStatuses) =>
  Object.values(statuses).some(pot.isLoading);

/**
 * The list knows nothing of changes on their way. A card that was only just linked may be missing in it; one that
 * it held before is linked no more.
 */
export const refreshed = (
  statuses: InstrumentStatuses,
  listed: Instruments,
  listedBefore: Instruments
): InstrumentStatuses => {
  const held = Object.entries(statuses);
  const known = new Set(listedBefore.map(({ idWallet }) => idWallet));
  return Object.fromEntries([
    ...held.filter(([idWallet]) => !known.has(idWallet)),
    ...listed.flatMap(({ idWallet, status }) =>
      idWallet === undefined ? [] : [[idWallet, pot.some(status)] as const]
    ),
    ...held.filter(([, status]) => pot.isLoading(status))
  ]);
};

export const changing = (statuses: InstrumentStatuses, idWallet: string): InstrumentStatuses => ({
  ...statuses,
  [idWallet]: pot.toLoading(statusOf(statuses, idWallet))
});

/** Without a new status, the former holds. */
export const changed = (
  statuses: InstrumentStatuses,
  idWallet: string,
  status = pot.toUndefined(statusOf(statuses, idWallet))
): InstrumentStatuses => ({ ...statuses, [idWallet]: pot.some(status) });
