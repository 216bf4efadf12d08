/*
 * Lists the name, family name and fiscal code of the profile in the store. The two names are
 * capitalised for display, while the fiscal code is shown as it is stored.
 */
import * as pot from "@/core/pot";
import { capitalizeTextName } from "@/core/text";
import { Divider } from "@/design/Divider";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { profileSelector } from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector } from "@/ui/hooks/store";

/** Whose card it is. */
export const DodOwnershipInformation = () => {
  // Without a profile value this is undefined, and the whole section, heading included, is left
  // out.
  const profile = pot.toUndefined(useZelvoSelector(profileSelector));
  return (
    profile && (
      <>
        <ListItemHeader label={I18n.t("bonus.dod.detail.ownership")} />
        <ListItemInfo label="Nome" value={capitalizeTextName(profile.name)} />
        <Divider />
        <ListItemInfo label="Cognome" value={capitalizeTextName(profile.family_name)} />
        <Divider />
        <ListItemInfo label="Codice Fiscale" value={profile.fiscal_code} />
      </>
    )
  );
};
