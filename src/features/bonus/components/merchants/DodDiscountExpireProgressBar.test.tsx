import { act, render, screen } from "@testing-library/react-native";
import type { ReceivedOtp } from "@/features/bonus/store/merchantsActions";
import { DodDiscountExpireProgressBar } from "./DodDiscountExpireProgressBar";
import { getOtpExpirationTotal, getOtpTTL } from "./otpCountdown";

const now = new Date("2026-03-01T10:00:00Z");
beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

it("counts what has really passed, also while timers rest", () => {
  const setIsExpired = jest.fn();
  render(
    <DodDiscountExpireProgressBar
      secondsExpirationTotal={180}
      secondsToExpiration={180}
      setIsExpired={setIsExpired}
    />
  );
  expect(screen.getByText(/03:00/)).toBeTruthy();
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByText(/02:59/)).toBeTruthy();
  jest.setSystemTime(now.getTime() + 99_000);
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByText(/01:20/)).toBeTruthy();
  expect(setIsExpired).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(80_000));
  expect(setIsExpired).toHaveBeenCalledWith(true);
});

it("tells an hour and more in minutes", () => {
  render(
    <DodDiscountExpireProgressBar
      secondsExpirationTotal={7200}
      secondsToExpiration={7200}
      setIsExpired={jest.fn()}
    />
  );
  screen.getByText(/120:00/);
});

it.each([
  ["on a phone whose clock is an hour fast", 120 - 3600, 120, 0, { total: 120, start: 120 }],
  ["on one whose clock is an hour slow", 120 + 3600, 120, 60, { total: 120, start: 60 }],
  ["whose lifetime isn't told", 30.5, 0, 10, { total: 30, start: 20 }],
  ["that has expired", 120, 120, 500, { total: 120, start: 0 }]
])("a code %s counts from its answer", (_, secondsToEnd, ttl, age, expected) => {
  const receivedAt = now.getTime() - age * 1000;
  const expires_at = new Date(receivedAt + secondsToEnd * 1000);
  const otp = { code: "ABCDEFGHI", expires_at, ttl, receivedAt } as ReceivedOtp;
  expect({ total: getOtpExpirationTotal(otp), start: getOtpTTL(otp) }).toEqual(expected);
});
