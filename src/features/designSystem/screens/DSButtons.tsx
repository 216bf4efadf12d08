/*
 * Shows the button components in their colours, states and icon positions. Render functions build
 * a section each, and the exported screen puts them in order. The samples share a press handler
 * and an accessibility label through one spread object, and two small wrappers frame them as a
 * column or as a row. The experimental design flag is read in two places: in the screen, to drop
 * some outlined samples, and in the contrast block, to choose its background.
 */
import { type PropsWithChildren, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ButtonLink, ButtonOutline, ButtonSolid } from "@/design/Button";
import { ZelvoColors } from "@/design/colors";
import { ZelvoStyles } from "@/design/constants";
import { useZelvoExperimentalDesign } from "@/design/contexts";
import { IconButton, IconButtonContained, IconButtonSolid } from "@/design/IconButton";
import { ListItemSwitch } from "@/design/listItems/ListItemSwitch";
import { HStack, VStack } from "@/design/Stack";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { showSampleAlert } from "@/features/designSystem/components/sampleAlert";
import { SampleSection } from "@/features/designSystem/components/sections";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";
import { alert } from "@/platform/alert";

/**
 * Spread first on the samples, so props written after it win; the loading example relies on this
 * to put in its own onPress. The accessibility label stays the same whatever label a button shows.
 */
const test = { accessibilityLabel: "Tap to trigger test alert", onPress: showSampleAlert };
/**
 * The onPress after the spread replaces showSampleAlert, while the accessibility label is kept.
 * Three outlined danger buttons use this copy, one enabled and two disabled.
 */
const testWithoutTitle = { ...test, onPress: () => alert.show("Action triggered") };

/**
 * Shared by the column and the row wrapper. isContrast concerns the frame alone, so the buttons
 * inside must still be given their contrast color themselves.
 */
interface ButtonsProps {
  name: string;
  /** they stand in a contrast block */
  isContrast?: boolean;
  /**
   * Gap between the buttons. When left out, it is 8 in Buttons and 16 in IconButtons.
   */
  space?: number;
}

/**
 * Stacks the samples vertically in a named viewer box. isContrast selects the box's dark color
 * mode but draws no coloured background, so such a group also has to be placed inside
 * ContrastBlock.
 */
const Buttons = ({
  name,
  isContrast = false,
  space = 8,
  children
}: PropsWithChildren<ButtonsProps>) => (
  <DSComponentViewerBox name={name} colorMode={isContrast ? "dark" : "light"}>
    <VStack space={space}>{children}</VStack>
  </DSComponentViewerBox>
);

/**
 * Same frame as Buttons, but with the children side by side and a default gap of 16 instead of 8.
 */
const IconButtons = ({
  name,
  isContrast = false,
  space = 16,
  children
}: PropsWithChildren<ButtonsProps>) => (
  <DSComponentViewerBox name={name} colorMode={isContrast ? "dark" : "light"}>
    <HStack space={space}>{children}</HStack>
  </DSComponentViewerBox>
);

/**
 * Giving one child its own View lets a single button be placed differently from its siblings in
 * the same column.
 */
const Centred = ({ children }: PropsWithChildren) => (
  <View style={ZelvoStyles.selfCenter}>{children}</View>
);

/**
 * Background for the contrast samples, with 24 between the boxes inside. It is a component because
 * it calls a hook; the plain render functions can then place it without knowing about the flag.
 */
const ContrastBlock = ({ children }: PropsWithChildren) => {
  const { isExperimental } = useZelvoExperimentalDesign();
  return (
    <VStack space={24} style={isExperimental ? styles.primaryBlock : styles.primaryBlockLegacy}>
      {children}
    </VStack>
  );
};

/**
 * The button and the switch share one boolean. It starts false, a press on the button makes it
 * true, and no timer resets it, so the switch is the way back: turning it off passes false to
 * setLoading. Turning it on has the same effect as a press. With the state kept here, a change
 * re-renders this example and not the whole screen.
 */
const LoadingSolidButtonExample = () => {
  const [loading, setLoading] = useState(false);
  return (
    <>
      <ButtonSolid
        {...test}
        fullWidth
        label="Primary button"
        loading={loading}
        onPress={() => setLoading(true)}
      />
      <ListItemSwitch
        label="Enable loading state"
        value={loading}
        onSwitchValueChange={setLoading}
      />
    </>
  );
};

