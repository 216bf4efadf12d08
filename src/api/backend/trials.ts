/** The citizen's part in a pilot programme. */
import type * as t from "io-ts";
import { IsoDateFromString } from "@/core/codecs/dates";
import { enumeration, record } from "@/core/codecs/records";
import { NonEmptyString } from "@/core/codecs/strings";

export const SubscriptionStateEnum = {
  UNSUBSCRIBED: "UNSUBSCRIBED",
  SUBSCRIBED: "SUBSCRIBED",
  ACTIVE: "ACTIVE",
  DISABLED: "DISABLED"
} as const;
export type SubscriptionState = keyof typeof SubscriptionStateEnum;

export const Subscription = record("Subscription", {
  trialId: NonEmptyString,
  state: enumeration("SubscriptionState", SubscriptionStateEnum),
  createdAt: IsoDateFromString
});
export type Subscription = t.TypeOf<typeof Subscription>;
