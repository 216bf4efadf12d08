import type { ComponentProps, PropsWithChildren } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { useConfigurationSelector } from "@/features/varek/configuration";
import { isLoadingSelector } from "@/features/varek/flows";
import { I18n } from "@/i18n/engine";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { AboveKeyboard } from "@/ui/keyboard";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

interface FrameProps
  extends Pick<ComponentProps<typeof BaseScreenComponent>, "headerTitle" | "customGoBack"> {
  footer: ComponentProps<typeof FooterWithButtons>;
  /** the content makes no sense before it has loaded */
  hidesWhileLoading?: boolean;
}

/** What the pages of a set-up share. Every way back is the navigator's, which hands it to the machine. */
export const ConfigurationFrame = ({
  headerTitle = I18n.t("varek.configuration.headerTitle"),
  customGoBack,
  footer,
  hidesWhileLoading = false,
  children
}: PropsWithChildren<FrameProps>) => (
  <BaseScreenComponent
    goBack
    customGoBack={customGoBack}
    headerTitle={headerTitle}
    contextualHelp={emptyContextualHelp}
  >
    <LoadingSpinnerOverlay
      isLoading={useConfigurationSelector(isLoadingSelector)}
      loadingOpacity={hidesWhileLoading ? 1 : undefined}
    >
      <AboveKeyboard hasFooter>
        <ScrollView
          style={ZelvoStyles.flex}
          contentContainerStyle={styles.content}
          keyboardShouldPersistTaps="handled"
        >
          {children}
        </ScrollView>
        <FooterWithButtons {...footer} />
      </AboveKeyboard>
    </LoadingSpinnerOverlay>
  </BaseScreenComponent>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: ZelvoVisualCostants.appMarginDefault }
});
