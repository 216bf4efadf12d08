import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import type { BackendStatus } from "@/api/content/backendStatus";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { FimsHistoryScreen } from "@/features/fims/screens/FimsHistoryScreen";
import { fimsHistoryGet } from "@/features/fims/store/fimsActions";
import { FIMS_ROUTES } from "@/features/fims/store/routes";
import { MessageList } from "@/features/messages/components/MessageList";
import type { UIMessage } from "@/features/messages/store/message";
import { loadNextPageMessages, reloadAllMessages } from "@/features/messages/store/messagesActions";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import type { Transaction } from "@/features/paymentManager/api/records";
import {
  fetchTransactionsFailure,
  fetchTransactionsRequestWithExpBackoff,
  fetchTransactionsSuccess
} from "@/features/paymentManager/store/transactionsActions";
import { PaymentsTransactionListScreen } from "@/features/payments/screens/PaymentsTransactionListScreen";
import { PaymentsTransactionRoutes } from "@/features/payments/store/routes";
import { InstitutionServicesScreen } from "@/features/services/screens/InstitutionServicesScreen";
import { ServicesHomeScreen } from "@/features/services/screens/ServicesHomeScreen";
import {
  paginatedInstitutionsGet,
  paginatedServicesGet
} from "@/features/services/store/listsActions";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { I18n } from "@/i18n/engine";
import { Text } from "@/platform/Text";
import { PagedList } from "./PagedList";

const held = {};

const open = (isBusyAtFirst: boolean) => {
  const onEnd = jest.fn();
  const list = (isBusy: boolean) => (
    <PagedList
      testID="list"
      data={["a"]}
      renderItem={({ item }) => <Text>{item}</Text>}
      held={held}
      isBusy={isBusy}
      onEnd={onEnd}
      onRetry={undefined}
    />
  );
  const { rerender } = render(list(isBusyAtFirst));
  const shown = screen.getByTestId("list");
  fireEvent(shown, "contentSizeChange", 400, 100);
  for (const view of shown.findAll(
    ({ type, props }) => typeof type === "string" && props.onLayout
  )) {
    fireEvent(view, "layout", { nativeEvent: { layout: { x: 0, y: 0, width: 400, height: 100 } } });
  }
  fireEvent(shown, "layout", { nativeEvent: { layout: { x: 0, y: 0, width: 400, height: 800 } } });
  return { shown, onEnd, setBusy: (isBusy: boolean) => rerender(list(isBusy)) };
};

it("asks again for a page that failed when the citizen drags a list that fits the screen", () => {
  const { shown, onEnd, setBusy } = open(false);
  expect(onEnd).toHaveBeenCalledTimes(1);

  setBusy(true);
  fireEvent(shown, "scrollBeginDrag");
  setBusy(false);
  fireEvent(shown, "contentSizeChange", 400, 100);
  expect(onEnd).toHaveBeenCalledTimes(1);

  fireEvent(shown, "scrollBeginDrag");
  expect(onEnd).toHaveBeenCalledTimes(2);
});

it("goes on by itself when a load ends that was in its way", () => {
  const { onEnd, setBusy } = open(true);
  expect(onEnd).not.toHaveBeenCalled();
  setBusy(false);
  expect(onEnd).toHaveBeenCalledTimes(1);
});

const min_app_version = { android: "0.0.1", ios: "0.0.1" };
const status = {
  config: { fims: { min_app_version }, assistanceTool: { tool: "none" } }
} as unknown as BackendStatus; // nothing else matters
const error = { kind: "generic", value: new Error("no network") } as const;
const inbox = { filter: {}, fromUserAction: true };
const nextMessages = { ...inbox, pageSize: 12, cursor: "a" };
const message = {
  id: "a",
  serviceId: "c",
  createdAt: new Date(),
  category: { tag: "GENERIC" }
} as unknown as UIMessage;
const payment = {
  id: 1,
  created: new Date(),
  accountingStatus: 1,
  amount: { amount: 100 },
  merchant: "Ente"
} as unknown as Transaction;
const first = { offset: 0, limit: 10, count: 30 };
const second = { offset: 10, limit: 10 };
const services = { ...second, institutionId: "b" };

it.each([
  {
    name: "the inbox",
    screens: { [MESSAGES_ROUTES.MESSAGES_HOME]: () => <MessageList category="INBOX" /> },
    page: reloadAllMessages.success({ ...inbox, messages: [message], pagination: { next: "a" } }),
    request: loadNextPageMessages.request(nextMessages),
    failure: loadNextPageMessages.failure({ ...inbox, error: error.value })
  },
  {
    name: "older payments",
    screens: {
      [PaymentsTransactionRoutes.PAYMENT_TRANSACTION_LIST]: PaymentsTransactionListScreen
    },
    page: fetchTransactionsSuccess({ data: [payment], total: 2 }),
    request: fetchTransactionsRequestWithExpBackoff({ start: 1 }),
    failure: fetchTransactionsFailure(error.value)
  },
  {
    name: "institutions",
    screens: { [SERVICES_ROUTES.SERVICES_HOME]: ServicesHomeScreen },
    page: paginatedInstitutionsGet.success({
      ...first,
      institutions: [{ id: "b", name: "Ente", fiscal_code: "00000000001" as never }]
    }),
    request: paginatedInstitutionsGet.request({ ...second, scope: "NATIONAL" }),
    failure: paginatedInstitutionsGet.failure(error)
  },
  {
    name: "an institution's services",
    screens: { [SERVICES_ROUTES.INSTITUTION_SERVICES]: InstitutionServicesScreen },
    params: { institutionId: "b", institutionName: "Ente" },
    page: paginatedServicesGet.success({ ...first, services: [{ id: "c", name: "Servizio" }] }),
    request: paginatedServicesGet.request(services),
    failure: paginatedServicesGet.failure({ ...error, id: "b" })
  },
  {
    name: "accesses",
    screens: { [FIMS_ROUTES.HISTORY]: FimsHistoryScreen },
    earlier: [backendStatusLoadSuccess(status)],
    page: fimsHistoryGet.success({
      items: [{ id: "d", service_id: "c", timestamp: new Date() }],
      continuationToken: "e"
    }),
    request: fimsHistoryGet.request({ continuationToken: "e" }),
    failure: fimsHistoryGet.failure("no network")
  }
])("below the last row, $name can be asked for again after a page that failed", async list => {
  const { dispatch, dispatched } = openScreen(list.screens, {
    params: list.params,
    earlier: list.earlier
  });
  await dispatch(list.page, list.request, list.failure);
  const retry = screen.getByText(I18n.t("global.buttons.retry"));
  dispatched.length = 0;
  await act(async () => fireEvent.press(retry));
  expect(dispatched).toContainEqual(
    expect.objectContaining({ type: list.request.type, payload: expect.anything() })
  );
  expect(screen.queryByText(I18n.t("global.buttons.retry"))).toBeNull();
});
