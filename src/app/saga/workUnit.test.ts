import { createAction } from "@reduxjs/toolkit";
import { runSaga, stdChannel } from "redux-saga";
import { ROUTES } from "@/app/store/routes";
import { NavigationService } from "@/navigation/service/NavigationService";
import { executeWorkUnit, withFailureHandling, withResetNavigationStack } from "./workUnit";

jest.mock("@react-navigation/native", () => ({
  CommonActions: {
    reset: (state: unknown) => ["reset", state],
    navigate: (name: string) => ["navigate", name]
  }
}));
jest.mock("@/navigation/service/NavigationService", () => ({
  NavigationService: {
    getCurrentRouteName: () => "HOME",
    getNavigator: () => ({ current: { getRootState: () => "before" } }),
    dispatchNavigationAction: jest.fn()
  }
}));

const unit = {
  startScreenNavigation: jest.fn(),
  startScreenName: "FIRST",
  complete: createAction("COMPLETE"),
  cancel: createAction("CANCEL"),
  back: createAction("BACK"),
  failure: createAction("FAILURE")
};

it.each([
  [unit.complete, "completed", [["reset", "before"]]],
  [unit.back, "back", [["reset", "before"]]],
  [
    unit.failure,
    "failure",
    [
      ["reset", "before"],
      ["navigate", "WORKUNIT_GENERIC_FAILURE"]
    ]
  ]
])("%s ends a flow as %s, back where it began", async (ending, result, navigation) => {
  const dispatched = jest.mocked(NavigationService.dispatchNavigationAction);
  dispatched.mockClear();
  const channel = stdChannel();
  const task = runSaga({ channel }, () =>
    withFailureHandling(() => withResetNavigationStack(() => executeWorkUnit(unit)))
  );
  expect(unit.startScreenNavigation).toHaveBeenCalled();
  channel.put(createAction("OTHER")());
  expect(dispatched).not.toHaveBeenCalled();
  channel.put(ending());
  expect(await task.toPromise()).toBe(result);
  expect(dispatched.mock.calls.flat()).toEqual(navigation);
});

it("a flow that others may cover takes only its own screen away", async () => {
  const [home, own, other] = [ROUTES.MAIN, ROUTES.ONBOARDING, ROUTES.CHECK_EMAIL].map(name => ({
    name
  }));
  const stand = (...routes: ReadonlyArray<unknown>) =>
    jest
      .spyOn(NavigationService, "getNavigator")
      .mockReturnValue({ current: { getRootState: () => ({ index: 9, routes }) } } as never);
  stand(home, own);
  const dispatched = jest.mocked(NavigationService.dispatchNavigationAction);
  dispatched.mockClear();
  const channel = stdChannel();
  const task = runSaga({ channel }, () =>
    withResetNavigationStack(() => executeWorkUnit(unit), { ownScreen: ROUTES.ONBOARDING })
  );
  stand(home, other, own);
  channel.put(unit.cancel());
  await task.toPromise();
  expect(dispatched.mock.calls.flat()).toEqual([["reset", { index: 1, routes: [home, other] }]]);
});
