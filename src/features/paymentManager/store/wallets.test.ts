import type { Action } from "@reduxjs/toolkit";
import { contentRepoUrl } from "@/app/config";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import { convertWalletV2toWalletV1 } from "@/features/paymentManager/api/convertWallet";
import type { PatchedWalletV2, PayPalInfo } from "@/features/paymentManager/api/methods";
import { abiListSelector, loadAbi } from "./banks";
import { getPaypalAccountEmail } from "./paymentMethods";
import {
  bancomatListVisibleInWalletSelector,
  bPayListVisibleInWalletSelector,
  cobadgeListVisibleInWalletSelector,
  creditCardListVisibleInWalletSelector,
  creditCardWalletV1Selector,
  getFavoriteWalletId,
  getPaymentStatusById,
  paymentMethodByIdSelector,
  paymentMethodListVisibleInWalletSelector,
  paypalSelector,
  tallixCreditCardWalletV1Selector,
  walletsSelector,
  withPaymentFeatureSelector
} from "./wallets";
import {
  deleteWalletFailure,
  fetchWalletsRequest,
  fetchWalletsSuccess,
  setFavouriteWalletRequest,
  setFavouriteWalletSuccess,
  updatePaymentStatus
} from "./walletsActions";

const now = new Date();

const after = (...actions: ReadonlyArray<Action>) =>
  actions.reduce<GlobalState>(rootReducer, rootReducer(undefined, { type: "start" }));

const method = (
  idWallet: number,
  walletType: PatchedWalletV2["walletType"],
  info: PatchedWalletV2["info"] = {},
  more: Partial<PatchedWalletV2> = {}
): PatchedWalletV2 =>
  ({ idWallet, walletType, info, tallix: false, enableableFunctions: ["BPD"], ...more }) as never; // branded number
const pays = { tallix: true, enableableFunctions: ["tallix"] } satisfies Partial<PatchedWalletV2>;

const cards = "https://pm.example/logos/";
const methods = [
  method(1, "Card", { blurredNumber: "1234", brandLogo: `${cards}carta_vpay.png` }, pays),
  method(2, "Card", { type: "PRV", issuerAbiCode: "90001" }),
  method(3, "Card", { issuerAbiCode: "90001" }, { updateDate: "2023-01-01", favourite: true }),
  method(4, "Bancomat", { issuerAbiCode: "90001" }, { onboardingChannel: " zelvo " }),
  method(5, "Bancomat", { issuerAbiCode: "90002" }, { onboardingChannel: "" }),
  method(6, "BPay", { numberObfuscated: "+39 *****482" }, { updateDate: "2024-01-01", ...pays }),
  method(7, "PayPal", { pspInfo: [] }, { favourite: true, ...pays }),
  method(8, "Satispay"),
  method(9, "Card", { issuerAbiCode: "90002" }, pays)
];
const banks = loadAbi.success({
  data: [
    { abi: "90001", name: "Former name" },
    { abi: "90001", name: "Banca di Valsole", logoUrl: "https://elsewhere.example" },
    { name: "No code" }
  ]
});
const state = after(banks, fetchWalletsSuccess(methods.map(convertWalletV2toWalletV1)));

it.each<[string, (state: GlobalState) => unknown, ReadonlyArray<number>]>([
  ["all, those used last first", walletsSelector, [6, 3, 1, 2, 4, 5, 7, 8, 9]],
  ["shown, payable ones first", paymentMethodListVisibleInWalletSelector, [6, 1, 7, 9, 3, 4]],
  ["payable", state => withPaymentFeatureSelector(state, now), [6, 1, 7, 9]],
  ["cards", creditCardListVisibleInWalletSelector, [3, 1, 9]],
  ["co-badge cards, which don't pay", cobadgeListVisibleInWalletSelector, [3]],
  ["PagoBANCOMAT cards", bancomatListVisibleInWalletSelector, [4]],
  ["BANCOMAT Pay accounts", bPayListVisibleInWalletSelector, [6]],
  ["cards in their first form", creditCardWalletV1Selector, [3, 1, 9]],
  ["payable cards in their first form", tallixCreditCardWalletV1Selector, [1, 9]]
])("of the saved methods are %s", (_, select, ids) => {
  const found = select(state) as pot.Pot<ReadonlyArray<{ idWallet: number }>, Error> | [];
  const list = Array.isArray(found) ? found : pot.getOrElse(found as pot.Pot<[], Error>, []);
  expect(list.map(({ idWallet }: { idWallet: number }) => idWallet)).toEqual(ids);
  expect(select(state)).toBe(select({ ...state }));
});

it.each<[number, object | undefined]>([
  [1, { caption: "●●●● 1234", icon: "vPay" }],
  [3, { caption: "●●●● ", icon: "unknown", abiInfo: { name: "Banca di Valsole" } }],
  [4, { caption: "Banca di Valsole", icon: "pagoBancomat" }],
  [5, { caption: "PagoBANCOMAT", abiInfo: undefined }],
  [6, { caption: "BANCOMAT Pay", info: { numberObfuscated: "+39 ●●●482" } }],
  [7, { caption: "non disponibile", icon: "payPal" }]
])("method %i says what it is", (id, shown) => {
  expect(paymentMethodByIdSelector(state, id)).toMatchObject(shown ?? {});
});

it("a PayPal account is known by the address that it pays with", () => {
  const of = (email: string, isDefault: boolean) => ({ email, default: isDefault });
  const info = { pspInfo: [of("old@example.it", false), of("new@example.it", true)] };
  expect(getPaypalAccountEmail(info as unknown as PayPalInfo)).toBe("new@example.it");
});

it("a bank's logo is the content repository's", () => {
  expect(abiListSelector(state)).toEqual([
    { abi: "90001", name: "Banca di Valsole", logoUrl: `${contentRepoUrl}/logos/abi/90001.png` }
  ]);
  expect(abiListSelector(after(banks, loadAbi.request()))).toEqual([]);
});

it("one method is the favourite, and changes keep the others", () => {
  const favourite = (changed: GlobalState) => pot.toUndefined(getFavoriteWalletId(changed));
  expect(favourite(state)).toBe(3);
  const [wallet] = methods.map(convertWalletV2toWalletV1) as [never];
  const status = method(1, "Card", {}, { enableableFunctions: ["tallix"] });
  const changed = [
    setFavouriteWalletRequest(undefined),
    fetchWalletsRequest(),
    setFavouriteWalletSuccess(wallet),
    deleteWalletFailure(new Error("offline")),
    updatePaymentStatus.success(convertWalletV2toWalletV1({ ...status, favourite: true }))
  ].reduce<GlobalState>(rootReducer, state);
  expect(favourite(changed)).toBe(1);
  expect(pot.toUndefined(getPaymentStatusById(changed, 1))).toBe(false);
  expect(pot.toUndefined(walletsSelector(changed))).toHaveLength(methods.length);
  expect(pot.toUndefined(paypalSelector(changed))).toMatchObject({ idWallet: 7 });
});
