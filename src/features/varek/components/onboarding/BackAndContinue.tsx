/*
 * Draws two buttons of equal type of width: going back is sent to the onboarding flow from here,
 * while going on is left to the page, which knows what answer to send.
 */
import { FooterWithButtons } from "@/design/BlockButtons";
import { useOnboardingSend } from "@/features/varek/onboarding";
import { I18n } from "@/i18n/engine";

/** The footer of the pages between an initiative and the request to join it. */
export const BackAndContinue = ({
  onContinue,
  disabled = false
}: {
  onContinue: () => void;
  /**
   * Affects the continue button alone; the way back stays open when the page has no valid answer
   * yet.
   */
  disabled?: boolean;
}) => {
  const send = useOnboardingSend();
  return (
    <FooterWithButtons
      type="TwoButtonsInlineHalf"
      primary={{
        type: "Outline",
        buttonProps: {
          label: I18n.t("global.buttons.back"),
          onPress: () => send({ type: "back" })
        }
      }}
      secondary={{
        type: "Solid",
        buttonProps: { label: I18n.t("global.buttons.continue"), onPress: onContinue, disabled }
      }}
    />
  );
};
