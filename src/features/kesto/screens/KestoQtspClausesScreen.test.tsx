import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { type Action, configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import type { NonEmptyString } from "@/core/codecs/strings";
import { getGenericError } from "@/core/errors";
import { shownToasts } from "@/design/toasts";
import {
  kestoDocumentRead,
  kestoLoadQtspClauses,
  kestoLoadQtspFilledDocument,
  kestoPollFilledDocument,
  kestoResumeQtspRequest,
  kestoServiceMessages,
  kestoStartSigningRequest
} from "@/features/kesto/store/kestoActions";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { I18n } from "@/i18n/engine";
import type { ScreenList } from "@/navigation/service/screens";
import {
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";
import { KestoQtspClausesScreen } from "./KestoQtspClausesScreen";

/** None can open: the real ones need a screen that measures. */
jest.mock("@gorhom/bottom-sheet", () => ({
  BottomSheetModal: () => null,
  useBottomSheetModal: () => ({ dismissAll: jest.fn() })
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const Stack = createStackNavigator<ScreenList>();

const openScreen = (...earlier: ReadonlyArray<Action>) => {
  const dispatched: Array<unknown> = [];
  const note: Middleware = () => next => action => {
    dispatched.push(action);
    return next(action);
  };
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple(note) });
  const dispatch = (...actions: ReadonlyArray<Action>) =>
    act(() => actions.forEach(store.dispatch));
  earlier.forEach(store.dispatch);
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name={KESTO_ROUTES.QTSP_TOS} component={KestoQtspClausesScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  return { dispatch, dispatched };
};

const text = (value: string) => value as NonEmptyString; // none is empty
const clauses = kestoLoadQtspClauses.success({
  clauses: ["Leggo le [condizioni](@DOCUMENT_URL)", "Accetto", "Accetto"].map(clause => ({
    text: text(clause)
  })),
  document_url: "https://firma.example/condizioni",
  privacy_url: "https://firma.example/privacy",
  terms_and_conditions_url: "",
  privacy_text: text("Ho letto l'[informativa](@PRIVACY_URL)"),
  nonce: text("n7")
});
const filled = (filled_document_url: string) =>
  kestoLoadQtspFilledDocument.success({ filled_document_url });
const ready = kestoPollFilledDocument.success({ isReady: true });
const error = getGenericError(new Error("No answer"));

it.each([
  ["clauses that don't load", [kestoLoadQtspClauses.failure(error)]],
  ["a document that isn't made", [clauses, kestoLoadQtspFilledDocument.failure(error)]],
  ["a document without an address", [clauses, filled("")]],
  ["a document that never comes", [clauses, filled("a"), kestoPollFilledDocument.failure(error)]]
])("%s end the waiting, and are asked for again by a press or a return", (_, actions) => {
  const { dispatch, dispatched } = openScreen();
  expect(screen.queryByText("Riprova")).toBeNull();
  dispatch(...actions);
  screen.getByText("C’è un problema sui nostri sistemi");
  fireEvent.press(screen.getByText("Riprova"));
  const resumed = dispatched.filter(action => kestoResumeQtspRequest.match(action as Action));
  expect(resumed).toHaveLength(2);
});

it.each([
  ["on without an offer when nobody can tell whether the service may write", undefined, 1],
  ["not on before the offer when the service may not write", false, 0]
])("goes %s, asked again after a failure", (_, answer, signings) => {
  const { success, failure } = kestoServiceMessages;
  const { dispatch, dispatched } = openScreen(
    kestoLoadQtspClauses.success({ ...clauses.payload, clauses: [] }),
    filled("a"),
    ready
  );
  dispatch(failure());
  dispatched.length = 0;
  fireEvent.press(screen.getByRole("button", { name: "Continua" }));
  expect(dispatched).toEqual([kestoServiceMessages.request({ turnOn: false })]);
  dispatch(answer === undefined ? failure() : success(answer));
  expect(
    dispatched.filter(action => kestoStartSigningRequest.match(action as Action))
  ).toHaveLength(signings);
});

it("goes on once all clauses of the document at hand are accepted, and it is known whether the service may write", () => {
  const { dispatch, dispatched } = openScreen(clauses, filled("a"), ready);
  const tick = (...indices: ReadonlyArray<number>) => {
    for (const index of indices) {
      fireEvent.press(screen.getAllByRole("checkbox")[index]!);
    }
  };
  const begun = () =>
    dispatched.filter(action => kestoStartSigningRequest.match(action as Action)).length;
  const signings = () => {
    // a second press at once counts for nothing
    act(() => jest.runAllTimers());
    fireEvent.press(screen.getByRole("button", { name: "Continua" }));
    return begun();
  };
  tick(0, 1, 2);
  expect(signings()).toBe(0);
  dispatch(kestoServiceMessages.success(true));
  expect(begun()).toBe(1);

  const told = () => shownToasts.get().map(({ message }) => message);
  expect(told()).toEqual([]);
  dispatch(kestoLoadQtspFilledDocument.request({ document_url: "" }), filled("b"), ready);
  expect(told()).toEqual([I18n.t("features.kesto.errors.renewed.title")]);
  expect(signings()).toBe(1);
  tick(0, 2);
  expect(signings()).toBe(1);
  tick(1);
  expect(signings()).toBe(2);

  const read = (digest: string) => dispatch(kestoDocumentRead({ document_id: "b", digest }));
  read("first text");
  expect(signings()).toBe(3);
  read("another text");
  expect(signings()).toBe(3);
});

it.each([
  ["goes on after it", false, 1],
  ["was called off by a clause that is no more accepted", true, 0]
])(
  "a press whose answer comes under the prompt for the unlock code %s",
  (_, isCalledOff, signings) => {
    const one = clauses.payload.clauses.slice(0, 1);
    const { dispatch, dispatched } = openScreen(
      kestoLoadQtspClauses.success({ ...clauses.payload, clauses: one }),
      filled("a"),
      ready
    );
    const begun = () =>
      dispatched.filter(action => kestoStartSigningRequest.match(action as Action)).length;
    fireEvent.press(screen.getByRole("checkbox"));
    fireEvent.press(screen.getByRole("button", { name: "Continua" }));
    if (isCalledOff) {
      fireEvent.press(screen.getByRole("checkbox"));
    }
    dispatch(identificationRequest(), kestoServiceMessages.success(true));
    expect(begun()).toBe(0);
    dispatch(identificationSuccess({ isBiometric: false }));
    expect(begun()).toBe(signings);
    dispatch(identificationRequest());
    dispatch(identificationSuccess({ isBiometric: false }));
    expect(begun()).toBe(signings);
  }
);
