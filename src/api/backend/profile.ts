/** How the backend describes the citizen's profile. */
import * as t from "io-ts";
import { DateFromString } from "@/core/codecs/dates";
import { Integer } from "@/core/codecs/numbers";
import { dictionary, enumeration, flag, list, record } from "@/core/codecs/records";
import { EmailString, FiscalCode, Semver } from "@/core/codecs/strings";
import { PreferredLanguage } from "@/i18n/preferredLanguage";

export const ServicesPreferencesModeEnum = {
  /** the citizen has not chosen yet */
  LEGACY: "LEGACY",
  /** every service may write unless it was switched off */
  AUTO: "AUTO",
  /** only services that were switched on may write */
  MANUAL: "MANUAL"
} as const;
export const ServicesPreferencesMode = enumeration(
  "ServicesPreferencesMode",
  ServicesPreferencesModeEnum
);
export type ServicesPreferencesMode = t.TypeOf<typeof ServicesPreferencesMode>;

export const ReminderStatusEnum = { ENABLED: "ENABLED", DISABLED: "DISABLED" } as const;
export const ReminderStatus = enumeration("ReminderStatus", ReminderStatusEnum);
export type ReminderStatus = t.TypeOf<typeof ReminderStatus>;

export const PushNotificationsContentTypeEnum = { FULL: "FULL", ANONYMOUS: "ANONYMOUS" } as const;
export const PushNotificationsContentType = enumeration(
  "PushNotificationsContentType",
  PushNotificationsContentTypeEnum
);
export type PushNotificationsContentType = t.TypeOf<typeof PushNotificationsContentType>;

export const AppVersion = Semver;
export type AppVersion = Semver;

export const PreferredLanguages = list(PreferredLanguage);
export const BlockedInboxOrChannels = dictionary(list(t.string));

export const ServicePreferencesSettings = record("ServicePreferencesSettings", {
  mode: ServicesPreferencesMode
});

export const InitializedProfile = record(
  "InitializedProfile",
  {
    is_inbox_enabled: t.boolean,
    is_email_enabled: t.boolean,
    is_webhook_enabled: t.boolean,
    family_name: t.string,
    fiscal_code: FiscalCode,
    has_profile: flag,
    name: t.string,
    service_preferences_settings: ServicePreferencesSettings,
    version: Integer,
    is_email_already_taken: flag
  },
  {
    accepted_tos_version: t.number,
    email: EmailString,
    blocked_inbox_or_channels: BlockedInboxOrChannels,
    preferred_languages: PreferredLanguages,
    is_email_validated: t.boolean,
    reminder_status: ReminderStatus,
    push_notifications_content_type: PushNotificationsContentType,
    last_app_version: AppVersion,
    spid_email: EmailString,
    date_of_birth: DateFromString
  }
);
export type InitializedProfile = t.TypeOf<typeof InitializedProfile>;

export const ExtendedProfile = record(
  "ExtendedProfile",
  {
    service_preferences_settings: ServicePreferencesSettings,
    is_inbox_enabled: t.boolean,
    is_webhook_enabled: t.boolean,
    is_email_enabled: t.boolean,
    is_email_validated: t.boolean,
    is_email_already_taken: flag,
    version: Integer,
    is_test_profile: flag
  },
  {
    email: EmailString,
    blocked_inbox_or_channels: BlockedInboxOrChannels,
    preferred_languages: PreferredLanguages,
    accepted_tos_version: t.number,
    reminder_status: ReminderStatus,
    last_app_version: AppVersion,
    push_notifications_content_type: PushNotificationsContentType
  }
);
export type ExtendedProfile = t.TypeOf<typeof ExtendedProfile>;

export const UserMetadata = record("UserMetadata", { version: t.number, metadata: t.string });
export type UserMetadata = t.TypeOf<typeof UserMetadata>;
