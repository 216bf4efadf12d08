/**
 * Writes src/design/icons/paths.ts: the icons that the app names, out of Phosphor's drawings. Run it by hand
 * after a change here: node scripts/icons.mjs
 *
 * A field has 256 units a side and lines are 16 wide with round ends. An icon is the name of a drawing
 * ("bell"; "star-fill" is the solid one), or `lines` of our own, alone or over such a drawing, or a `solid`
 * outline of our own.
 */
import { readFileSync, writeFileSync } from "node:fs";

const card = "M32 56H224a8 8 0 0 1 8 8V192a8 8 0 0 1-8 8H32a8 8 0 0 1-8-8V64a8 8 0 0 1 8-8Z";
const plate =
  "M56 40H200a16 16 0 0 1 16 16V200a16 16 0 0 1-16 16H56a16 16 0 0 1-16-16V56a16 16 0 0 1 16-16Z";

/** Round, wherever a line has no length. */
const dots = (...places) => places.map(([x, y]) => `M${x} ${y}h.01`).join("");

const icons = {
  // signs
  add: "plus",
  addSmall: { lines: "M128 72V184M72 128H184" },
  closeSmall: { lines: "M88 88l80 80M168 88l-80 80" },
  closeMedium: { lines: "M72 72L184 184M184 72L72 184" },
  closeLarge: { lines: "M56 56L200 200M200 56L56 200" },
  checkTick: { lines: "M72 132l36 36l76-76" },
  checkTickBig: "check",
  ok: "check-circle",
  success: "check-circle-fill",
  info: "info",
  infoFilled: "info-fill",
  notice: "warning",
  warningFilled: "warning-fill",
  errorFilled: "warning-circle-fill",
  help: "question",
  legCheckOn: "check-square-fill",
  legCheckOff: "square",
  legRadioOn: "radio-button-fill",
  legRadioOff: "circle",

  // directions
  arrowBottom: "arrow-down",
  arrowLeft: "arrow-left",
  arrowRight: "arrow-right",
  backAndroid: "arrow-left",
  backiOS: { lines: "M156 40L68 128l88 88" },
  chevronLeft: "caret-left",
  chevronRight: "caret-right",
  chevronRightListItem: "caret-right",
  chevronTop: "caret-up",
  change: "arrows-left-right",
  switchCard: "arrows-clockwise",
  reload: "arrow-clockwise",
  refund: "arrow-u-up-left",
  login: "sign-in",
  logout: "sign-out",
  shareiOs: "export",

  // things to do
  search: "magnifying-glass",
  cancel: "backspace",
  copy: "copy",
  trashcan: "trash",
  attachment: "paperclip",
  coggle: "gear-six",
  eyeShow: "eye",
  eyeHide: "eye-slash",
  magicWand: "magic-wand",
  sparkles: "sparkle",
  starEmpty: "star",
  starFilled: "star-fill",
  light: "flashlight",
  lightFilled: "flashlight-fill",

  // messages and documents
  email: "at",
  message: "envelope-simple",
  pec: { lines: "M128 200H40a8 8 0 0 1-8-8V56H224v64M224 56L128 144L32 56M160 188l24 24l48-48" },
  chat: "chat-circle-text",
  inbox: "tray",
  inboxFilled: "tray-fill",
  archive: "archive",
  archiveFilled: "archive-fill",
  read: "envelope-open",
  notes: "note",
  terms: "article",
  docAttach: "file-plus",
  docGiacenza: { drawing: "file", lines: "M92 184l24-28l20 16l28-36" },
  docPaymentCode: { drawing: "file", lines: "M92 136v48M128 136v48M164 136v48" },
  docPaymentTitle: "file-text",
  folder: "folder",
  tag: "tag",
  calendar: "calendar-blank",
  history: "clock-counter-clockwise",
  bell: "bell",
  gallery: "image",
  legalValue: "seal-check",

  // persons, bodies, places
  profile: "user",
  institution: "bank",
  entityCode: "buildings",
  merchant: "storefront",
  fornitori: "handshake",
  mapPin: "map-pin",
  locationAndroid: "gps",
  locationiOS: "navigation-arrow",
  website: "globe",
  phone: "phone",

  // identity and safety
  cie: {
    lines: `${card}M56 160c4-40 60-40 64 0M108 108a20 20 0 1 1-40 0a20 20 0 1 1 40 0ZM152 108a40 40 0 0 1 0 40M180 92a72 72 0 0 1 0 72`
  },
  cieLetter: {
    lines: `M64 120V48a8 8 0 0 1 8-8H184a8 8 0 0 1 8 8v72M64 88L32 112V208a8 8 0 0 0 8 8H216a8 8 0 0 0 8-8V112L192 88M32 112l96 64l96-64${dots([100, 92], [128, 92], [156, 92])}`
  },
  spid: "user-circle-check",
  fiscalCodeIndividual: "identification-card",
  healthCard: { lines: `${card}M128 96v64M96 128h64` },
  accessibility: "wheelchair",
  car: "car",
  security: "shield-check",
  locked: "lock",
  unlocked: "lock-open",
  pinOff: "hash",
  fingerprint: "fingerprint",
  biomFaceID: "scan-smiley",
  contactless: "contactless-payment",
  device: "device-mobile",
  battery: "battery-high",
  keyboard: "keyboard",
  ladybug: "bug-beetle",

  // money
  amount: "currency-eur",
  creditCard: "credit-card",
  psp: "hand-coins",
  transactions: "arrows-down-up",
  barcode: "barcode",
  qrCode: "qr-code",
  bonus: "gift",
  initiatives: "shapes",
  analytics: "chart-bar",

  // kinds of services
  categCulture: "mask-happy",
  categFinance: "piggy-bank",
  categHome: "house-line",
  categJobOffers: "briefcase",
  categLearning: "graduation-cap",
  categMobility: "bicycle",
  categSport: "basketball",
  categTelco: "cell-tower",
  categTravel: "airplane-tilt",
  categWellness: "flower-lotus",

  // tabs
  navMessages: "envelope-simple",
  navMessagesFocused: "envelope-simple-fill",
  navWallet: "wallet",
  navWalletFocused: "wallet-fill",
  navScan: {
    solid: [
      // the frame's corners
      "M40 88a8 8 0 0 1-8-8V40a8 8 0 0 1 8-8H80a8 8 0 0 1 0 16H48V80a8 8 0 0 1-8 8Z",
      "M216 88a8 8 0 0 0 8-8V40a8 8 0 0 0-8-8H176a8 8 0 0 0 0 16h32V80a8 8 0 0 0 8 8Z",
      "M40 168a8 8 0 0 0-8 8v40a8 8 0 0 0 8 8H80a8 8 0 0 0 0-16H48V176a8 8 0 0 0-8-8Z",
      "M216 168a8 8 0 0 1 8 8v40a8 8 0 0 1-8 8H176a8 8 0 0 1 0-16h32V176a8 8 0 0 1 8-8Z",
      // the code within
      ...[
        [72, 72],
        [136, 72],
        [72, 136]
      ].map(
        ([x, y]) =>
          `M${x + 8} ${y}h32a8 8 0 0 1 8 8v32a8 8 0 0 1-8 8h-32a8 8 0 0 1-8-8v-32a8 8 0 0 1 8-8ZM${x + 16} ${y + 16}v16h16v-16Z`
      ),
      "M144 136a8 8 0 0 1 8 8v24h8a8 8 0 0 1 0 16H144a8 8 0 0 1-8-8V144a8 8 0 0 1 8-8Z",
      "M176 136a8 8 0 1 1 0 16a8 8 0 1 1 0-16Z"
    ].join("")
  },
  navPsp: {
    lines:
      "M224 128a96 96 0 1 1-192 0a96 96 0 1 1 192 0ZM164 96a44 44 0 1 0 0 64M84 116h56M84 140h48"
  },
  navServices: "squares-four",
  navServicesFocused: "squares-four-fill",
  navProfile: "user",
  navProfileFocused: "user-fill",

  // products
  productZelvoApp: { lines: `${plate}M92 88h72L92 168h72` },
  productZelvoAppBlueBg: {
    // the app's icon on the phone
    solid:
      "M56 32a24 24 0 0 0-24 24V200a24 24 0 0 0 24 24H200a24 24 0 0 0 24-24V56a24 24 0 0 0-24-24ZM84.8 76.4H171.2a7.2 7.2 0 0 1 5.5 11.8L124.4 150.8H171.2a14.4 14.4 0 0 1 0 28.8H84.8a7.2 7.2 0 0 1-5.5-11.8L131.6 105.2H84.8a14.4 14.4 0 0 1 0-28.8Z"
  },
  productTallix: { lines: `${plate}M88 92h80M128 92v76` },

  // what phones show in their settings
  systemAppsAndroid: "dots-nine",
  systemBiometricRecognitionOS: "user-focus",
  systemNotificationsInstructions: "bell-ringing",
  systemPasswordAndroid: "password",
  systemPasswordiOS: "key",
  systemPermissionsAndroid: "sliders-horizontal",
  systemPhotosiOS: "flower",
  systemSettingsAndroid: "gear",
  systemSettingsiOS: "gear-fine",
  systemToggleInstructions: "toggle-right"
};

