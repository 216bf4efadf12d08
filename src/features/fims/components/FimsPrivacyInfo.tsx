import { Label, LabelLink } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import { LoadingSkeleton } from "@/ui/LoadingSkeleton";

export const FimsPrivacyInfo = ({ privacyUrl }: { privacyUrl: string | undefined }) =>
  privacyUrl ? (
    <Label weight="Regular">
      {I18n.t("FIMS.consentsScreen.privacy1")}
      <LabelLink onPress={() => openWebUrl(privacyUrl)}>
        {I18n.t("FIMS.consentsScreen.privacyCta").trimEnd()}
      </LabelLink>
    </Label>
  ) : (
    <LoadingSkeleton lines={2} />
  );
