import { useZelvoTheme } from "@/design/contexts";
import { Tag } from "@/design/Tag";
import { Chip } from "@/design/Text";
import type { InitiativeDTO } from "@/features/varek/api/wallet";
import { format } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";

interface CardStatusProps {
  now: Date;
  initiative: Pick<InitiativeDTO, "status" | "endDate">;
}

const EXPIRING_DAYS = 7;

/** The same time of day, that many days on. */
const addDays = (date: Date, days: number) => {
  const later = new Date(date);
  later.setDate(date.getDate() + days);
  return later;
};

/** It can be used throughout its last day. */
export const hasEnded = (now: Date, endDate: Date) =>
  now >= new Date(addDays(endDate, 1).setHours(0, 0, 0, 0));

/** Whether a discount pays at merchants'. */
export const canPay = (now: Date, { status, endDate }: CardStatusProps["initiative"]) =>
  status !== "UNSUBSCRIBED" && status !== "SUSPENDED" && !hasEnded(now, endDate);

/** Until when the initiative can be used, or why it can't. */
export const VarekCardStatus = ({ now, initiative: { status, endDate } }: CardStatusProps) => {
  const theme = useZelvoTheme();
  const day = { endDate: format(endDate, "DD/MM/YY") };
  if (status === "UNSUBSCRIBED") {
    return <Tag variant="error" text={I18n.t("bonusCard.removed")} />;
  }
  if (hasEnded(now, endDate)) {
    return <Tag variant="error" text={I18n.t("bonusCard.expired", day)} />;
  }
  if (status === "SUSPENDED") {
    return <Tag variant="info" text={I18n.t("bonusCard.paused")} />;
  }
  if (addDays(now, EXPIRING_DAYS) > endDate) {
    return <Tag variant="warning" text={I18n.t("bonusCard.expiring", day)} />;
  }
  return <Chip color={theme["textBody-tertiary"]}>{I18n.t("bonusCard.validUntil", day)}</Chip>;
};
