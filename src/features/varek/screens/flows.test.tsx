/** What the flows' screens tell of their machines, and ask of them. The machines themselves stand still. */
import type { Action } from "@reduxjs/toolkit";
import { fireEvent, screen } from "@testing-library/react-native";
import type { ComponentType, Context } from "react";
import type { AnyActorRef } from "xstate";
import { openScreen } from "@/../tests/openScreen";
import * as pot from "@/core/pot";
import { VarekConfigurationMachineContext } from "@/features/varek/configuration";
import * as setUp from "@/features/varek/machine/configurationMachine";
import * as joining from "@/features/varek/machine/onboardingMachine";
import * as payment from "@/features/varek/machine/paymentMachine";
import { VarekOnboardingMachineContext } from "@/features/varek/onboarding";
import { VarekPaymentMachineContext } from "@/features/varek/payment";
import {
  VarekConfigurationRoutes,
  VarekOnboardingRoutes,
  VarekPaymentRoutes
} from "@/features/varek/store/routes";
import { varekPurchaseConfirm } from "@/features/varek/store/spendingActions";
import type { PlainScreen } from "@/navigation/service/screens";
import { identificationRequest } from "@/session/store/identificationActions";
import { IbanOnboardingScreen } from "./configuration/IbanOnboardingScreen";
import { InstrumentsEnrollmentScreen } from "./configuration/InstrumentsEnrollmentScreen";
import { FailureScreen } from "./onboarding/FailureScreen";
import { VarekPaymentAuthorizationScreen } from "./payment/VarekPaymentAuthorizationScreen";
import { VarekPaymentCodeInputScreen } from "./payment/VarekPaymentCodeInputScreen";
import { VarekPaymentResultScreen } from "./payment/VarekPaymentResultScreen";

/**
 * Shows one screen with its machine frozen in `snapshot`, and returns what the screen sent to the
 * machine and what was dispatched to the store. The `earlier` actions are handed to `openScreen`,
 * for screens that also depend on what the store has already seen.
 */
const open = <Actor extends AnyActorRef>(
  [name, Screen]: readonly [PlainScreen, ComponentType],
  Machine: Context<Actor | undefined>,
  snapshot: ReturnType<Actor["getSnapshot"]>,
  ...earlier: ReadonlyArray<Action>
) => {
  // Returned as it is, not copied, so a test can press something after `open` and find the new
  // event in the same array.
  const sent: Array<unknown> = [];
  // Just enough of an actor for a screen to read and send. `subscribe` never calls its listener
  // and `send` only records, so no event changes what is shown. The cast below goes through
  // `unknown` because the rest of an actor isn't there.
  const actor = {
    getSnapshot: () => snapshot,
    subscribe: () => ({ unsubscribe: () => undefined }),
    send: (event: unknown) => sent.push(event)
  };
  // Puts the provider inside the route's component, so the screen finds this actor in the context
  // and not a running one.
  const Flow = () => (
    <Machine value={actor as unknown as Actor}>
      <Screen />
    </Machine>
  );
  const { dispatched } = openScreen({ [name]: Flow }, { earlier });
  return { sent, dispatched };
};
/**
 * Gives the labels in the order of rendering, so a comparison covers which buttons there are, how
 * many, and how they are arranged.
 */
const buttons = () =>
  screen.getAllByRole("button").map(({ props }) => props.accessibilityLabel as string);

const { VAREK_PAYMENT_CODE_INPUT, VAREK_PAYMENT_AUTHORIZATION, VAREK_PAYMENT_RESULT } =
  VarekPaymentRoutes;
/**
 * Eight characters make a whole code; the tests below also try it with the last one missing or
 * changed.
 */
const trxCode = "A1B2C3D4";
/**
 * Builds a state of the payment machine by name, without the events that would lead to it.
 * `changes` are spread last, so they win over the defaults. The cast is there because a plain
 * string is wider than the names that the machine's type admits.
 */
const purchase = (value: string, changes: Partial<payment.PaymentContext> = {}) =>
  payment.varekPaymentMachine.resolveState({
    value,
    context: { ...payment.Context, trxCode, ...changes }
  } as never);

it("a till's code is looked up once it is whole", () => {
  const { sent } = open(
    [VAREK_PAYMENT_CODE_INPUT, VarekPaymentCodeInputScreen],
    VarekPaymentMachineContext,
    purchase("Idle")
  );
  // Presses continue twice, first with seven characters and then with eight. The single event
  // expected below shows that the short code sent nothing.
  for (const code of ["A1B2C3D", trxCode]) {
    fireEvent.changeText(screen.getByLabelText("Codice Transazione"), code);
    fireEvent.press(screen.getByText("Continua"));
  }
  expect(sent).toEqual([{ type: "authorize-payment", trxCode, isTyped: true }]);
});

