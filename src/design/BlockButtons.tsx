/** One to three buttons in a row. */
import { Fragment, useLayoutEffect } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { restPressedSpot } from "@/platform/hastyPresses";
import { type ButtonOutlineProps, type ButtonSolidProps, TypedButton } from "./Button";
import { ZelvoStyles } from "./constants";
import { useTextScale, useZelvoExperimentalDesign } from "./contexts";
import { FooterStrip } from "./FooterStrip";
import { useLowerEdge } from "./footerMeasurements";
import { HSpacer } from "./Spacers";

type BlockButton =
  | { readonly type: "Solid"; readonly buttonProps: ButtonSolidProps }
  | { readonly type: "Outline"; readonly buttonProps: ButtonOutlineProps };

export interface BlockButtonsProps {
  type:
    | "SingleButton"
    | "TwoButtonsInlineHalf"
    | "TwoButtonsInlineThird"
    | "TwoButtonsInlineThirdInverted"
    | "ThreeButtonsInLine";
  primary: BlockButton;
  secondary?: BlockButton;
  /** stands in the middle */
  third?: BlockButton;
}

/** What part of the width each button takes; where none is given, as much as its words need. */
const shares = {
  SingleButton: [1],
  TwoButtonsInlineHalf: [1, 1],
  TwoButtonsInlineThird: [1, 2],
  TwoButtonsInlineThirdInverted: [2, 1],
  ThreeButtonsInLine: []
} as const satisfies Record<BlockButtonsProps["type"], ReadonlyArray<number>>;

const buttonsOf = ({ type, primary, secondary, third }: BlockButtonsProps) => {
  switch (type) {
    case "SingleButton":
      return [primary];
    case "ThreeButtonsInLine":
      return [primary, third, secondary];
    default:
      return [primary, secondary];
  }
};

const positions = ["start", "middle", "end"];

/** a third of less than this breaks a word; the new look's letters are wide */
const leastWidthForThirds = { classic: 340, experimental: 375 };
/** as "Abbrechen", which a third of most phones breaks */
const LONG_WORD = /\S{9}/;

const useShares = (props: BlockButtonsProps): ReadonlyArray<number> => {
  const { type } = props;
  const widths: ReadonlyArray<number> = shares[type];
  const width = useWindowDimensions().width / useTextScale();
  const { isExperimental } = useZelvoExperimentalDesign();
  const isNarrow = width < leastWidthForThirds[isExperimental ? "experimental" : "classic"];
  const isWordTooLong = buttonsOf(props).some(
    (button, index) => widths[index] === 1 && LONG_WORD.test(button?.buttonProps.label ?? "")
  );
  return (isNarrow || isWordTooLong) && type !== "ThreeButtonsInLine" ? [1, 1] : widths;
};

const Place = ({ button, width }: { button: BlockButton; width: number | undefined }) => {
  const { type, buttonProps } = button;
  // a button that changes its type does something else: a hasty second press mustn't reach it
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs at each change of the type
  useLayoutEffect(restPressedSpot, [type]);
  return (
    <View style={[ZelvoStyles.row, width === undefined ? styles.byWords : { flex: width }]}>
      <TypedButton fullWidth fillsRow {...buttonProps} type={type} />
    </View>
  );
};

export const BlockButtons = (props: BlockButtonsProps) => {
  const widths = useShares(props);
  return (
    <View style={ZelvoStyles.row}>
      {buttonsOf(props).map(
        (button, index) =>
          button && (
            <Fragment key={positions[index]}>
              {index > 0 && <HSpacer size={widths.length > 0 ? 16 : 8} />}
              <Place button={button} width={widths[index]} />
            </Fragment>
          )
      )}
    </View>
  );
};

interface FooterWithButtonsProps extends BlockButtonsProps {
  /** over the content, at the bottom of what contains it */
  sticky?: boolean;
  onLayoutChange?: (height: number) => void;
  accessible?: boolean;
}

export const FooterWithButtons = ({
  sticky = false,
  onLayoutChange,
  accessible,
  ...buttons
}: FooterWithButtonsProps) => {
  const lowerEdge = useLowerEdge();
  return (
    <FooterStrip
      testID="FooterWithButtons"
      accessible={accessible}
      sticky={sticky}
      paddingBottom={lowerEdge || 16}
      onLayout={({ nativeEvent }) => onLayoutChange?.(nativeEvent.layout.height)}
    >
      <BlockButtons {...buttons} />
    </FooterStrip>
  );
};

const styles = StyleSheet.create({
  byWords: { flexGrow: 1, flexShrink: 1 }
});
