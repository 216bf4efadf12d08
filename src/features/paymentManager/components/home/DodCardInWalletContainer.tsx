import { Image } from "react-native";
import { navigateToDodDetails } from "@/features/bonus/navigation";
import { isDodInformationAvailableSelector, youthCard } from "@/features/bonus/store/dod";
import { CardLayoutPreview } from "@/features/paymentManager/components/CardLayoutPreview";
import { I18n } from "@/i18n/engine";
import { H5 } from "@/ui/classic/Text";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useSource } from "@/ui/hooks/useSource";

const dodLogo = require("@/features/bonus/images/dod_logo.png");

/** The youth card, while the citizen has one. */
export const DodCardInWalletContainer = () => {
  useSource(youthCard);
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