/**
 * Called as a function during the screen's render, so it should hold no hooks itself; what needs
 * state or context is placed as an element, as LoadingSolidButtonExample and ContrastBlock are.
 * The contrast loading sample has loading fixed to true, with no switch to end it.
 */
const renderButtonSolid = () => (
  <>
    <Buttons name="ButtonSolid · Primary variant">
      <ButtonSolid {...test} label="Primary button" />
      <ButtonSolid {...test} label="Primary button" icon="qrCode" />
      <ButtonSolid {...test} label="Primary button" icon="qrCode" iconPosition="end" />
      <Centred>
        <ButtonSolid {...test} label="Primary button (centered)" />
      </Centred>
    </Buttons>
    <Buttons name="ButtonSolid · Primary, full width">
      <ButtonSolid {...test} fullWidth label="Primary button (full width)" />
    </Buttons>
    <Buttons name="ButtonSolid · Primary · Full width, loading state">
      <LoadingSolidButtonExample />
    </Buttons>
    <Buttons name="ButtonSolid · Primary, disabled">
      <ButtonSolid {...test} disabled label="Primary button (disabled)" />
      <ButtonSolid {...test} disabled label="Primary button (disabled)" icon="qrCode" />
    </Buttons>
    <Buttons name="ButtonSolid · Danger variant">
      <ButtonSolid {...test} color="danger" label="Danger button" />
      <ButtonSolid {...test} color="danger" label="Danger button" icon="trashcan" />
      <ButtonSolid
        {...test}
        color="danger"
        label="Danger button"
        icon="trashcan"
        iconPosition="end"
      />
    </Buttons>
    <Buttons name="ButtonSolid · Danger, full width">
      <ButtonSolid {...test} fullWidth color="danger" label="Danger button (full width)" />
    </Buttons>
    <Buttons name="ButtonSolid · Danger, disabled">
      <ButtonSolid {...test} disabled color="danger" label="Danger button (disabled)" />
      <ButtonSolid
        {...test}
        disabled
        color="danger"
        label="Danger button (disabled)"
        icon="trashcan"
      />
      <ButtonSolid
        {...test}
        disabled
        fullWidth
        color="danger"
        label="Danger Button (full width, disabled)"
      />
    </Buttons>
    <ContrastBlock>
      <Buttons isContrast name="ButtonSolid · Contrast variant">
        <ButtonSolid {...test} color="contrast" label="Contrast button" />
        <ButtonSolid {...test} color="contrast" label="Contrast button" icon="add" />
        <ButtonSolid
          {...test}
          color="contrast"
          label="Contrast button"
          icon="add"
          iconPosition="end"
        />
      </Buttons>
      <Buttons isContrast name="ButtonSolid · Contrast, full width">
        <ButtonSolid {...test} fullWidth color="contrast" label="Contrast button" />
      </Buttons>
      <Buttons isContrast name="ButtonSolid · Contrast, full width, loading state">
        <ButtonSolid {...test} fullWidth loading color="contrast" label="Contrast button" />
      </Buttons>
      <Buttons isContrast name="ButtonSolid · Contrast, disabled">
        <ButtonSolid {...test} disabled color="contrast" label="Contrast button (disabled)" />
        <ButtonSolid
          {...test}
          disabled
          color="contrast"
          label="Contrast button (disabled)"
          icon="add"
        />
        <ButtonSolid
          {...test}
          disabled
          fullWidth
          color="contrast"
          label="Contrast button (full width, disabled)"
        />
      </Buttons>
    </ContrastBlock>
  </>
);

