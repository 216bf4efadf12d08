import { StackActions } from "@react-navigation/native";
import type { Middleware } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { applicationChangeState } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import type { NetworkError } from "@/core/errors";
import type { CheckEnrollmentDTO } from "@/features/varek/api/payments";
import { VarekCodeRoutes } from "@/features/varek/store/routes";
import {
  varekCodeSeen,
  varekEnrollCode,
  varekGenerateCode,
  varekGetCodeStatus
} from "@/features/varek/store/spendingActions";
import { pressBack } from "@/platform/backButton";
import { VarekCodeNavigator } from "./VarekCodeStack";

const { VAREK_CODE_MAIN, VAREK_CODE_ONBOARDING, VAREK_CODE_DISPLAY, VAREK_CODE_RESULT } =
  VarekCodeRoutes;

const [ask, identify, link] = [
  "VAREK_GET_CODE_STATUS_REQUEST",
  "IDENTIFICATION_REQUEST",
  "VAREK_ENROLL_CODE_REQUEST"
];
const has: CheckEnrollmentDTO = { isVarekCodeEnabled: true };
const hasNone: CheckEnrollmentDTO = { isVarekCodeEnabled: false };

it.each<
  [
    string,
    {
      known?: CheckEnrollmentDTO;
      isUnseen?: true;
      answer?: CheckEnrollmentDTO;
      initiativeId?: string;
    },
    ReadonlyArray<string | undefined>,
    string
  ]
>([
  [
    "has no code yet",
    { known: hasNone, answer: hasNone, initiativeId: "A" },
    [ask, identify],
    "Inizia"
  ],
  [
    "has had one made on another phone since",
    { known: hasNone, answer: has, initiativeId: "A" },
    [ask, link],
    "Attendi qualche secondo..."
  ],
  ["may have had one made since", { known: hasNone, initiativeId: "A" }, [ask], "Inizia"],
  ["has one", { known: has, initiativeId: "A" }, [link], "Attendi qualche secondo..."],
  [
    "has one that never showed",
    { known: has, isUnseen: true, initiativeId: "A" },
    [identify],
    "Inizia"
  ],
  ["has one, which no initiative waits for", { known: has }, [], "Genera un nuovo codice"],
  ["turns out to have none", { answer: hasNone }, [ask, identify], "Inizia"],
  [
    "turns out to have one",
    { answer: has, initiativeId: "A" },
    [ask, link],
    "Attendi qualche secondo..."
  ],
  [
    "has none, as the answer names none",
    { answer: {}, initiativeId: "A" },
    [ask, identify],
    "Inizia"
  ],
  ["may have one, as no answer comes", { initiativeId: "A" }, [ask], "Inizia"]
])(
  "a new code is made only for who has none: who %s",
  async (_, { known, isUnseen, answer, initiativeId }, asked, shown) => {
    const requests: Array<string> = [];
    const backend: Middleware = () => next => action => {
      next(action);
      const { type } = action as { type: string };
      if (type.endsWith("_REQUEST")) {
        requests.push(type);
      }
      if (varekGetCodeStatus.request.match(action)) {
        next(
          answer
            ? varekGetCodeStatus.success(answer)
            : varekGetCodeStatus.failure({ kind: "timeout" })
        );
      }
    };
    openScreen(
      { [VAREK_CODE_MAIN]: VarekCodeNavigator },
      {
        params: { screen: VAREK_CODE_ONBOARDING, params: { initiativeId } },
        earlier: [...(known ? [varekGetCodeStatus.success(known)] : []), varekCodeSeen(!isUnseen)],
        backend
      }
    );
    fireEvent.press(await screen.findByText("Inizia"));
    await screen.findByText(shown);
    expect(requests).toEqual(asked);
  }
);

it.each([
  [true, VAREK_CODE_RESULT],
  [false, ROUTES.MAIN]
])(
  "nobody leaves a code that is being made before it shows (the first one: %s)",
  async (isOnboarding, next) => {
    const { navigation, dispatch } = openScreen(
      { [VAREK_CODE_MAIN]: VarekCodeNavigator, [ROUTES.MAIN]: undefined },
      {
        over: ROUTES.MAIN,
        params: { screen: VAREK_CODE_DISPLAY, params: { isOnboarding } },
        earlier: [varekGenerateCode.request({})]
      }
    );
    const back = async () => {
      await act(async () => pressBack());
      return navigation.getCurrentRoute()?.name;
    };
    expect(await back()).toBe(VAREK_CODE_DISPLAY);
    await dispatch(varekGenerateCode.success({ varekCode: "12345" }));
    screen.getByLabelText("1 2 3 4 5");
    expect(await back()).toBe(next);
  }
);

