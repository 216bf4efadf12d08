import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { Icon } from "@/design/Icon";
import { RadioGroup } from "@/design/RadioGroup";
import { VSpacer } from "@/design/Spacers";
import { CdcScreen } from "@/features/cultureCard/components/CdcScreen";
import { compareSelectedBonusByYear } from "@/features/cultureCard/components/years";
import { cdcSelectedBonusSelector } from "@/features/cultureCard/store/cdc";
import {
  type CdcSelectedBonusItem,
  cdcSelectedBonus
} from "@/features/cultureCard/store/cdcActions";
import { CDC_ROUTES } from "@/features/cultureCard/store/routes";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { H1, H3, H4 } from "@/ui/classic/Text";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

type Residence = NonNullable<CdcSelectedBonusItem["residence"]>;

/** Where the citizen lived in each of the years. */
export const CdcBonusRequestSelectResidence = () => {
  const dispatch = useZelvoDispatch();
  const theme = useZelvoTheme();
  const { navigate } = useZelvoNavigation();
  const selection = useZelvoSelector(cdcSelectedBonusSelector) ?? [];
  const [residences, setResidences] = useState<Readonly<Record<string, Residence>>>({});
  if (selection.length === 0) {
    return null;
  }
  const items: ReadonlyArray<{ id: Residence; value: string }> = [
    { id: "italy", value: I18n.t("bonus.cdc.bonusRequest.selectResidence.items.residesInItaly") },
    { id: "notItaly", value: I18n.t("bonus.cdc.bonusRequest.selectResidence.items.residesAbroad") }
  ];
  return (
    <CdcScreen
      isReady={selection.every(({ year }) => residences[year])}
      onContinue={() => {
        dispatch(
          cdcSelectedBonus(selection.map(({ year }) => ({ year, residence: residences[year] })))
        );
        navigate(CDC_ROUTES.BONUS_REQUESTED);
      }}
    >
      <H1 role="heading">{I18n.t("bonus.cdc.bonusRequest.selectResidence.header")}</H1>
      <VSpacer size={16} />
      <H4 weight="Regular">{I18n.t("bonus.cdc.bonusRequest.selectResidence.info")}</H4>
      {[...selection].sort(compareSelectedBonusByYear).map(({ year }) => (
        <View key={year} role="radiogroup" aria-label={year}>
          <VSpacer size={24} />
          <View style={styles.year}>
            <Icon name="bonus" size={20} color="bluegrey" />
            <H3 weight="Semibold" color="bluegrey">
              {year}
            </H3>
          </View>
          <VSpacer size={8} />
          <View style={[styles.choice, { borderColor: ZelvoColors[theme["cardBorder-default"]] }]}>
            <RadioGroup
              type="radioListItem"
              items={items}
              selectedItem={residences[year]}
              onPress={residence => setResidences(earlier => ({ ...earlier, [year]: residence }))}
            />
          </View>
        </View>
      ))}
    </CdcScreen>
  );
};

const styles = StyleSheet.create({
  year: { flexDirection: "row", alignItems: "center", gap: 16 },
  choice: { borderWidth: 1, borderRadius: 8, paddingHorizontal: 16 }
});
