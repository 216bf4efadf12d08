import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { shownToasts } from "@/design/toasts";
import type { Discount, Merchant } from "@/features/bonus/api/merchants";
import {
  dodCodeFromBucket,
  dodSelectedMerchant,
  selectMerchantDiscount,
  setMerchantDiscountCode
} from "@/features/bonus/store/merchantsActions";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { I18n } from "@/i18n/engine";
import { DodDiscountDetailScreen } from "./DodDiscountDetailScreen";

const { DISCOUNT, DISCOUNT_CODE, LANDING_WEBVIEW, TABS } = DOD_ROUTES.DETAILS.MERCHANTS;

const discountOf = (id: string) =>
  ({
    id,
    name: `Sconto ${id}`,
    startDate: new Date(),
    endDate: new Date(),
    productCategories: []
  }) as unknown as Discount;

it.each([
  ["static", { staticCode: "CINEMA10" }, { name: DISCOUNT_CODE }, "CINEMA10"],
  ["static", {}, { name: DISCOUNT }, undefined],
  [
    "landingpage",
    { landingPageUrl: "https://cinema.example", landingPageReferrer: "dod" },
    {
      name: LANDING_WEBVIEW,
      params: { landingPageUrl: "https://cinema.example", landingPageReferrer: "dod" }
    },
    undefined
  ],
  // only the phone's browser would load it
  ["landingpage", { landingPageUrl: "http://cinema.example" }, { name: DISCOUNT }, undefined],
  ["landingpage", {}, { name: DISCOUNT }, undefined]
] as const)("a discount with a %s and %j leads to it", (discountCodeType, way, route, code) => {
  const merchant = { id: "m", name: "Cinema", discountCodeType, discounts: [] };
  const { store, navigation } = openScreen(
    {
      [DISCOUNT]: DodDiscountDetailScreen,
      [DISCOUNT_CODE]: undefined,
      [LANDING_WEBVIEW]: undefined
    },
    {
      earlier: [
        dodSelectedMerchant.success(merchant as unknown as Merchant),
        selectMerchantDiscount({ ...discountOf("a"), ...way } as Discount)
      ]
    }
  );
  fireEvent.press(
    screen.getByText(I18n.t(`bonus.dod.merchantDetail.discount.cta.${discountCodeType}`))
  );
  expect(navigation.getCurrentRoute()).toMatchObject(route);
  expect(store.getState().bonus.dod.merchants.selectedDiscountCode).toBe(code);
});

it("a code that arrives while something else is in front opens once the citizen is back", async () => {
  const merchant = { id: "m", name: "Cinema", discountCodeType: "bucket", discounts: [] };
  const { store, navigation, dispatched } = openScreen(
    { [DISCOUNT]: DodDiscountDetailScreen, [TABS]: undefined, [DISCOUNT_CODE]: undefined },
    {
      earlier: [
        dodSelectedMerchant.success(merchant as unknown as Merchant),
        selectMerchantDiscount(discountOf("a"))
      ]
    }
  );
  const shown = () => navigation.getCurrentRoute()?.name;
  const requests = () => dispatched.filter(dodCodeFromBucket.request.match);
  fireEvent.press(await screen.findByText(I18n.t("bonus.dod.merchantDetail.discount.cta.bucket")));
  expect(requests()).toMatchObject([{ payload: { discountId: "a" } }]);
  for (const [reason, words] of [
    [undefined, "riprova"],
    ["notFound", "esauriti"],
    ["refused", "se è ancora attiva"]
  ] as const) {
    act(() => requests()[0]?.payload.onError(reason));
    expect(shownToasts.get().at(-1)?.message).toContain(words);
  }
  act(() => navigation.navigate(TABS));
  act(() => {
    store.dispatch(setMerchantDiscountCode("CODE"));
    requests()[0]?.payload.onSuccess();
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
