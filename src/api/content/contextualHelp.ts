/** The help of each screen, and how to reach each identity provider's help desk, in two languages. */
import * as t from "io-ts";
import { closedRecord, list } from "@/core/codecs/records";

export const Idp = closedRecord(
  "Idp",
  {
    description: t.string,
    phone: t.string,
    web_site: t.string,
    recover_password: t.string
  },
  {
    email: t.string,
    helpdesk_form: t.string,
    phone_international: t.string,
    recover_username: t.string,
    recover_emergency_code: t.string
  }
);
export type Idp = t.TypeOf<typeof Idp>;

export const IdpData = closedRecord(
  "IdpData",
  {},
  {
    arubaid: Idp,
    ehtid: Idp,
    infocamereid: Idp,
    infocertid: Idp,
    intesiid: Idp,
    lepidaid: Idp,
    namirialid: Idp,
    posteid: Idp,
    sielteid: Idp,
    spiditalia: Idp,
    teamsystemid: Idp,
    timid: Idp,
    cie: Idp,
    test: Idp
  }
);
export type IdpData = t.TypeOf<typeof IdpData>;

export const Faq = closedRecord("Faq", { title: t.string, body: t.string });
export type Faq = t.TypeOf<typeof Faq>;

export const ScreenCHData = closedRecord(
  "ScreenCHData",
  { route_name: t.string, title: t.string, content: t.string },
  { faqs: list(Faq) }
);
export type ScreenCHData = t.TypeOf<typeof ScreenCHData>;

export const ScreensCHData = list(ScreenCHData);

export const ContextualHelpData = closedRecord("ContextualHelpData", {
  idps: IdpData,
  screens: ScreensCHData
});
export type ContextualHelpData = t.TypeOf<typeof ContextualHelpData>;

export const ContextualHelp = closedRecord("ContextualHelp", {
  version: t.number,
  it: ContextualHelpData,
  en: ContextualHelpData
});
export type ContextualHelp = t.TypeOf<typeof ContextualHelp>;
