import type { BackendStatus } from "@/api/content/backendStatus";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { convertWalletV2toWalletV1 } from "@/features/paymentManager/api/convertWallet";
import type { PatchedWalletV2 } from "@/features/paymentManager/api/methods";
import { methodChoiceSelector } from "./methodChoice";
import { fetchWalletsSuccess } from "./walletsActions";

const pays = ["tallix"];
const expired = { expireMonth: "09", expireYear: "21" };
const saved = [
  { idWallet: 1, walletType: "BPay", tallix: true, enableableFunctions: pays },
  { idWallet: 2, walletType: "Bancomat", tallix: false, enableableFunctions: ["BPD"] },
  { idWallet: 3, walletType: "PayPal", tallix: true, enableableFunctions: pays },
  { idWallet: 4, walletType: "Card", tallix: false, enableableFunctions: pays },
  { idWallet: 5, walletType: "Card", tallix: true, enableableFunctions: pays },
  { idWallet: 6, walletType: "Card", tallix: true, enableableFunctions: pays, updateDate: "2026" },
  { idWallet: 7, walletType: "Card", tallix: true, enableableFunctions: pays, info: expired },
  { idWallet: 8, walletType: "Card", tallix: false, enableableFunctions: pays, info: expired }
].map(method => ({ info: { pspInfo: [] }, ...method }) as unknown as PatchedWalletV2);

const status = (isOn: boolean) =>
  backendStatusLoadSuccess({
    config: { paypal: { enabled: isOn }, bancomatPay: { payment: isOn } }
  } as BackendStatus);

it.each([
  ["cards first, of them those used last", true, [[6, 5, 3, 1], [4], [7, 8, 2]]],
  ["no account while its kind can't pay", false, [[6, 5], [4], [7, 8, 2]]]
])("a payment offers %s", (_, isOn, expected) => {
  const actions = [status(isOn), fetchWalletsSuccess(saved.map(convertWalletV2toWalletV1))];
  const start = rootReducer(undefined, { type: "start" });
  const { methodsCanPay, methodsCanPayButDisabled, methodsCantPay } = methodChoiceSelector(
    actions.reduce<GlobalState>(rootReducer, start),
    new Date()
  );
  const offered = [methodsCanPay, methodsCanPayButDisabled, methodsCantPay];
  expect(offered.map(methods => methods.map(({ idWallet }) => idWallet))).toEqual(expected);
});
