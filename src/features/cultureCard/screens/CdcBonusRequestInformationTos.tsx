import { Image, StyleSheet, View } from "react-native";
import { VSpacer } from "@/design/Spacers";
import {
  availableBonusTypesSelectorFromId,
  ID_CDC_TYPE
} from "@/features/bonus/store/availableBonuses";
import { CdcScreen } from "@/features/cultureCard/components/CdcScreen";
import { ClassicHtml } from "@/features/cultureCard/components/ClassicHtml";
import { CDC_ROUTES } from "@/features/cultureCard/store/routes";
import { getRemoteLocale } from "@/i18n/locale";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { H2, H4 } from "@/ui/classic/Text";
import { useZelvoSelector } from "@/ui/hooks/store";

const cdcSelector = availableBonusTypesSelectorFromId(ID_CDC_TYPE);

/** What the culture card is, and who gives it. */
export const CdcBonusRequestInformationTos = () => {
  const bonus = useZelvoSelector(cdcSelector);
  const { navigate } = useZelvoNavigation();
  if (!bonus) {
    return null;
  }
  const { title, content } = bonus[getRemoteLocale()];
  return (
    <CdcScreen
      type="TwoButtonsInlineThird"
      faqCategories={["bonus_information"]}
      onContinue={() => navigate(CDC_ROUTES.SELECT_BONUS_YEAR)}
    >
      <View style={styles.head}>
        <View style={styles.title}>
          <H4 weight="Regular" color="bluegrey">
            {bonus.sponsorship_description}
          </H4>
          <H2 role="heading">{title}</H2>
        </View>
        {bonus.sponsorship_cover && (
          <Image
            accessibilityIgnoresInvertColors
            source={{ uri: bonus.sponsorship_cover }}
            resizeMode="contain"
            style={styles.logo}
          />
        )}
      </View>
      <VSpacer size={16} />
      <ClassicHtml content={content} />
    </CdcScreen>
  );
};

const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", gap: 16 },
  title: { flex: 1 },
  logo: { width: 48, height: 48 }
});
