import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore } from "@reduxjs/toolkit";
import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { Provider } from "react-redux";
import type { BackendStatus } from "@/api/content/backendStatus";
import { rootReducer } from "@/app/root/reducer";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { ROUTES } from "@/app/store/routes";
import { Body } from "@/design/Text";
import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { VarekCodeRoutes } from "@/features/varek/store/routes";
import type { ScreenList } from "@/navigation/service/screens";
import { biometricState } from "@/platform/simulated/biometricPrompt";
import { SecurityScreen } from "./SecurityScreen";

const Stack = createStackNavigator<ScreenList>();
const CodeScreen = () => <Body>the code's screen</Body>;

const minimum = { min_app_version: { android: "0.0.1", ios: "0.0.1" } };
const status = (historyEnabled?: boolean) =>
  ({
    config: { varek: minimum, fims: { historyEnabled }, assistanceTool: { tool: "none" } }
  }) as BackendStatus;

const varekCode = "Codice Varek";
const biometrics = "Riconoscimento biometrico";
const history = "Controlla i tuoi accessi";

it.each([
  ["before the status is known", "BIOMETRICS", undefined, [biometrics]],
  ["without a sensor", "none", status(), [varekCode, history]],
  ["without a history", "FACE_ID", status(false), [varekCode, biometrics]]
] as const)("offers what there is %s", async (_, sensor, known, rows) => {
  biometricState.update(state => ({ ...state, sensor }));
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  store.dispatch(preferencesVarekTestSetEnabled({ isVarekTestEnabled: true }));
  if (known) {
    store.dispatch(backendStatusLoadSuccess(known));
  }
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name={ROUTES.PROFILE_SECURITY} component={SecurityScreen} />
          <Stack.Screen name={VarekCodeRoutes.VAREK_CODE_MAIN} component={CodeScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  // a reader hears the label of a switch from the switch itself
  const isShown = (row: string) => screen.queryByText(row, { includeHiddenElements: true });
  await waitFor(() => expect([varekCode, biometrics, history].filter(isShown)).toEqual(rows));
  if (known) {
    fireEvent.press(screen.getByText(varekCode));
    await screen.findByText("the code's screen");
  }
});
