/** How each type of document is called and coloured. */
import type { HeaderSecondLevelProps } from "@/design/headers/HeaderSecondLevel";
import { I18n } from "@/i18n/engine";
import { CredentialType } from "./api/credential";

/** in the citizen's language */
export const dorvanCredentialNameByCredentialType: Readonly<Record<string, string>> = {
  get [CredentialType.PID]() {
    return I18n.t("features.dorvan.credentialName.eid");
  },
  get [CredentialType.DRIVING_LICENSE]() {
    return I18n.t("features.dorvan.credentialName.mdl");
  },
  get [CredentialType.EUROPEAN_DISABILITY_CARD]() {
    return I18n.t("features.dorvan.credentialName.dc");
  },
  get [CredentialType.EUROPEAN_HEALTH_INSURANCE_CARD]() {
    return I18n.t("features.dorvan.credentialName.ts");
  }
};

export const getCredentialNameFromType = (
  credentialType: string | undefined,
  withDefault = ""
): string => dorvanCredentialNameByCredentialType[credentialType ?? ""] ?? withDefault;

interface CredentialTheme {
  readonly backgroundColor: string;
  readonly textColor: string;
  readonly statusBarStyle: "light-content" | "dark-content";
}

/** The same in every theme: they belong to the document. */
const colors: Readonly<
  Record<
    string,
    readonly [background: string, text: string, bar: CredentialTheme["statusBarStyle"]]
  >
> = {
  [CredentialType.DRIVING_LICENSE]: ["#744C63", "#652035", "light-content"],
  [CredentialType.EUROPEAN_HEALTH_INSURANCE_CARD]: ["#B3DCF9", "#032D5C", "dark-content"],
  [CredentialType.EUROPEAN_DISABILITY_CARD]: ["#315B76", "#17406F", "light-content"]
};

export const getThemeColorByCredentialType = (credentialType: string): CredentialTheme => {
  const [backgroundColor, textColor, statusBarStyle] = colors[credentialType] ?? [
    "#295699",
    "#032D5C",
    "light-content"
  ];
  return { backgroundColor, textColor, statusBarStyle };
};

interface DetailHeader
  extends Required<Pick<HeaderSecondLevelProps, "title" | "variant" | "backgroundColor">> {
  readonly supportRequest: boolean;
}

/** for `useHeaderSecondLevel` */
export const getHeaderPropsByCredentialType = (credentialType: string): DetailHeader => ({
  title: getCredentialNameFromType(credentialType),
  supportRequest: true,
  variant:
    credentialType === CredentialType.EUROPEAN_HEALTH_INSURANCE_CARD ? "neutral" : "contrast",
  backgroundColor: getThemeColorByCredentialType(credentialType).backgroundColor
});
