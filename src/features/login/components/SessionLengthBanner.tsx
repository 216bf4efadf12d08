import { Banner } from "@/design/Banner";
import { I18n } from "@/i18n/engine";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { useZelvoSelector } from "@/ui/hooks/store";

/** When the citizen will have to log in again. */
export const SessionLengthBanner = () => {
  const isFastLogin = useZelvoSelector(isFastLoginEnabledSelector);
  return (
    <Banner
      size="small"
      color="neutral"
      pictogramName="passcode"
      content={isFastLogin ? I18n.t("login.expiration_info_FL") : I18n.t("login.expiration_info")}
    />
  );
};
