/** The banks by their codes, with name and logo. */
import { createSelector } from "@reduxjs/toolkit";
import { type Abi, type AbiListResponse, bankLogoUrl } from "@/api/content/banks";
import type { GlobalState } from "@/app/root/state";
import { remoteLoadedBy } from "@/app/store/loaded";
import { asyncAction } from "@/core/actions";
import { getValueOrElse, isReady, type RemoteValue, remoteReady } from "@/core/remoteValue";

export const loadAbi = asyncAction("WALLET_LOAD_ABI")<void, AbiListResponse, Error>();

/** by code */
export type Banks = Readonly<Record<string, Abi>>;
export type AbiState = RemoteValue<Banks, Error>;

const byCode = ({ data = [] }: AbiListResponse): Banks =>
  Object.fromEntries(data.flatMap(bank => (bank.abi === undefined ? [] : [[bank.abi, bank]])));

export const abiReducer = remoteLoadedBy(loadAbi, { read: byCode });

/** The logos are those of the content repository, whatever its list says. */
export const abiSelector = createSelector(
  ({ wallet }: GlobalState) => wallet.abi,
  (banks): AbiState =>
    isReady(banks)
      ? remoteReady(
          Object.fromEntries(
            Object.entries(banks.value).map(([code, bank]) => [
              code,
              { ...bank, logoUrl: code && bankLogoUrl(code) }
            ])
          )
        )
      : banks
);

const none: Banks = {};

/** None while they aren't known. */
export const knownBanksSelector = (state: GlobalState): Banks =>
  getValueOrElse(abiSelector(state), none);

/** In no order. */
export const abiListSelector = createSelector(knownBanksSelector, banks => Object.values(banks));
