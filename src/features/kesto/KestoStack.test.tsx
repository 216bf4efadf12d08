import { StackActions } from "@react-navigation/native";
import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import * as E from "fp-ts/Either";
import { initialContent, statusDocument } from "@/../backends/data/status";
import { emailStaysUnconfirmed, openScreen } from "@/../tests/openScreen";
import type { InitializedProfile } from "@/api/backend/profile";
import { BackendStatus } from "@/api/content/backendStatus";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { ROUTES } from "@/app/store/routes";
import { isDeepEqual } from "@/core/equality";
import { getGenericError, getTimeoutError } from "@/core/errors";
import { shownToasts } from "@/design/toasts";
import { emailConfirmationAwaited } from "@/features/payments/store/emailConfirmationActions";
import { profileLoadSuccess } from "@/features/profile/store/profileActions";
import { addTicketCustomField, assistanceData } from "@/features/support/assistanceData";
import { zendeskSelectedCategorySelector } from "@/features/support/store/assistanceTools";
import { zendeskSupportStart } from "@/features/support/store/assistanceToolsActions";
import {
  zendeskCategoryId,
  zendeskKESTOCategory,
  zendeskKestoId,
  zendeskPaymentNav
} from "@/features/support/ticketFields";
import { I18n } from "@/i18n/engine";
import { NavigationService, navigationRef } from "@/navigation/service/NavigationService";
import { openOnTopAction } from "@/navigation/service/screens";
import { files } from "@/platform/files";
import { announcements } from "@/platform/screenReader";
import { downloads } from "@/platform/share";
import { pressAlertButton } from "@/platform/simulated/alerts";
import { SignatureRequestDetailView, type SigningInput } from "./api/records";
import {
  ExpiredConditionsError,
  OutdatedRequestError,
  RefusedError,
  ReplacedError,
  UnclearError,
  UnreachableError
} from "./challenges";
import { savePath } from "./files";
import { KestoStackNavigator } from "./KestoStack";
import { KestoDataSharingScreen } from "./screens/KestoDataSharingScreen";
import { kestoDocumentSignaturesSelector } from "./store/documents";
import {
  kestoClearStateRequest,
  kestoDocumentRead,
  kestoDocumentSignatureFields,
  kestoDownloadPreview,
  kestoDownloadPreviewClear,
  kestoEndRequest,
  kestoLoadQtspClauses,
  kestoServiceMessages,
  kestoSignatureRequestFromId,
  kestoSignaturesListRequest,
  kestoSigningRequest,
  kestoStartRequest
} from "./store/kestoActions";
import { KESTO_ROUTES } from "./store/routes";

jest.mock("@/app/config", () => ({
  ...jest.requireActual("@/app/config"),
  kestoEnabled: true
}));

const fieldOf = (type: string) => ({ clause: { title: type, type }, attrs: { unique_name: type } });

const requestWith = (changes: object = {}, signature_fields = [fieldOf("REQUIRED")]) => {
  const times = { created_at: "2026-01-01T10:00:00Z", updated_at: "2026-01-01T10:00:00Z" };
  const document = (id: string) => ({
    ...times,
    id,
    url: `https://sign.example/${id}`,
    metadata: { title: id, signature_fields }
  });
  const request = SignatureRequestDetailView.decode({
    ...times,
    id: "R",
    status: "WAIT_FOR_SIGNATURE",
    issuer: { email: "town@example.org", description: "Town", environment: "TEST" },
    dossier_id: "D",
    dossier_title: "A garden",
    signer_id: "S",
    expires_at: "2999-01-01T10:00:00Z",
    documents: ["A", "B", "C"].map(document),
    ...changes
  });
  if (E.isLeft(request)) {
    throw new Error("The request is refused");
  }
  return request.right;
};

