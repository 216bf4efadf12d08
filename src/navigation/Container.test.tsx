import { configureStore, Tuple } from "@reduxjs/toolkit";
import { act, render } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import { progressSelector } from "@/session/store/identification";
import { identificationStart } from "@/session/store/identificationActions";
import { useZelvoSelector } from "@/ui/hooks/store";
import { ZelvoNavigationContainer } from "./Container";

const drawn: Array<string> = [];
const App = () => {
  drawn.push("app");
  return null;
};
jest.mock("./loadLoggedIn", () => ({
  loadedLoggedIn: () => ({ AuthenticatedStackNavigator: App })
}));

const Prompt = () => {
  if (useZelvoSelector(progressSelector).kind === "started") {
    drawn.push("prompt");
  }
  return null;
};

it("a launch draws the prompt for the code before the app below it", async () => {
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
  render(
    <Provider store={store}>
      <ZelvoNavigationContainer />
      <Prompt />
    </Provider>
  );
  await act(async () => {
    store.dispatch(startupLoadSuccess(StartupStatusEnum.ONBOARDING));
    store.dispatch(identificationStart("890123"));
  });
  expect(drawn).toEqual(["prompt", "app"]);
});
