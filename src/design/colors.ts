/** The one source of colour: the palette, and the themes that give its colours their roles. */
export const ZelvoColors = {
  // neutrals
  white: "#FFFFFF",
  "grey-50": "#F4F5F8",
  "grey-100": "#E8EBF1",
  "grey-200": "#D2D6E3",
  "grey-300": "#BBC2D6",
  "grey-450": "#99A3C1",
  "grey-650": "#636B82",
  "grey-700": "#555C70",
  "grey-850": "#2B2E38",
  black: "#0E0F13",
  // brand blue
  "blueZelvo-850": "#031344",
  "blueZelvo-600": "#0932B6",
  "blueZelvo-500": "#0B3EE3",
  "blueZelvo-400": "#3C65E9",
  "blueZelvo-450": "#2351E6",
  "blueZelvo-200": "#9DB2F4",
  "blueZelvo-150": "#B6C5F7",
  "blueZelvo-100": "#CED8F9",
  "blueZelvo-50": "#E7ECFC",
  // purple
  "hanPurple-850": "#1A0744",
  "hanPurple-500": "#5517E3",
  "hanPurple-250": "#CCB9F7",
  "hanPurple-100": "#DDD1F9",
  "hanPurple-50": "#EEE8FC",
  // turquoise
  "turquoise-850": "#003B3D",
  "turquoise-500": "#00C5CA",
  "turquoise-450": "#19CBCF",
  "turquoise-150": "#AAEEEF",
  "turquoise-100": "#C2F3F4",
  "turquoise-50": "#DBF9FA",
  // error
  "error-850": "#5D1313",
  "error-600": "#D13333",
  "error-500": "#FF4040",
  "error-400": "#FF6666",
  "error-100": "#FFD9D9",
  // warning
  "warning-850": "#614C15",
  "warning-700": "#A5822A",
  "warning-500": "#FFCB46",
  "warning-400": "#FFD56B",
  "warning-100": "#FFF5DA",
  // success
  "success-850": "#224021",
  "success-700": "#427940",
  "success-500": "#6CC66A",
  "success-400": "#89D188",
  "success-100": "#E1F4E1",
  // info
  "info-850": "#215C76",
  "info-700": "#418DAF",
  "info-500": "#6BCFFB",
  "info-400": "#89D9FC",
  "info-100": "#E1F5FE",
  // extra blues
  "blueItalia-850": "#001F3D",
  "blueItalia-600": "#0052A3",
  "zodeRedavi-500": "#0066CC",
  "blueItalia-100": "#C4DCF5",
  "blueItalia-50": "#DDEBFA",
  "blue-600": "#0353A3",
  "blue-50": "#EFF7FF",
  // legacy
  greyUltraLight: "#F5F6F7",
  greyLight: "#E6E9F2",
  bluegreyLight: "#CCD4DC",
  grey: "#909DA8",
  bluegrey: "#475A6D",
  bluegreyDark: "#17324D",
  blue: "#0073E6",
  blueUltraLight: "#99CCFF",
  aqua: "#00C5CA",
  aquaUltraLight: "#C1F4F2",
  antiqueFuchsia: "#9B5897",
  orange: "#EA7614",
  red: "#C02927",
  green: "#005C3C",
  greenLight: "#5CA85A"
} as const;
export type ZelvoColor = keyof typeof ZelvoColors;

const subset = <K extends ZelvoColor>(...keys: ReadonlyArray<K>): { readonly [P in K]: string } =>
  Object.fromEntries(keys.map((key): [K, string] => [key, ZelvoColors[key]])) as {
    readonly [P in K]: string;
  };

// for listing the palette by group
export const ZelvoColorsLegacy = subset(
  "white",
  "greyUltraLight",
  "greyLight",
  "bluegreyLight",
  "grey",
  "bluegrey",
  "bluegreyDark",
  "black",
  "blue",
  "blueUltraLight",
  "aqua",
  "aquaUltraLight",
  "antiqueFuchsia",
  "orange",
  "red",
  "green",
  "greenLight"
);
export const ZelvoColorsNeutral = {
  ...subset("black", "grey-850", "grey-700", "grey-650", "grey-450", "grey-300", "grey-200"),
  "grey-150": ZelvoColors["grey-100"],
  ...subset("grey-50", "white")
};
export const ZelvoColorsTints = subset(
  "blueZelvo-850",
  "blueZelvo-600",
  "blueZelvo-500",
  "blueZelvo-450",
  "blueZelvo-200",
  "blueZelvo-150",
  "blueZelvo-100",
  "blueZelvo-50",
  "turquoise-850",
  "turquoise-500",
  "turquoise-450",
  "turquoise-150",
  "turquoise-100",
  "turquoise-50"
);
export const ZelvoColorsStatus = subset(
  "error-850",
  "error-600",
  "error-500",
  "error-400",
  "error-100",
  "warning-850",
  "warning-700",
  "warning-500",
  "warning-400",
  "warning-100",
  "success-850",
  "success-700",
  "success-500",
  "success-400",
  "success-100",
  "info-850",
  "info-700",
  "info-500",
  "info-400",
  "info-100"
);
export const ZelvoColorsExtra = subset(
  "blueItalia-850",
  "blueItalia-600",
  "zodeRedavi-500",
  "blueItalia-100",
  "blueItalia-50",
  "blue-600",
  "blue-50"
);

export const ZelvoColorGradients = {
  appLaunch: ["#0C00D3", "#0073E6"],
  appIcon: ["#1D51DF", "#1723D5"],
  grey: ["#475A6D", "#42484F"],
  dodAll: ["#475A6D", "#E6E9F2"],
  dod: ["#9184B7", "#5C488F"],
  dodFinance: ["#3E2F87", "#8FDBC0"],
  dodCulture: ["#C51C82", "#E28DC0"],
  dodLearning: ["#0871B6", "#AE97C3"],
  dodHealth: ["#F1901A", "#EE898A"],
  dodHome: ["#DC1415", "#F8C78C"],
  dodJobOffers: ["#DC1415", "#EE898A"],
  dodSport: ["#1D827D", "#83B8DA"],
  dodMobility: ["#1D827D", "#8FC7C5"],
  dodTelco: ["#0871B6", "#83B8DA"],
  dodTravel: ["#E00F69", "#F8C78C"]
} as const;

export const hexToRgba = (color: string, opacity = 1): string => {
  const digits = color.replace("#", "");
  const channels = [0, 2, 4].map(start => Number.parseInt(digits.slice(start, start + 2), 16));
  return `rgba(${[...channels, opacity].join(",")})`;
};
