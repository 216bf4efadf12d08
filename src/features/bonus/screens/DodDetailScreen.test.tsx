import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import type { BackendStatus } from "@/api/content/backendStatus";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { applicationChangeState } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { getNetworkError } from "@/core/errors";
import { shownToasts, ZelvoToast } from "@/design/toasts";
import type { Card, CardActivated } from "@/features/bonus/api/card";
import {
  dodActivationStart,
  dodDetails,
  dodUnsubscribe,
  noDodCard
} from "@/features/bonus/store/dodActions";
import {
  dodEycaActivation,
  dodEycaActivationStatusRequest,
  dodEycaStatus,
  type EycaDetail
} from "@/features/bonus/store/eycaActions";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { I18n } from "@/i18n/engine";
import { alerts } from "@/platform/simulated/alerts";
import { changeSettings } from "@/platform/simulated/phone";
import { DodDetailScreen } from "./DodDetailScreen";

// the header follows a scrolling that needs native views
jest.mock("@/ui/hooks/useHeaderSecondLevel", () => ({ useHeaderSecondLevel: () => undefined }));

const DETAILS = DOD_ROUTES.DETAILS.DETAILS;

/** The card's page above the tabs; no worker answers. `earlier`: what had happened before. */
const open = async (isDodEnabled: boolean, ...earlier: ReadonlyArray<Action>) => {
  ZelvoToast.hideAll();
  const config = { dod: { enabled: isDodEnabled }, assistanceTool: { tool: "none" } };
  const status = backendStatusLoadSuccess({ config, sections: {} } as BackendStatus);
  const { navigation, dispatch, dispatched } = openScreen(
    { [DETAILS]: DodDetailScreen, [ROUTES.MAIN]: undefined, [ROUTES.BARCODE_SCAN]: undefined },
    { over: ROUTES.MAIN, earlier: [status, ...earlier] }
  );
  return {
    dispatched,
    navigation,
    route: () => navigation.getCurrentRoute()?.name,
    answer: dispatch
  };
};

const dates = { activation_date: new Date(2024, 0, 1), expiration_date: new Date(2030, 0, 1) };
const activated: CardActivated = { ...dates, status: "ACTIVATED" };
const told = () => shownToasts.get().map(({ message }) => message);
const done = I18n.t("bonus.dod.activation.deactivate.toast");
const failed = I18n.t("global.genericError");
const noNetwork = getNetworkError(new Error("no network"));

const withdraw = async ({ answer }: Awaited<ReturnType<typeof open>>) => {
  await answer(dodDetails.success(activated));
  fireEvent.press(screen.getByText(I18n.t("bonus.dod.cta.deactivateBonus")));
  const confirm = alerts
    .get()
    .at(-1)
    ?.buttons.find(({ style }) => style !== "cancel");
  await act(async () => confirm?.onPress?.());
  expect(screen.queryByText(I18n.t("bonus.dod.detail.ownership"))).toBeNull();
};

it("reads a card again for who comes back later, and shows it until there is another answer", async () => {
  const { answer, dispatched } = await open(true);
  await answer(applicationChangeState("active"), dodDetails.success(activated));
  const readings = () => dispatched.filter(dodDetails.request.match).length;
  const { now } = Date;
  const clock = jest.spyOn(Date, "now").mockImplementation(() => now() + 60_000);
  await answer(applicationChangeState("background"), applicationChangeState("active"));
  await waitFor(() => expect(readings()).toBe(2));
  const active = I18n.t("bonus.dod.detail.status.badge.active");
  screen.getByText(active);
  await answer(dodDetails.failure(noNetwork));
  screen.getByText(active);
  await answer(dodDetails.success(revoked));
  expect(screen.queryByText(active)).toBeNull();
  clock.mockRestore();
});

it("offers a card to who has none, and one on its way shows as soon as it is there", async () => {
  const { answer, dispatched } = await open(true);
  await answer(dodDetails.success(activated), dodDetails.request(), dodDetails.failure(noDodCard));
  expect(screen.queryByText(I18n.t("global.buttons.retry"))).toBeNull();
  fireEvent.press(screen.getByText(I18n.t("bonus.dod.cta.activeBonus")));
  expect(dispatched.at(-1)).toEqual(dodActivationStart());

  jest.useFakeTimers();
  await answer(dodDetails.success({ status: "PENDING" }));
  screen.getByText(I18n.t("bonus.dod.activation.pending.title"));
  for (const ending of [dodDetails.failure(noNetwork), dodDetails.success(activated)]) {
    await act(async () => jest.advanceTimersByTime(10_000));
    expect(dispatched.at(-1)).toEqual(dodDetails.request());
    await answer(ending);
  }
  screen.getByText(I18n.t("bonus.dod.detail.status.badge.active"));
  jest.useRealTimers();
});

it("leaves the page of a withdrawn card once, and says so", async () => {
  const page = await open(true);
  await withdraw(page);
  await page.answer(dodUnsubscribe.success());
  expect([page.route(), told()]).toEqual([ROUTES.MAIN, [done]]);
});

