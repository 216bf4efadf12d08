import * as O from "fp-ts/Option";
import type { ZelvoIcon } from "@/design/Icon";
import {
  profileEmailSelector,
  profileFiscalCodeSelector,
  profileNameSurnameSelector
} from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector } from "@/ui/hooks/store";

export interface SharedDatum {
  readonly icon: ZelvoIcon;
  readonly label: string;
  readonly value: string;
  /** the ticket's field that takes it */
  readonly field?: string;
}

/** Who the citizen is, as far as the app knows. */
export const useIdentityRows = (): ReadonlyArray<SharedDatum> => {
  const name = useZelvoSelector(profileNameSurnameSelector);
  const fiscalCode = useZelvoSelector(profileFiscalCodeSelector);
  const email = O.toUndefined(useZelvoSelector(profileEmailSelector));
  const rows = [
    { icon: "profile", label: I18n.t("support.askPermissions.nameSurname"), value: name },
    {
      icon: "fiscalCodeIndividual",
      label: I18n.t("support.askPermissions.fiscalCode"),
      value: fiscalCode
    },
    { icon: "email", label: I18n.t("support.askPermissions.emailAddress"), value: email }
  ] as const;
  return rows.flatMap(({ value, ...row }) => (value ? [{ ...row, value }] : []));
};
