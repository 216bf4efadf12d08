import { ButtonSolid } from "@/design/Button";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";
import { haptics } from "@/platform/haptics";

const patterns = [
  "impactLight",
  "impactMedium",
  "impactHeavy",
  "rigid",
  "soft",
  "notificationSuccess",
  "notificationWarning",
  "notificationError"
] as const;

export const DSHapticFeedback = () => (
  <DesignSystemScreen>
    <SampleSection title="Feedback">
      {patterns.map(pattern => (
        <ButtonSolid
          key={pattern}
          fullWidth
          label={pattern}
          onPress={() => haptics.trigger(pattern)}
        />
      ))}
    </SampleSection>
  </DesignSystemScreen>
);
