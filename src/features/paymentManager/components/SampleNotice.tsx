/** A notice as it comes by post, with the two codes marked that can be typed. */

import Svg, { G, Path, Rect, Text } from "react-native-svg";
import { encode } from "uqr";
import { ZelvoColors } from "@/design/colors";
import { makeFontStyleObject } from "@/design/fonts";
import { I18n } from "@/i18n/engine";

const ink = ZelvoColors.bluegreyDark;
const accent = ZelvoColors.blue;
const pale = ZelvoColors.greyLight;
const regular = makeFontStyleObject("Regular");
const bold = makeFontStyleObject("Bold");

interface WordsProps {
  x: number;
  y: number;
  size: number;
  isBold?: boolean;
  color?: string;
  children: string;
}

const Words = ({ size, isBold = false, color = ink, ...place }: WordsProps) => (
  <Text
    {...place}
    fill={color}
    fontSize={size}
    fontFamily={(isBold ? bold : regular).fontFamily}
    fontWeight={isBold ? "700" : "400"}
  />
);

/** Lines of which nothing has to be read. */
const Lines = ({ x, y, widths }: { x: number; y: number; widths: ReadonlyArray<number> }) => (
  <Path
    d={widths.map((width, line) => `M${x + 10} ${y + 10 + line * 46}h${width - 20}`).join("")}
    stroke={pale}
    strokeWidth={20}
    strokeLinecap="round"
  />
);

const Marked = ({ y, label, code }: { y: number; label: string; code: string }) => (
  <G>
    <Rect
      x={720}
      y={y}
      width={1130}
      height={170}
      rx={24}
      fill={ZelvoColors.white}
      stroke={accent}
      strokeWidth={12}
    />
    <Words x={760} y={y + 62} size={44} color={accent} isBold>
      {label}
    </Words>
    <Words x={760} y={y + 132} size={60} isBold>
      {code}
    </Words>
  </G>
);

const noticeCode = "3020 0000 0000 0000 12";
const entityCode = "01234567890";

const qrCode = () => {
  const { data } = encode(`${entityCode}${noticeCode}`, { border: 0 });
  const dots = data.flatMap((row, y) =>
    row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : ""))
  );
  return { path: dots.join(""), side: data.length };
};

export const SampleNotice = () => {
  const { path, side } = qrCode();
  return (
    <Svg width="100%" height="100%" viewBox="0 0 2000 2828">
      <Rect width={2000} height={2828} fill={ZelvoColors.white} />
      <Rect width={2000} height={260} fill={ink} />
      <Words x={150} y={165} size={96} color={ZelvoColors.white} isBold>
        AVVISO DI PAGAMENTO
      </Words>
      <Words x={150} y={400} size={64} isBold>
        Tassa sui rifiuti 2026
      </Words>
      <Words x={150} y={540} size={44} color={accent} isBold>
        ENTE CREDITORE
      </Words>
      <Words x={150} y={610} size={52} isBold>
        Comune di Esempio
      </Words>
      <Lines x={150} y={660} widths={[620, 540, 580]} />
      <Words x={1080} y={540} size={44} color={accent} isBold>
        DESTINATARIO
      </Words>
      <Lines x={1080} y={570} widths={[640, 700, 520, 600]} />
      <Rect x={150} y={900} width={1700} height={4} fill={pale} />
      <Words x={150} y={1010} size={44} color={accent} isBold>
        QUANTO E QUANDO PAGARE?
      </Words>
      <Words x={150} y={1130} size={100} isBold>
        120,00 Euro
      </Words>
      <Words x={1080} y={1130} size={64}>
        entro il 31/12/2026
      </Words>
      <Lines x={150} y={1200} widths={[1620, 1540, 1660, 900]} />
      <Rect x={0} y={1520} width={2000} height={130} fill={ink} />
      <Words x={150} y={1605} size={56} color={ZelvoColors.white} isBold>
        BANCHE E ALTRI CANALI
      </Words>
      <G transform={`translate(150 1760) scale(${470 / side})`}>
        <Path d={path} fill={ZelvoColors.black} />
      </G>
      <Marked y={1760} label={I18n.t("wallet.insertManually.entityCode")} code={entityCode} />
      <Marked y={2060} label={I18n.t("wallet.insertManually.noticeCode")} code={noticeCode} />
      <Lines x={150} y={2400} widths={[1620, 1700, 1480, 1640, 760]} />
    </Svg>
  );
};
