import { fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import type { BackendStatus } from "@/api/content/backendStatus";
import type { BonusAvailable } from "@/api/content/bonuses";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { shownToasts } from "@/design/toasts";
import { loadAvailableBonuses } from "@/features/bonus/store/bonusActions";
import { dodActivationStart } from "@/features/bonus/store/dodActions";
import { BONUS_ROUTES } from "@/features/bonus/store/routes";
import { loadServiceDetail } from "@/features/services/store/detailsActions";
import { I18n } from "@/i18n/engine";
import { alerts } from "@/platform/simulated/alerts";
import { AvailableBonusScreen } from "./AvailableBonusScreen";

jest.mock("@/app/config", () => ({ ...jest.requireActual("@/app/config"), cdcEnabled: true }));

const bonus = (id_type: number, visibility: BonusAvailable["visibility"], service_id?: string) => {
  const texts = { name: `Bonus ${id_type}`, title: "", subtitle: "", content: "" };
  return { id_type, visibility, service_id, it: texts, en: texts } as BonusAvailable;
};

/** The list before anything has answered, with these switches. */
const open = (enabled: { dod: boolean; cdc: boolean }) => {
  const config = {
    dod: { enabled: enabled.dod },
    cdc: { enabled: enabled.cdc },
    assistanceTool: { tool: "none" }
  };
  const { dispatched, dispatch } = openScreen(
    { [BONUS_ROUTES.BONUS_AVAILABLE_LIST]: AvailableBonusScreen },
    { earlier: [backendStatusLoadSuccess({ config } as BackendStatus)] }
  );
  return { dispatched, answer: dispatch };
};

const row = (name: string) => screen.getByRole("button", { name: new RegExp(name) });

it("asks for what it lacks: the catalogue, then the service that stands for a bonus", async () => {
  const { dispatched, answer } = open({ dod: true, cdc: true });
  expect(dispatched).toContainEqual(loadAvailableBonuses.request());
  await answer(loadAvailableBonuses.failure(new Error("no network")));
  fireEvent.press(screen.getByRole("button", { name: I18n.t("global.buttons.retry") }));
  await answer(loadAvailableBonuses.success([bonus(4, "visible", "books")]));
  expect(dispatched.filter(loadAvailableBonuses.request.match)).toHaveLength(2);
  expect(dispatched.at(-1)).toEqual(loadServiceDetail.request("books"));

  // the service didn't come: a press asks for it again
  await answer(loadServiceDetail.failure({ service_id: "books", error: new Error("500") }));
  fireEvent.press(row("Bonus 4"));
  expect(shownToasts.get().at(-1)?.message).toBe(
    I18n.t("bonus.cdc.serviceEntryPoint.notAvailable")
  );
  expect(dispatched.filter(loadServiceDetail.request.match)).toHaveLength(2);
});

it("offers what it can start, and an update for what it can't", async () => {
  const { dispatched, answer } = open({ dod: true, cdc: false });
  await answer(
    loadAvailableBonuses.success([
      bonus(5, "visible"),
      bonus(4, "visible"),
      bonus(3, "experimental"),
      bonus(3, undefined),
      bonus(4, "hidden")
    ])
  );
  const names = screen.getAllByText(/^Bonus/).map(({ props }) => props.children);
  expect(names).toEqual(["Bonus 4", "Bonus 3"]);
  fireEvent.press(row("Bonus 3"));
  expect(dispatched.at(-1)).toEqual(dodActivationStart());
  fireEvent.press(row(I18n.t("wallet.methods.comingSoon")));
  expect(alerts.get().at(-1)?.title).toBe(I18n.t("titleUpdateAppAlert"));
});
