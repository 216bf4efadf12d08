/*
 * Shows steppers of several lengths at the first step, part of the way (4 of 6) and at the last
 * step, where `currentStep` equals `steps` (4 of 4). The heading alone is placed in a
 * `ContentWrapper`.
 */
import { useZelvoTheme } from "@/design/contexts";
import { ContentWrapper, VStack } from "@/design/Stack";
import { Stepper } from "@/design/Stepper";
import { H4 } from "@/design/Text";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";

/**
 * The theme hook is called inside the JSX. It has to run on every render, so don't move the
 * heading behind a condition.
 */
export const DSStepper = () => (
  <DesignSystemScreen noMargin>
    <VStack space={24}>
      <ContentWrapper>
        <H4 accessibilityRole="header" color={useZelvoTheme()["textHeading-default"]}>
          Stepper
        </H4>
      </ContentWrapper>
      <Stepper steps={8} currentStep={1} />
      <Stepper steps={6} currentStep={4} />
      <Stepper steps={4} currentStep={4} />
      <Stepper steps={5} currentStep={1} />
    </VStack>
  </DesignSystemScreen>
);
