import { lazy, type PropsWithChildren, Suspense } from "react";
import { StyleSheet, View } from "react-native";
import { ButtonSolid } from "@/design/Button";
import { ZelvoColors } from "@/design/colors";
import { Icon } from "@/design/Icon";
import { HSpacer, VSpacer } from "@/design/Spacers";
import { VStack } from "@/design/Stack";
import { Skeleton } from "@/features/varek/components/Skeleton";
import { I18n } from "@/i18n/engine";
import { Body, H4, Link } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";
import { loadMarkup } from "@/ui/markdown/loadMarkup";
import { LegacyMarkdown } from "@/ui/markdown/Markdown";
import { getPlainText } from "@/ui/markdown/nodes";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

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

const FirstWords = lazy(async () => {
  const { parseMarkdown } = await loadMarkup();
  return {
    default: ({ content }: { content: string }) => (
      <Body numberOfLines={3} ellipsizeMode="tail">
        {getPlainText(parseMarkdown(content))}
      </Body>
    )
  };
});

const Lines = ({ names }: { names: ReadonlyArray<string> }) => (
  <VStack space={8}>
    {names.map(name => (
      <Skeleton key={name} width="100%" height={16} />
    ))}
  </VStack>
);

/** How an initiative's rules begin; all of them stand in a sheet. */
export const InitiativeRulesInfoBox = ({ content }: { content: string }) => {
  const { present, bottomSheet } = useRulesSheet(content);
  return (
    <Box>
      <H4 role="heading">{I18n.t("varek.initiative.beneficiaryDetails.infobox.title")}</H4>
      <VSpacer size={8} />
      <Suspense fallback={<Lines names={LINES.slice(1)} />}>
        <FirstWords content={content} />
      </Suspense>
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
      <Lines names={LINES} />
    </VStack>
  </Box>
);

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 8, borderCurve: "continuous", padding: 16 },
  link: { flexDirection: "row", alignItems: "center" },
  footer: { paddingHorizontal: 24, paddingTop: 16 }
});
