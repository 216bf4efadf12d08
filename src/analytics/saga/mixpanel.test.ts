import { applyMiddleware, combineReducers, createStore } from "@reduxjs/toolkit";
import createSagaMiddleware from "redux-saga";
import * as client from "@/analytics/client";
import { updateMixpanelProfileProperties } from "@/analytics/profileProperties";
import { type AnalyticsClient, openAnalyticsClient } from "@/analytics/service";
import { mixpanelReducer } from "@/analytics/store/mixpanel";
import { setMixpanelEnabled } from "@/analytics/store/mixpanelActions";
import { installationReducer } from "@/app/store/installation";
import { previousInstallationDataDeleteSuccess } from "@/app/store/installationActions";
import { persistedPreferencesReducer } from "@/features/profile/store/persistedPreferences";
import { NavigationService } from "@/navigation/service/NavigationService";
import { sessionExpired, sessionInvalid } from "@/session/store/authenticationActions";
import { askMixpanelOptIn, initMixpanel, watchMixpanelSaga } from "./mixpanel";

jest.mock("@react-navigation/native", () => ({
  StackActions: { popToTop: () => ({ type: "POP_TO_TOP" }) }
}));
jest.mock("@/navigation/service/NavigationService", () => ({
  NavigationService: {
    navigate: jest.fn(),
    dispatchNavigationAction: jest.fn(),
    getCurrentState: () => ({ key: "root" })
  }
}));
jest.mock("@/analytics/superProperties", () => ({ updateMixpanelSuperProperties: jest.fn() }));
jest.mock("@/analytics/profileProperties", () => ({ updateMixpanelProfileProperties: jest.fn() }));
jest.mock("@/app/config", () => ({ ...jest.requireActual("@/app/config"), mixpanelToken: "test" }));

jest.mock("@/analytics/service", () => ({ openAnalyticsClient: jest.fn() }));

const service: AnalyticsClient = {
  track: jest.fn(),
  registerSuperProperties: jest.fn(),
  setProfileProperties: jest.fn(),
  incrementProfileCounter: jest.fn(),
  trackCharge: jest.fn(),
  identify: jest.fn(),
  reset: jest.fn(),
  close: jest.fn(),
  optOut: jest.fn()
};

/** The parts of the app that handle consent. `answer`: what the citizen has chosen, if they were asked */
const start = async (answer?: boolean) => {
  const saga = createSagaMiddleware();
  const store = createStore(
    combineReducers({
      installation: installationReducer,
      persistedPreferences: persistedPreferencesReducer,
      features: combineReducers({ mixpanel: mixpanelReducer })
    }),
    applyMiddleware(saga)
  );
  if (answer !== undefined) {
    store.dispatch(setMixpanelEnabled(answer));
  }
  await saga.run(initMixpanel).toPromise();
  saga.run(watchMixpanelSaga);
  return {
    store,
    ask: () => saga.run(askMixpanelOptIn).toPromise(),
    isInitialized: () => store.getState().features.mixpanel.isMixpanelInitialized
  };
};

beforeEach(() => {
  jest.useFakeTimers();
  client.terminateMixpanel();
  jest.clearAllMocks();
  jest.mocked(openAnalyticsClient).mockReturnValue(service);
});

it("holds an anonymous client until the question is answered, then knows the phone or ends it", async () => {
  const { store, ask } = await start();
  expect(client.mixpanel).toBe(service);

  const answered = ask();
  expect(NavigationService.navigate).toHaveBeenCalledWith("ONBOARDING", {
    screen: "ONBOARDING_SHARE_DATA"
  });
  expect(service.identify).not.toHaveBeenCalled();
  // the first start ends what an earlier installation may have left
  store.dispatch(sessionInvalid());
  store.dispatch(previousInstallationDataDeleteSuccess());
  expect(service.reset).not.toHaveBeenCalled();
  store.dispatch(setMixpanelEnabled(true));
  await answered;
  expect(NavigationService.dispatchNavigationAction).toHaveBeenCalledWith({
    type: "POP_TO_TOP",
    target: "root"
  });
  expect(openAnalyticsClient).toHaveBeenCalledTimes(1);
  expect(service.identify).toHaveBeenCalledTimes(1);

  store.dispatch(sessionExpired());
  expect(service.reset).toHaveBeenCalledTimes(1);

  store.dispatch(setMixpanelEnabled(false));
  expect(client.mixpanel).toBeUndefined();
  expect(service.optOut).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1000);
  expect(service.optOut).toHaveBeenCalledTimes(1);
});

it("creates no client after a refusal, until the citizen changes their mind", async () => {
  const { store, ask, isInitialized } = await start(false);
  await ask();
  expect([client.mixpanel, isInitialized()]).toEqual([undefined, false]);
  expect(NavigationService.navigate).not.toHaveBeenCalled();

  store.dispatch(setMixpanelEnabled(true));
  expect(client.mixpanel).toBe(service);
  store.dispatch(setMixpanelEnabled(false));
  await jest.advanceTimersByTimeAsync(0);
  expect(client.mixpanel).toBeUndefined();
});

it("follows the stored answer at the next start", async () => {
  const { ask } = await start(true);
  await ask();
  expect(service.identify).toHaveBeenCalledTimes(1);

  // the refusal came while nobody listened
  await start(false);
  expect(client.mixpanel).toBeUndefined();
});

it("lets the app start when analytics fail", async () => {
  jest.mocked(openAnalyticsClient).mockImplementationOnce(() => {
    throw new Error("creation");
  });
  const { isInitialized, store, ask } = await start();
  expect(isInitialized()).toBe(false);

  jest.mocked(updateMixpanelProfileProperties).mockRejectedValue(new Error("properties"));
  const answered = ask();
  store.dispatch(setMixpanelEnabled(true));
  await expect(answered).resolves.toBeUndefined();
});
