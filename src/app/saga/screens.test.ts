import { runSaga } from "redux-saga";
import { ROUTES } from "@/app/store/routes";
import { NavigationService } from "@/navigation/service/NavigationService";
import { screenClosed, screenInFront } from "./screens";

const mockListeners = new Set<() => void>();
jest.mock("@/navigation/service/NavigationService", () => ({
  NavigationService: {
    getNavigator: () => ({
      addListener: (_: string, listener: () => void) => {
        mockListeners.add(listener);
        return () => mockListeners.delete(listener);
      }
    }),
    isOpen: jest.fn(),
    getCurrentRouteName: jest.fn()
  }
}));

const shows = (isOpen: boolean, inFront: string) => {
  jest.mocked(NavigationService.isOpen).mockReturnValue(isOpen);
  jest.mocked(NavigationService.getCurrentRouteName).mockReturnValue(inFront as never);
  for (const listener of [...mockListeners]) {
    listener();
  }
};

it("a worker waits until its screen has opened and gone, or until nothing covers it", () => {
  shows(false, ROUTES.MAIN);
  const closed = runSaga({}, screenClosed, ROUTES.PROFILE_LOGOUT);
  const inFront = runSaga({}, screenInFront, ROUTES.PROFILE_LOGOUT);
  const waiting = () => ({ closed: closed.isRunning(), inFront: inFront.isRunning() });
  expect(waiting()).toEqual({ closed: true, inFront: true });
  shows(true, ROUTES.MAIN);
  expect(waiting()).toEqual({ closed: true, inFront: true });
  shows(true, ROUTES.PROFILE_LOGOUT);
  expect(waiting()).toEqual({ closed: true, inFront: false });
  shows(false, ROUTES.MAIN);
  expect(waiting()).toEqual({ closed: false, inFront: false });
  expect(mockListeners.size).toBe(0);
});
