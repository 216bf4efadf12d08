import { act, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { varekInitiativeInstrumentsGet } from "@/features/varek/store/configurationActions";
import { varekInitiativeGet, varekTimelinePageGet } from "@/features/varek/store/initiativeActions";
import { VarekDetailsRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { HELD_MS } from "@/ui/hooks/useHasLasted";
import { VarekInitiativeDetailsScreen } from "./VarekInitiativeDetailsScreen";

const initiativeId = "BIKE";
const initiative = varekInitiativeGet.success({
  initiativeId,
  status: "REFUNDABLE",
  initiativeRewardType: "DISCOUNT",
  endDate: new Date(2090, 0),
  nInstr: 0
});
const operations = varekTimelinePageGet.success({
  initiativeId,
  page: 0,
  timeline: {
    lastUpdate: new Date(2026, 2, 5),
    operationList: [
      {
        operationId: "1",
        operationType: "TRANSACTION",
        operationDate: new Date(2026, 2, 5),
        status: "REWARDED",
        accruedCents: 100,
        businessName: "Velostazione"
      }
    ],
    pageNo: 0,
    pageSize: 5,
    totalElements: 1,
    totalPages: 1
  }
});
const methods = varekInitiativeInstrumentsGet.success({ initiativeId, instrumentList: [] });

const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const banner = I18n.t("varek.initiative.discountDetails.VarekCode.banner.title");
const shown = () => ["Velostazione", banner].filter(text => screen.queryByText(text));

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

it("operations wait a second at most for the banner above them", async () => {
  const open = async () => {
    const { dispatch } = openScreen(
      { [VarekDetailsRoutes.VAREK_DETAILS_MONITORING]: VarekInitiativeDetailsScreen },
      { params: { initiativeId } }
    );
    await dispatch(initiative, operations);
    await pass(HELD_MS - 1);
    expect(shown()).toEqual([]);
    return dispatch;
  };
  const dispatch = await open();
  await dispatch(methods);
  expect(shown()).toEqual(["Velostazione", banner]);
  screen.unmount();

  await open();
  await pass(1);
  expect(shown()).toEqual(["Velostazione"]);
});
