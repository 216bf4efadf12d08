/*
 * Builds the card's history from dated rows under a heading. A card that is past "PENDING" first
 * gets the row with its activation date, then `CurrentStatus` adds the row for where it stands
 * now. A pending card shows the heading alone.
 */
import { Divider } from "@/design/Divider";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import type { Card } from "@/features/bonus/api/card";
import { I18n } from "@/i18n/engine";
import { StatusRow } from "./StatusRow";

/**
 * A revoked card is dated by its revocation. Expired and activated cards both show
 * `expiration_date`, once as a day gone by and once as a day to come, so only label and badge tell
 * them apart.
 */
const CurrentStatus = ({ card }: { card: Card }) => {
  switch (card.status) {
    case "REVOKED":
      return (
        <StatusRow
          label={I18n.t("bonus.dod.detail.status.date.revoked")}
          date={card.revocation_date}
          badge="revoked"
        />
      );
    case "EXPIRED":
      return (
        <StatusRow
          label={I18n.t("bonus.dod.detail.status.date.expired")}
          date={card.expiration_date}
          badge="expired"
        />
      );
    case "ACTIVATED":
      return (
        <StatusRow
          label={I18n.t("bonus.dod.detail.status.expiration.dod")}
          date={card.expiration_date}
          badge="active"
        />
      );
    default:
      return null;
  }
};

/** What the youth card has gone through. */
export const DodStatusDetail = ({ card }: { card: Card }) => (
  <>
    <ListItemHeader label={I18n.t("bonus.dod.detail.status.title")} />
    {card.status !== "PENDING" && (
      <>
        <StatusRow
          label={I18n.t("bonus.dod.detail.status.date.activated")}
          date={card.activation_date}
        />
        <Divider />
      </>
    )}
    <CurrentStatus card={card} />
  </>
);
