/*
 * Shows the block button layouts and a copy button in two titled sections. The props of the block
 * buttons come from one small factory, so their presses all end in the same sample alert. The
 * two-button layouts share one pair of buttons and differ only in their type.
 */
import { BlockButtons } from "@/design/BlockButtons";
import { VStack } from "@/design/Stack";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { showSampleAlert as onButtonPress } from "@/features/designSystem/components/sampleAlert";
import { SampleSection } from "@/features/designSystem/components/sections";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";
import { CopyButtonComponent } from "@/ui/classic/controls";

/**
 * The accessibility label falls back to the visible one: sample("Left button") uses "Left button"
 * for both, while a second argument replaces it.
 */
const sample = (label: string, accessibilityLabel = label) => ({
  label,
  accessibilityLabel,
  onPress: onButtonPress
});

/**
 * The const assertion keeps "Outline" and "Solid" as literal types instead of widening them to
 * string.
 */
const leftAndRight = {
  primary: { type: "Outline", buttonProps: sample("Left button") },
  secondary: { type: "Solid", buttonProps: sample("Right button") }
} as const;

const renderBlockButtons = () => (
  <>
    <BlockButtons
      type="SingleButton"
      primary={{ type: "Solid", buttonProps: sample("Primary button", "primary button") }}
    />
    <BlockButtons type="TwoButtonsInlineThird" {...leftAndRight} />
    <BlockButtons type="TwoButtonsInlineHalf" {...leftAndRight} />
    <BlockButtons type="TwoButtonsInlineThirdInverted" {...leftAndRight} />
  </>
);

const renderSpecificButtons = () => (
  <DSComponentViewerBox name="CopyButtonComponent">
    <CopyButtonComponent textToCopy="Copied text by CopyButton" />
  </DSComponentViewerBox>
);

export const DSLegacyButtons = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection title="Block Buttons">{renderBlockButtons()}</SampleSection>
      <SampleSection title="Specific buttons">{renderSpecificButtons()}</SampleSection>
    </VStack>
  </DesignSystemScreen>
);
