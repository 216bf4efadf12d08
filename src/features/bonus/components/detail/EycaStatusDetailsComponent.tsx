/*
 * Shows an issued European card as two rows: its number, which a press copies to the clipboard,
 * and its expiration date. The date's label is the same for every status, so the badge alone tells
 * whether the card is still active.
 */
import type { TypeOf } from "io-ts";
import { Divider } from "@/design/Divider";
import { ListItemInfoCopy } from "@/design/listItems/ListItemInfoCopy";
import type { CardPending, EycaCard } from "@/features/bonus/api/card";
import { I18n } from "@/i18n/engine";
import { clipboardSetStringWithFeedback } from "@/navigation/links/openLink";
import { StatusRow } from "./StatusRow";

/**
 * Maps a card's status to a `StatusRow` badge, such as "REVOKED" to "revoked". It needs a key for
 * every status of `IssuedEycaCard`.
 */
const badges = { ACTIVATED: "active", REVOKED: "revoked", EXPIRED: "expired" } as const;

/**
 * Leaves out the pending card, so number and date can be read here without a check. Callers have
 * to rule out "PENDING" first.
 */
export type IssuedEycaCard = Exclude<TypeOf<typeof EycaCard>, CardPending>;

export const EycaStatusDetailsComponent = ({ eycaCard }: { eycaCard: IssuedEycaCard }) => (
  <>
    <ListItemInfoCopy
      icon="creditCard"
      label={I18n.t("bonus.dod.detail.status.eycaNumber")}
      value={eycaCard.card_number}
      accessibilityLabel={I18n.t("bonus.dod.detail.cta.eyca.copy")}
      onPress={() => clipboardSetStringWithFeedback(eycaCard.card_number)}
    />
    <Divider />
    <StatusRow
      label={I18n.t("bonus.dod.detail.status.expiration.dod")}
      date={eycaCard.expiration_date}
      badge={badges[eycaCard.status]}
    />
  </>
);
