/** One to three buttons in a row. */
import { Fragment } from "react";
import { useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import {
  ButtonOutline,
  type ButtonOutlineProps,
  ButtonSolid,
  type ButtonSolidProps
} from "./Button";
import { ZelvoStyles } from "./constants";
import { useTextScale, useZelvoExperimentalDesign } from "./contexts";
import { FooterStrip } from "./FooterStrip";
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

/** What part of the width each button takes. */
const shares = {
  SingleButton: [1],
  TwoButtonsInlineHalf: [1, 1],
  TwoButtonsInlineThird: [1, 2],
  TwoButtonsInlineThirdInverted: [2, 1],
  ThreeButtonsInLine: [1, 1, 1]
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

/** the new look's letters are wide: a third of less than this breaks a word */
const LEAST_WIDTH_FOR_THIRDS = 375;

const useShares = (type: BlockButtonsProps["type"]): ReadonlyArray<number> => {
  const width = useWindowDimensions().width / useTextScale();
  const { isExperimental } = useZelvoExperimentalDesign();
  return isExperimental && width < LEAST_WIDTH_FOR_THIRDS ? [1, 1, 1] : shares[type];
};

export const BlockButtons = (props: BlockButtonsProps) => {
  const widths = useShares(props.type);
  return (
    <View style={ZelvoStyles.row}>
      {buttonsOf(props).map(
        (button, index) =>
          button && (
            <Fragment key={positions[index]}>
              {index > 0 && <HSpacer size={16} />}
              <View style={{ flex: widths[index] }}>
                {button.type === "Solid" ? (
                  <ButtonSolid fullWidth {...button.buttonProps} />
                ) : (
                  <ButtonOutline fullWidth {...button.buttonProps} />
                )}
              </View>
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
  const { bottom } = useSafeAreaInsets();
  return (
    <FooterStrip
      testID="FooterWithButtons"
      accessible={accessible}
      sticky={sticky}
      paddingBottom={bottom === 0 ? 16 : bottom}
      onLayout={({ nativeEvent }) => onLayoutChange?.(nativeEvent.layout.height)}
    >
      <BlockButtons {...buttons} />
    </FooterStrip>
  );
};
