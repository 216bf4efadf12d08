import { rootReducer } from "@/app/root/reducer";
import {
  trackDisclaimerOpened,
  trackMessagesActionsPostDispatch,
  trackMessagesPage,
  trackOpenMessage
} from "./analytics";
import { loadNextPageMessages } from "./store/messagesActions";

const mockTrack = jest.fn();
jest.mock("@/analytics/client", () => ({
  mixpanelTrack: (event: string, properties: object) => mockTrack(event, properties)
}));

const lastEvent = (track: () => void) => {
  track();
  return mockTrack.mock.lastCall;
};

it.each([
  [0, 1],
  [12, 1],
  [13, 2]
])("%d messages reach to page %d", (count, page) => {
  expect(lastEvent(() => trackMessagesPage("ARCHIVE", count, 12, true))).toEqual([
    "MESSAGES_ARCHIVE_PAGE",
    expect.objectContaining({ page, count_messages: count, fromUserAction: true })
  ]);
});

it("a page of the archive tells of the list that is shown", () => {
  const loaded = loadNextPageMessages.success({
    messages: [],
    pagination: {},
    filter: { getArchived: true },
    fromUserAction: false
  });
  const state = rootReducer(undefined, loaded);
  expect(lastEvent(() => trackMessagesActionsPostDispatch(loaded, state))?.[0]).toBe(
    "MESSAGES_INBOX_PAGE"
  );
});

it.each([
  [undefined, "unknown"],
  [false, "no"],
  [true, "yes"]
])("an opened message with a payment (%s) says %s", (containsPayment, expected) => {
  const open = () =>
    trackOpenMessage("s", "n", "o", "f", true, containsPayment, false, false, false);
  expect(lastEvent(open)?.[1]).toMatchObject({
    service_id: "s",
    organization_fiscal_code: "f",
    contains_payment: expected,
    first_time_opening: "yes"
  });
});

it("a precondition's events bear its category", () => {
  expect(lastEvent(() => trackDisclaimerOpened("korvel"))?.[0]).toBe("KORVEL_DISCLAIMER_OPENED");
});
