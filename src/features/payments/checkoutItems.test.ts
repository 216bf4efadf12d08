import type { PaymentMethodResponse } from "./api/catalogue";
import type { WalletInfo } from "./api/checkout/methods";
import {
  getRadioItemsFromPspList,
  getSummaryOfDetails,
  mapPaymentMethodToRadioItem,
  mapUserWalletToRadioItem
} from "./checkoutItems";

const logo = "https://logos.test/method.png";

const saved = (details: unknown) =>
  ({ walletId: "w", paymentMethodAsset: logo, details }) as WalletInfo;

const card = { type: "CARDS", brand: "AMERICAN EXPRESS", lastFourDigits: "1234" };
const payPal = { type: "PAYPAL", pspId: "p", pspBusinessName: "Banca", maskedEmail: "m***@a.it" };
const bancomatPay = { type: "BANCOMATPAY", maskedNumber: "+39 *** 12", bankName: "Banca" };

it.each([
  [
    card,
    { value: "American express ••1234", startImage: { uri: logo } },
    { title: "American Express ••1234" }
  ],
  [
    { ...card, brand: "visa" },
    { value: "Visa ••1234", startImage: { paymentLogo: "visa" } },
    { title: "Visa ••1234" }
  ],
  [
    payPal,
    { value: "PayPal pagamento veloce", description: "Banca · m***@a.it" },
    { title: "m***@a.it", subtitle: "PayPal" }
  ],
  [{ ...payPal, pspBusinessName: "" }, { description: undefined }, {}],
  [
    { ...payPal, maskedEmail: undefined },
    { value: "PayPal pagamento veloce", description: "Banca" },
    { title: "Banca", subtitle: "PayPal" }
  ],
  [
    bancomatPay,
    { value: "BANCOMAT Pay", description: "Banca" },
    { title: "+39 *** 12", subtitle: "Banca" }
  ]
])("the saved method %j says what it is", (details, item, summary) => {
  const wallet = saved(details);
  expect(mapUserWalletToRadioItem(wallet)).toMatchObject({ id: "w", ...item });
  expect(wallet.details && getSummaryOfDetails(wallet.details)).toMatchObject(summary);
});

it("a card tells its expiry beside one that looks alike", () => {
  const cards = [
    { ...card, expiryDate: "202612" },
    { ...card, expiryDate: "203101" },
    { ...card, lastFourDigits: "5678", expiryDate: "203101" }
  ].map((details, index) => ({ ...saved(details), walletId: String(index) }));
  expect(cards.map(each => mapUserWalletToRadioItem(each, cards)?.description)).toEqual([
    "Valida fino al 12/26",
    "Valida fino al 01/31",
    undefined
  ]);
});

it("a saved method that doesn't say what it is can't be chosen", () => {
  expect(mapUserWalletToRadioItem(saved(undefined))).toBeUndefined();
});

it.each<[ReadonlyArray<{ min?: number; max?: number }>, number, boolean]>([
  [[{ max: 50 }], 50, false],
  [[{ max: 50 }], 50.01, true],
  [[{ min: 1 }], 0.01, true],
  [[], 0.01, true]
])("a method with the limits %j is off for %d euro: %s", (ranges, amount, disabled) => {
  const method = {
    id: "m",
    name: "PURSE",
    description: "Borsellino",
    status: "ENABLED",
    paymentTypeCode: "SATY",
    methodManagement: "NOT_ONBOARDABLE",
    ranges
  } as PaymentMethodResponse;
  expect(mapPaymentMethodToRadioItem(method, amount)).toEqual({
    id: "m",
    value: "Borsellino",
    startImage: { icon: "creditCard" },
    disabled
  });
});

it("a method on offer bears the mark of a saved one, or else the platform's picture", () => {
  const pictureOf = (name: string) =>
    mapPaymentMethodToRadioItem({ name, asset: logo, ranges: [] } as never, 0).startImage;
  expect(pictureOf("PAYPAL")).toEqual(mapUserWalletToRadioItem(saved(payPal))?.startImage);
  expect(pictureOf("BANCOMATPAY")).toEqual(
    mapUserWalletToRadioItem(saved(bancomatPay))?.startImage
  );
  expect(pictureOf("PURSE")).toEqual({ uri: logo });
});

it("an offer shows its price, and whose customer the citizen is", () => {
  const offers = [
    { idBundle: "own", pspBusinessName: "Banca", taxPayerFee: 110, onUs: true },
    { onUs: false }
  ];
  expect(getRadioItemsFromPspList(offers, true)).toMatchObject([
    { id: "own", label: "Banca", formattedAmountString: "1,10 €", isSuggested: true },
    { id: "1", label: "Gestore", formattedAmountString: "0,00 €", isSuggested: false }
  ]);
  expect(getRadioItemsFromPspList(offers, false)[0]).toMatchObject({ isSuggested: false });
});
