/** Tells that a search at the banks has led to nothing. */
import { ScrollView } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { Pictogram } from "@/design/Pictogram";
import { I18n } from "@/i18n/engine";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { InfoScreenComponent } from "@/ui/classic/InfoScreenComponent";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

interface SearchKoProps {
  headerTitle: string;
  title: string;
  body: string;
  onCancel: () => void;
  onRetry?: () => void;
}

export const SearchKoComponent = ({
  headerTitle,
  title,
  body,
  onCancel,
  onRetry
}: SearchKoProps) => {
  useAvoidHardwareBackButton();
  const cancel = {
    type: "Outline",
    buttonProps: { label: I18n.t("global.buttons.cancel"), onPress: onCancel }
  } as const;
  return (
    <BaseScreenComponent goBack headerTitle={headerTitle} contextualHelp={emptyContextualHelp}>
      <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
        <InfoScreenComponent
          image={<Pictogram name="fatalError" size={104} aria-hidden />}
          title={title}
          body={body}
        />
      </ScrollView>
      {onRetry ? (
        <FooterWithButtons
          type="TwoButtonsInlineThird"
          primary={cancel}
          secondary={{
            type: "Solid",
            buttonProps: { label: I18n.t("global.buttons.retry"), onPress: onRetry }
          }}
        />
      ) : (
        <FooterWithButtons type="SingleButton" primary={cancel} />
      )}
    </BaseScreenComponent>
  );
};