it("tells how a withdrawal ended as soon as the citizen is back at it", async () => {
  const page = await open(true);
  await withdraw(page);
  await act(async () => page.navigation.navigate(ROUTES.BARCODE_SCAN));
  await page.answer(dodUnsubscribe.success());
  expect([page.route(), told()]).toEqual([ROUTES.BARCODE_SCAN, []]);
  await act(async () => page.navigation.goBack());
  expect([page.route(), told()]).toEqual([ROUTES.MAIN, [done]]);
});

it("keeps a card whose withdrawal failed", async () => {
  const page = await open(true);
  await withdraw(page);
  await page.answer(dodUnsubscribe.failure(getNetworkError(new Error("500"))));
  expect([page.route(), told()]).toEqual([DETAILS, [failed]]);
  screen.getByText(I18n.t("bonus.dod.cta.deactivateBonus"));
});

it("stays open for a new card, whatever became of the one before", async () => {
  const page = await open(true, dodUnsubscribe.success());
  await page.answer(dodDetails.success(activated));
  expect([page.route(), told()]).toEqual([DETAILS, []]);
  screen.getByText(I18n.t("bonus.dod.cta.deactivateBonus"));
});

const revoked: Card = {
  ...dates,
  status: "REVOKED",
  revocation_date: new Date(2025, 0, 1),
  revocation_reason: "a reason" as never
};
const shops = I18n.t("bonus.dod.detail.cta.buyers");
const benefits = I18n.t("bonus.dod.detail.cta.discover");
const eycaShops = I18n.t("bonus.dod.detail.cta.eyca.showEycaDiscounts");
const withdrawal = I18n.t("bonus.dod.cta.deactivateBonus");
const removal = I18n.t("bonus.dod.activation.deactivate.expired");

it.each<[string, boolean, Card, EycaDetail["status"], ReadonlyArray<string>]>([
  ["active", true, activated, "NOT_FOUND", [shops, eycaShops, withdrawal]],
  ["not for Europe", true, activated, "INELIGIBLE", [benefits, withdrawal]],
  ["switched off", false, activated, "NOT_FOUND", [withdrawal]],
  ["expired", false, { ...dates, status: "EXPIRED" }, "NOT_FOUND", [removal]],
  ["revoked", true, revoked, "NOT_FOUND", []],
  ["on its way", true, { status: "PENDING" }, "NOT_FOUND", []]
])("a card that is %s offers what it can do", async (_, isDodEnabled, card, eyca, actions) => {
  const { answer } = await open(isDodEnabled);
  await answer(dodDetails.success(card), dodEycaStatus.success({ status: eyca } as EycaDetail));
  const all = [shops, benefits, eycaShops, withdrawal, removal];
  expect(all.filter(name => screen.queryByRole("button", { name }))).toEqual(actions);
});

it.each([
  ["for the first time", []],
  ["after it couldn't be read", [dodEycaStatus.failure(noNetwork)]]
])("a known card keeps the European one's place while that is read %s", async (_, earlier) => {
  const { answer } = await open(true, dodDetails.success(activated), ...earlier);
  const buttons = () =>
    [shops, benefits, eycaShops].filter(name => screen.queryByRole("button", { name }));
  expect(buttons()).toEqual([shops, eycaShops]);
  expect(screen.queryByText(I18n.t("bonus.dod.detail.status.eycaError"))).toBeNull();
  await answer(dodEycaStatus.success({ status: "INELIGIBLE" }));
  expect(buttons()).toEqual([benefits]);
  await answer(dodEycaStatus.request());
  expect(buttons()).toEqual([benefits]);
});

it("a European card is asked for by who has none, and one on its way is followed", async () => {
  const { answer, dispatched } = await open(true);
  await answer(dodDetails.success(activated), dodEycaStatus.success({ status: "NOT_FOUND" }));
  fireEvent.press(screen.getByText(I18n.t("global.buttons.retry")));
  expect(dispatched.at(-1)).toEqual(dodEycaActivation.request());
  await answer(dodEycaStatus.success({ status: "FOUND", card: { status: "PENDING" } }));
  expect(dispatched.at(-1)).toEqual(dodEycaActivationStatusRequest());
  jest.useFakeTimers();
  await answer(dodEycaActivation.success("PROCESSING"));
  screen.getByText(I18n.t("bonus.dod.detail.status.eycaPending"));
  await act(async () => jest.advanceTimersByTime(10_000));
  expect(dispatched.at(-1)).toEqual(dodEycaStatus.request());
  jest.useRealTimers();
  await answer(dodEycaStatus.success({ status: "FOUND", card: { status: "PENDING" } }));
  await answer(dodEycaActivation.success("ERROR"));
  screen.getByText(I18n.t("bonus.dod.detail.status.eycaError"));
});

it("a European card that couldn't be read comes with the network, and moves nothing before", async () => {
  changeSettings({ isOnline: false });
  const { answer, dispatched } = await open(true);
  const error = getNetworkError(new Error("no network"));
  await answer(applicationChangeState("active"), dodDetails.success(activated));
  await answer(dodEycaStatus.failure(error));
  await act(async () => changeSettings({ isOnline: true }));
  expect(dispatched.at(-1)).toEqual(dodEycaStatus.request());
  expect(screen.queryByRole("button", { name: eycaShops })).toBeNull();
  await answer(dodEycaStatus.success({ status: "NOT_FOUND" }));
  screen.getByRole("button", { name: eycaShops });
});
