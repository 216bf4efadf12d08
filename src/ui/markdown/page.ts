import { ZelvoColors } from "@/design/colors";
import { fontFiles } from "@/design/fontFiles";
import { bodyFontSize } from "@/design/Text";
import { ZelvoThemeDark } from "@/design/themes";
import { fonts } from "@/platform/fonts";

export interface PageStyle {
  /** further rules, which win over the page's own */
  readonly cssStyle?: string;
  readonly useCustomSortedList?: boolean;
  readonly avoidTextSelection?: boolean;
  /** on the dark theme's ground */
  readonly isDark?: boolean;
  /** the page grows with the texts around it, which the phone alone wouldn't do */
  readonly textScale?: number;
}

const FAMILY = "Titillium SansPro";

const fontFace = async (weight: "normal" | "bold") => {
  const [file] = fontFiles.TitilliumSansPro[weight === "bold" ? "Bold" : "Regular"];
  const address = await fonts.address(file);
  return `@font-face{font-family:"${FAMILY}";font-style:normal;font-weight:${weight};src:url("${address}")}`;
};

/** Without them the text shows in a font of the phone. */
const fontFaces = () =>
  Promise.all([fontFace("normal"), fontFace("bold")]).then(
    faces => faces.join(""),
    () => ""
  );

/** `body::before` keeps the upper margin of a first heading within the height that the page tells. */
const baseStyle = `
body{margin:0;padding:0;color:${ZelvoColors.bluegrey};font-size:${bodyFontSize}px;font-family:"${FAMILY}",sans-serif;overflow-wrap:break-word;hyphens:auto}
body::before{content:"";display:table}
h1,h2,h3,h4,h5,h6{line-height:1.3333em}
p{margin-block-start:0;font-size:${bodyFontSize}px}
pre{white-space:pre-wrap}
ul,ol{padding-left:32px}
a{font-weight:600;color:${ZelvoColors.blue}}
.zelvo-demo-block{background:${ZelvoColors.aquaUltraLight};border-radius:4px;margin-bottom:32px;padding:4px 8px;font-weight:bold}`;

const darkGround = `
html{background:${ZelvoColors[ZelvoThemeDark["appBackground-primary"]]}}
body{color:${ZelvoColors[ZelvoThemeDark["textBody-default"]]}}
.zelvo-demo-block{color:${ZelvoColors.bluegrey}}`;

const noSelection = `
body{-webkit-touch-callout:none;-webkit-user-select:none;-khtml-user-select:none;-moz-user-select:none;-ms-user-select:none;user-select:none}`;

const largeNumbers = `
ol{list-style:none;counter-reset:li}
ol li::before{content:counter(li);counter-increment:li;color:${ZelvoColors.blue};display:inline-block;width:1em;margin-left:-1.5em;margin-right:.5em;text-align:right;direction:rtl;font-weight:bold;font-size:32px;line-height:18px}`;

const scaled = (rules: string, textScale: number) =>
  rules.replace(/(?<=(?:font-size|line-height):)\d+(?=px)/g, size => `${Number(size) * textScale}`);

const styleElement = (rules: string | false | undefined) =>
  rules ? `<style>${rules}</style>` : "";

export const generateHtml = async (
  content: string,
  { cssStyle, useCustomSortedList, avoidTextSelection, isDark, textScale = 1 }: PageStyle = {}
): Promise<string> =>
  `<!DOCTYPE html><html><head><meta name="viewport" content="initial-scale=1.0, width=device-width"></head><body>${[
    await fontFaces(),
    scaled(baseStyle, textScale),
    isDark && darkGround,
    cssStyle && scaled(cssStyle, textScale),
    avoidTextSelection && noSelection,
    useCustomSortedList && largeNumbers
  ]
    .map(styleElement)
    .join("")}${content}</body></html>`;

/** For a text that can't be read as markdown. */
export const escapedText = (text: string): string =>
  `<p style="white-space:pre-wrap">${text.replaceAll("&", "&amp;").replaceAll("<", "&lt;")}</p>`;
