import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { ButtonSolid } from "@/design/Button";
import { ZelvoColors } from "@/design/colors";
import { Icon } from "@/design/Icon";
import { HSpacer, VSpacer } from "@/design/Spacers";
import { VStack } from "@/design/Stack";
import { Skeleton } from "@/features/varek/components/Skeleton";
import { I18n } from "@/i18n/engine";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/bottomSheet";
import { Body, H4, Link } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";
import { LegacyMarkdown } from "@/ui/markdown/Markdown";

const Box = ({ children }: PropsWithChildren) => (
  <View style={[styles.box, { borderColor: ZelvoColors[useGroundColors()("bluegreyLight")] }]}>
    {children}
  </View>
);

const SHEET_PADDING = 170;

/** `content`: the rules, in markdown */
const useRulesSheet = (content: string) => {
  const sheet = useZelvoBottomSheetAutoresizableModal(
    {
      title: I18n.t("varek.initiative.beneficiaryDetails.infoModal.title"),
      component: <LegacyMarkdown>{content}</LegacyMarkdown>,
      footer: (
        <View style={styles.footer}>
          <ButtonSolid
            fullWidth
            label={I18n.t("varek.initiative.beneficiaryDetails.infoModal.button")}
            onPress={() => sheet.dismiss()}
          />
        </View>
      )
    },
    SHEET_PADDING
  );
  return sheet;
};

/** How an initiative's rules begin; all of them stand in a sheet. */
export const InitiativeRulesInfoBox = ({ content }: { content: string }) => {
  const { present, bottomSheet } = useRulesSheet(content);
  return (
    <Box>
      <H4 role="heading">{I18n.t("varek.initiative.beneficiaryDetails.infobox.title")}</H4>
      <VSpacer size={8} />
      <Body numberOfLines={3} ellipsizeMode="tail">
        {content}
      </Body>
      <VSpacer size={16} />
      <View style={styles.link}>
        <Icon name="categLearning" color="blue" />
        <HSpacer size={8} />
        <Link onPress={present}>
          {I18n.t("varek.initiative.beneficiaryDetails.infobox.rulesButton")}
        </Link>
      </View>
      {bottomSheet}
    </Box>
  );
};

const LINES = ["first", "second", "third", "fourth"];

export const InitiativeRulesInfoBoxSkeleton = () => (
  <Box>
    <VStack space={8}>
      <Skeleton width="40%" height={21} />
      {LINES.map(line => (
        <Skeleton key={line} width="100%" height={16} />
      ))}
    </VStack>
  </Box>
);

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 8, borderCurve: "continuous", padding: 16 },
  link: { flexDirection: "row", alignItems: "center" },
  footer: { paddingHorizontal: 24, paddingTop: 16 }
});
