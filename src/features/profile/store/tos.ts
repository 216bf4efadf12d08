/*
 * Picks the address and version of the terms of service from the backend's configuration, or from
 * built-in values while there is none.
 */
import { createSelector } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import { privacyUrl } from "@/app/config";
import { configSelector } from "@/app/status/store/backendStatus";

export interface TosConfig {
  readonly tos_url: string;
  readonly tos_version: number;
}

/**
 * Lets readers of the selector always get an address and a version, without handling an absent
 * configuration themselves.
 */
const builtIn: TosConfig = { tos_url: privacyUrl, tos_version: 4.91 };

/** The terms of service in force. */
export const tosConfigSelector = createSelector(
  configSelector,
  (config): TosConfig => (O.isSome(config) ? config.value.tos : builtIn)
);
