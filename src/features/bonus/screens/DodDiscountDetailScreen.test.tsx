import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { type Action, configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import type { Discount, Merchant } from "@/features/bonus/api/merchants";
import {
  dodCodeFromBucket,
  dodSelectedMerchant,
  selectMerchantDiscount,
  setMerchantDiscountCode
} from "@/features/bonus/store/merchantsActions";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { I18n } from "@/i18n/engine";
import type { ScreenList } from "@/navigation/service/screens";
import { DodDiscountDetailScreen } from "./DodDiscountDetailScreen";

const { DISCOUNT, DISCOUNT_CODE, TABS } = DOD_ROUTES.DETAILS.MERCHANTS;
const Stack = createStackNavigator<ScreenList>();
const Nothing = () => null;

const discountOf = (id: string) =>
  ({
    id,
    name: `Sconto ${id}`,
    startDate: new Date(),
    endDate: new Date(),
    productCategories: []
  }) as unknown as Discount;

it("a code that arrives while something else is in front opens once the citizen is back", async () => {
  const requests: Array<ReturnType<typeof dodCodeFromBucket.request>> = [];
  const store = configureStore({
    reducer: (state: GlobalState | undefined, action: Action) => {
      if (dodCodeFromBucket.request.match(action)) {
        requests.push(action);
      }
      return rootReducer(state, action);
    },
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  const merchant = { id: "m", name: "Cinema", discountCodeType: "bucket", discounts: [] };
  store.dispatch(dodSelectedMerchant.success(merchant as unknown as Merchant));
  store.dispatch(selectMerchantDiscount(discountOf("a")));
  const navigation = createNavigationContainerRef<ScreenList>();
  const shown = () => navigation.getCurrentRoute()?.name;
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name={DISCOUNT} component={DodDiscountDetailScreen} />
          <Stack.Screen name={TABS} component={Nothing} />
          <Stack.Screen name={DISCOUNT_CODE} component={Nothing} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  fireEvent.press(await screen.findByText(I18n.t("bonus.dod.merchantDetail.discount.cta.bucket")));
  expect(requests).toMatchObject([{ payload: { discountId: "a" } }]);
  act(() => navigation.navigate(TABS));
  act(() => {
    store.dispatch(setMerchantDiscountCode("CODE"));
    requests[0]?.payload.onSuccess();
  });
  expect(shown()).toBe(TABS);
  act(() => navigation.goBack());
  await waitFor(() => expect(shown()).toBe(DISCOUNT_CODE));

  // another discount was opened above, by a link: this one asks for a code of its own
  act(() => void store.dispatch(selectMerchantDiscount(discountOf("b"))));
  act(() => void store.dispatch(setMerchantDiscountCode("CODE OF B")));
  act(() => navigation.goBack());
  expect(store.getState().bonus.dod.merchants).toMatchObject({
    selectedDiscount: { value: { id: "a" } },
    selectedDiscountCode: undefined
  });
});
