import { act, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { getNetworkError } from "@/core/errors";
import { getPaymentsBizEventsTransactionsAction } from "@/features/payments/store/receiptsActions";
import { PaymentsTransactionBizEventsRoutes } from "@/features/payments/store/routes";
import { I18n } from "@/i18n/engine";
import { PaymentsTransactionBizEventsListScreen } from "./PaymentsTransactionBizEventsListScreen";

const mockDrawn = jest.fn();
jest.mock("@/design/Avatar", () => ({
  Avatar: ({ logoUri }: { logoUri?: { uri: string } }) => {
    mockDrawn(/(\d+)\.png/.exec(logoUri?.uri ?? "")?.[1]);
    return null;
  }
}));

/** every tenth is of several notices */
const page = (...serials: ReadonlyArray<number>) =>
  getPaymentsBizEventsTransactionsAction.success({
    data: serials.map(serial => ({
      eventId: `event-${serial}`,
      payeeTaxCode: String(serial),
      payeeName: `Ente ${serial}`,
      amount: "1,00",
      noticeDate: "2026-03-02T10:00:00",
      isCart: serial % 10 === 0,
      isPayer: true,
      isDebtor: true
    }))
  });

const openList = () =>
  openScreen({
    [PaymentsTransactionBizEventsRoutes.PAYMENT_TRANSACTION_BIZ_EVENTS_LIST_SCREEN]:
      PaymentsTransactionBizEventsListScreen
  });
const open = () => {
  const { store } = openList();
  return (...serials: ReadonlyArray<number>) => act(() => void store.dispatch(page(...serials)));
};

it("draws only what is new when a page is added", () => {
  const add = open();
  add(1, 2, 3);
  mockDrawn.mockClear();
  add(4, 5);
  screen.getByText("Ente 5");
  expect(mockDrawn.mock.calls).toEqual([["4"], ["5"]]);
});

it("a receipt is read out as it shows, one of several notices too", () => {
  open()(1, 10);
  const labels = screen.getAllByLabelText(/02 marzo/).map(({ props }) => props.accessibilityLabel);
  expect(labels).toEqual([
    expect.stringMatching(/^Ente 1; 02 marzo 2026/),
    expect.stringMatching(/^Pagamento multiplo; 02 marzo 2026/)
  ]);
});

it("a page that is missing can be asked for, though the list couldn't be renewed since", async () => {
  const { dispatch } = openList();
  const { request, failure } = getPaymentsBizEventsTransactionsAction;
  const failed = failure(getNetworkError(new Error("no network")));
  await dispatch(page(1), request({ continuationToken: "2" }), failed);
  await dispatch(request({ firstLoad: true }), failed);
  screen.getByText(I18n.t("global.buttons.retry"));
});
