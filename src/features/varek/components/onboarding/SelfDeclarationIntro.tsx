/*
 * Puts a title, an explanation and a link to the decree above a self-declaration. Both kinds of
 * question share the layout and the link target and differ in their texts alone.
 */
import { VSpacer } from "@/design/Spacers";
import { Body, H1 } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import { Link } from "@/ui/classic/Text";
import { PageTitle } from "@/ui/PageTitle";
import { dpr28Dec2000Url } from "@/ui/webPages";

/** What it means to declare something, and by which law. */
export const SelfDeclarationIntro = ({
  kind
}: {
  /**
   * Becomes part of the translation key, as in varek.onboarding.boolPrerequisites.header; a
   * further kind needs a header, a body and a link text.
   */
  kind: "boolPrerequisites" | "multiPrerequisites";
}) => (
  <>
    <PageTitle as={H1}>{I18n.t(`varek.onboarding.${kind}.header`)}</PageTitle>
    <VSpacer size={16} />
    <Body>{I18n.t(`varek.onboarding.${kind}.body`)}</Body>
    <Link onPress={() => openWebUrl(dpr28Dec2000Url)}>
      {I18n.t(`varek.onboarding.${kind}.link`)}
    </Link>
    <VSpacer size={24} />
  </>
);
