import { I18n } from "@/i18n/engine";

const badges = {
  failure: "failed",
  cancelled: "cancelled",
  reversal: "reversal",
  pending: "onGoing"
} as const;

/** Empty for a transaction that went well: its amount shows instead. */
export const getBadgeTextByTransactionStatus = (
  status: "success" | "refunded" | keyof typeof badges
): string =>
  status === "success" || status === "refunded" ? "" : I18n.t(`global.badges.${badges[status]}`);
