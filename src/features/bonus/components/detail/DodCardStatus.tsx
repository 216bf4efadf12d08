/*
 * Turns the card's status into one small mark: an error tag for a revoked or expired card, and for
 * an activated one the day until which it is valid.
 */
import { useZelvoTheme } from "@/design/contexts";
import { Tag } from "@/design/Tag";
import { Chip } from "@/design/Text";
import type { Card } from "@/features/bonus/api/card";
import { formatDateAsShortFormat } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";

/** On the face of the card. */
export const DodCardStatus = ({ card }: { card: Card }) => {
  const theme = useZelvoTheme();
  switch (card.status) {
    case "REVOKED":
      return <Tag variant="error" text={I18n.t("bonus.dod.detail.status.badge.revoked")} />;
    case "EXPIRED":
      return <Tag variant="error" text={I18n.t("bonus.dod.detail.status.badge.expired")} />;
    case "ACTIVATED":
      return (
        <Chip color={theme["icon-default"]}>
          {I18n.t("bonus.dod.detail.status.date.valid_until", {
            date: formatDateAsShortFormat(card.expiration_date)
          })}
        </Chip>
      );
    // A pending card has nothing to show yet, so its face stays without a mark.
    default:
      return null;
  }
};