/** The new look has no outlined button for what is dangerous. */
const renderButtonOutline = (isExperimental: boolean) => (
  <>
    <Buttons name="ButtonOutline · Primary variant">
      <ButtonOutline {...test} label="Primary button" />
      <ButtonOutline {...test} label="Primary button" icon="arrowLeft" />
      <ButtonOutline {...test} label="Primary button" icon="arrowRight" iconPosition="end" />
      <Centred>
        <ButtonOutline {...test} label="Primary button (centered)" />
      </Centred>
    </Buttons>
    <Buttons name="ButtonOutline · Primary, full width">
      <ButtonOutline {...test} fullWidth label="Primary button (full width)" />
    </Buttons>
    <Buttons name="ButtonOutline · Primary, disabled">
      <ButtonOutline {...test} disabled label="Primary button (disabled)" />
      <ButtonOutline
        {...test}
        disabled
        label="Primary button (disabled)"
        icon="arrowRight"
        iconPosition="end"
      />
    </Buttons>
    {!isExperimental && (
      <>
        <Buttons name="ButtonOutline · Danger variant">
          <ButtonOutline {...test} color="danger" label="Danger button" />
          <ButtonOutline {...test} color="danger" label="Danger button" icon="trashcan" />
          <ButtonOutline
            {...test}
            color="danger"
            label="Danger button"
            icon="trashcan"
            iconPosition="end"
          />
        </Buttons>
        <Buttons name="ButtonOutline · Danger, full width">
          <ButtonOutline
            {...testWithoutTitle}
            fullWidth
            color="danger"
            label="Danger button (full width)"
          />
        </Buttons>
        <Buttons name="ButtonOutline · Danger, disabled">
          <ButtonOutline
            {...testWithoutTitle}
            disabled
            color="danger"
            label="Danger button (disabled)"
          />
          <ButtonOutline
            {...testWithoutTitle}
            disabled
            fullWidth
            color="danger"
            label="Danger Button (full width, disabled)"
          />
        </Buttons>
      </>
    )}
    <ContrastBlock>
      <Buttons isContrast name="ButtonOutline · Contrast variant">
        <ButtonOutline {...test} color="contrast" label="Contrast button" />
        <ButtonOutline {...test} color="contrast" label="Contrast button" icon="arrowLeft" />
        <ButtonOutline
          {...test}
          color="contrast"
          label="Contrast button"
          icon="arrowRight"
          iconPosition="end"
        />
      </Buttons>
      <Buttons isContrast name="ButtonOutline · Contrast, full width">
        <ButtonOutline {...test} fullWidth color="contrast" label="Contrast button" />
      </Buttons>
      <Buttons isContrast name="ButtonOutline · Contrast, disabled">
        <ButtonOutline {...test} disabled color="contrast" label="Contrast button (disabled)" />
        <ButtonOutline
          {...test}
          disabled
          color="contrast"
          label="Contrast button (disabled)"
          icon="arrowRight"
          iconPosition="end"
        />
      </Buttons>
    </ContrastBlock>
  </>
);

/**
 * Builds the enabled and the disabled group of links for one colour. For contrast the boxes are
 * named "ButtonLink · Contrast variant" and "ButtonLink · Contrast, disabled" and use the dark
 * mode; for primary the names say Primary and the mode is light. The gap is 16 in both groups,
 * twice the default of Buttons.
 */
const linkSamples = (color: "primary" | "contrast") => {
  const isContrast = color === "contrast";
  const variant = isContrast ? "Contrast" : "Primary";
  // Adding the colour to the shared props once keeps the links of both groups in step.
  const link = { ...test, color };
  return (
    <>
      <Buttons isContrast={isContrast} space={16} name={`ButtonLink · ${variant} variant`}>
        <ButtonLink {...link} label="Primary button" />
        <ButtonLink {...link} label="Primary button" icon="starEmpty" />
        <ButtonLink {...link} label="Primary button" icon="starEmpty" iconPosition="end" />
        <Centred>
          <ButtonLink {...link} label="Primary button (centered)" />
        </Centred>
      </Buttons>
      <Buttons isContrast={isContrast} space={16} name={`ButtonLink · ${variant}, disabled`}>
        <ButtonLink {...link} disabled label="Primary button (disabled)" />
        <ButtonLink
          {...link}
          disabled
          label="Primary button (disabled)"
          icon="starEmpty"
          iconPosition="end"
        />
      </Buttons>
    </>
  );
};

/**
 * linkSamples sets the dark frame but not the coloured background, so the contrast call has to be
 * wrapped here.
 */
const renderButtonLink = () => (
  <>
    {linkSamples("primary")}
    <ContrastBlock>{linkSamples("contrast")}</ContrastBlock>
  </>
);

/**
 * A box holds two enabled buttons and a disabled one. The primary box passes no color and so shows
 * the component's default.
 */
