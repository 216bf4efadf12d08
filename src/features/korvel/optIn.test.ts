import * as O from "fp-ts/Option";
import type { GlobalState } from "@/app/root/state";
import type { CTAS } from "@/navigation/links/callsToAction";
import { extractKorvelOptInMessageInfoIfAvailable } from "./optIn";

const toService = { text: "Go", action: "zelvoit://services/service-detail?serviceId=s" };
const elsewhere = { text: "Go", action: "zelvoit://main/wallet" };
const config = { korvel: { optInServiceId: "opt-in" } };
const no = [false, false, false];

it.each<[string, CTAS | undefined, string, O.Option<object>, ReadonlyArray<boolean>]>([
  [
    "the first leads there",
    { cta_1: toService },
    "opt-in",
    O.some({ config }),
    [true, false, true]
  ],
  [
    "the second does",
    { cta_1: elsewhere, cta_2: toService },
    "opt-in",
    O.some({ config }),
    [false, true, true]
  ],
  ["none does", { cta_1: elsewhere }, "opt-in", O.some({ config }), no],
  ["there is none", undefined, "opt-in", O.some({ config }), no],
  ["another service", { cta_1: toService }, "other", O.some({ config }), no],
  ["no document yet", { cta_1: toService }, "opt-in", O.none, no]
])(
  "an offer of legal notifications is known by its buttons: %s",
  (_, ctas, id, status, expected) => {
    const state = { backendStatus: { status } } as unknown as GlobalState; // no other branch is read
    const info = extractKorvelOptInMessageInfoIfAvailable(ctas, id, state);
    expect([
      info.cta1LinksToKorvelService,
      info.cta2LinksToKorvelService,
      info.isKorvelOptInMessage
    ]).toEqual(expected);
  }
);
