/*
 * Checks what trackSpidLoginError passes to a mocked mixpanelTrack for errors of four shapes. Each
 * has to come out as the same three fields, with the query cut from the address.
 */
import type { WebViewProps } from "@/platform/webViewTypes";
import { trackSpidLoginError } from "./analytics";

const mockTrack = jest.fn();
// Jest hoists this call above the imports, so the arrow function puts off reading mockTrack until
// an event is sent, by which time it is set.
jest.mock("@/analytics/client", () => ({
  mixpanelTrack: (...event: ReadonlyArray<unknown>) => mockTrack(...event)
}));

type ErrorOf<Name extends "onError" | "onHttpError"> = Parameters<
  NonNullable<WebViewProps[Name]>
>[0];

const url = "https://idp.test/login?token=secret";
const unanswered: ErrorOf<"onError"> = { code: -8, description: "net::ERR_TIMED_OUT", url };
const refused: ErrorOf<"onHttpError"> = { statusCode: 500, description: "Server error", url };
/**
 * It has a message as well, so this case also shows that userInfo takes precedence.
 */
const ownSteps = Object.assign(new Error("Missing Redirects"), {
  userInfo: { statusCode: 403, error: "Forbidden", url }
});

it.each<[string, unknown, object]>([
  [
    "a page without an answer",
    unanswered,
    { code: -8, description: "net::ERR_TIMED_OUT", domain: "https://idp.test/login" }
  ],
  [
    "a page that was refused",
    refused,
    { code: 500, description: "Server error", domain: "https://idp.test/login" }
  ],
  [
    "the login's own steps",
    ownSteps,
    { code: 403, description: "Forbidden", domain: "https://idp.test/login" }
  ],
  ["anything else", new Error("odd"), { code: "odd", description: "odd", domain: "odd" }]
])("a login that fails by %s is told, without what its address carried", (_, error, told) => {
  trackSpidLoginError("posteid", error);
  expect(mockTrack).toHaveBeenLastCalledWith("SPID_ERROR", { idp: "posteid", ...told });
});