it.each([
  [true, ROUTES.MAIN],
  [false, VAREK_CODE_RESULT]
])(
  "nobody replaces a code that was made elsewhere since (it has shown: %s)",
  async (shown, next) => {
    const { navigation, dispatch } = openScreen(
      {
        [VAREK_CODE_MAIN]: VarekCodeNavigator,
        [ROUTES.MAIN]: undefined,
        [ROUTES.PROFILE_NAVIGATOR]: undefined
      },
      {
        over: ROUTES.MAIN,
        params: { screen: VAREK_CODE_RESULT, params: { isOnboarding: true } },
        earlier: [varekCodeSeen(false), varekGenerateCode.failure({ kind: "timeout" })]
      }
    );
    screen.getByRole("button", { name: "Riprova" });
    await act(async () => navigation.navigate(ROUTES.PROFILE_NAVIGATOR));
    await dispatch(varekCodeSeen(shown));
    expect(navigation.getCurrentRoute()?.name).toBe(ROUTES.PROFILE_NAVIGATOR);
    await act(async () => navigation.goBack());
    expect(navigation.getCurrentRoute()?.name).toBe(next);
  }
);

const error: NetworkError = { kind: "timeout" };
it.each([
  [
    "code",
    { screen: VAREK_CODE_DISPLAY, params: { isOnboarding: true } },
    [varekGenerateCode.success({ varekCode: "12345" })],
    varekEnrollCode.failure({ initiativeId: "B", error }),
    () => {
      screen.getByLabelText("1 2 3 4 5");
      fireEvent.press(screen.getByRole("button", { name: "Continua" }));
      screen.getByText("Ora puoi utilizzare la tua carta d’identità per pagare!");
    }
  ],
  [
    "failure",
    { screen: VAREK_CODE_RESULT, params: { linkedTo: "A" } },
    [varekEnrollCode.failure({ initiativeId: "A", error })],
    varekEnrollCode.success({ initiativeId: "B" }),
    () => screen.getByText("In questo momento non è possibile generare un codice")
  ],
  [
    "link, though no new code could be made",
    { screen: VAREK_CODE_RESULT, params: { linkedTo: "A" } },
    [varekGenerateCode.failure(error), varekEnrollCode.success({ initiativeId: "A" })],
    varekEnrollCode.failure({ initiativeId: "B", error }),
    () => screen.getByText("Ora puoi utilizzare la tua carta d’identità per pagare!")
  ]
] as const)(
  "what is linked over it changes nothing of an initiative's %s",
  async (_, params, earlier, answer, look) => {
    const { navigation, dispatch } = openScreen(
      { [VAREK_CODE_MAIN]: VarekCodeNavigator },
      { params, earlier: [applicationChangeState("active"), ...earlier] }
    );
    const another = { screen: VAREK_CODE_ONBOARDING, params: { initiativeId: "B" } };
    await act(async () => navigation.dispatch(StackActions.push(VAREK_CODE_MAIN, another)));
    await dispatch(varekEnrollCode.request({ initiativeId: "B" }));
    await act(async () => navigation.goBack());
    // it may come after all
    await dispatch(answer);
    look();
  }
);

it.each([
  ["was refused changes nothing of a code that shows below", true],
  ["may have been made leaves no dead code below", false]
])("a new code that %s", async (_, isFormerAlive) => {
  const { navigation, dispatch } = openScreen(
    { [VAREK_CODE_MAIN]: VarekCodeNavigator },
    {
      params: { screen: VAREK_CODE_DISPLAY, params: { isOnboarding: true } },
      earlier: [applicationChangeState("active"), varekGenerateCode.success({ varekCode: "12345" })]
    }
  );
  screen.getByLabelText("1 2 3 4 5");
  await dispatch(varekGenerateCode.request({}), varekCodeSeen(false));
  const another = { screen: VAREK_CODE_DISPLAY, params: { isOnboarding: false } };
  await act(async () => navigation.dispatch(StackActions.push(VAREK_CODE_MAIN, another)));
  await dispatch(varekCodeSeen(isFormerAlive), varekGenerateCode.failure(error));
  const failure = "In questo momento non è possibile generare un codice";
  screen.getByText(failure);
  await act(async () => navigation.goBack());
  if (!isFormerAlive) {
    screen.getByText(failure);
    return;
  }
  screen.getByLabelText("1 2 3 4 5");
  fireEvent.press(screen.getByRole("button", { name: "Continua" }));
  screen.getByText("Ora puoi utilizzare la tua carta d’identità per pagare!");
});
