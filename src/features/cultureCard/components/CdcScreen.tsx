/** The frame of the request's screens. */
import { useNavigation } from "@react-navigation/native";
import type { ComponentProps, PropsWithChildren } from "react";
import { ScrollView } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import type { HelpMaterial } from "@/features/support/store/help";
import { I18n } from "@/i18n/engine";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";

/** Closes the whole request: the screen where it began shows again. Of two presses the second does nothing. */
export const useLeaveRequest = () => {
  const navigation = useNavigation().getParent();
  return () => {
    if (navigation?.isFocused()) {
      navigation.goBack();
    }
  };
};

interface CdcScreenProps extends Pick<HelpMaterial, "faqCategories"> {
  type?: ComponentProps<typeof FooterWithButtons>["type"];
  isReady?: boolean;
  onContinue: () => void;
}

export const CdcScreen = ({
  type = "TwoButtonsInlineHalf",
  isReady = true,
  onContinue,
  faqCategories,
  children
}: PropsWithChildren<CdcScreenProps>) => (
  <BaseScreenComponent
    goBack
    headerTitle={I18n.t("bonus.cdc.title")}
    contextualHelp={{ title: "", body: "" }}
    faqCategories={faqCategories}
  >
    <ScrollView
      style={ZelvoStyles.flex}
      contentContainerStyle={ZelvoStyles.horizontalContentPadding}
    >
      {children}
      <VSpacer size={16} />
    </ScrollView>
    <FooterWithButtons
      type={type}
      primary={{
        type: "Outline",
        buttonProps: { label: I18n.t("global.buttons.cancel"), onPress: useLeaveRequest() }
      }}
      secondary={{
        type: "Solid",
        buttonProps: {
          label: I18n.t("global.buttons.continue"),
          disabled: !isReady,
          onPress: onContinue
        }
      }}
    />
  </BaseScreenComponent>
);
