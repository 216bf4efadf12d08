import type { Action } from "@reduxjs/toolkit";
import { rootReducer } from "@/app/root/reducer";
import * as pot from "@/core/pot";
import type { InstrumentDTO } from "@/features/varek/api/instruments";
import type { TimelineDTO } from "@/features/varek/api/timeline";
import type { InitiativeDTO } from "@/features/varek/api/wallet";
import { showVarekCodeBannerSelector } from "./code";
import { varekInitiativeInstrumentsGet } from "./configurationActions";
import {
  initiativeNeedsConfigurationSelector,
  varekInitiativeDetailsSelector,
  varekLatestOperationsSelector,
  varekOperationListSelector,
  varekTimelineCurrentPageSelector,
  varekTimelineIsLastPageSelector,
  varekTimelineLastUpdateSelector
} from "./initiative";
import { varekInitiativeGet, varekTimelinePageGet } from "./initiativeActions";
import { varekCodeCieBannerClose, varekCodeSeen } from "./spendingActions";

const initiativeId = "I1";
const after = (...actions: ReadonlyArray<Action>) =>
  actions.reduce(rootReducer, rootReducer(undefined, { type: "START" }));

const ask = (page: number) => varekTimelinePageGet.request({ initiativeId, page, pageSize: 2 });
const tell = (page: number, totalPages = 3, operations = 2, moved = 0) =>
  varekTimelinePageGet.success({
    initiativeId,
    page,
    timeline: {
      lastUpdate: new Date(page),
      operationList: Array.from({ length: operations }, (_, i) => ({
        operationId: i < moved ? `${page - 1}.${operations - moved + i}` : `${page}.${i - moved}`,
        operationType: "ONBOARDING",
        operationDate: new Date(0)
      })),
      pageNo: page,
      pageSize: 2,
      totalElements: 6,
      totalPages
    } satisfies TimelineDTO
  });
const standing = (status: InitiativeDTO["status"], nInstr = 0) =>
  varekInitiativeGet.success({ initiativeId, status, endDate: new Date(0), nInstr });
const initiative = standing("NOT_REFUNDABLE");

it.each<[string, ReadonlyArray<Action>, page: number, isLast: boolean, ids: string]>([
  ["nothing yet", [], -1, false, ""],
  ["none at all", [ask(0), tell(0, 0, 0)], 0, true, ""],
  ["a page on its way", [tell(0), ask(1)], 0, false, "0.0 0.1"],
  ["all pages", [tell(0), tell(1), tell(2)], 2, true, "0.0 0.1 1.0 1.1 2.0 2.1"],
  ["one that has moved to the next page", [tell(0), tell(1, 3, 2, 1)], 1, false, "0.0 0.1 1.0"],
  ["a list that starts afresh", [tell(0), tell(1), ask(0)], -1, false, ""]
])("knows how far the operations are loaded: %s", (_, actions, page, isLast, ids) => {
  const state = after(...actions);
  expect(varekTimelineCurrentPageSelector(state)).toBe(page);
  expect(varekTimelineIsLastPageSelector(state)).toBe(isLast);
  expect(
    varekOperationListSelector(state)
      .map(({ operationId }) => operationId)
      .join(" ")
  ).toBe(ids);
  expect(varekTimelineLastUpdateSelector(state)).toEqual(page < 0 ? undefined : new Date(0));
});

it("an initiative wants to be set up as long as nothing is linked, and nothing has happened in it", () => {
  const linked = standing("NOT_REFUNDABLE", 1);
  expect(initiativeNeedsConfigurationSelector(after(linked, tell(0, 1, 1)))).toBe(false);
  expect(initiativeNeedsConfigurationSelector(after(tell(0, 1, 1)))).toBe(false);
  expect(initiativeNeedsConfigurationSelector(after(initiative, tell(0, 1, 1)))).toBe(true);
  expect(initiativeNeedsConfigurationSelector(after(initiative, tell(0, 1, 2)))).toBe(false);
});

it("what is known of an initiative stays while it is read again, but not for another one", () => {
  const known = (...actions: ReadonlyArray<Action>) => {
    const state = after(initiative, tell(0), ...actions);
    return [
      pot.isSome(varekInitiativeDetailsSelector(state)),
      pot.isSome(varekLatestOperationsSelector(state))
    ];
  };
  expect(known(varekInitiativeGet.request({ initiativeId }), ask(0), ask(1))).toEqual([true, true]);
  const other = { initiativeId: "I2", page: 0, pageSize: 2 };
  expect(known(varekInitiativeGet.request(other), varekTimelinePageGet.request(other))).toEqual([
    false,
    false
  ]);
});

const instrument = (instrumentType: InstrumentDTO["instrumentType"], id = initiativeId) =>
  varekInitiativeInstrumentsGet.success({
    initiativeId: id,
    instrumentList: [{ instrumentId: "N", instrumentType }]
  });
const card = instrument("CARD");
const closed = (id: string) => varekCodeCieBannerClose({ initiativeId: id });

it.each<[string, ReadonlyArray<Action>, boolean]>([
  ["no initiative", [card], false],
  ["an initiative with a card", [initiative, card], true],
  ["one with the code", [initiative, instrument("VAREKCODE")], false],
  [
    "one with a code that never showed",
    [initiative, instrument("VAREKCODE"), varekCodeSeen(false)],
    true
  ],
  ["one of which that isn't known yet", [initiative], false],
  ["one of which only another's is known", [initiative, instrument("CARD", "I2")], false],
  [
    "one of which it can't be read",
    [initiative, varekInitiativeInstrumentsGet.failure({ kind: "timeout", initiativeId })],
    true
  ],
  ["one whose hint was closed", [initiative, card, closed(initiativeId)], false],
  ["another's closed hint", [initiative, card, closed("I2")], true]
])("hints at the payment code: %s", (_, actions, isShown) => {
  expect(showVarekCodeBannerSelector(after(...actions))).toBe(isShown);
});
