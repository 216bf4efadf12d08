/*
 * Shows a full-screen error with a single way out. The header's back control and the footer's
 * button do the same job: both call `onClose` when it is given, and otherwise the button goes back
 * by `navigateBack` and the header is left to its own default.
 */
import { SafeAreaView } from "react-native-safe-area-context";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { Pictogram } from "@/design/Pictogram";
import { I18n } from "@/i18n/engine";
import { navigateBack } from "@/navigation/service/actions";
import { BaseScreenComponent } from "./BaseScreenComponent";
import { InfoScreenComponent } from "./InfoScreenComponent";

/** Something went wrong, or a link led nowhere. */
export const WorkunitGenericFailure = ({
  onClose
}: {
  /** in place of one step back */
  onClose?: () => void;
}) => {
  const close = I18n.t("global.buttons.close");
  // The empty `edges` keep the SafeAreaView from adding insets of its own around the message.
  return (
    <BaseScreenComponent goBack={onClose ?? true} headerTitle={I18n.t("genericError")}>
      <SafeAreaView edges={[]} style={ZelvoStyles.flex} testID="WorkunitGenericFailure">
        <InfoScreenComponent
          image={<Pictogram name="fatalError" />}
          title={I18n.t("global.jserror.title")}
        />
      </SafeAreaView>
      <FooterWithButtons
        type="SingleButton"
        primary={{
          type: "Outline",
          buttonProps: { label: close, accessibilityLabel: close, onPress: onClose ?? navigateBack }
        }}
      />
    </BaseScreenComponent>
  );
};
