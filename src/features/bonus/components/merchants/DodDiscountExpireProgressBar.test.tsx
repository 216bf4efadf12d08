import { act, render, screen } from "@testing-library/react-native";
import type { Otp } from "@/features/bonus/api/card";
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

it.each([
  ["a phone with a slow clock", 120.4, 120, { total: 120, start: 120 }],
  ["half of it gone", 60.2, 120, { total: 60, start: 61 }],
  ["no lifetime told", 30.5, 0, { total: 30, start: 30.5 }],
  ["expired", -5, 120, { total: -5, start: 120 }]
])("%s", (_, secondsLeft, ttl, expected) => {
  const expires_at = new Date(now.getTime() + secondsLeft * 1000);
  const otp = { code: "ABCDEFGHI", expires_at, ttl } as Otp;
  expect({ total: getOtpExpirationTotal(otp), start: getOtpTTL(otp) }).toEqual(expected);
});