const folder = new URL("../node_modules/@phosphor-icons/core/assets/", import.meta.url);
const outline = name => {
  const svg = readFileSync(
    new URL(`${name.endsWith("-fill") ? "fill" : "regular"}/${name}.svg`, folder),
    "utf8"
  );
  const [path, ...others] = [...svg.matchAll(/ d="([^"]+)"/g)];
  if (!path || others.length > 0) {
    throw new Error(`${name}.svg isn't made of one outline`);
  }
  return path[1].replaceAll(",", " ").replaceAll(" -", "-");
};

const entry = icon => {
  const {
    drawing,
    solid = drawing && outline(drawing),
    lines
  } = typeof icon === "string" ? { drawing: icon } : icon;
  const parts = Object.entries({ solid, lines }).filter(([, path]) => path);
  return `{ ${parts.map(([kind, path]) => `${kind}: "${path}"`).join(", ")} }`;
};

writeFileSync(
  new URL("../src/design/icons/paths.ts", import.meta.url),
  `// Written by scripts/icons.mjs: change the drawings there. Most are Phosphor's (phosphoricons.com, MIT).

/** On a field of 256 × 256: an outline to fill, lines of width 16, or both. */
export interface IconDrawing {
  readonly solid?: string;
  readonly lines?: string;
}

export const ZelvoIcons = {
${Object.keys(icons)
  .sort((a, b) => a.localeCompare(b, "en"))
  .map(name => `  ${name}: ${entry(icons[name])}`)
  .join(",\n")}
} as const satisfies Record<string, IconDrawing>;

/** An icon's name. */
export type ZelvoIcons = keyof typeof ZelvoIcons;
`
);
