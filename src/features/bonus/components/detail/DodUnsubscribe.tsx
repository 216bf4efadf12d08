/*
 * A list row in the danger style that does nothing but call `onPress`, so asking for confirmation
 * is up to the caller.
 */
import { ListItemAction } from "@/design/listItems/ListItemAction";
import { I18n } from "@/i18n/engine";

export const DodUnsubscribe = ({ onPress }: { onPress: () => void }) => (
  <ListItemAction
    variant="danger"
    icon="trashcan"
    label={I18n.t("bonus.dod.cta.deactivateBonus")}
    onPress={onPress}
  />
);
