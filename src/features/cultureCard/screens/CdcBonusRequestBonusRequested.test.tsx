import { fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import type { Anno } from "@/features/cultureCard/api/records";
import {
  type CdcSelectedBonusItem,
  cdcEnrollUserToBonus,
  cdcSelectedBonus
} from "@/features/cultureCard/store/cdcActions";
import { CDC_ROUTES } from "@/features/cultureCard/store/routes";
import { I18n } from "@/i18n/engine";
import { CdcBonusRequestBonusRequested } from "./CdcBonusRequestBonusRequested";

const years: ReadonlyArray<CdcSelectedBonusItem> = [{ year: "2022" as Anno, residence: "italy" }];
const retry = () => screen.queryByRole("button", { name: I18n.t("global.buttons.retry") });

it("a request that has failed is sent again as it was, one that was answered isn't", async () => {
  const { dispatch, dispatched } = openScreen(
    { [CDC_ROUTES.BONUS_REQUESTED]: CdcBonusRequestBonusRequested },
    { earlier: [cdcSelectedBonus(years)] }
  );
  await dispatch(cdcEnrollUserToBonus.failure({ kind: "timeout" }));
  fireEvent.press(retry()!);
  expect(retry()).toBeNull();
  expect(dispatched.filter(cdcEnrollUserToBonus.request.match)).toEqual([
    cdcEnrollUserToBonus.request(years),
    cdcEnrollUserToBonus.request(years)
  ]);
  await dispatch(cdcEnrollUserToBonus.success({ kind: "requirementsError" }));
  expect(retry()).toBeNull();
});
