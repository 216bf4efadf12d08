import { View } from "react-native";
import { zendeskPrivacyUrl } from "@/app/config";
import { ButtonLink } from "@/design/Button";
import { ZelvoToast } from "@/design/toasts";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";

/** What the support desk does with the citizen's data. */
export const PrivacyLink = () => (
  <View style={{ alignSelf: "flex-start" }}>
    <ButtonLink
      label={I18n.t("support.askPermissions.privacyLink")}
      onPress={() =>
        openWebUrl(zendeskPrivacyUrl, () => ZelvoToast.error(I18n.t("global.jserror.title")))
      }
    />
  </View>
);
