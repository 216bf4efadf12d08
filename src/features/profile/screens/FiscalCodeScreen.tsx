import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme, ZelvoThemeContextProvider } from "@/design/contexts";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { H5, LabelSmall } from "@/design/Text";
import {
  profileFiscalCodeSelector,
  profileNameSurnameSelector
} from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { clipboardSetStringWithFeedback } from "@/navigation/links/openLink";
import { Barcode } from "@/ui/Barcode";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useMaxBrightness } from "@/ui/hooks/useMaxBrightness";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

const COPIED_MS = 5000;

export const FiscalCodeScreen = () => {
  const name = useZelvoSelector(profileNameSurnameSelector);
  const fiscalCode = useZelvoSelector(profileFiscalCodeSelector);
  const [isCopied, setIsCopied] = useState(false);
  useMaxBrightness();
  useEffect(() => {
    if (!isCopied) {
      return undefined;
    }
    const timer = setTimeout(() => setIsCopied(false), COPIED_MS);
    return () => clearTimeout(timer);
  }, [isCopied]);

  const copyLabel = I18n.t(
    isCopied ? "profile.fiscalCode.codeCopied" : "profile.fiscalCode.copyCode"
  );
  const copy = () => {
    if (!isCopied) {
      setIsCopied(true);
      clipboardSetStringWithFeedback(fiscalCode ?? "");
    }
  };
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{ label: I18n.t("profile.fiscalCode.fiscalCode") }}
      description={I18n.t("profile.fiscalCode.description")}
      headerActionsProp={{ showHelp: true }}
      contextualHelpMarkdown={{
        title: "profile.fiscalCode.title",
        body: "profile.fiscalCode.help"
      }}
      faqCategories={["profile"]}
      actions={{
        type: "SingleButton",
        primary: { label: copyLabel, accessibilityLabel: copyLabel, onPress: copy }
      }}
    >
      <VSpacer size={24} />
      {fiscalCode && (
        <ContentWrapper>
          <ZelvoThemeContextProvider theme="light">
            <FiscalCodeCard name={name} fiscalCode={fiscalCode} />
          </ZelvoThemeContextProvider>
        </ContentWrapper>
      )}
    </ZelvoScrollViewWithLargeHeader>
  );
};

/** To be shown to a scanner, which wants it light. */
const FiscalCodeCard = ({ name, fiscalCode }: { name: string | undefined; fiscalCode: string }) => {
  const theme = useZelvoTheme();
  const colors = {
    borderColor: ZelvoColors[theme["cardBorder-default"]],
    backgroundColor: ZelvoColors[theme["appBackground-primary"]]
  };
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={I18n.t("profile.fiscalCode.accessibility.fiscalCodeHint")}
      style={[styles.card, colors]}
    >
      <LabelSmall weight="Semibold" color={theme["textBody-default"]} style={styles.text}>
        {name}
      </LabelSmall>
      <Barcode text={fiscalCode} barWidth={1.3} height={80} />
      <H5 style={styles.text}>{fiscalCode}</H5>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { paddingVertical: 16, gap: 8, borderWidth: 1, borderRadius: 8, borderCurve: "continuous" },
  text: { textAlign: "center", paddingHorizontal: 16 }
});
