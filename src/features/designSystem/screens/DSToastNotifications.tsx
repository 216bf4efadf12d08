/*
 * Triggers toasts from a column of buttons and, below them, draws the toast component in place in
 * its variants. The buttons are generated from `events`, so adding an entry there is enough to get
 * another one.
 */
import { ButtonOutline } from "@/design/Button";
import { VStack } from "@/design/Stack";
import { ToastNotification } from "@/design/Toast";
import { useZelvoToast } from "@/design/toasts";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";

export const DSToastNotifications = () => {
  const toast = useZelvoToast();
  // A key serves as label, accessibility label and React key, and the value as press handler.
  // `Object.entries` keeps the order in which these keys are written, so that is the order of the
  // buttons. The arrow functions drop whatever the button passes to `onPress`, whereas `hideAll`
  // is handed over directly and receives it.
  const events = {
    Neutral: () => toast.show("Hello!"),
    Error: () => toast.error("Error"),
    Info: () => toast.info("Info"),
    Success: () => toast.success("Success"),
    Warning: () => toast.warning("Warning"),
    "Hide all": toast.hideAll
  };
  return (
    <DesignSystemScreen>
      <VStack space={40}>
        <SampleSection title="Events">
          {Object.entries(events).map(([label, onPress]) => (
            <ButtonOutline
              key={label}
              fullWidth
              label={label}
              accessibilityLabel={label}
              onPress={onPress}
            />
          ))}
        </SampleSection>
        <SampleSection title="Component">
          <ToastNotification message="Neutral" icon="checkTickBig" />
          <ToastNotification message="Error" icon="errorFilled" variant="error" />
          <ToastNotification message="Info" icon="infoFilled" variant="info" />
          <ToastNotification message="Success" icon="success" variant="success" />
          <ToastNotification message="Warning" icon="warningFilled" variant="warning" />
        </SampleSection>
      </VStack>
    </DesignSystemScreen>
  );
};
