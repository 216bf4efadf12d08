import { Image } from "react-native";
import { navigateToDodDetails } from "@/features/bonus/navigation";
import { isDodInformationAvailableSelector } from "@/features/bonus/store/dod";
import { dodDetails } from "@/features/bonus/store/dodActions";
import { CardLayoutPreview } from "@/features/paymentManager/components/CardLayoutPreview";
import { I18n } from "@/i18n/engine";
import { H5 } from "@/ui/classic/Text";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useActionOnFocus } from "@/ui/hooks/useActionOnFocus";

const dodLogo = require("@/features/bonus/images/dod_logo.png");

const RELOAD_MS = 300_000;

/** The youth card, while the citizen has one. */
export const DodCardInWalletContainer = () => {
  const dispatch = useZelvoDispatch();
  useActionOnFocus(() => dispatch(dodDetails.request()), RELOAD_MS);
  const isAvailable = useZelvoSelector(isDodInformationAvailableSelector);
  const name = I18n.t("bonus.dod.name");
  return (
    isAvailable && (
      <CardLayoutPreview
        accessibilityLabel={name}
        left={<H5 color="bluegreyDark">{name}</H5>}
        right={
          <Image
            accessibilityIgnoresInvertColors
            source={dodLogo}
            resizeMode="contain"
            style={{ width: 40, height: 40 }}
          />
        }
        onPress={() => navigateToDodDetails()}
      />
    )
  );
};
