import { StyleSheet, View } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { Icon } from "@/design/Icon";
import { VSpacer } from "@/design/Spacers";
import { navigateToEuCovidCertificateMarkdownDetailsScreen } from "@/features/certificates/navigation";
import type { ValidCertificate } from "@/features/certificates/store/euCovidCertActions";
import { I18n } from "@/i18n/engine";
import { Pressable } from "@/platform/Pressable";
import { H3, H5 } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";
import { useLegacyZelvoBottomSheetModal } from "@/ui/sheets/bottomSheet";

const SHEET_HEIGHT = 320;

const TitleAndText = ({ title, subTitle }: { title: string; subTitle: string }) => {
  const onGround = useGroundColors();
  return (
    <>
      <H3>{title}</H3>
      <H5 weight="Regular" color={onGround("bluegrey")}>
        {subTitle}
      </H5>
    </>
  );
};

interface SheetItemProps {
  title: string;
  subTitle: string;
  onPress: () => void;
}

const SheetItem = ({ onPress, ...texts }: SheetItemProps) => (
  <>
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.item}>
      <View style={ZelvoStyles.flex}>
        <TitleAndText {...texts} />
      </View>
      <Icon name="chevronRightListItem" size={24} color="blue" />
    </Pressable>
    <VSpacer size={40} />
  </>
);

export const ValidCertificateFooter = ({
  validCertificate: { markdownDetails },
  onSave
}: {
  validCertificate: ValidCertificate;
  onSave: () => void;
}) => {
  const { present, dismiss, bottomSheet } = useLegacyZelvoBottomSheetModal(
    <SheetItem
      title={I18n.t("features.euCovidCertificate.save.bottomSheet.saveAsImage.title")}
      subTitle={I18n.t("features.euCovidCertificate.save.bottomSheet.saveAsImage.subTitle")}
      onPress={() => {
        onSave();
        dismiss();
      }}
    />,
    <View style={styles.title}>
      <TitleAndText
        title={I18n.t("features.euCovidCertificate.save.bottomSheet.title")}
        subTitle={I18n.t("features.euCovidCertificate.save.bottomSheet.subTitle")}
      />
      <VSpacer size={32} />
    </View>,
    SHEET_HEIGHT
  );
  const save = {
    type: "Solid",
    buttonProps: { label: I18n.t("global.genericSave"), onPress: present }
  } as const;
  return (
    <>
      {markdownDetails ? (
        <FooterWithButtons
          type="TwoButtonsInlineHalf"
          primary={{
            type: "Outline",
            buttonProps: {
              label: I18n.t("global.buttons.details"),
              onPress: () => navigateToEuCovidCertificateMarkdownDetailsScreen(markdownDetails)
            }
          }}
          secondary={save}
        />
      ) : (
        <FooterWithButtons type="SingleButton" primary={save} />
      )}
      {bottomSheet}
    </>
  );
};

const styles = StyleSheet.create({
  title: { flex: 1 },
  item: { flexDirection: "row", alignItems: "center", minHeight: 60, marginVertical: 20 }
});
