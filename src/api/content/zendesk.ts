/** The support desk's configuration. */
import * as t from "io-ts";
import { closedRecord, dictionary, list, record } from "@/core/codecs/records";

const category = { value: t.string, description: dictionary(t.string) };

export const ZendeskSubCategory = record("ZendeskSubCategory", category);
export type ZendeskSubCategory = t.TypeOf<typeof ZendeskSubCategory>;
export const ZendeskSubCategories = record("ZendeskSubCategories", {
  id: t.string,
  subCategories: list(ZendeskSubCategory)
});
export const ZendeskCategory = record("ZendeskCategory", category, {
  zendeskSubCategories: ZendeskSubCategories
});
export type ZendeskCategory = t.TypeOf<typeof ZendeskCategory>;

export const ZendeskCategories = record("ZendeskCategories", {
  id: t.string,
  categories: list(ZendeskCategory)
});

export const Zendesk = closedRecord(
  "Zendesk",
  { panicMode: t.boolean },
  { zendeskCategories: ZendeskCategories }
);
export type Zendesk = t.TypeOf<typeof Zendesk>;