it("a till's code that is wrong says so until it is mended", () => {
  open(
    [VAREK_PAYMENT_CODE_INPUT, VarekPaymentCodeInputScreen],
    VarekPaymentMachineContext,
    purchase("Idle", { failure: "TRANSACTION_EXPIRED" })
  );
  const isWrong = (code: string) => {
    fireEvent.changeText(screen.getByLabelText("Codice Transazione"), code);
    return screen.queryByText(/^Il codice non è corretto/) !== null;
  };
  // The failure belongs to the code in the machine's context, `A1B2C3D4`. Typing that one again
  // still shows the message. `A1B2C3D` is shorter and `A1B2C3D5` ends differently, so neither is
  // the code that failed, and the message goes.
  expect([trxCode, "A1B2C3D", "A1B2C3D5"].map(isWrong)).toEqual([true, false, false]);
});

it("a purchase is refused at once, and confirmed by who has shown that it is them", () => {
  const { sent, dispatched } = open(
    [VAREK_PAYMENT_AUTHORIZATION, VarekPaymentAuthorizationScreen],
    VarekPaymentMachineContext,
    purchase("AwaitingConfirmation")
  );
  fireEvent.press(screen.getByText("Nega"));
  fireEvent.press(screen.getByText("Conferma"));
  // Both buttons have been pressed, yet only the refusal has reached the machine: confirming has
  // to wait for the identification.
  expect(sent).toEqual([{ type: "close" }]);
  // Plays a successful identification by calling the callback that the request carries. If no
  // request had been dispatched, the optional chain would pass over it, and the next check would
  // fail because the last event would still be `close`.
  dispatched.find(identificationRequest.match)?.payload.identificationSuccessData?.onSuccess();
  expect(sent.at(-1)).toEqual({ type: "next", trxCode });
});

const done = "Trovi i dettagli nella lista delle operazioni dell’iniziativa.";
const nothingPaid = "Non è stato addebitato alcun importo.";
// Each row gives the machine's state, its failure, whether this purchase was confirmed, and the
// title and subtitle to expect. `GENERIC` appears twice, as the same failure means different
// things for the money: before a confirmation nothing was charged, while after one the text points
// to the list of operations.
it.each<[string, payment.PaymentContext["failure"], boolean, string, string | undefined]>([
  ["AuthorizationSuccess", undefined, true, "Operazione autorizzata con successo!", done],
  ["AuthorizationCancelled", undefined, false, "L’operazione è stata annullata", undefined],
  ["AuthorizationFailure", "GENERIC", false, "Si è verificato un errore imprevisto", nothingPaid],
  ["AuthorizationFailure", "GENERIC", true, "Si è verificato un errore imprevisto", done],
  [
    "AuthorizationFailure",
    "ALREADY_AUTHORIZED",
    true,
    "L’operazione è stata già confermata!",
    undefined
  ]
])(
  "%s %s, confirmed: %s, says of the money only what is known",
  (state, failure, isConfirmed, title, subtitle) => {
    // The last action confirms another purchase in every row. A screen that asked only whether
    // something had been confirmed, and not which code, would show the wrong subtitle for the
    // unconfirmed `GENERIC` failure.
    const { sent } = open(
      [VAREK_PAYMENT_RESULT, VarekPaymentResultScreen],
      VarekPaymentMachineContext,
      purchase(state, { failure }),
      ...(isConfirmed ? [varekPurchaseConfirm({ trxCode })] : []),
      varekPurchaseConfirm({ trxCode: "another" })
    );
    screen.getByText(title);
    // Looks for both texts, so the one that isn't expected must be absent; with no subtitle,
    // neither may appear.
    expect([done, nothingPaid].filter(text => screen.queryByText(text))).toEqual(
      subtitle ? [subtitle] : []
    );
    fireEvent.press(screen.getByText("Chiudi"));
    expect(sent).toEqual([{ type: "close" }]);
  }
);

