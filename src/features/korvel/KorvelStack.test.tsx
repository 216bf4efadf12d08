import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import * as E from "fp-ts/Either";
import { Provider } from "react-redux";
import { initialContent, statusDocument } from "@/../backends/data/status";
import { type CaseName, korvelNotification } from "@/../backends/korvel/notifications";
import { ThirdPartyMessageWithContent } from "@/api/backend/messages";
import type { PaymentRequestsGetResponse } from "@/api/backend/paymentRequests";
import type { InitializedProfile } from "@/api/backend/profile";
import { BackendStatus } from "@/api/content/backendStatus";
import { rootReducer } from "@/app/root/reducer";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { ROUTES } from "@/app/store/routes";
import { startKorvelPaymentStatusTracking } from "@/features/korvel/store/korvelActions";
import { KORVEL_ROUTES } from "@/features/korvel/store/routes";
import { MessagesStackNavigator } from "@/features/messages/MessagesStack";
import {
  addUserSelectedPaymentRptId,
  cancelQueuedPaymentUpdates,
  loadThirdPartyMessage,
  updatePaymentForMessage
} from "@/features/messages/store/messagesActions";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { profileLoadSuccess } from "@/features/profile/store/profileActions";
import { I18n } from "@/i18n/engine";
import type { ScreenList } from "@/navigation/service/screens";
import { pressBack } from "@/platform/backButton";

const Inbox = () => null;
const Stack = createStackNavigator<ScreenList>();
const messageId = "01MAG3EQT1000000000000YGJ4";
const maria = { fiscalCode: "RSSMRA85D52H501P", name: "Maria Rossi" };

/** The remote switch isn't known, which is as good as off. */
const open = (name: CaseName = "One notice, one F24") => {
  const { draft, notices } = korvelNotification(name, maria, Date.now(), 1);
  const content = ThirdPartyMessageWithContent.decode({
    id: messageId,
    fiscal_code: maria.fiscalCode,
    created_at: "2026-05-20T10:00:00.000Z",
    sender_service_id: draft.service,
    content: { subject: draft.subject, markdown: draft.markdown },
    third_party_message: {
      details: draft.thirdParty?.details,
      attachments: [
        { id: "atto", url: "/atto", name: "Atto.pdf", category: "DOCUMENT" },
        { id: "f24", url: "/f24", name: "Modello.pdf", category: "F24" }
      ]
    }
  });
  if (E.isLeft(content)) {
    throw new Error("The message is refused");
  }
  const dispatched: Array<unknown> = [];
  const note: Middleware = () => next => action => {
    dispatched.push(action);
    return next(action);
  };
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple(note) });
  store.dispatch(profileLoadSuccess({ fiscal_code: maria.fiscalCode } as InitializedProfile)); // nothing else is read
  store.dispatch(loadThirdPartyMessage.success({ id: messageId, content: content.right }));
  dispatched.length = 0;
  render(
    <Provider store={store}>
      <BottomSheetModalProvider>
        <NavigationContainer
          initialState={{
            routes: [
              { name: ROUTES.MAIN },
              {
                name: MESSAGES_ROUTES.MESSAGES_NAVIGATOR,
                params: {
                  screen: KORVEL_ROUTES.MAIN,
                  params: {
                    screen: KORVEL_ROUTES.MESSAGE_DETAILS,
                    params: { messageId, serviceId: draft.service, firstTimeOpening: true }
                  }
                }
              }
            ]
          }}
        >
          <Stack.Navigator>
            <Stack.Screen name={ROUTES.MAIN} component={Inbox} />
            <Stack.Screen
              name={MESSAGES_ROUTES.MESSAGES_NAVIGATOR}
              component={MessagesStackNavigator}
            />
          </Stack.Navigator>
        </NavigationContainer>
      </BottomSheetModalProvider>
    </Provider>
  );
  return { store, dispatched, notices };
};

it("shows a notification also while the remote switch is off", () => {
  open();
  expect(screen.getByRole("heading", { name: "Verbale di accertamento V/4471" })).toBeTruthy();
});

it("follows the notices' checks from the first one on", () => {
  const { dispatched } = open();
  expect(dispatched[0]).toEqual(startKorvelPaymentStatusTracking({ messageId }));
  expect(dispatched.filter(updatePaymentForMessage.request.match)).toHaveLength(1);
});

it("asks for no check that leaving has dropped, though the screen is still sliding out", () => {
  const { store, dispatched } = open();
  const isRequest = updatePaymentForMessage.request.match;
  const { payload } = dispatched.find(isRequest)!;
  dispatched.length = 0;
  act(() => {
    pressBack();
    store.dispatch(updatePaymentForMessage.cancel([payload]));
  });
  expect(screen.getByText("Avvisi Tallix", { includeHiddenElements: true })).toBeTruthy();
  expect(dispatched).toContainEqual(cancelQueuedPaymentUpdates());
  expect(dispatched.filter(isRequest)).toEqual([]);
});

it.each<[CaseName, boolean]>([
  ["One notice, one F24", true],
  ["Cancelled, one notice paid", false]
])("%s: it can be paid and its documents open: %p", (name, isOpen) => {
  const { dispatched, notices } = open(name);
  expect(dispatched.some(updatePaymentForMessage.request.match)).toBe(isOpen);
  const ways = [
    screen.queryByRole("button", { name: I18n.t("wallet.continue") }),
    screen.queryByText("Modello.pdf")
  ];
  expect(ways.map(Boolean)).toEqual([isOpen, isOpen]);
  const document = expect(screen.getByText("Atto.pdf"));
  isOpen ? document.toBeEnabled() : document.toBeDisabled();
  // what was paid of a cancelled one is to be given back
  const numbers = notices.filter(({ number }) =>
    screen.queryByText(number.replace(/\d{4}/g, "$& "))
  );
  expect(numbers).toEqual(isOpen ? [] : notices.slice(0, 1));
});

it.each([true, false])(
  "pays the only notice, once the citizen's address is confirmed: %s",
  isValidated => {
    const { store, dispatched } = open();
    const { payload } = dispatched.find(updatePaymentForMessage.request.match)!;
    const status = BackendStatus.decode(statusDocument("http://localhost", initialContent));
    // nothing else is read of either
    const paymentData = { importoSingoloVersamento: 8700 } as PaymentRequestsGetResponse;
    const profile = {
      fiscal_code: maria.fiscalCode,
      email: "maria@example.org",
      is_email_validated: isValidated
    } as InitializedProfile;
    act(() => {
      store.dispatch(updatePaymentForMessage.success({ ...payload, paymentData }));
      E.isRight(status) && store.dispatch(backendStatusLoadSuccess(status.right));
      store.dispatch(profileLoadSuccess(profile));
    });
    fireEvent.press(screen.getByRole("button", { name: I18n.t("wallet.continue") }));
    expect(dispatched.filter(addUserSelectedPaymentRptId.match)).toEqual(
      isValidated ? [addUserSelectedPaymentRptId(payload.paymentId)] : []
    );
  }
);
