import Svg, { Path, type SvgProps } from "react-native-svg";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";

const WIDTH = 360;
const HEIGHT = 24;
const TEETH = 16;
const half = WIDTH / TEETH / 2;
const outline = `M0 0H${WIDTH}V20.564${`l-${half} 3.436l-${half} -3.436`.repeat(TEETH)}z`;

/** The lower edge of a paper that was torn off; as wide as it is asked to be. */
export const ReceiptTornEdgeSvg = (props: SvgProps) => (
  <Svg viewBox={`0 0 ${WIDTH} ${HEIGHT}`} {...props}>
    <Path d={outline} fill={ZelvoColors[useZelvoTheme()["appBackground-primary"]]} />
  </Svg>
);
