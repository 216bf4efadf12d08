/**
 * How a stored root entry of any earlier version becomes one of today. Each step takes the whole stored
 * state, and makes a member that is missing: none is a reason to lose the rest.
 */

import * as O from "fp-ts/Option";
import type { PersistConfig, StoredRecord } from "@/app/store/persistence";
import { isRecord } from "@/core/collections";
import * as pot from "@/core/pot";
import { remoteUndefined } from "@/core/remoteValue";
import { getInitialState as newInstallation } from "@/features/notifications/store/installation";
import { initialLollipopState } from "@/session/store/lollipop";

const asRecord = (value: unknown): StoredRecord => (isRecord(value) ? value : {});

/** The state with the member at the path changed; parents that are missing are made. */
const update = (
  state: StoredRecord,
  [member, ...rest]: ReadonlyArray<string>,
  by: (value: unknown) => unknown
): StoredRecord =>
  member === undefined
    ? state
    : {
        ...state,
        [member]: rest.length === 0 ? by(state[member]) : update(asRecord(state[member]), rest, by)
      };

const set = (path: string, value: unknown) => (state: StoredRecord) =>
  update(state, path.split("/"), () => value);

const addIfMissing = (path: string, value: unknown) => (state: StoredRecord) =>
  update(state, path.split("/"), old => old ?? value);

const remove = (path: string) => (state: StoredRecord) => {
  const members = path.split("/");
  const last = members.pop() ?? "";
  const drop = (parent: unknown) => {
    const { [last]: _, ...rest } = asRecord(parent);
    return rest;
  };
  return members.length === 0 ? drop(state) : update(state, members, drop);
};

const organizationsByCode = (state: StoredRecord) =>
  update(state, ["entities", "organizations"], old => {
    const nameByFiscalCode = asRecord(old);
    return {
      nameByFiscalCode,
      all: Object.entries(nameByFiscalCode).map(([fiscalCode, name]) => ({ fiscalCode, name }))
    };
  });

const keyTagAsOption = (state: StoredRecord): StoredRecord => {
  const keyTag = asRecord(state.lollipop).keyTag;
  return typeof keyTag === "string"
    ? {
        ...state,
        lollipop: { ...initialLollipopState, keyTag: keyTag === "" ? O.none : O.some(keyTag) }
      }
    : state;
};

export const ROOT_VERSION = 37;

export const rootMigrations: NonNullable<PersistConfig["migrations"]> = {
  0: state => update(state, ["notifications", "installation"], newInstallation),
  1: set("entities", {}),
  2: addIfMissing("entities/messages/idsByServiceId", {}),
  3: organizationsByCode,
  4: addIfMissing("persistedPreferences/isTallixTestEnabled", false),
  5: state =>
    update(state, ["onboarding"], old => ({
      isFingerprintAcknowledged: asRecord(old).isFingerprintAcknowledged
    })),
  6: state =>
    update(state, ["entities", "organizations"], old => ({
      nameByFiscalCode: asRecord(old).nameByFiscalCode ?? {},
      all: asRecord(old).all ?? []
    })),
  7: set("entities/services/byId", {}),
  8: set("content/servicesMetadata", {}),
  9: set("content/servicesByScope", pot.none),
  10: set("entities/messages", {}),
  11: set("persistedPreferences/isCustomEmailChannelEnabled", pot.none),
  12: set("debug", { isDebugModeEnabled: false }),
  13: set("content/idpTextData", pot.none),
  14: state =>
    update(state, ["content"], old => {
      const { municipality } = asRecord(old);
      return {
        ...(municipality === undefined ? {} : { municipality }),
        contextualHelp: pot.none,
        idps: remoteUndefined
      };
    }),
  15: set("persistedPreferences/isMixpanelEnabled", null),
  16: set("content/idps", remoteUndefined),
  17: remove("notifications/installation/registeredToken"),
  18: remove("content/servicesMetadata"),
  19: set("features", { mvl: { preferences: { showAlertForAttachments: true } } }),
  20: set("installation/appVersionHistory", []),
  21: set("lollipop", initialLollipopState),
  22: keyTagAsOption,
  23: remove("persistedPreferences/isExperimentalFeaturesEnabled"),
  24: addIfMissing("features/payments/history/archive", []),
  25: set("persistedPreferences/isNewWalletSectionEnabled", false),
  26: set("features/wallet/preferences/shouldShowPaymentsRedirectBanner", true),
  27: set("persistedPreferences/isDorvanTestEnabled", false),
  28: set("features/payments/home/shouldShowAddMethodsBanner", true),
  29: addIfMissing("features/wallet/placeholders", {}),
  30: set("persistedPreferences/isNewHomeSectionEnabled", false),
  31: remove("userMetadata"),
  32: remove("persistedPreferences/isNewHomeSectionEnabled"),
  33: remove("persistedPreferences/isDorvanTestEnabled"),
  34: remove("persistedPreferences/isNewScanSectionEnabled"),
  35: set("persistedPreferences/isNewScanSectionEnabled", false),
  36: remove("persistedPreferences/isNewScanSectionEnabled"),
  // the notifications have an entry of their own from here on; what they hold stays
  37: addIfMissing("notifications", {})
};
