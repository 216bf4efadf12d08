/*
 * Draws a labelled date in short format with an optional badge at its end. The badge's name
 * decides both its colour and its text.
 */
import type { BadgeProps } from "@/design/Badge";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { formatDateAsShortFormat } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";

/**
 * Each key is also the last part of a translation key: "expired" gives
 * `bonus.dod.detail.status.badge.expired`. A new badge therefore needs a translation too.
 */
const variants = {
  active: "success",
  revoked: "error",
  expired: "error"
} as const satisfies Record<string, BadgeProps["variant"]>;

interface StatusRowProps {
  label: string;
  date: Date;
  /**
   * Left out for a date that says nothing about the present status, such as the activation day.
   */
  badge?: keyof typeof variants;
}

/** Since when, or until when, a card has this status. */
export const StatusRow = ({ label, date, badge }: StatusRowProps) => (
  <ListItemInfo
    icon="calendar"
    label={label}
    value={formatDateAsShortFormat(date)}
    endElement={
      badge && {
        type: "badge",
        componentProps: {
          variant: variants[badge],
          text: I18n.t(`bonus.dod.detail.status.badge.${badge}`)
        }
      }
    }
  />
);
