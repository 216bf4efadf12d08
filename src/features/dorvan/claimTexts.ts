/** What claims say in words. */
import * as E from "fp-ts/Either";
import * as O from "fp-ts/Option";
import { formatDateAsShortFormat } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import {
  BoolClaim,
  ClaimValue,
  DateWithoutTimezoneClaim,
  DrivingPrivilegesClaim,
  EvidenceClaim,
  extractFiscalCode,
  FiscalCodeClaim,
  ImageClaim,
  type LabelledClaim,
  PdfClaim,
  PlaceOfBirthClaim
} from "./api/claims";

export const unrecognisedClaimText = () =>
  I18n.t("features.dorvan.generic.placeholders.claimNotAvailable");

/** A list has a line for each of its texts. */
export const textOfClaimValue = (value: ClaimValue): string | ReadonlyArray<string> => {
  if (PlaceOfBirthClaim.is(value)) {
    return `${value.locality} (${value.country})`;
  }
  if (DateWithoutTimezoneClaim.is(value)) {
    return formatDateAsShortFormat(value);
  }
  if (EvidenceClaim.is(value)) {
    return value[0]?.record.source.organization_name ?? "";
  }
  if (DrivingPrivilegesClaim.is(value)) {
    return value.map(({ driving_privilege }) => driving_privilege);
  }
  if (BoolClaim.is(value)) {
    return I18n.t(`features.dorvan.presentation.credentialDetails.boolClaim.${value}`);
  }
  return FiscalCodeClaim.is(value) ? O.getOrElse(() => value)(extractFiscalCode(value)) : value;
};

/** Pictures and documents are told by their names. */
export const getClaimDisplayValue = ({
  label,
  value
}: LabelledClaim): string | ReadonlyArray<string> => {
  const decoded = ClaimValue.decode(value);
  if (E.isLeft(decoded)) {
    return unrecognisedClaimText();
  }
  return ImageClaim.is(value) || PdfClaim.is(value) ? label : textOfClaimValue(decoded.right);
};
