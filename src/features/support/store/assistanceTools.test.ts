import { getTimeoutError } from "@/core/errors";
import * as pot from "@/core/pot";
import { remoteReady, remoteUndefined } from "@/core/remoteValue";
import { isPanicModeActive, zendeskReducer } from "./assistanceTools";
import {
  getZendeskConfig,
  getZendeskToken,
  zendeskRequestTicketNumber,
  zendeskSelectedCategory,
  zendeskSelectedSubcategory,
  zendeskStartPolling,
  zendeskSupportStart
} from "./assistanceToolsActions";

const after = (...actions: ReadonlyArray<Parameters<typeof zendeskReducer>[1]>) =>
  actions.reduce(zendeskReducer, zendeskReducer(undefined, { type: "" }));

const category = (value: string, text = value) => ({ value, description: { "it-IT": text } });
const matter = { assistanceForPayment: false, assistanceForCard: false, assistanceForKesto: false };

it("keeps the topics in the document's order, each once, and none if it has none", () => {
  const categories = [category("b"), category("10"), category("2"), category("b", "newer")];
  const document = { panicMode: true, zendeskCategories: { id: "1", categories } };
  const { zendeskConfig } = after(getZendeskConfig.success(document));
  expect(zendeskConfig).toMatchObject({
    value: {
      zendeskCategories: { categories: [category("b", "newer"), category("10"), category("2")] }
    }
  });
  expect(isPanicModeActive(zendeskConfig)).toBe(true);
  expect(after(getZendeskConfig.success({ panicMode: false })).zendeskConfig).toEqual(
    remoteReady({ panicMode: false })
  );
  expect(isPanicModeActive(after(getZendeskConfig.failure(getTimeoutError())).zendeskConfig)).toBe(
    false
  );
});

it("another topic takes the former one's details back, a new start everything but token and polling", () => {
  const chosen = [
    zendeskSelectedCategory(category("a")),
    zendeskSelectedSubcategory(category("a1"))
  ];
  expect(after(...chosen, zendeskSelectedCategory(category("b")))).toMatchObject({
    selectedCategory: category("b"),
    selectedSubcategory: undefined
  });
  const start = zendeskSupportStart({ ...matter, startingRoute: "n/a" });
  expect(
    after(
      getZendeskToken.success(),
      zendeskStartPolling(),
      zendeskRequestTicketNumber.success(3),
      ...chosen,
      start
    )
  ).toEqual({
    zendeskConfig: remoteUndefined,
    ticketNumber: pot.none,
    getZendeskTokenStatus: "success",
    getSessionPollingRunning: true
  });
});

it("tells a renewed session from a failure, and counts on from what it knew", () => {
  expect(after(getZendeskToken.failure("401")).getZendeskTokenStatus).toBe("401");
  expect(after(getZendeskToken.failure()).getZendeskTokenStatus).toBe("error");
  expect(
    after(zendeskRequestTicketNumber.success(3), zendeskRequestTicketNumber.request()).ticketNumber
  ).toEqual(pot.someLoading(3));
});
