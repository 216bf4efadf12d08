import { I18n } from "@/i18n/engine";

const badges = {
  paid: "paid",
  error: "error",
  expired: "expired",
  revoked: "revoked",
  canceled: "canceled",
  "in-progress": "inprogress"
} as const;

/** Empty for a notice that can still be paid: its amount shows instead. */
export const getBadgeTextByPaymentNoticeStatus = (
  status: "default" | keyof typeof badges
): string =>
  status === "default" ? "" : I18n.t(`global.modules.paymentNotice.badges.${badges[status]}`);
