/** How long a one-time code is valid, in seconds. It counts from its answer: the phone's clock may be wrong. */
import type { ReceivedOtp } from "@/features/bonus/store/merchantsActions";

/** of its whole life, which an answer may tell only by its end */
export const getOtpExpirationTotal = ({ ttl, expires_at, receivedAt }: ReceivedOtp): number =>
  ttl > 0 ? ttl : Math.floor((expires_at.getTime() - receivedAt) / 1000);

/** what is left of it now */
export const getOtpTTL = (otp: ReceivedOtp): number =>
  Math.max(0, getOtpExpirationTotal(otp) - Math.floor((Date.now() - otp.receivedAt) / 1000));