/** Documents can be signed from that version of the app on. */
const statusFrom = (version: string) => {
  const { config, ...document } = statusDocument("http://localhost", initialContent);
  const kesto = { enabled: true, min_app_version: { ios: version, android: version } };
  const status = BackendStatus.decode({ ...document, config: { ...(config as object), kesto } });
  if (E.isLeft(status)) {
    throw new Error("The status is refused");
  }
  return backendStatusLoadSuccess(status.right);
};

/** The screens without their workers: what they ask for is only noted. */
const open = (...earlier: ReadonlyArray<Action>) => {
  const { store, count } = openScreen(
    {
      [ROUTES.MAIN]: undefined,
      [KESTO_ROUTES.MAIN]: KestoStackNavigator,
      [ROUTES.PROFILE_NAVIGATOR]: undefined,
      [ROUTES.WORKUNIT_GENERIC_FAILURE]: undefined
    },
    {
      earlier: [statusFrom("0.0.0"), ...earlier],
      backend: emailStaysUnconfirmed
    }
  );
  return {
    store,
    dispatch: (action: Action) => act(() => store.dispatch(action)),
    count
  };
};

const toRouter = (signatureRequestId = "R") =>
  act(() =>
    NavigationService.navigate(KESTO_ROUTES.MAIN, {
      screen: KESTO_ROUTES.ROUTER,
      params: { signatureRequestId }
    })
  );
const { request: load, success, failure } = kestoSignatureRequestFromId;
const text = (key: Parameters<typeof I18n.t>[0]) => screen.getByText(I18n.t(key));
const past = { expires_at: "2020-01-01T10:00:00Z" };

it.each([
  ["WAIT_FOR_SIGNATURE", past, "features.kesto.errors.expired.title"],
  ["REJECTED", past, "features.kesto.errors.expired.title"],
  ["REJECTED", {}, "features.kesto.errors.generic.rejected.title"],
  ["WAIT_FOR_QTSP", past, "features.kesto.errors.waitForQtsp.title"],
  ["SIGNED", past, "features.kesto.errors.signed.title"],
  ["CANCELLED", past, "features.kesto.errors.generic.cancelled.title"],
  ["WAIT_FOR_SIGNATURE", { documents: [] }, "features.kesto.errors.generic.default.title"]
] as const)("tells why there is nothing to sign: %s %j", (status, changes, title) => {
  const { dispatch, count } = open();
  toRouter();
  dispatch(success(requestWith({ status, ...changes })));
  expect(text(title)).toBeTruthy();
  expect(count(kestoStartRequest)).toBe(0);
});

it.each([
  [true, "features.kesto.errors.signed.subTitle"],
  [false, "features.kesto.thankYouPage.noMessages"]
] as const)(
  "who has signed is sent to a message only if the service may write (%s)",
  (mayWrite, subTitle) => {
    const { dispatch } = open();
    toRouter();
    dispatch(success(requestWith({ status: "SIGNED" })));
    dispatch(kestoServiceMessages.success(mayWrite));
    expect(screen.getByText(I18n.t(subTitle), { exact: false })).toBeTruthy();
    expect(screen.queryByText("town@example.org") === null).toBe(mayWrite);
  }
);

it.each([
  ['{"status":404}', "features.kesto.errors.generic.wrongUser.title"],
  ['{"title":"Not Found"}', "features.kesto.errors.generic.default.title"],
  ["response status 502", "features.kesto.errors.generic.default.title"]
] as const)("tells why a request can't be had: %s", (message, title) => {
  const { dispatch } = open();
  toRouter();
  dispatch(failure(getGenericError(new Error(message))));
  expect(text(title)).toBeTruthy();
});

it("says that a request is loading, and lets the citizen leave it", () => {
  jest.useFakeTimers();
  const { count } = open();
  toRouter();
  act(() => jest.advanceTimersByTime(1000));
  expect(announcements.get().map(({ text: said }) => said)).toEqual([
    I18n.t("global.remoteStates.wait")
  ]);
  fireEvent.press(text("global.buttons.cancel"));
  expect(count(kestoEndRequest)).toBe(1);
  jest.useRealTimers();
});

