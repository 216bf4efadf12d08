/** How long a one-time code is valid, in seconds. */
import type { Otp } from "@/features/bonus/api/card";

const secondsLeft = ({ expires_at }: Otp) => (expires_at.getTime() - Date.now()) / 1000;

/** 0 or less once it has expired */
export const getOtpExpirationTotal = (otp: Otp): number => Math.floor(secondsLeft(otp));

/** Where its countdown begins: a phone whose clock is slow gives it no longer life. */
export const getOtpTTL = (otp: Otp): number => {
  const left = secondsLeft(otp);
  if (left <= 0) {
    return otp.ttl;
  }
  return otp.ttl > 0 ? Math.min(Math.ceil(left), otp.ttl) : left;
};
