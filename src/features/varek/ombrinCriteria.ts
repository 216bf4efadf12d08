/** What other public bodies check about a citizen, in words. */
import { NumberFromString } from "@/core/codecs/numbers";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { I18n } from "@/i18n/engine";
import type { OmbrinCriteriaDTO } from "./api/onboarding";

const isee = (value: string | undefined) => {
  const cents = NumberFromString.decode(value);
  return cents._tag === "Right" ? formatNumberCentsToAmount(cents.right, true, "right") : "-";
};

export const getOmbrinCriteriaValueString = (
  code: OmbrinCriteriaDTO["code"],
  value: string | undefined
): string => (code === "ISEE" ? isee(value) : (value ?? "-"));

export const getOmbrinCriteriaDescription = ({
  code,
  operator = "EQ",
  value,
  value2
}: OmbrinCriteriaDTO): string =>
  I18n.t(`varek.onboarding.OMBRINPrerequisites.operator.${operator}`, {
    value: getOmbrinCriteriaValueString(code, value),
    value2: getOmbrinCriteriaValueString(code, value2)
  });
