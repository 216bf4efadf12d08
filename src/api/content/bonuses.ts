import * as t from "io-ts";
import { UTCISODateFromString } from "@/core/codecs/dates";
import { closedRecord, enumeration, list, record } from "@/core/codecs/records";

export const BonusVisibilityEnum = {
  visible: "visible",
  hidden: "hidden",
  experimental: "experimental"
} as const;
export const BonusVisibility = enumeration("BonusVisibility", BonusVisibilityEnum);

export const BonusUrl = record("BonusUrl", { url: t.string });

export const BonusAvailableContent = closedRecord(
  "BonusAvailableContent",
  { name: t.string, title: t.string, subtitle: t.string, content: t.string },
  { description: t.string, tos_url: t.string, urls: list(BonusUrl) }
);

/** A bonus that the app can offer. */
export const BonusAvailable = closedRecord(
  "BonusAvailable",
  {
    id_type: t.number,
    is_active: t.boolean,
    it: BonusAvailableContent,
    en: BonusAvailableContent,
    valid_from: UTCISODateFromString,
    valid_to: UTCISODateFromString
  },
  {
    service_id: t.string,
    hidden: t.boolean,
    cover: t.string,
    sponsorship_cover: t.string,
    hero_image: t.string,
    sponsorship_description: t.string,
    visibility: BonusVisibility
  }
);
export type BonusAvailable = t.TypeOf<typeof BonusAvailable>;

export const BonusesAvailable = list(BonusAvailable, "BonusesAvailable");
export type BonusesAvailable = t.TypeOf<typeof BonusesAvailable>;
