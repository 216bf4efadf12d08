/** What the provider says of a consent, and what the app's backend says of those already given. */
import * as t from "io-ts";
import { UTCISODateFromString } from "@/core/codecs/dates";
import { list, record } from "@/core/codecs/records";

const Link = record("Link", { href: t.string });

/** What another body's site wants to know of the citizen. */
export const ConsentData = record("ConsentData", {
  /** Either may be relative to the provider's origin. */
  _links: record("ConsentLinks", { abort: Link, consent: Link }),
  service_id: t.string,
  redirect: record("ConsentSite", {}, { display_name: t.string }),
  type: t.string,
  user_metadata: list(record("Claim", {}, { name: t.string, display_name: t.string }))
});
export type ConsentData = t.TypeOf<typeof ConsentData>;

export const ConsentRedirect = record(
  "ConsentRedirect",
  {},
  { uri: t.string, display_name: t.string }
);

/** One access to another body's site. */
export const Consent = record(
  "Consent",
  { id: t.string, service_id: t.string, timestamp: UTCISODateFromString },
  { redirect: ConsentRedirect }
);
export type Consent = t.TypeOf<typeof Consent>;

export const ConsentsResponseDTO = record(
  "ConsentsResponseDTO",
  { items: list(Consent) },
  /** asks for the next page; the last one has none */
  { continuationToken: t.string }
);
export type ConsentsResponseDTO = t.TypeOf<typeof ConsentsResponseDTO>;