it("starts once for each loaded request, as soon as the citizen is here", () => {
  // what an earlier visit has left may be signed by now
  const { dispatch, count } = open(success(requestWith()));
  toRouter();
  expect(count(kestoStartRequest)).toBe(0);
  act(() => NavigationService.navigate(ROUTES.WORKUNIT_GENERIC_FAILURE));
  dispatch(success(requestWith()));
  expect(count(kestoStartRequest)).toBe(0);
  act(() => navigationRef.goBack());
  dispatch(kestoDownloadPreview.cancel());
  expect(count(kestoStartRequest)).toBe(1);
});

it("brings one document to the phone, and forgets the signing when the citizen goes back", () => {
  const { store, count } = open(success(requestWith()));
  act(() => NavigationService.navigate(KESTO_ROUTES.MAIN, { screen: KESTO_ROUTES.DOCUMENTS }));
  expect(kestoDocumentSignaturesSelector(store.getState())).toMatchObject(
    ["A", "B", "C"].map(document_id => ({ document_id, signature_fields: [{}] }))
  );
  expect(count(kestoDownloadPreview.request)).toBe(1);
  act(() => navigationRef.goBack());
  expect(count(kestoClearStateRequest)).toBe(1);
});

it("signs what can't be declined, and whatever else the citizen has ticked", () => {
  const fields = ["REQUIRED", "UNFAIR", "OPTIONAL"].map(fieldOf);
  const { store } = open(success(requestWith({}, fields)));
  act(() => NavigationService.navigate(KESTO_ROUTES.MAIN, { screen: KESTO_ROUTES.DOCUMENTS }));
  act(() =>
    NavigationService.navigate(KESTO_ROUTES.MAIN, {
      screen: KESTO_ROUTES.SIGNATURE_FIELDS,
      params: { documentId: "B", currentDoc: 1 }
    })
  );
  // an unfair clause binds only who has approved it
  const goOn = { name: I18n.t("global.buttons.continue") };
  expect(screen.getByRole("button", { ...goOn, disabled: true })).toBeTruthy();
  for (const field of ["UNFAIR", "OPTIONAL", "OPTIONAL", "REQUIRED"]) {
    fireEvent.press(screen.getByRole("checkbox", { name: field }));
  }
  expect(screen.getByRole("button", { ...goOn, disabled: false })).toBeTruthy();
  const chosen = kestoDocumentSignaturesSelector(store.getState()).map(({ signature_fields }) =>
    signature_fields.map(({ clause }) => clause.title)
  );
  expect(chosen).toEqual([["REQUIRED"], ["REQUIRED", "UNFAIR"], ["REQUIRED"]]);
});

it("a field that can't be shown costs nothing of the signing, and one before closes no other's page", async () => {
  const { request, failure: fail } = kestoDocumentSignatureFields;
  const { dispatch, count } = open(success(requestWith()), fail(new Error("of another field")));
  act(() =>
    NavigationService.navigate(KESTO_ROUTES.MAIN, {
      screen: KESTO_ROUTES.SIGNATURE_FIELDS,
      params: { documentId: "A", currentDoc: 0 }
    })
  );
  fireEvent.press(text("features.kesto.signatureFields.showOnDocument"));
  await screen.findByText(I18n.t("features.kesto.documents.footer.backToSignFieldsList"));
  expect(count(request)).toBe(1);
  dispatch(fail(new Error("of this one")));
  expect(screen.queryByText(I18n.t("messagePDFPreview.title"))).toBeNull();
  expect(shownToasts.get()).toMatchObject([
    { message: I18n.t("messagePDFPreview.errors.previewing.title") }
  ]);
  expect(text("features.kesto.signatureFields.title")).toBeTruthy();
});

