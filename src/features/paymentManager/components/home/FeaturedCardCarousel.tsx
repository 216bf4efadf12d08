import { ScrollView } from "react-native";
import { VSpacer } from "@/design/Spacers";
import { ZelvoToast } from "@/design/toasts";
import { useBonusHandlers } from "@/features/bonus/hooks/useBonusHandlers";
import {
  ID_DOD_TYPE,
  supportedAvailableBonusSelector
} from "@/features/bonus/store/availableBonuses";
import { isDodEnrolledSelector } from "@/features/bonus/store/dod";
import { FeaturedCard } from "@/features/paymentManager/components/FeaturedCard";
import { I18n } from "@/i18n/engine";
import { getRemoteLocale } from "@/i18n/locale";
import { H3 } from "@/ui/classic/Text";
import { themeVariables } from "@/ui/classic/theme";
import { useZelvoSelector } from "@/ui/hooks/store";

const dodLogo = require("@/features/bonus/images/dod_logo.png");

/** The bonuses that the citizen can still ask for. */
export const FeaturedCardCarousel = () => {
  const bonuses = useZelvoSelector(supportedAvailableBonusSelector);
  const hasDod = useZelvoSelector(isDodEnrolledSelector);
  const handlers = useBonusHandlers(bonuses, ZelvoToast.info);
  const cards = bonuses.toReversed().flatMap(({ id_type, cover, ...texts }) => {
    const onPress = handlers.get(id_type);
    const isDod = id_type === ID_DOD_TYPE;
    // nobody may know yet whether the citizen has a youth card
    return onPress && (!isDod || hasDod === false)
      ? [
          <FeaturedCard
            key={id_type}
            isNew
            title={texts[getRemoteLocale()].name}
            image={isDod ? dodLogo : { uri: cover }}
            onPress={onPress}
          />
        ]
      : [];
  });
  return (
    cards.length > 0 && (
      <>
        <H3
          role="heading"
          style={{
            paddingHorizontal: themeVariables.contentPadding,
            paddingTop: themeVariables.contentPadding
          }}
        >
          {I18n.t("wallet.featured")}
        </H3>
        <VSpacer size={8} />
        <ScrollView
          horizontal
          bounces={false}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={{
            paddingHorizontal: themeVariables.contentPadding,
            // for the cards' shadows
            paddingVertical: 8
          }}
        >
          {cards}
        </ScrollView>
      </>
    )
  );
};
