import * as O from "fp-ts/Option";
import { getIntentAddress, getIntentFallbackUrl } from "./intents";

test.each([
  [
    "intent://id#Intent;S.browser_fallback_url=https%3A%2F%2Fid.example%2F%3Fa%3D1;end",
    "https://id.example/?a=1"
  ],
  [
    "INTENT://id#Intent;S.browser_fallback_url=https://id.example/?a=%26b;end;x",
    "https://id.example/?a=%26b"
  ],
  ["intent://id#Intent;S.browser_fallback_url=https://id.example", undefined],
  ["intent://id#Intent;S.browser_fallback_url=%;end", undefined],
  ["intent://id#Intent;end", undefined],
  ["https://id.example/?S.browser_fallback_url=https://id.example;end", undefined]
])("without the app, %s leads to %s", (link, address) => {
  expect(getIntentFallbackUrl(link)).toEqual(O.fromNullable(address));
});

test.each([
  ["intent://pay?id=1#Intent;package=it.bank;scheme=bankapp;end", "bankapp://pay?id=1"],
  ["intent:#Intent;scheme=bankapp;end", "bankapp:"],
  ["intent://pay#Intent;package=it.bank;end", undefined],
  ["https://bank.example/#Intent;scheme=bankapp;end", undefined]
])("%s is for %s", (link, address) => {
  expect(getIntentAddress(link)).toEqual(O.fromNullable(address));
});
