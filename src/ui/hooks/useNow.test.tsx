import { act, render, screen } from "@testing-library/react-native";
import type { ComponentType } from "react";
import { View } from "react-native";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { DorvanPresentationCredentialCard } from "@/features/dorvan/components/detail/DorvanPresentationCredentialCard";
import { DorvanStoredCredentialsMocks } from "@/features/dorvan/testCredentials";
import { PaymentMethodFeatures } from "@/features/paymentManager/components/details/PaymentMethodFeatures";
import type { PaymentMethod } from "@/features/paymentManager/store/paymentMethods";
import type { WalletInfo } from "@/features/payments/api/wallet/records";
import { WalletDetailsPaymentMethodFeatures } from "@/features/payments/components/details/WalletDetailsPaymentMethodFeatures";
import { VarekInitiativeDetailsScreen } from "@/features/varek/screens/VarekInitiativeDetailsScreen";
import { varekInitiativeGet } from "@/features/varek/store/initiativeActions";
import { VarekDetailsRoutes } from "@/features/varek/store/routes";
import { WalletCardsCategoryContainer } from "@/features/wallet/components/cards/WalletCardsCategoryContainer";
import { useToday } from "./useNow";

const HOUR = 3_600_000;
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

beforeEach(() => void jest.useFakeTimers({ now: new Date(2026, 11, 31, 23, 30) }));
afterEach(() => jest.useRealTimers());

// of each only what is read
const savedCard = {
  walletId: "1",
  applications: [],
  details: { type: "CARDS", expiryDate: "202612" }
} as unknown as WalletInfo;
const formerCard = {
  kind: "CreditCard",
  info: { expireMonth: "12", expireYear: "26" },
  enableableFunctions: []
} as unknown as PaymentMethod;
const document = {
  ...DorvanStoredCredentialsMocks.ts,
  parsedCredential: { expiry_date: { name: "", value: "2027-01-01" } }
};
const initiative = {
  initiativeId: "1",
  status: "REFUNDABLE",
  endDate: new Date(2026, 11, 31),
  nInstr: 1
} as const;

const ended = "Il metodo è scaduto e non puoi più usarlo per fare pagamenti in app.";

it.each<[string, ComponentType, before: string | undefined, after: string]>([
  [
    "a card in the wallet",
    () => (
      <WalletCardsCategoryContainer
        cards={[
          {
            key: "1",
            type: "payment",
            category: "payment",
            walletId: "1",
            expireDate: new Date(2026, 11)
          }
        ]}
      />
    ),
    undefined,
    "Scaduta"
  ],
  [
    "a card's page",
    () => <WalletDetailsPaymentMethodFeatures paymentMethod={savedCard} />,
    undefined,
    ended
  ],
  [
    "a card's former page",
    () => <PaymentMethodFeatures paymentMethod={formerCard} />,
    undefined,
    ended
  ],
  [
    "a document",
    () => <DorvanPresentationCredentialCard credential={document} />,
    "In scadenza",
    "Non valida"
  ],
  ["an initiative", VarekInitiativeDetailsScreen, "Scade il 31/12/26", "Scaduta il 31/12/26"]
])("%s that ends while it is on screen says so", async (_, Screen, before, after) => {
  openScreen(
    { [VarekDetailsRoutes.VAREK_DETAILS_MONITORING]: Screen, [ROUTES.MAIN]: undefined },
    { params: { initiativeId: "1" }, earlier: [varekInitiativeGet.success(initiative)] }
  );
  const told = () => [before, after].filter(text => text && screen.queryByText(text));
  expect(told()).toEqual(before ? [before] : []);
  await pass(HOUR);
  expect(told()).toEqual([after]);
});

const drawn: Array<number> = [];
const Row = () => {
  drawn.push(useToday().getDate());
  return null;
};

it("a long list has one timer, and is drawn again only when the day is another", async () => {
  const timers = jest.getTimerCount();
  render(
    <View>
      {[...Array(100).keys()].map(row => (
        <Row key={row} />
      ))}
    </View>
  );
  expect(jest.getTimerCount() - timers).toBe(1);
  await pass(HOUR / 3);
  expect(drawn).toHaveLength(100);
  await pass(HOUR);
  expect(drawn).toHaveLength(200);
  // the citizen sets the clock back
  jest.setSystemTime(new Date(2026, 11, 30, 12));
  await pass(HOUR);
  expect([drawn.length, drawn.at(-1)]).toEqual([300, 30]);
});
