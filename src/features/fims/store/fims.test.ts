import type { GlobalState } from "@/app/root/state";
import { startApplicationInitialization } from "@/app/store/applicationActions";
import * as pot from "@/core/pot";
import { fimsReducer } from "./fims";
import {
  fimsCancelOrAbortAction,
  fimsGetConsentsListAction,
  fimsGetRedirectUrlAndOpenIABAction,
  fimsHistoryGet
} from "./fimsActions";
import {
  fimsHistoryErrorSelector,
  fimsHistoryToUndefinedSelector,
  isFimsHistoryLoadingSelector
} from "./history";
import {
  type FimsFlowState,
  fimsErrorStateSelector,
  fimsErrorTagSelector,
  fimsLoadingStateSelector
} from "./sso";

type Actions = ReadonlyArray<Parameters<typeof fimsReducer>[1]>;

const after = (actions: Actions, isDebugModeEnabled = false) => {
  const fims = actions.reduce(fimsReducer, undefined) ?? fimsReducer(undefined, { type: "" });
  // only what the selectors read
  return { features: { fims }, debug: { isDebugModeEnabled } } as unknown as GlobalState;
};

const request = fimsGetConsentsListAction.request({
  ctaText: "Accedi",
  ctaUrl: "https://a.example"
});
const consents = fimsGetConsentsListAction.success({
  _links: { abort: { href: "/abort" }, consent: { href: "/consent" } },
  service_id: "s",
  redirect: {},
  type: "consent",
  user_metadata: []
});
const accept = fimsGetRedirectUrlAndOpenIABAction.request({ serviceId: "s" });
const cancel = fimsCancelOrAbortAction();
const failure = fimsGetConsentsListAction.failure({
  errorTag: "MISSING_INAPP_BROWSER",
  standardMessage: "standard",
  debugMessage: "debug"
});
const renewed = startApplicationInitialization({ handleSessionExpiration: true });

it.each<[string, Actions, FimsFlowState | undefined, FimsFlowState]>([
  ["waits for the consents", [request], "consents", "fastLogin_forced_restart"],
  ["shows them", [request, consents], undefined, "fastLogin_forced_restart"],
  [
    "leads to the site",
    [request, consents, accept],
    "in-app-browser-loading",
    "fastLogin_forced_restart"
  ],
  ["is to begin anew", [request, renewed], "fastLogin_forced_restart", "fastLogin_forced_restart"],
  ["was cancelled while it loaded", [request, cancel], "idle", "idle"],
  ["was cancelled once it had loaded", [request, consents, cancel], "abort", "abort"],
  ["has failed", [request, failure], "idle", "idle"]
])("a sign-in that %s begins anew only if it is open", (_, actions, now, afterRenewal) => {
  expect(fimsLoadingStateSelector(after(actions))).toBe(now);
  expect(fimsLoadingStateSelector(after([...actions, renewed]))).toBe(afterRenewal);
  expect(after([...actions, startApplicationInitialization()])).toEqual(after([]));
});

it("an error shows what was answered in debug mode only", () => {
  const shown = (isDebug: boolean) => {
    const state = after([request, failure, renewed], isDebug);
    return [fimsErrorTagSelector(state), fimsErrorStateSelector(state)];
  };
  expect(shown(false)).toEqual(["MISSING_INAPP_BROWSER", "standard"]);
  expect(shown(true)).toEqual(["DEBUG", "debug"]);
});

it("the accesses grow page by page, and stay when one fails", () => {
  const item = (id: string) => ({ id, service_id: "s", timestamp: new Date(0) });
  const more = fimsHistoryGet.request({ continuationToken: "1" });
  const first = [
    fimsHistoryGet.request({ shouldReloadFromScratch: true }),
    fimsHistoryGet.success({ items: [item("1")], continuationToken: "1" })
  ];
  const all = after([...first, more, fimsHistoryGet.success({ items: [item("2")] })]);
  expect(fimsHistoryToUndefinedSelector(all)).toEqual({ items: [item("1"), item("2")] });

  const failedLater = after([...first, more, fimsHistoryGet.failure("")]);
  expect(fimsHistoryErrorSelector(failedLater)).toBe("ALERT_ONLY");
  expect(fimsHistoryToUndefinedSelector(failedLater)?.items).toHaveLength(1);
  const failedFirst = after([...first.slice(0, 1), fimsHistoryGet.failure("")]);
  expect(fimsHistoryErrorSelector(failedFirst)).toBe("FULL_KO");

  const anew = after(first.concat(first.slice(0, 1)));
  expect(isFimsHistoryLoadingSelector(anew)).toBe(true);
  expect(anew.features.fims.history.consentsList).toBe(pot.noneLoading);
});
