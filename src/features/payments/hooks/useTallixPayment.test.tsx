import { renderHook } from "@testing-library/react-native";
import { initPaymentStateAction } from "@/features/payments/store/checkoutActions";
import { useTallixPayment } from "./useTallixPayment";

const mockSteps: Array<unknown> = [];
jest.mock("@/ui/hooks/store", () => ({
  useZelvoStore: () => ({
    dispatch: (action: unknown) => mockSteps.push(action),
    getState: () => ({ wallet: { lookUp: { card: "l1" } } })
  }),
  useZelvoSelector: () => true
}));
jest.mock("@/navigation/service/hooks", () => ({
  useZelvoNavigation: () => ({ navigate: (...to: ReadonlyArray<unknown>) => mockSteps.push(to) })
}));

const organizationFiscalCode = "77777777777";
const paymentNoticeNumber = "302000000000000012";

it.each([
  ["a notice", true, { organizationFiscalCode, paymentNoticeNumber }],
  [
    "a number of 17 digits",
    false,
    { organizationFiscalCode, paymentNoticeNumber: "30200000000000001" }
  ],
  [
    "a number that no notice has",
    false,
    { organizationFiscalCode, paymentNoticeNumber: "402000000000000012" }
  ],
  [
    "a fiscal code of 10 digits",
    false,
    { organizationFiscalCode: "7777777777", paymentNoticeNumber }
  ]
])("%s starts a payment, the checkout being emptied first: %p", (_, isStarted, data) => {
  mockSteps.length = 0;
  const { result } = renderHook(useTallixPayment);
  result.current.startPaymentFlowWithRptId(undefined);
  result.current.startPaymentFlowWithData(data, { startOrigin: "manual_insertion" });
  expect(mockSteps).toEqual(
    isStarted
      ? [
          initPaymentStateAction({ startOrigin: "manual_insertion", lookupId: "l1" }),
          [
            "PAYMENT_CHECKOUT_NAVIGATOR",
            {
              screen: "PAYMENT_CHECKOUT_DETAIL",
              params: { rptId: organizationFiscalCode + paymentNoticeNumber }
            }
          ]
        ]
      : []
  );
});
