import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import type { BonusAvailable } from "@/api/content/bonuses";
import { ROUTES } from "@/app/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { openOnTopAction, type PlainScreen } from "@/navigation/service/screens";
import { pressBack } from "@/platform/backButton";
import { DodActivationNavigator } from "./DodActivationStack";
import { DodEYCAActivationNavigator } from "./DodEycaActivationStack";
import { navigateToEycaActivationLoading } from "./navigation";
import { EycaActivationLoading } from "./screens/EycaActivationLoading";
import { loadAvailableBonuses } from "./store/bonusActions";
import {
  dodActivationBack,
  dodActivationCancel,
  dodActivationComplete,
  dodActivationStart,
  dodActivationStatus
} from "./store/dodActions";
import { dodEycaActivation, dodEycaActivationCancel } from "./store/eycaActions";
import { DOD_ROUTES } from "./store/routes";

const { CTA_START_DOD, INFORMATION_TOS, LOADING, ...outcomes } = DOD_ROUTES.ACTIVATION;

/** One of the activation's screens, which no worker answers. */
const open = async (name: PlainScreen, ...earlier: ReadonlyArray<Action>) => {
  const { dispatched, navigation, dispatch } = openScreen(
    { [DOD_ROUTES.ACTIVATION.MAIN]: DodActivationNavigator, [ROUTES.MAIN]: undefined },
    { params: { screen: name }, over: ROUTES.MAIN, earlier }
  );
  return { dispatched, navigation, answer: dispatch };
};

it.each<[PlainScreen, Action]>([
  [outcomes.COMPLETED, dodActivationComplete()],
  [outcomes.PENDING, dodActivationCancel()],
  [outcomes.TIMEOUT, dodActivationCancel()],
  [outcomes.INELIGIBLE, dodActivationCancel()],
  [outcomes.EXISTS, dodActivationCancel()],
  // the activation has failed
  [LOADING, dodActivationCancel()]
])("back from %s does what its button does", async (name, end) => {
  const { dispatched } = await open(name, dodActivationStatus.failure(new Error("500")));
  fireEvent.press(screen.getByRole("button"));
  await act(async () => pressBack());
  expect(dispatched).toEqual([end, end]);
});

const retry = () => screen.getByRole("button", { name: I18n.t("global.buttons.retry") });

it("a European card that can't be had now is asked for again, or given up", async () => {
  const { dispatched, dispatch, navigation } = openScreen(
    {
      [DOD_ROUTES.EYCA.ACTIVATION.LOADING]: EycaActivationLoading,
      [DOD_ROUTES.DETAILS.MAIN]: undefined
    },
    { over: DOD_ROUTES.DETAILS.MAIN }
  );
  expect(screen.queryByRole("button")).toBeNull();
  const failure = dodEycaActivation.failure({ kind: "timeout" });
  await dispatch(failure);
  fireEvent.press(retry());
  expect(screen.queryByRole("button")).toBeNull();
  await dispatch(failure);
  fireEvent.press(screen.getByRole("button", { name: I18n.t("global.buttons.cancel") }));
  expect(dispatched.filter(action => action !== failure)).toEqual([
    dodEycaActivation.request(),
    dodEycaActivationCancel()
  ]);
  expect(navigation.getCurrentRoute()?.name).toBe(DOD_ROUTES.DETAILS.MAIN);
});

it("a European card is asked for in one place", async () => {
  const { ACTIVATION } = DOD_ROUTES.EYCA;
  const { MESSAGES_NAVIGATOR } = MESSAGES_ROUTES;
  const { navigation } = openScreen(
    {
      [ACTIVATION.MAIN]: DodEYCAActivationNavigator,
      [ROUTES.MAIN]: undefined,
      [MESSAGES_NAVIGATOR]: undefined
    },
    { over: ROUTES.MAIN }
  );
  await act(async () =>
    NavigationService.dispatchNavigationAction(openOnTopAction(MESSAGES_NAVIGATOR))
  );
  await act(async () => navigateToEycaActivationLoading());
  expect(navigation.getRootState()?.routes.map(({ name }) => name)).toEqual([
    ROUTES.MAIN,
    MESSAGES_NAVIGATOR,
    ACTIVATION.MAIN
  ]);
});

it("begins before the catalogue is there, and leads back if it doesn't come", async () => {
  const { dispatched, navigation, answer } = await open(INFORMATION_TOS);
  screen.getByText(I18n.t("global.remoteStates.loading"));
  await answer(loadAvailableBonuses.failure(new Error("no network")));
  fireEvent.press(retry());
  await answer(loadAvailableBonuses.success([]));
  retry();
  fireEvent.press(screen.getByRole("button", { name: I18n.t("global.buttons.back") }));
  expect(dispatched.filter(loadAvailableBonuses.request.match)).toHaveLength(2);
  expect(navigation.getCurrentRoute()?.name).toBe(ROUTES.MAIN);
});

it("a link starts it once, and holds nobody who comes back from it", async () => {
  const texts = { name: "", title: "", subtitle: "", content: "" };
  const dod = { id_type: 3, visibility: "visible", it: texts, en: texts } as BonusAvailable;
  const { dispatched, navigation, answer } = await open(CTA_START_DOD);
  await answer(loadAvailableBonuses.success([dod]));
  expect(dispatched.at(-1)).toEqual(dodActivationStart());
  // until its first page has come up
  screen.getByText(I18n.t("global.remoteStates.loading"));
  await act(async () => navigation.navigate(LOADING));
  await act(async () => navigation.goBack());
  expect(dispatched.at(-1)).toEqual(dodActivationBack());
  expect(dispatched.filter(dodActivationStart.match)).toHaveLength(1);
});