const [close, goToInitiative] = ["Chiudi", "Vai all'iniziativa"];
// Each row gives the failure, whether the outcome is unclear, the title, and the buttons in their
// order.
it.each<[joining.OnboardingContext["failure"], boolean, string, ReadonlyArray<string>]>([
  ["ONBOARDED", false, "Hai già aderito a questa iniziativa", [goToInitiative]],
  ["UNSUBSCRIBED", false, "Non puoi aderire di nuovo", [close, goToInitiative]],
  ["NOT_ELIGIBLE", false, "Non risulti in graduatoria", [close]],
  ["SESSION_EXPIRED", false, "Si è verificato un errore imprevisto", [close]],
  ["GENERIC", true, "Sembra che le cose vadano un po' a rilento", [close]]
])("who can't join (%s, perhaps joined: %s) reads why", (failure, isUnclear, title, ways) => {
  const context = { ...joining.InitialContext, failure, isUnclear };
  const { sent } = open(
    [VarekOnboardingRoutes.VAREK_ONBOARDING_FAILURE, FailureScreen],
    VarekOnboardingMachineContext,
    joining.varekOnboardingMachine.resolveState({ value: "OnboardingFailure", context })
  );
  screen.getByText(title);
  expect(buttons()).toEqual(ways);
  // The machine stands still, so the screen is still there after the first press and the second
  // button can be tried as well.
  ways.forEach(way => void fireEvent.press(screen.getByText(way)));
  // The events follow the order of the presses: `UNSUBSCRIBED`, with its two buttons, gives
  // `close` and then `next`.
  expect(sent).toEqual(ways.map(way => ({ type: way === close ? "close" : "next" })));
});

it("a linked card is unlinked at once, another one only after a question", () => {
  const card = (idWallet: number) => ({ idWallet, creditCard: { pan: String(idWallet) } });
  // The wallet holds two cards. Card 1111 is linked, as instrument `I`, and its status is active;
  // 2222 appears only in the wallet.
  const context = {
    ...setUp.InitialContext,
    walletInstruments: [card(1111), card(2222)],
    initiativeInstruments: [{ instrumentId: "I", idWallet: "1111", status: "ACTIVE" }],
    instrumentStatuses: { 1111: pot.some("ACTIVE") }
  };
  const { sent } = open(
    [
      VarekConfigurationRoutes.VAREK_CONFIGURATION_INSTRUMENTS_ENROLLMENT,
      InstrumentsEnrollmentScreen
    ],
    VarekConfigurationMachineContext,
    setUp.varekConfigurationMachine.resolveState({
      value: { ConfiguringInstruments: { DisplayingInstruments: "DisplayingInstrument" } },
      context
    } as never)
  );
  fireEvent(screen.getByLabelText("•••• 2222"), "valueChange", true);
  // Turning on 2222 has only raised the question, so the machine has heard nothing yet.
  expect(sent).toEqual([]);
  fireEvent(screen.getByLabelText("•••• 1111"), "valueChange", false);
  fireEvent.press(screen.getByText("Nessuno di questi"));
  // Card 2222 is missing from the events because its question was never accepted; 1111 was
  // unlinked without one.
  expect(sent).toEqual([
    { type: "delete-instrument", instrumentId: "I", walletId: "1111" },
    { type: "skip-instruments" }
  ]);
});

// Each row pairs a text as typed with the number that is sent, or `undefined` where continue must
// stay disabled. The second loses its prefix, colon and spaces and is raised to capitals. The
// third has 28 characters and is cut to 27. The last two don't begin with two letters and two
// digits: one lacks the letters, the other has `12` before an `IT60` further in.
it.each([
  // an account's number may hold letters
  ["IT61S0569652010000008130X13", "IT61S0569652010000008130X13"],
  ["IBAN: it60 X054 2811 1010 0000 0123 456", "IT60X0542811101000000123456"],
  ["IT60X05428111010000001234567", "IT60X0542811101000000123456"],
  ["60X0542811101000000123456", undefined],
  ["12IT60X054281110100000", undefined]
])("the account written as %s is sent as %s", (typed, iban) => {
  const { sent } = open(
    [VarekConfigurationRoutes.VAREK_CONFIGURATION_IBAN_ONBOARDING, IbanOnboardingScreen],
    VarekConfigurationMachineContext,
    setUp.varekConfigurationMachine.resolveState({
      value: { ConfiguringIban: "DisplayingIbanOnboardingForm" },
      context: setUp.InitialContext
    } as never)
  );
  fireEvent.changeText(screen.getByLabelText(/IBAN/), typed);
  // The name is filled in for every row, so a button that stays disabled can only be due to the
  // number.
  fireEvent.changeText(screen.getByLabelText(/Assegna un nome/), "Casa");
  fireEvent.press(screen.getByText("Continua"));
  expect(sent).toEqual(
    iban ? [{ type: "confirm-iban-onboarding", ibanBody: { iban, description: "Casa" } }] : []
  );
});
