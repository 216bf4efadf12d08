/** What a failure shows, on each screen that asks again by itself. */
import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { ComponentType } from "react";
import { openScreen } from "@/../tests/openScreen";
import { applicationChangeState } from "@/app/store/applicationActions";
import { getNetworkError } from "@/core/errors";
import { DodDetailScreen } from "@/features/bonus/screens/DodDetailScreen";
import { DodMerchantCategoriesListScreen } from "@/features/bonus/screens/DodMerchantCategoriesListScreen";
import { DodMerchantDetailScreen } from "@/features/bonus/screens/DodMerchantDetailScreen";
import { DodMerchantsListByCategory } from "@/features/bonus/screens/DodMerchantsListByCategory";
import { DodMerchantsListScreen } from "@/features/bonus/screens/DodMerchantsListScreen";
import { dodDetails } from "@/features/bonus/store/dodActions";
import {
  dodCategories,
  dodOfflineMerchants,
  dodOnlineMerchants,
  dodSelectedMerchant
} from "@/features/bonus/store/merchantsActions";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { KestoDocumentPreviewScreen } from "@/features/kesto/screens/KestoDocumentPreviewScreen";
import { kestoDownloadPreview } from "@/features/kesto/store/kestoActions";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { MessageRouterScreen } from "@/features/messages/screens/MessageRouterScreen";
import { MessagesHomeScreen } from "@/features/messages/screens/MessagesHomeScreen";
import { getMessageDataAction, reloadAllMessages } from "@/features/messages/store/messagesActions";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import {
  fetchTransactionsFailure,
  fetchTransactionsRequest,
  fetchTransactionsRequestWithExpBackoff
} from "@/features/paymentManager/store/transactionsActions";
import { PaymentsMethodDetailsScreen } from "@/features/payments/screens/PaymentsMethodDetailsScreen";
import { PaymentsOnboardingSelectMethodScreen } from "@/features/payments/screens/PaymentsOnboardingSelectMethodScreen";
import { PaymentsTransactionBizEventsDetailsScreen } from "@/features/payments/screens/PaymentsTransactionBizEventsDetailsScreen";
import { PaymentsTransactionBizEventsListScreen } from "@/features/payments/screens/PaymentsTransactionBizEventsListScreen";
import { PaymentsTransactionListScreen } from "@/features/payments/screens/PaymentsTransactionListScreen";
import {
  paymentsGetMethodDetailsAction,
  paymentsOnboardingGetMethodsAction
} from "@/features/payments/store/methodsActions";
import {
  getPaymentsBizEventsTransactionDetailsAction,
  getPaymentsBizEventsTransactionsAction
} from "@/features/payments/store/receiptsActions";
import {
  PaymentsMethodDetailsRoutes,
  PaymentsOnboardingRoutes,
  PaymentsTransactionBizEventsRoutes,
  PaymentsTransactionRoutes
} from "@/features/payments/store/routes";
import { ServiceDetailsScreen } from "@/features/services/screens/ServiceDetailsScreen";
import { loadServiceDetail } from "@/features/services/store/detailsActions";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { VarekOperationsListScreen } from "@/features/varek/screens/VarekOperationsListScreen";
import { varekTimelinePageGet } from "@/features/varek/store/initiativeActions";
import { VarekDetailsRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { changeSettings } from "@/platform/simulated/phone";

// the real header follows the scrolling, which needs native views
jest.mock("@/ui/hooks/useHeaderSecondLevel", () => ({
  ...jest.requireActual("@/ui/hooks/useHeaderSecondLevel"),
  useHeaderSecondLevel: () => undefined
}));

const error = new Error("no network");
const networkError = getNetworkError(error);
const { PAYMENT_TRANSACTION_BIZ_EVENTS_DETAILS, PAYMENT_TRANSACTION_BIZ_EVENTS_LIST_SCREEN } =
  PaymentsTransactionBizEventsRoutes;

const { MERCHANTS } = DOD_ROUTES.DETAILS;

interface Case {
  readonly Screen: ComponentType;
  readonly params?: object;
  readonly request: { match: (action: Action) => boolean };
  /** what the screen sends by itself, if that differs */
  readonly silentRequest?: { match: (action: Action) => boolean };
  readonly failure: Action | ReadonlyArray<Action>;
}
const cases: Record<string, Case> = {
  [MESSAGES_ROUTES.MESSAGES_HOME]: {
    Screen: MessagesHomeScreen,
    request: reloadAllMessages.request,
    failure: reloadAllMessages.failure({ error, filter: { getArchived: false } })
  },
  [MESSAGES_ROUTES.MESSAGE_ROUTER]: {
    Screen: MessageRouterScreen,
    params: { messageId: "m", fromNotification: false },
    request: getMessageDataAction.request,
    failure: getMessageDataAction.failure({ messageId: "m", phase: "messageDetails" })
  },
  [KESTO_ROUTES.DOC_PREVIEW]: {
    Screen: KestoDocumentPreviewScreen,
    params: { documentUrl: "https://sign.example/privacy" },
    request: kestoDownloadPreview.request,
    failure: kestoDownloadPreview.failure(networkError)
  },
  [SERVICES_ROUTES.SERVICE_DETAIL]: {
    Screen: ServiceDetailsScreen,
    params: { serviceId: "s" },
    request: loadServiceDetail.request,
    failure: loadServiceDetail.failure({ service_id: "s", error })
  },
  [PAYMENT_TRANSACTION_BIZ_EVENTS_LIST_SCREEN]: {
    Screen: PaymentsTransactionBizEventsListScreen,
    request: getPaymentsBizEventsTransactionsAction.request,
    failure: getPaymentsBizEventsTransactionsAction.failure(networkError)
  },
  [PAYMENT_TRANSACTION_BIZ_EVENTS_DETAILS]: {
    Screen: PaymentsTransactionBizEventsDetailsScreen,
    params: { transactionId: "r", isPayer: true },
    request: getPaymentsBizEventsTransactionDetailsAction.request,
    failure: getPaymentsBizEventsTransactionDetailsAction.failure(networkError)
  },
  [PaymentsTransactionRoutes.PAYMENT_TRANSACTION_LIST]: {
    Screen: PaymentsTransactionListScreen,
    request: fetchTransactionsRequestWithExpBackoff,
    silentRequest: {
      match: action => fetchTransactionsRequest.match(action) && action.payload.isSilent === true
    },
    failure: fetchTransactionsFailure(error)
  },
  [PaymentsMethodDetailsRoutes.PAYMENT_METHOD_DETAILS_SCREEN]: {
    Screen: PaymentsMethodDetailsScreen,
    params: { walletId: "w" },
    request: paymentsGetMethodDetailsAction.request,
    failure: paymentsGetMethodDetailsAction.failure({ ...networkError, walletId: "w" })
  },
  [PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_SELECT_METHOD]: {
    Screen: PaymentsOnboardingSelectMethodScreen,
    request: paymentsOnboardingGetMethodsAction.request,
    failure: paymentsOnboardingGetMethodsAction.failure(networkError)
  },
  [DOD_ROUTES.DETAILS.DETAILS]: {
    Screen: DodDetailScreen,
    request: dodDetails.request,
    failure: dodDetails.failure(networkError)
  },
  [MERCHANTS.CATEGORIES]: {
    Screen: DodMerchantCategoriesListScreen,
    request: dodCategories.request,
    failure: dodCategories.failure(networkError)
  },
  [MERCHANTS.TABS]: {
    Screen: DodMerchantsListScreen,
    request: dodOfflineMerchants.request,
    failure: [dodOfflineMerchants.failure(networkError), dodOnlineMerchants.success([])]
  },
  [MERCHANTS.LIST_BY_CATEGORY]: {
    Screen: DodMerchantsListByCategory,
    params: { category: "health" },
    request: dodOnlineMerchants.request,
    failure: [dodOnlineMerchants.failure(networkError), dodOfflineMerchants.failure(networkError)]
  },
  [MERCHANTS.DETAIL]: {
    Screen: DodMerchantDetailScreen,
    params: { merchantID: "s" },
    request: dodSelectedMerchant.request,
    failure: dodSelectedMerchant.failure(networkError)
  },
  [VarekDetailsRoutes.VAREK_DETAILS_TIMELINE]: {
    Screen: VarekOperationsListScreen,
    params: { initiativeId: "i" },
    request: varekTimelinePageGet.request,
    failure: varekTimelinePageGet.failure({ ...networkError, initiativeId: "i" })
  }
};

it.each(Object.entries(cases))(
  "%s: a failure stands while it is asked for again, until the citizen wants to wait",
  async (route, { Screen, params, request, silentRequest = request, failure }) => {
    const button = () => screen.queryByText(I18n.t("global.buttons.retry"));
    changeSettings({ isOnline: false });
    const { dispatch, count } = openScreen({ [route]: Screen }, { params });
    await dispatch(applicationChangeState("active"));
    expect(count(request)).toBe(1);
    await dispatch(...[failure].flat());
    expect(button()).not.toBeNull();

    await act(async () => changeSettings({ isOnline: true }));
    const requests = count(request);
    expect([requests, count(silentRequest)]).toEqual(silentRequest === request ? [2, 2] : [1, 1]);
    fireEvent.press(button()!);
    expect([button(), count(request)]).toEqual([null, requests]);
    await dispatch(...[failure].flat());
    expect(button()).not.toBeNull();
  }
);