it("an e-mail address that was never confirmed goes to no provider, and its confirmation leads back", () => {
  const profile = { name: "MARIA", family_name: "ROSSI", email: "maria@orto.example" };
  open(success(requestWith()), profileLoadSuccess(profile as InitializedProfile));
  const shown = () => navigationRef.getCurrentRoute()?.name;
  // a link has opened the signing over the settings
  act(() => NavigationService.navigate(ROUTES.PROFILE_NAVIGATOR));
  act(() =>
    NavigationService.navigate(KESTO_ROUTES.MAIN, { screen: KESTO_ROUTES.USER_DATA_SHARE })
  );
  fireEvent.press(text("features.kesto.shareDataScreen.confirm"));
  expect(shown()).toBe(KESTO_ROUTES.USER_DATA_SHARE);
  act(() => pressAlertButton(I18n.t("features.messages.payments.confirmEmail.button")));
  expect(shown()).toBe(ROUTES.PROFILE_NAVIGATOR);
  act(() => navigationRef.goBack());
  expect(shown()).toBe(KESTO_ROUTES.USER_DATA_SHARE);

  // another phone may have changed it since
  act(() => NavigationService.navigate(KESTO_ROUTES.MAIN, { screen: KESTO_ROUTES.QTSP_TOS }));
  fireEvent.press(text("features.messages.payments.confirmEmail.button"));
  expect(shown()).toBe(ROUTES.PROFILE_NAVIGATOR);
  act(() => navigationRef.goBack());
  expect(shown()).toBe(KESTO_ROUTES.QTSP_TOS);
});

const lost = getGenericError(new Error("Network request failed"));
const toOutcome = () => {
  act(() => NavigationService.navigate(KESTO_ROUTES.MAIN, { screen: KESTO_ROUTES.QTSP_TOS }));
  act(() => NavigationService.navigate(KESTO_ROUTES.MAIN, { screen: KESTO_ROUTES.TYP }));
};

const refused = getGenericError(new Error("response status 400"));
it.each([
  ["refused", refused, success(requestWith()), "generic.signing"],
  ["refused", refused, success(requestWith(past)), "expired"],
  ["unanswered", getTimeoutError(), success(requestWith()), "generic.default"],
  ["unclear", getGenericError(new UnclearError("504")), success(requestWith()), "generic.default"],
  ["unanswered", getTimeoutError(), success(requestWith(past)), "generic.default"],
  ["unanswered", getTimeoutError(), success(requestWith({ status: "SIGNED" })), "signed"],
  ["unanswered", getTimeoutError(), failure(lost), "generic.default"]
] as const)("says of a %s signature only what is known", (_, error, request, title) => {
  const { dispatch } = open(success(requestWith()));
  toOutcome();
  dispatch(request);
  dispatch(kestoSigningRequest.failure(error));
  expect(text(`features.kesto.errors.${title}.title`)).toBeTruthy();
});

it("the data can't be confirmed again while the app looks whether the e-mail address is", () => {
  const earlier = [emailConfirmationAwaited(() => () => {})];
  openScreen({ [KESTO_ROUTES.MAIN]: KestoDataSharingScreen }, { earlier });
  const name = I18n.t("features.kesto.shareDataScreen.confirm");
  expect(screen.getByRole("button", { name, busy: true })).toBeTruthy();
});

it("who may have signed reads that nobody knows yet", () => {
  const { dispatch } = open(success(requestWith()));
  toOutcome();
  dispatch(kestoSigningRequest.failure(getTimeoutError()));
  expect(text("features.kesto.errors.unconfirmed")).toBeTruthy();
});

it.each([
  [
    "the clauses as they were when nothing was sent",
    getGenericError(new UnreachableError()),
    KESTO_ROUTES.QTSP_TOS,
    0
  ],
  ["new clauses when it surely isn't signed", refused, KESTO_ROUTES.QTSP_TOS, 1],
  [
    "the request, loaded anew, when a document was withdrawn",
    getGenericError(new RefusedError(403)),
    KESTO_ROUTES.ROUTER,
    0
  ],
  ["the same when nobody knows", getTimeoutError(), KESTO_ROUTES.ROUTER, 0]
])("a new try after a signature that failed leads to %s", (_, error, route, clauses) => {
  const { dispatch, count } = open(success(requestWith()));
  toOutcome();
  dispatch(kestoSigningRequest.failure(error));
  fireEvent.press(text("features.kesto.errors.buttons.retry"));
  expect(navigationRef.getCurrentRoute()?.name).toBe(route);
  expect(count(kestoLoadQtspClauses.request)).toBe(clauses);
});

