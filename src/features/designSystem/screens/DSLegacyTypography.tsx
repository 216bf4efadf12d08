/*
 * Shows the classic text styles, from the large headings down to links and monospace. Styles that
 * come in several colours are described as rows of data and drawn by Lines, which renders each row
 * once per colour through InColors. The others are written out directly, as they need no colour
 * samples.
 */
import type { ComponentType } from "react";
import { VStack } from "@/design/Stack";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import {
  filler,
  getLongerTitle,
  getTitle,
  InColors,
  type SampleColor
} from "@/features/designSystem/components/typeSamples";
import { alert } from "@/platform/alert";
import {
  Body,
  H1,
  H2,
  H3,
  H4,
  H5,
  Label,
  LabelSmall,
  Link,
  Monospace,
  type TextProps
} from "@/ui/classic/Text";

/**
 * The text is both the sample and the React key, so it must be unique within a group. An undefined
 * weight leaves the choice to the style component, and an empty entry in colors names no colour.
 */
type Line = readonly [
  text: string,
  style: ComponentType<TextProps>,
  weight: TextProps["weight"],
  colors: ReadonlyArray<SampleColor>
];

const paragraph = `${filler} Vivamus iaculis ligula eget nibh dictum, sed ornare mauris aliquam augue, tincidunt sapien elementum lectus.`;

/**
 * White is paired with "bluegrey" in one constant, so every white sample uses the same pair.
 */
const white: SampleColor = ["white", "bluegrey"];

/** Row by row. */
const inColors: ReadonlyArray<ReadonlyArray<Line>> = [
  [
    ["Header H3 SB", H3, undefined, [[], ["bluegreyLight"], white]],
    ["Header H3 Bold", H3, "Bold", [white]]
  ],
  [
    ["Header H4 Bold", H4, undefined, [[], ["blue"], white]],
    ["Header H4 Semibold", H4, "Semibold", [white]],
    ["Header H4", H4, "Regular", [["bluegreyDark"], ["bluegrey"], ["bluegreyLight"], white]]
  ],
  [
    ["Header H5 SB", H5, undefined, [[], ["bluegrey"], ["blue"], white]],
    ["Header H5", H5, "Regular", [[], ["bluegrey"], ["blue"]]]
  ]
];

/**
 * A single group, passed to Lines as it is, whereas inColors holds several groups and is mapped
 * over.
 */
const labels: ReadonlyArray<Line> = [
  ["Label small", LabelSmall, undefined, [[], ["bluegrey"], ["red"], white]],
  ["Label", Label, undefined, [[], ["bluegrey"], white]]
];

/**
 * Style is capitalised in the destructuring because JSX treats a lowercase tag as a built-in
 * element, not as a variable. InColors calls sample with a colour and gets the element to show.
 */
const Lines = ({ lines }: { lines: ReadonlyArray<Line> }) => (
  <VStack space={4}>
    {lines.map(([text, Style, weight, colors]) => (
      <InColors
        key={text}
        colors={colors}
        sample={color => (
          <Style weight={weight} color={color}>
            {text}
          </Style>
        )}
      />
    ))}
  </VStack>
);

/**
 * Each colour group is keyed by the text of its first line, such as "Header H3 SB", so those first
 * texts must differ between groups.
 */
export const DSLegacyTypography = () => (
  <DesignSystemScreen>
    <VStack space={24}>
      <VStack>
        <H1>{getTitle("H1")}</H1>
        <H1>{getLongerTitle("H1")}</H1>
      </VStack>
      <VStack>
        <H2>{getTitle("H2")}</H2>
        <H2>{getLongerTitle("H2")}</H2>
        <H2 weight="Semibold">{getTitle("H2 Semibold")}</H2>
      </VStack>
      {inColors.map(lines => (
        <Lines key={lines[0]?.[0]} lines={lines} />
      ))}
      <VStack>
        <Body>Body</Body>
        <Body>{paragraph}</Body>
      </VStack>
      <Lines lines={labels} />
      <Link onPress={() => alert.show("onPress link!")}>Link</Link>
      <Monospace>MonoSpace</Monospace>
    </VStack>
  </DesignSystemScreen>
);
