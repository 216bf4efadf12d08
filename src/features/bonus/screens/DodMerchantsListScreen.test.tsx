import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { applicationChangeState } from "@/app/store/applicationActions";
import { getNetworkError } from "@/core/errors";
import { remoteLoading } from "@/core/remoteValue";
import type { OfflineMerchant, OnlineMerchant } from "@/features/bonus/api/merchants";
import { dodOfflineMerchantsSelector } from "@/features/bonus/store/merchants";
import { dodOfflineMerchants, dodOnlineMerchants } from "@/features/bonus/store/merchantsActions";
import { I18n } from "@/i18n/engine";
import { changeSettings } from "@/platform/simulated/phone";
import { Text } from "@/platform/Text";
import { DodMerchantsListScreen } from "./DodMerchantsListScreen";

const mockDrawn: Array<unknown> = [];
const mockText = Text;
jest.mock("@/features/bonus/components/merchants/DodMerchantListViewRenderItem", () => ({
  DodMerchantListViewRenderItem:
    () =>
    ({ item }: { item: { name: string } }) => {
      mockDrawn.push(item.name);
      const Name = mockText;
      return <Name>{item.name}</Name>;
    }
}));

const Stack = createStackNavigator();
const shop = (name: string) =>
  // only what the lists show
  ({ id: name, name, newDiscounts: false }) as OnlineMerchant & OfflineMerchant;

it("draws no shop while the citizen types, and finds them in a pause", async () => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="shops" component={DodMerchantsListScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  act(() => void store.dispatch(dodOnlineMerchants.success(["Smart Shop", "Beta"].map(shop))));
  act(() => void store.dispatch(dodOfflineMerchants.success([shop("Art Gallery")])));
  await screen.findByText("Beta");
  const search = I18n.t("global.buttons.search");

  mockDrawn.length = 0;
  for (const typed of ["A", "AR", "ART"]) {
    fireEvent.changeText(screen.getByLabelText(search), typed);
  }
  expect(mockDrawn).toEqual([]);
  await waitFor(() => expect(screen.queryByText("Beta")).toBeNull());
  expect(screen.getByText("Smart Shop")).toBeTruthy();
  expect(screen.getByText("Art Gallery")).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText(search), "ARTS");
  await screen.findByText(I18n.t("global.search.noResultsFound"));

  // what one search gives still shows when the other one fails, and all of it: no field tells of a filter
  changeSettings({ isOnline: false });
  await act(async () => {
    store.dispatch(applicationChangeState("active"));
    store.dispatch(dodOfflineMerchants.failure(getNetworkError(new Error("no network"))));
  });
  const showsWhatThereIs = () => {
    expect(screen.queryByLabelText(search)).toBeNull();
    expect(screen.getByText("Smart Shop")).toBeTruthy();
    expect(screen.getByText("Beta")).toBeTruthy();
    expect(screen.getByText(I18n.t("global.notLoaded"))).toBeTruthy();
  };
  showsWhatThereIs();
  // also while the other one is made again
  await act(async () => changeSettings({ isOnline: true }));
  expect(dodOfflineMerchantsSelector(store.getState())).toEqual(remoteLoading);
  showsWhatThereIs();
});