it("who asks for help with a signature that failed tells the desk which one it is, and nothing else", () => {
  const { dispatch, store, count } = open(success(requestWith()));
  toOutcome();
  dispatch(kestoSigningRequest.failure(refused));
  addTicketCustomField(zendeskPaymentNav, "of an earlier request");
  fireEvent.press(text("features.kesto.errors.buttons.assistance"));
  const matter = {
    assistanceForPayment: false,
    assistanceForCard: false,
    assistanceForKesto: true
  };
  const begun = zendeskSupportStart({ startingRoute: "n/a", ...matter });
  expect(count({ match: action => isDeepEqual(action, begun) })).toBe(1);
  expect(zendeskSelectedCategorySelector(store.getState())).toBe(zendeskKESTOCategory);
  expect(assistanceData().customFields).toEqual({
    [zendeskCategoryId]: zendeskKESTOCategory.value,
    [zendeskKestoId]: "R"
  });
});

it("a link that comes while it is being signed opens after the outcome", () => {
  const { dispatch, count } = open(success(requestWith()));
  toOutcome();
  dispatch(kestoSigningRequest.request({} as SigningInput));
  toRouter();
  toRouter("another");
  expect(navigationRef.getCurrentRoute()?.name).toBe(KESTO_ROUTES.TYP);
  dispatch(kestoSigningRequest.failure(refused));
  expect(text("features.kesto.errors.generic.signing.title")).toBeTruthy();
  expect(count(load)).toBe(0);
  dispatch(kestoClearStateRequest());
  act(() => NavigationService.navigate(ROUTES.MAIN));
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ signatureRequestId: "another" });
  expect(count(load)).toBe(1);
});

it("it opens in the place of the outcome, if another screen covers that", () => {
  const { dispatch, count } = open(success(requestWith()));
  toOutcome();
  dispatch(kestoSigningRequest.request({} as SigningInput));
  toRouter("another");
  dispatch(kestoSigningRequest.failure(refused));
  act(() =>
    NavigationService.dispatchNavigationAction(openOnTopAction(ROUTES.WORKUNIT_GENERIC_FAILURE))
  );
  const { routes = [] } = navigationRef.getRootState() ?? {};
  expect(routes.map(({ name }) => name)).toEqual([
    ROUTES.MAIN,
    ROUTES.WORKUNIT_GENERIC_FAILURE,
    KESTO_ROUTES.MAIN
  ]);
  expect(count(load)).toBe(1);
});

it("the same link again loads the request again", () => {
  const { dispatch, count } = open();
  toRouter();
  dispatch(success(requestWith({ status: "REJECTED" })));
  toRouter();
  expect(count(load)).toBe(2);
  dispatch(success(requestWith()));
  expect(count(kestoStartRequest)).toBe(1);
});

const unsent = (reason: Error) => [kestoSigningRequest.failure(getGenericError(reason))];
it.each<[string, string, ReadonlyArray<Action>, boolean]>([
  ["the same link", "R", [], false],
  ["the same link after a try that sent nothing", "R", unsent(new UnreachableError()), false],
  ["the same link once conditions have expired", "R", unsent(new ExpiredConditionsError()), false],
  ["the same link once conditions are others", "R", unsent(new ReplacedError([], true)), false],
  ["the same link after one that was sent", "R", [kestoSigningRequest.failure(refused)], true],
  ["a link to another request", "another", [], true]
])("%s in the middle of a signing begins anew only if it must", (_, id, earlier, isNew) => {
  const { count } = open(success(requestWith()), ...earlier);
  act(() => NavigationService.navigate(KESTO_ROUTES.MAIN, { screen: KESTO_ROUTES.DOCUMENTS }));
  toRouter(id);
  expect(count(load)).toBe(isNew ? 1 : 0);
});

