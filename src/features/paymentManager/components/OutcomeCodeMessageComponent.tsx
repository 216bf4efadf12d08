/** How a page of the payment manager has ended. */
import type { ComponentType } from "react";
import { View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { Pictogram } from "@/design/Pictogram";
import type { OutcomeCode } from "@/features/paymentManager/store/outcomeCodes";
import { I18n } from "@/i18n/engine";
import { getFullLocale } from "@/i18n/locale";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { InfoScreenComponent } from "@/ui/classic/InfoScreenComponent";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

interface OutcomeCodeMessageProps {
  outcomeCode: OutcomeCode;
  successComponent: ComponentType;
  successFooter?: ComponentType;
  onClose: () => void;
  /** offers it after an error */
  onLearnMore?: () => void;
  hideContextualHelp?: boolean;
}

const button = (label: string, onPress: () => void) => ({
  label,
  accessibilityLabel: label,
  onPress
});

const Footer = ({
  onClose,
  onLearnMore
}: Pick<OutcomeCodeMessageProps, "onClose" | "onLearnMore">) => {
  const close = {
    type: "Outline",
    buttonProps: button(I18n.t("wallet.outcomeMessage.cta.close"), onClose)
  } as const;
  return onLearnMore ? (
    <FooterWithButtons
      type="TwoButtonsInlineThird"
      primary={close}
      secondary={{
        type: "Solid",
        buttonProps: button(I18n.t("wallet.outcomeMessage.cta.learnMore"), onLearnMore)
      }}
    />
  ) : (
    <FooterWithButtons type="SingleButton" primary={close} />
  );
};

export const OutcomeCodeMessageComponent = ({
  outcomeCode: { status, title, description, icon },
  successComponent: Success,
  successFooter: SuccessFooter,
  onClose,
  onLearnMore,
  hideContextualHelp = false
}: OutcomeCodeMessageProps) => {
  const locale = getFullLocale();
  const heading = title?.[locale];
  return (
    <BaseScreenComponent
      customGoBack={<View />}
      contextualHelp={hideContextualHelp ? undefined : emptyContextualHelp}
    >
      {status === "success" ? (
        <>
          <Success />
          {SuccessFooter && <SuccessFooter />}
        </>
      ) : (
        <>
          <SafeAreaView edges={["left", "right"]} style={ZelvoStyles.flex}>
            {heading && (
              <InfoScreenComponent
                image={icon && <Pictogram name={icon} size={120} />}
                title={heading}
                body={description?.[locale]}
              />
            )}
          </SafeAreaView>
          {status === "errorBlocking" && <Footer onClose={onClose} onLearnMore={onLearnMore} />}
        </>
      )}
    </BaseScreenComponent>
  );
};