const renderIconButton = () => (
  <>
    <IconButtons name="IconButton · Primary variant">
      <IconButton {...test} icon="search" />
      <IconButton {...test} icon="help" />
      <IconButton {...test} disabled icon="help" />
    </IconButtons>
    <IconButtons name="IconButton · Neutral variant">
      <IconButton {...test} color="neutral" icon="search" />
      <IconButton {...test} color="neutral" icon="help" />
      <IconButton {...test} disabled color="neutral" icon="help" />
    </IconButtons>
    <ContrastBlock>
      <IconButtons isContrast name="IconButton · Contrast variant">
        <IconButton {...test} color="contrast" icon="search" />
        <IconButton {...test} color="contrast" icon="help" />
        <IconButton {...test} disabled color="contrast" icon="help" />
      </IconButtons>
    </ContrastBlock>
  </>
);

/**
 * Two looks, with an enabled and a disabled button for each. Here too the primary box leaves color
 * out and relies on the default.
 */
const renderIconButtonSolid = () => (
  <>
    <IconButtons name="IconButtonSolid · Primary variant, large">
      <IconButtonSolid {...test} icon="arrowBottom" />
      <IconButtonSolid {...test} disabled icon="arrowBottom" />
    </IconButtons>
    <ContrastBlock>
      <IconButtons isContrast name="IconButtonSolid · Contrast variant, large">
        <IconButtonSolid {...test} color="contrast" icon="arrowBottom" />
        <IconButtonSolid {...test} disabled color="contrast" icon="arrowBottom" />
      </IconButtons>
    </ContrastBlock>
  </>
);

/**
 * The boxes ask for a gap of 8 in place of the 16 that IconButtons would use.
 */
const renderIconButtonContained = () => (
  <>
    <IconButtons space={8} name="IconButtonContained · Primary variant">
      <IconButtonContained {...test} icon="help" />
      <IconButtonContained {...test} disabled icon="help" />
    </IconButtons>
    <IconButtons space={8} name="IconButtonContained · Neutral variant">
      <IconButtonContained {...test} color="neutral" icon="help" />
      <IconButtonContained {...test} disabled color="neutral" icon="help" />
    </IconButtons>
    <ContrastBlock>
      <IconButtons isContrast space={8} name="IconButtonContained · Contrast variant">
        <IconButtonContained {...test} color="contrast" icon="help" />
        <IconButtonContained {...test} disabled color="contrast" icon="help" />
      </IconButtons>
    </ContrastBlock>
  </>
);

/**
 * Stacks the six sections 48 apart. The render functions are called and not used as JSX tags, so
 * what they return belongs directly to this component's own output.
 */
export const DSButtons = () => {
  // Handed over as an argument because renderButtonOutline is a plain function. When it is true,
  // the three outlined danger groups are left out; otherwise they stand between the primary and
  // the contrast groups.
  const { isExperimental } = useZelvoExperimentalDesign();
  return (
    <DesignSystemScreen>
      <VStack space={48}>
        <SampleSection title="ButtonSolid" space={24}>
          {renderButtonSolid()}
        </SampleSection>
        <SampleSection title="ButtonOutline" space={24}>
          {renderButtonOutline(isExperimental)}
        </SampleSection>
        <SampleSection title="ButtonLink" space={24}>
          {renderButtonLink()}
        </SampleSection>
        <SampleSection title="IconButton" space={24}>
          {renderIconButton()}
        </SampleSection>
        <SampleSection title="IconButtonSolid" space={24}>
          {renderIconButtonSolid()}
        </SampleSection>
        <SampleSection title="IconButtonContained (Icebox)" space={24}>
          {renderIconButtonContained()}
        </SampleSection>
      </VStack>
    </DesignSystemScreen>
  );
};

/**
 * The first two entries are the two looks of ContrastBlock: both have a padding of 16, with
 * corners of 16 in the experimental look and 8 in the legacy one. Declaring them below the
 * components works because they are read at render time, after the module has finished loading.
 */
const styles = StyleSheet.create({
  primaryBlock: {
    padding: 16,
    borderRadius: 16,
    borderCurve: "continuous",
    backgroundColor: ZelvoColors["blueZelvo-500"]
  },
  primaryBlockLegacy: { padding: 16, borderRadius: 8, backgroundColor: ZelvoColors.blue }
});
