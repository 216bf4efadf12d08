/*
 * Prints samples of the text styles: large titles, styles in several colours, body and label
 * texts, then the markdown headings after a divider. Repeated samples come from tables:
 * `samplesInColors` feeds `InColors`, and `markdownTitles` feeds `Titles`.
 */
import type { ComponentType } from "react";
import { Divider } from "@/design/Divider";
import { VSpacer } from "@/design/Spacers";
import { VStack } from "@/design/Stack";
import {
  Body,
  BodyMonospace,
  ButtonText,
  Caption,
  Chip,
  H1,
  H2,
  H3,
  H4,
  H5,
  H6,
  Hero,
  Label,
  LabelLink,
  LabelSmall,
  MdH1,
  MdH2,
  MdH3,
  MdH4,
  MdH5,
  MdH6
} from "@/design/Text";
import type { TypographicStyleProps } from "@/design/Typography";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import {
  filler,
  getLongerTitle,
  getTitle,
  InColors,
  type SampleColor
} from "@/features/designSystem/components/typeSamples";
import { alert } from "@/platform/alert";

/**
 * Lets a style be stored in a table or passed as a prop, as long as it accepts the shared
 * typographic props.
 */
type TypeStyle = ComponentType<TypographicStyleProps>;

/**
 * `of` is renamed to `Style` because a JSX tag needs a capital letter to refer to a variable. The
 * short and the longer title are stacked to show the style at two lengths.
 */
const Titles = ({ of: Style, level, space }: { of: TypeStyle; level: string; space?: number }) => (
  <VStack space={space}>
    <Style>{getTitle(level)}</Style>
    <Style>{getLongerTitle(level)}</Style>
  </VStack>
);

/**
 * Shared by the styles shown with the same three entries. The empty one names no colour.
 */
const onAccents: ReadonlyArray<SampleColor> = [[], ["grey-650"], ["blueZelvo-500"]];

/**
 * The order in a row is fixed: text, style, colours, as the screen destructures it. The text is
 * also the React key, so two rows must not share one.
 */
const samplesInColors: ReadonlyArray<
  readonly [text: string, style: TypeStyle, colors: ReadonlyArray<SampleColor>]
> = [
  ["Header H3", H3, [[], ["grey-650"], ["white", "grey-700"]]],
  ["Header H4", H4, [[], ["blueZelvo-500"], ["white", "grey-700"]]],
  ["Header H5", H5, onAccents],
  ["Header H6", H6, onAccents],
  ["ButtonText", ButtonText, [["grey-700"], ["blueZelvo-500"], ["white", "grey-700"]]],
  ["Caption", Caption, onAccents],
  ["Chip", Chip, onAccents]
];

/**
 * The key becomes part of the title: `H3` is passed on as level "Markdown H3". It also sets the
 * spacing, 8 for `H1` and 4 for the others, so renaming `H1` would change its layout.
 */
const markdownTitles = { H1: MdH1, H2: MdH2, H3: MdH3, H4: MdH4, H5: MdH5, H6: MdH6 };

/**
 * `InColors` takes a function instead of a finished element, so the colour is supplied by
 * `InColors` and the style is chosen here.
 */
export const DSTypography = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <Titles of={Hero} level="Hero" />
      <Titles of={H1} level="H1" space={8} />
      <Titles of={H2} level="H2" space={8} />
      {samplesInColors.map(([text, Style, colors]) => (
        <InColors
          key={text}
          colors={colors}
          sample={color => <Style color={color}>{text}</Style>}
        />
      ))}
      <VStack space={16}>
        <Body>Body</Body>
        <Body>{filler}</Body>
      </VStack>
      <BodyMonospace>BodyMonoSpace</BodyMonospace>
      <InColors
        colors={[[], ["bluegrey"], ["red"], ["white", "bluegrey"]]}
        sample={color => <LabelSmall color={color}>Label small</LabelSmall>}
      />
      <InColors
        colors={[[], ["white", "bluegrey"]]}
        sample={color => <Label color={color}>Label</Label>}
      />
      <LabelLink onPress={() => alert.show("onPress LabelLink!")}>LabelLink</LabelLink>
    </VStack>
    <VSpacer size={40} />
    <Divider />
    <VSpacer size={40} />
    <VStack space={40}>
      {Object.entries(markdownTitles).map(([level, Style]) => (
        <Titles key={level} of={Style} level={`Markdown ${level}`} space={level === "H1" ? 8 : 4} />
      ))}
    </VStack>
  </DesignSystemScreen>
);
