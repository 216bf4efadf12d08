/** What to look for among the shops. */
import { Fragment, useState } from "react";
import { Keyboard, ScrollView, StyleSheet, View } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoColors } from "@/design/colors";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { Divider } from "@/design/Divider";
import { HeaderSecondLevel } from "@/design/headers/HeaderSecondLevel";
import { VSpacer } from "@/design/Spacers";
import { H4 } from "@/design/Text";
import { categories } from "@/features/bonus/api/categories";
import type { ProductCategory } from "@/features/bonus/api/merchants";
import { I18n } from "@/i18n/engine";
import { LabelledItem } from "@/ui/classic/LabelledItem";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { CategoryCheckbox } from "./CategoryCheckbox";

export const DodMerchantsFilters = ({
  onClose,
  onConfirm
}: {
  onClose: () => void;
  onConfirm: () => void;
}) => {
  const theme = useZelvoTheme();
  const [name, setName] = useState("");
  const [chosen, setChosen] = useState<ReadonlyArray<ProductCategory>>([]);
  const confirm = I18n.t("bonus.dod.merchantsList.filter.cta.confirm", {
    count: chosen.length + (name === "" ? 0 : 1)
  });
  useHardwareBackButton(() => {
    onClose();
    return true;
  });
  return (
    <View
      style={[ZelvoStyles.flex, { backgroundColor: ZelvoColors[theme["appBackground-primary"]] }]}
    >
      <HeaderSecondLevel
        title={I18n.t("bonus.dod.merchantsList.filter.title")}
        type="singleAction"
        firstAction={{
          icon: "closeLarge",
          accessibilityLabel: I18n.t("global.buttons.close"),
          testID: "contextualInfo_closeButton",
          onPress: onClose
        }}
      />
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <H4 role="heading">{I18n.t("bonus.dod.merchantsList.filter.searchTitle")}</H4>
        <LabelledItem
          icon="search"
          iconPosition="left"
          accessibilityLabel={I18n.t("bonus.dod.merchantsList.filter.searchTitle")}
          inputProps={{
            value: name,
            onChangeText: setName,
            placeholder: I18n.t("bonus.dod.merchantsList.filter.inputPlaceholder")
          }}
        />
        <VSpacer size={24} />
        <H4 role="heading">{I18n.t("bonus.dod.merchantsList.filter.categories")}</H4>
        {Object.values(categories).map(({ type, icon, nameKey }) => (
          <Fragment key={type}>
            <CategoryCheckbox
              text={I18n.t(nameKey)}
              icon={icon}
              value={type}
              checked={chosen.includes(type)}
              onPress={() => {
                Keyboard.dismiss();
                setChosen(
                  chosen.includes(type) ? chosen.filter(one => one !== type) : [...chosen, type]
                );
              }}
            />
            <Divider />
          </Fragment>
        ))}
      </ScrollView>
      <FooterWithButtons
        type="TwoButtonsInlineHalf"
        primary={{
          type: "Outline",
          buttonProps: {
            label: I18n.t("bonus.dod.merchantsList.filter.cta.cancel"),
            onPress: () => {
              setName("");
              setChosen([]);
              onClose();
            }
          }
        }}
        secondary={{ type: "Solid", buttonProps: { label: confirm, onPress: onConfirm } }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault, paddingVertical: 16 }
});