it("no swipe leads from the outcome to the steps before it", () => {
  const { dispatch, count } = open(success(requestWith()));
  toOutcome();
  const swipe = () => act(() => navigationRef.dispatch(StackActions.pop()));
  swipe();
  expect(count(kestoEndRequest)).toBe(0);
  dispatch(kestoSigningRequest.failure(lost));
  swipe();
  expect(count(kestoEndRequest)).toBe(1);
  expect(navigationRef.getCurrentRoute()?.name).toBe(KESTO_ROUTES.TYP);
});

it("a preview fails by its own download, not by one before", () => {
  const { dispatch } = open(success(requestWith()), kestoDownloadPreview.failure(lost));
  act(() =>
    NavigationService.navigate(KESTO_ROUTES.MAIN, {
      screen: KESTO_ROUTES.DOC_PREVIEW,
      params: { documentUrl: "https://sign.example/privacy" }
    })
  );
  const title = I18n.t("features.kesto.errors.generic.default.title");
  expect(screen.queryByText(title)).toBeNull();
  dispatch(kestoDownloadPreview.failure(lost));
  expect(screen.getByText(title)).toBeTruthy();
  const noRoom = Object.assign(new Error(), { name: "NoRoom" });
  dispatch(kestoDownloadPreview.failure(getGenericError(noRoom)));
  expect(screen.getByText(I18n.t("global.noRoom.title"))).toBeTruthy();
});

it("a document whose request can't be signed any more leads to where that is told", () => {
  const { dispatch } = open(success(requestWith()));
  act(() => NavigationService.navigate(KESTO_ROUTES.MAIN, { screen: KESTO_ROUTES.DOCUMENTS }));
  dispatch(kestoDownloadPreview.failure(getGenericError(new OutdatedRequestError())));
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: KESTO_ROUTES.ROUTER,
    params: { signatureRequestId: "R" }
  });
});

it("conditions that lie there no more are loaded anew, with the clauses that lead to them", () => {
  const { dispatch, count } = open(success(requestWith()));
  act(() =>
    NavigationService.navigate(KESTO_ROUTES.MAIN, {
      screen: KESTO_ROUTES.DOC_PREVIEW,
      params: { documentUrl: "https://sign.example/conditions" }
    })
  );
  dispatch(kestoDownloadPreview.failure(getGenericError(new OutdatedRequestError())));
  expect([count(kestoLoadQtspClauses.request), count(kestoDownloadPreviewClear)]).toEqual([1, 1]);
});

it("a file that can't be opened doesn't count as read, and two quick presses save one copy of it", async () => {
  const documentUrl = "https://sign.example/conditions";
  const path = savePath(documentUrl);
  await files.writeText(path, "no document");
  const { dispatch, count } = open();
  act(() =>
    NavigationService.navigate(KESTO_ROUTES.MAIN, {
      screen: KESTO_ROUTES.DOC_PREVIEW,
      params: { documentUrl }
    })
  );
  dispatch(kestoDownloadPreview.success({ path, digest: "" }));
  const save = text("messagePDFPreview.save");
  fireEvent.press(save);
  fireEvent.press(save);
  await screen.findByText(I18n.t("features.kesto.errors.generic.default.title"));
  expect([count(kestoDocumentRead), downloads.get().length]).toEqual([0, 1]);
});

it("a version that can no longer sign asks for no list of what there is to sign", () => {
  const { count } = open(statusFrom("999.0.0"));
  act(() =>
    NavigationService.navigate(KESTO_ROUTES.MAIN, { screen: KESTO_ROUTES.SIGNATURE_REQUESTS })
  );
  expect(count(kestoSignaturesListRequest.request)).toBe(0);
  fireEvent.press(text("features.kesto.errors.buttons.close"));
  expect(count(kestoEndRequest)).toBe(1);
});
