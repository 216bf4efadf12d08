import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { configureStore } from "@reduxjs/toolkit";
import { act, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import type { Merchant, OfflineMerchant, OnlineMerchant } from "@/features/bonus/api/merchants";
import { DodDetailsNavigator } from "@/features/bonus/DodDetailsStack";
import {
  dodOfflineMerchants,
  dodOnlineMerchants,
  dodSelectedMerchant
} from "@/features/bonus/store/merchantsActions";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { I18n } from "@/i18n/engine";
import type { ScreenList } from "@/navigation/service/screens";
import { Text } from "@/platform/Text";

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
jest.mock("@/features/bonus/components/merchants/DodModuleDiscount", () => ({
  DodMerchantDiscountItem: ({ discount }: { discount: { name: string } }) => {
    mockDrawn.push(discount.name);
    const Name = mockText;
    return <Name>{discount.name}</Name>;
  }
}));
beforeEach(() => {
  mockDrawn.length = 0;
});

const { LIST_BY_CATEGORY, DETAIL } = DOD_ROUTES.DETAILS.MERCHANTS;

const open = () => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  const navigation = createNavigationContainerRef<ScreenList>();
  const show = (name: typeof LIST_BY_CATEGORY | typeof DETAIL, params: object) =>
    render(
      <Provider store={store}>
        <NavigationContainer ref={navigation} initialState={{ routes: [{ name, params }] }}>
          <DodDetailsNavigator />
        </NavigationContainer>
      </Provider>
    );
  return { store, navigation, show };
};

// what the lists show, and what they hold beside it
const shop = (name: string) =>
  ({ id: name, name, newDiscounts: false }) as OnlineMerchant & OfflineMerchant;

it("never shows the shops of the category opened before, nor those of another search", async () => {
  const { store, navigation, show } = open();
  const answer = (name: string) =>
    act(() => {
      store.dispatch(dodOfflineMerchants.success([shop(name)]));
      store.dispatch(dodOnlineMerchants.success([]));
    });
  store.dispatch(dodOfflineMerchants.request({ productCategories: ["sports"] }));
  store.dispatch(dodOnlineMerchants.request({ productCategories: ["sports"] }));
  answer("Palestra");
  show(LIST_BY_CATEGORY, { category: "health" });
  answer("Farmacia");
  await screen.findByText("Farmacia");
  // a link
  act(() => navigation.navigate(LIST_BY_CATEGORY, { category: "home" }, { pop: true }));
  answer("Vivaio");
  await screen.findByText("Vivaio");
  act(() => navigation.goBack());
  expect(navigation.getCurrentRoute()?.params).toEqual({ category: "health" });
  answer("Farmacia");
  await screen.findByText("Farmacia");
  expect(new Set(mockDrawn)).toEqual(new Set(["Farmacia", "Vivaio"]));
});

it("a category without shops says so once that is known", () => {
  const { store, show } = open();
  const none = I18n.t("global.search.noResultsFound");
  show(LIST_BY_CATEGORY, { category: "health" });
  act(() => void store.dispatch(dodOfflineMerchants.success([])));
  expect(screen.queryByText(none)).toBeNull();
  act(() => void store.dispatch(dodOnlineMerchants.success([])));
  screen.getByText(none);
});

it("never shows the shop opened before", async () => {
  const { store, navigation, show } = open();
  const answer = (id: string) =>
    act(() => {
      const discounts = [{ id, name: `Sconto ${id}` }];
      store.dispatch(
        dodSelectedMerchant.success({ id, name: id, discounts } as unknown as Merchant)
      );
    });
  answer("a");
  show(DETAIL, { merchantID: "b" });
  answer("b");
  await screen.findByText("Sconto b");
  act(() => navigation.setParams({ merchantID: "c" }));
  // the former shop's answer comes late
  answer("b");
  expect(screen.queryByText("Sconto b")).toBeNull();
  answer("c");
  await screen.findByText("Sconto c");
  expect(new Set(mockDrawn)).toEqual(new Set(["Sconto b", "Sconto c"]));
});
