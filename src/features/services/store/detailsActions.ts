import type { ServicePreference, ServicePublic } from "@/api/backend/services";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";

/** The app's view of the backend's `ServicePreference`. */
export interface ServicePreferenceValue {
  readonly inbox: boolean;
  readonly push: boolean;
  readonly email: boolean;
  readonly can_access_message_read_status: boolean;
  /** sent back unchanged with a write */
  readonly settings_version: ServicePreference["settings_version"];
}

export type ServicePreferenceResponse =
  | { readonly id: string; readonly kind: "success"; readonly value: ServicePreferenceValue }
  | {
      readonly id: string;
      readonly kind: "conflictingVersion" | "notFound" | "tooManyRequests";
    };

type ServicePreferenceFailure = NetworkError & { readonly id: string };

export const loadServiceDetail = asyncAction("LOAD_SERVICE_DETAIL")<
  string,
  ServicePublic,
  { readonly service_id: string; readonly error: Error }
>();

/** Of a service that was withdrawn, or never was. */
export const noSuchService = new Error("response status 404");

export const loadServicePreference = asyncAction("SERVICE_PREFERENCE")<
  string,
  ServicePreferenceResponse,
  ServicePreferenceFailure
>();

interface ServicePreferenceUpdate extends ServicePreferenceValue {
  readonly id: string;
  /** who asks has words of their own for a failure */
  readonly isToldElsewhere?: boolean;
}

export const upsertServicePreference = asyncAction("SERVICE_PREFERENCE_UPSERT")<
  ServicePreferenceUpdate,
  ServicePreferenceResponse,
  ServicePreferenceFailure
>();
