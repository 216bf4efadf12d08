import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import type { UIMessage } from "@/features/messages/store/message";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { type Locale, setLocale } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { moveAppTo, sleep } from "@/platform/simulated/phone";
import { WrappedMessageListItem } from "./WrappedMessageListItem";

afterEach(async () => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  await setLocale("it");
});

const message = {
  id: "1",
  title: "TARI",
  serviceId: "S1",
  createdAt: new Date(2026, 11, 30, 9, 5),
  category: { tag: "GENERIC" }
} as unknown as UIMessage; // nothing else is read

const Row = () => <WrappedMessageListItem index={0} message={message} source="INBOX" />;

it.each<[Locale, ReadonlyArray<[seen: string, heard: string]>]>([
  [
    "it",
    [
      ["9:05", "ricevuto alle ore 9:05"],
      ["ieri", "ricevuto il 30 dicembre 2026"],
      ["30/12/26", "ricevuto il 30 dicembre 2026"]
    ]
  ],
  [
    "en",
    [
      ["9:05", "received at 9:05"],
      ["yesterday", "received on December 30th 2026"],
      ["30/12/26", "received on December 30th 2026"]
    ]
  ],
  [
    "de",
    [
      ["9:05", "erhalten um 9:05"],
      ["gestern", "erhalten am 30 Dezember 2026"],
      ["30.12.26", "erhalten am 30 Dezember 2026"]
    ]
  ]
])("in an app that stays open a row tells when its message came, in %s", async (locale, days) => {
  jest.useFakeTimers({ now: new Date(2026, 11, 30, 23, 50) });
  await setLocale(locale);
  openScreen({ [MESSAGES_ROUTES.MESSAGES_HOME]: Row });
  const told: Array<unknown> = [];
  const look = () =>
    told.push([
      days.find(([seen]) => screen.queryByText(seen))?.[0],
      days.find(([, heard]) => screen.queryByLabelText(new RegExp(heard)))?.[1]
    ]);
  look();
  await act(async () => jest.advanceTimersByTime(10 * 60_000));
  look();
  // the phone sleeps over New Year, and its timers with it
  act(sleep);
  jest.setSystemTime(new Date(2027, 0, 1, 8));
  act(() => moveAppTo("active"));
  look();
  expect(told).toEqual(days);
});

it("a double tap opens a message once, and a clock that is set back keeps nobody from the next press", () => {
  const open = jest.spyOn(NavigationService, "dispatchNavigationAction").mockReturnValue();
  const now = jest.spyOn(Date, "now").mockReturnValue(7_200_000);
  openScreen({ [MESSAGES_ROUTES.MESSAGES_HOME]: Row });
  const press = () => fireEvent.press(screen.getByRole("button"));
  press();
  press();
  expect(open).toHaveBeenCalledTimes(1);
  now.mockReturnValue(3_600_000);
  press();
  expect(open).toHaveBeenCalledTimes(2);
});
