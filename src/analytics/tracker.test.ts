import { applyMiddleware, createStore, type UnknownAction } from "@reduxjs/toolkit";
import { applicationChangeState } from "@/app/store/applicationActions";
import { profileLoadFailure, profileUpsert } from "@/features/profile/store/profileActions";
import { idpLoginUrlChanged, loginSuccess } from "@/session/store/authenticationActions";
import { identificationSuccess } from "@/session/store/identificationActions";
import * as client from "./client";
import { actionTracking } from "./tracker";

jest.mock("./client", () => ({ __esModule: true, mixpanel: undefined }));
const mockReport = jest.fn();
jest.mock("./crashReports", () => ({
  captureException: (error: unknown) => mockReport(error)
}));

const track = jest.fn();
const hold = (isHeld: boolean) =>
  Object.assign(client, { mixpanel: isHeld ? { track } : undefined });

const start = () =>
  createStore(
    (types: ReadonlyArray<string> = [], action: UnknownAction) => [...types, action.type],
    applyMiddleware(actionTracking)
  );

beforeEach(() => {
  track.mockReset();
  hold(true);
});

it.each<[UnknownAction, string, unknown]>([
  [
    applicationChangeState("background"),
    "APP_STATE_CHANGE",
    { APPLICATION_STATE_NAME: "background" }
  ],
  [loginSuccess({ token: "secret", idp: "cie" }), "LOGIN_SUCCESS", { idp: "cie" }],
  [
    idpLoginUrlChanged({ url: "https://idp.test/login;jsessionid=secret?token=secret#x" }),
    "AUTHENTICATION_WEBVIEW_URL_CHANGED",
    { SPID_URL: "https://idp.test/login" }
  ],
  [profileLoadFailure(new Error("timeout")), "PROFILE_LOAD_FAILURE", { reason: "timeout" }],
  [
    identificationSuccess({ isBiometric: true }),
    "IDENTIFICATION_SUCCESS",
    { event_category: "UX", event_type: "confirm", flow: undefined, identification_method: "bio" }
  ]
])("tells what %j says and no more", (action, event, properties) => {
  start().dispatch(action);
  expect(track.mock.calls).toEqual([[event, properties]]);
});

it("passes the action on when its event fails, which is reported, or nothing may be told", () => {
  const store = start();
  const action = profileUpsert.failure(new Error("offline"));

  const fault = new Error("tracker");
  track.mockImplementation(() => {
    throw fault;
  });
  expect(store.dispatch(action)).toBe(action);
  expect(mockReport).toHaveBeenCalledWith(fault);

  hold(false);
  store.dispatch(action);

  expect(track).toHaveBeenCalledTimes(1);
  expect(store.getState().slice(-2)).toEqual([action.type, action.type]);
});
