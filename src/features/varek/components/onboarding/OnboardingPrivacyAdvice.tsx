/*
 * Builds one sentence out of two plain pieces and two links, to the terms and to the privacy
 * notice. The pieces sit in one Body to run on as a single paragraph. JSX drops the line breaks
 * between them, so any blank around a link has to come from the translations.
 */
import { I18n } from "@/i18n/engine";
import { openLink } from "@/navigation/links/openLink";
import { Body, LabelSmall } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";

/** What the citizen accepts by going on. */
export const OnboardingPrivacyAdvice = ({
  tosUrl,
  privacyUrl
}: {
  tosUrl: string;
  privacyUrl: string;
}) => {
  const color = useGroundColors()("bluegrey");
  // Returns a handler instead of opening at once, since it is called while rendering and the
  // address must open on a press only.
  const open = (url: string) => () => openLink(url, I18n.t("global.jserror.title"));
  return (
    <Body>
      <LabelSmall weight="Regular" color={color}>
        {I18n.t("varek.onboarding.beforeContinue.text1")}
      </LabelSmall>
      <LabelSmall role="link" onPress={open(tosUrl)}>
        {I18n.t("varek.onboarding.beforeContinue.tosLink")}
      </LabelSmall>
      <LabelSmall weight="Regular" color={color}>
        {I18n.t("varek.onboarding.beforeContinue.text2")}
      </LabelSmall>
      <LabelSmall role="link" onPress={open(privacyUrl)}>
        {I18n.t("varek.onboarding.beforeContinue.privacyLink")}
      </LabelSmall>
    </Body>
  );
};
