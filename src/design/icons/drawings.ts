/**
 * Every icon on a field of 24 × 24: lines of one weight with round ends, and surfaces where a shape has to
 * be solid. A surface with holes follows the even-odd rule.
 */
export interface IconDrawing {
  /**
   * Path data in SVG's notation, drawn as an outline, so it may stay open as in backiOS. An icon
   * can have this, solid or both: legRadioOn has its ring here and its inner disc there.
   */
  readonly lines?: string;
  /**
   * Path data that is filled. starFilled and lightFilled give one path to both fields, so the
   * surface keeps the outline's weight around it.
   */
  readonly solid?: string;
}

/**
 * A stroke as short as v.01 is nearly all round ends and shows as a dot as wide as the line. info
 * has one in M12 7.5v.01.
 */
const line = (lines: string): IconDrawing => ({ lines });
/**
 * A shape inside another becomes a hole. Where two holes overlap the surface would be filled
 * again, so they have to stay apart: infoFilled cuts a bar and a circle out of disc.
 */
const solid = (d: string): IconDrawing => ({ solid: d });

/**
 * Goes round in two half circles from the leftmost point, since a single SVG arc that ends where
 * it starts draws nothing. circle(12, 12, 9) begins at 3, 12, then goes 18 to the right and 18
 * back. It ends without a Z, which the icons that fill it add themselves.
 */
const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`;
/**
 * As a line this is a tiny ring, 2.2 across. systemAppsAndroid sets nine of them 6 apart.
 */
const dot = (x: number, y: number) => circle(x, y, 1.1);
/**
 * Runs clockwise from just after the upper left corner, each side shortened by two radii. box(3,
 * 5, 18, 14) starts at 5, 5, goes 14 across and 10 down, then back, and fills x from 3 to 21 and y
 * from 5 to 19. r may be at most half the shorter side, or a side turns negative and runs
 * backwards. At exactly half, as in box(2.5, 7, 19, 10, 5), that side is 0 long and the ends are
 * half circles.
 */
const box = (x: number, y: number, w: number, h: number, r = 2) =>
  `M${x + r} ${y}h${w - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${h - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - w}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - h}a${r} ${r} 0 0 1 ${r} ${-r}`;

/**
 * A sheet from x 6 to 19 with its upper right corner folded. The fold reaches down to y 8, and the
 * icons that add marks keep them between 11 and 18. The sheet's middle is 12.5, not 12.
 */
const page = "M6 3h8l5 5v13H6ZM14 3v5h5";
/**
 * Reaches from 3 to 21 both ways. More strokes can follow it, as each begins with an absolute M.
 */
const ring = circle(12, 12, 9);
/**
 * The ring closed for filling. What is added after it, such as the tick in success, is cut out.
 */
const disc = `${ring}Z`;
/**
 * The flap comes down from 3.5, 6.5 to 12, 13.5 and goes up again, so the space below 13.5 is
 * free: cieLetter puts its dot there at 16.5.
 */
const envelope = `${box(3, 5, 18, 14)}M3.5 6.5l8.5 7l8.5-7`;
/**
 * The same box as the envelope's, with a stripe at y 10 from edge to edge. Icons built on it write
 * below the stripe, from 14 on.
 */
const card = `${box(3, 5, 18, 14)}M3 10h18`;
/**
 * Drawn by the icon named device. The icon named phone has a path of its own, so a change here
 * doesn't reach it.
 */
const phone = `${box(7, 2.5, 10, 19, 2.5)}M11 18.5h2`;
/**
 * Begins and ends at the top, 12, 3, and has its lowest point at 12, 21. security and
 * systemPermissionsAndroid draw their marks around the middle, so both change with it.
 */
const shield =
  "M12 3c2.6 1.8 5 2.5 8 2.6c.2 7-2 12-8 15.4C6 17.6 3.8 12.6 4 5.6c3-.1 5.4-.8 8-2.6Z";
/**
 * The head ends at y 12 and the shoulders begin at 14. They are open at the bottom, so this suits
 * lines; navProfileFocused has its own closed shape for filling.
 */
const person = `${circle(12, 8, 4)}M4 21c.6-4.6 3.6-7 8-7s7.400 2.4 8 7`;
/**
 * Ten points, mirrored about x 12: the first step right goes to 14.7, 8.8 and its partner is 9.3,
 * 8.8. The steps are relative, so moving one point shifts those after it up to L12 17, which is
 * absolute.
 */
const star =
  "M12 3.2l2.700 5.6l6.100.8l-4.5 4.2l1.100 6.1L12 17l-5.4 2.9l1.100-6.1l-4.5-4.2l6.100-.8Z";
/**
 * Fits both the ring of ok and the box of legCheckOn, as both have their middle at 12, 12.
 * checkTick and checkTickBig don't use it.
 */
const check = "M7.500 12.5l3 3l6-6.5";
/**
 * Shared by institution, entityCode and psp, which look alike on the screen: a new line here shows
 * in all three.
 */
const building = "M3.500 9.5L12 4l8.500 5.5ZM5.500 10v8M10 10v8M14 10v8M18.500 10v8M3.500 20.5h17";
/**
 * Eight strokes around a circle, with gaps between them and it. Opposite ends add up to 24, as 5.6
 * and 18.4 do, which keeps the drawing centred. coggle and systemSettingsAndroid share it.
 */
const gear = `${circle(12, 12, 3)}M12 3v2.500M12 18.5V21M3 12h2.500M18.500 12H21M5.600 5.6l1.800 1.8M16.600 16.6l1.800 1.8M18.400 5.6l-1.8 1.8M7.400 16.6l-1.8 1.8`;
/**
 * One long stroke that stays open, then a dot at 16.5, 14.5. As a surface it would be closed by a
 * straight edge, so the focused tab uses walletFilled.
 */
const wallet =
  "M19 8V6a2 2 0 0 0-2-2H6a2.500 2.5 0 0 0 0 5h13a2 2 0 0 1 2 2v7a2 2 0 0 1-2 2H6a2.500 2.5 0 0 1-2.5-2.5v-11M16.500 14.5v.01";
/**
 * The last part is a hole 3 across. Its arc ends .01 beside its start, because it would vanish if
 * both were the same point. The given point is the top of the hole, so its middle lies 1.5 lower,
 * at 16.5, 15.
 */
const walletFilled =
  "M17 3.5a2.500 2.5 0 0 1 2.5 2.5v1.500H6a1.500 1.5 0 0 1 0-3h11ZM3 7.6A3.400 3.4 0 0 0 6 9.3h13.200A2.300 2.3 0 0 1 21.5 11.6v6.800a2.300 2.3 0 0 1-2.3 2.3H6a3 3 0 0 1-3-3ZM16.500 13.5a1.500 1.5 0 1 0 .01 0Z";
/**
 * Absolute points, mirrored about x 12: 2.5 goes with 21.5 and 8.5 with 15.5. Whoever moves one
 * side has to move its partner as well.
 */
const heart =
  "M12 20C2.500 14 3.5 5 8.5 5C10.500 5 11.5 6.2 12 7.2C12.500 6.2 13.5 5 15.5 5C20.500 5 21.5 14 12 20Z";
/**
 * Four separate strokes along the edges 3 and 21, open between 8 and 16. biomFaceID, navScan and
 * systemBiometricRecognitionOS put their own signs in the middle.
 */
const corners =
  "M8 3H5a2 2 0 0 0-2 2v3M16 3h3a2 2 0 0 1 2 2v3M8 21H5a2 2 0 0 1-2-2v-3M16 21h3a2 2 0 0 0 2-2v-3";
/**
 * The body without its shackle, with its upper edge at 10.5. locked brings the shackle back down
 * to that edge at x 16; unlocked lets it end in the air at 15.7, 6.5.
 */
const lock = `${box(5, 10.5, 14, 10.5)}M12 14.5v2.500`;
/**
 * The round top is an arc of 6.5 about 12, 10, and mapPin sets its inner circle on that same
 * point. pinOff has nothing to do with this shape.
 */
const pin = "M12 21.5C8 17 5.5 13.6 5.5 10a6.500 6.5 0 0 1 13 0c0 3.6-2.5 7-6.5 11.5Z";
/**
 * The controls of the two upright curves lie 5 to either side, but a curve doesn't reach its
 * controls: it bulges 3.75, to x 8.25 and 15.75.
 */
const globe = `${ring}M3 12h18M12 3c5 5.2 5 12.8 0 18c-5-5.2-5-12.8 0-18Z`;
/**
 * The tail leaves the lower edge at 11.5, reaches 7, 21 and returns straight up to 7, 17. chat
 * writes its two lines at 9.5 and 12.5, well above that edge.
 */
const bubble =
  "M4 5h16a1.500 1.5 0 0 1 1.5 1.5v9A1.500 1.5 0 0 1 20 17h-8.5L7 21v-4H4a1.500 1.5 0 0 1-1.5-1.5v-9A1.500 1.5 0 0 1 4 5Z";
/**
 * The Z closes the lower rim from 19, 17 to 5, 17. The short line at 20.5 stands apart from it.
 */
const bell = "M5 17c1.500-1.3 1.8-3 1.8-6a5.200 5.2 0 0 1 10.4 0c0 3 .3 4.7 1.8 6ZM10 20.5h4";
/**
 * The base, M10 21h4, has no surface. Filling alone would lose it, so lightFilled needs this path
 * among its lines too.
 */
const bulb = "M9.500 17.5c0-2.5-3-3.8-3-7.5a5.500 5.5 0 0 1 11 0c0 3.7-3 5-3 7.5ZM10 21h4";
/**
 * Six open strokes. Numbers may touch where a minus or a second point begins the next one:
 * 0-.8.100-1.5 reads as 0, -.8, .100 and -1.5. A space lost between two other digits would join
 * them into one number.
 */
const fingerprint =
  "M5.500 9.5a7 7 0 0 1 13 0M4.500 13.5c0-.8.100-1.5.300-2.2M19.300 12c.300 2 .2 4-.3 6M8 19.5c-1-2.5-1.5-5-1-7.3a5.100 5.1 0 0 1 10 .8c0 2.5-.2 5-1 7.5M11 21c-1-2.8-1.5-5.6-1.5-8a2.500 2.5 0 0 1 5 0c0 2.8 0 5.2-.8 8M12 13c0 1.5.100 3 .4 4.5";

/**
 * The keys are the names that the rest of the design uses, and families sorts by how they begin: a
 * key that starts with nav, categ, product or system joins that family. satisfies checks each
 * drawing but keeps the exact keys, which a plain Record type would widen to string.
 */
export const ZelvoIcons = {
  // signs
  add: line("M12 4v16M4 12h16"),
  addSmall: line("M12 7v10M7 12h10"),
  closeSmall: line("M8 8l8 8M16 8l-8 8"),
  closeMedium: line("M6 6l12 12M18 6L6 18"),
  closeLarge: line("M4 4l16 16M20 4L4 20"),
  checkTick: line("M6.500 12.5l3.500 3.5l7.500-8"),
  checkTickBig: line("M4 12.5l5.500 5.5L20 6.5"),
  ok: line(`${ring}${check}`),
  success: solid(
    `${disc}M16.900 8.3a.9.9 0 0 0-1.3 0l-5 5.3l-2.2-2.2a.9.9 0 0 0-1.3 1.3l2.900 2.9a.9.9 0 0 0 1.3 0l5.600-6a.9.9 0 0 0 0-1.3Z`
  ),
  info: line(`${ring}M12 11v5.500M12 7.5v.01`),
  infoFilled: solid(`${disc}M11 10.5h2v6.500h-2ZM12 6.4a1.300 1.3 0 1 0 .01 0Z`),
  notice: line("M12 4L21.500 20H2.500ZM12 10v4.500M12 17.2v.01"),
  warningFilled: solid(
    "M12 3.2a1.600 1.6 0 0 1 1.4.8l8.300 14.6a1.600 1.6 0 0 1-1.4 2.4H3.700a1.600 1.6 0 0 1-1.4-2.4L10.600 4a1.600 1.6 0 0 1 1.4-.8ZM11 9v5.500h2V9ZM12 16a1.200 1.2 0 1 0 .01 0Z"
  ),
  errorFilled: solid(`${disc}M11 6.5v7h2v-7ZM12 15.4a1.300 1.3 0 1 0 .01 0Z`),
  help: line(`${ring}M9.500 9.5c0-3.3 5.2-3.2 5.1 0c0 2-2.6 2.1-2.6 4.2M12 16.8v.01`),
  legCheckOn: line(`${box(3.5, 3.5, 17, 17, 3)}${check}`),
  legCheckOff: line(box(3.5, 3.5, 17, 17, 3)),
  legRadioOn: { lines: ring, solid: `${circle(12, 12, 5)}Z` },
  legRadioOff: line(ring),

  // directions
  arrowBottom: line("M12 4v16M5.500 13.5L12 20l6.500-6.5"),
  arrowLeft: line("M20 12H4M10.500 5.5L4 12l6.500 6.5"),
  arrowRight: line("M4 12h16M13.500 5.5L20 12l-6.5 6.5"),
  backAndroid: line("M20 12H4M10.500 5.5L4 12l6.500 6.5"),
  backiOS: line("M15 4l-8 8l8 8"),
  chevronLeft: line("M14.500 6l-6 6l6 6"),
  chevronRight: line("M9.500 6l6 6l-6 6"),
  chevronRightListItem: line("M9.500 6l6 6l-6 6"),
  chevronTop: line("M6 14.5l6-6l6 6"),
  change: line("M4 8.5h15M15.500 5L19 8.5L15.500 12M20 15.5H5M8.500 12L5 15.5L8.500 19"),
  switchCard: line(
    "M4 9.5V8a2 2 0 0 1 2-2h13M16 3l3 3l-3 3M20 14.5V16a2 2 0 0 1-2 2H5M8 21l-3-3l3-3"
  ),
  reload: line("M19.500 12a7.500 7.5 0 1 1-2.2-5.3L20 9M20 4v5h-5"),
  refund: line("M8.500 4.5L4 9l4.500 4.5M4 9h10a5.500 5.5 0 0 1 0 11H9"),
  login: line(
    "M14 4h4.500a1.500 1.5 0 0 1 1.5 1.5v13a1.500 1.5 0 0 1-1.5 1.5H14M3.500 12H15M11 8l4 4l-4 4"
  ),
  logout: line(
    "M10 4H5.500A1.500 1.5 0 0 0 4 5.5v13A1.500 1.5 0 0 0 5.5 20H10M9 12h11.500M16.500 8l4 4l-4 4"
  ),
  shareiOs: line("M12 3v12M8 6.5L12 3l4 3.5M8 10H5.500v11h13V10H16"),

  // things to do
  search: line(`${circle(10.5, 10.5, 6.5)}M15.500 15.5L21 21`),
  cancel: line(
    "M8.500 5H20a1.500 1.5 0 0 1 1.5 1.5v11A1.500 1.5 0 0 1 20 19H8.500L2.500 12ZM11.500 9l6 6M17.500 9l-6 6"
  ),
  copy: line(
    `${box(8, 8, 12.5, 12.5)}M16 8V5.500a2 2 0 0 0-2-2H5.500a2 2 0 0 0-2 2V14a2 2 0 0 0 2 2H8`
  ),
  trashcan: line("M4 6.5h16M9.500 6.5V3.500h5v3M6 6.5l1 14h10l1-14M10 10.5v6M14 10.5v6"),
  attachment: line(
    "M19.500 10.5l-8 8a4.600 4.6 0 0 1-6.5-6.5l8.500-8.5a3 3 0 0 1 4.3 4.3L9.300 16.3a1.500 1.5 0 0 1-2.1-2.1L14.500 7"
  ),
  coggle: line(gear),
  eyeShow: line(
    `M2.500 12C6.500 4.5 17.5 4.5 21.5 12C17.500 19.5 6.5 19.5 2.5 12Z${circle(12, 12, 3)}`
  ),
  eyeHide: line(
    "M4 4l16 16M9.500 6.7c4.500-1.2 9.5.600 12 5.3c-.7 1.3-1.6 2.4-2.6 3.3M6.200 8C4.700 9 3.4 10.3 2.5 12c2.800 5.2 9 7.2 13.7 4.7M10 10.3a3 3 0 0 0 3.9 3.9"
  ),
  magicWand: line("M4 20L15 9M13 7l4 4M18 3v3M16.500 4.5h3M20 12v2M19 13h2M8 4v2M7 5h2"),
  sparkles: line(
    "M10 4l1.800 5.2L17 11l-5.2 1.8L10 18l-1.8-5.2L3 11l5.200-1.8ZM18.500 15l.8 2.2l2.200.8l-2.2.8l-.8 2.2l-.8-2.2l-2.2-.8l2.200-.8ZM18 3v3.500M16.200 4.7h3.500"
  ),
  starEmpty: line(star),
  starFilled: { lines: star, solid: star },

  // messages and documents
  email: line(envelope),
  message: line(envelope),
  pec: line(`${envelope}M15.500 21.5l1.800 1l3-3.5`),
  chat: line(`${bubble}M8 9.5h8M8 12.5h5`),
  inbox: line("M3.500 13.5L6 4.5h12l2.500 9v6h-17ZM3.500 13.5H8.500a3.500 3.5 0 0 0 7 0h5"),
  inboxFilled: solid(
    "M6 3.6h12a1 1 0 0 1 1 .7l2.400 8.7h-6.3l-.2.900a3 3 0 0 1-5.8 0l-.2-.9H2.600L5 4.3a1 1 0 0 1 1-.7ZM2.500 15h5a5 5 0 0 0 9 0h5v4.500a1 1 0 0 1-1 1h-17a1 1 0 0 1-1-1Z"
  ),
  archive: line("M3.500 4.5h17v4.500h-17ZM5 9v11h14V9M9.500 13h5"),
  archiveFilled: solid(
    "M3.500 3.5h17a1 1 0 0 1 1 1v4h-19v-4a1 1 0 0 1 1-1ZM4 10h16v10a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1ZM9 12.5v1.800h6v-1.8Z"
  ),
  read: line("M3.500 10L12 4l8.500 6v10h-17ZM3.500 10.5l8.500 5.5l8.500-5.5"),
  notes: line(`${page}M9 12.5h7M9 16.5h5`),
  terms: line(`${page}M9 12h7M9 15h7M9 18h4`),
  docAttach: line(`${page}M12.500 11v7M9 14.5h7`),
  docGiacenza: line(`${page}${circle(12.5, 15, 3)}M12.500 13.8V15l.8.8`),
  docPaymentCode: line(`${page}M9 12v6M11.500 12v6M13.500 12v6M16 12v6`),
  docPaymentTitle: line(`${page}M14.800 12.8a2.800 2.8 0 1 0 0 4.2M9 14.2h3.500M9 15.7h3.500`),
  folder: line("M3.500 5.5H10l2 2.5h8.500v11h-17Z"),
  tag: line("M3.500 12V4.500a1 1 0 0 1 1-1H12l8.500 8.5l-8.5 8.5ZM8 8v.01"),
  calendar: line(`${box(3.5, 5, 17, 15.5)}M3.500 10h17M8 3v4M16 3v4`),
  history: line(`M4 12a8 8 0 1 0 2.5-5.8L4 8.5M4 4v4.500h4.500M12 7.5V12l3 2`),
  bell: line(bell),
  gallery: line(`${box(3.5, 4, 17, 16)}M4 17l5-5l4 4l2.500-2.5l4.500 4M15.500 8.5v.01`),
  legalValue: line("M12 4v16M7 20.5h10M5 7h14M5 7l-2.5 7h5ZM19 7l-2.5 7h5Z"),

  // persons, bodies, places
  profile: line(person),
  institution: line(building),
  merchant: line(
    "M4 9.5V20.500h16V9.500M3 9.5L4.500 4h15L21 9.5a3 3 0 0 1-6 0a3 3 0 0 1-6 0a3 3 0 0 1-6 0M10 20.5v-6h4v6"
  ),
  fornitori: line(
    "M3 6h11v11H3ZM14 10h4l3 3.5V17h-7M7.500 17a2 2 0 1 0 .01 0M17.500 17a2 2 0 1 0 .01 0"
  ),
  mapPin: line(`${pin}${circle(12, 10, 2.3)}`),
  locationAndroid: line(
    `${circle(12, 12, 6.5)}M12 2.5v3M12 18.5v3M2.500 12h3M18.500 12h3M12 12v.01`
  ),
  locationiOS: line("M20.500 3.5L3.500 10.5l7.500 2.5l2.500 7.5Z"),
  website: line(globe),
  phone: line(
    "M6 3.5h3l1.700 4.5l-2.2 1.8c1 2.3 2.7 4 5.2 5.2l1.800-2.2l4.500 1.7v3c0 1.5-1 2.5-2.5 2.5C10 19.5 4.5 14 3.5 6C3.500 4.5 4.5 3.5 6 3.5Z"
  ),
  entityCode: line(building),
  fiscalCodeIndividual: line(`${card}M7 14h4M7 16.5h2`),

  // identity and safety
  security: line(`${shield}M8.500 12l2.500 2.5l4.500-5`),
  locked: line(`${lock}M8 10.5V8a4 4 0 0 1 8 0v2.500`),
  unlocked: line(`${lock}M8 10.5V8a4 4 0 0 1 7.7-1.5`),
  pinOff: line(`${box(3, 8, 18, 8.5)}M7.500 12.2v.01M12 12.2v.01M16.500 12.2v.01M4 20L20 4`),
  fingerprint: line(fingerprint),
  biomFaceID: line(
    `${corners}M8.500 9.5v1.500M15.500 9.5v1.500M12 9.5v3.500h-1M8.500 15.5c2 1.7 5 1.7 7 0`
  ),
  cie: line(
    `${box(3, 5, 18, 14)}${circle(8.5, 11, 2)}M5.500 16c.5-2.2 5.5-2.2 6 0M15 10h3M15 13h3`
  ),
  cieLetter: line(`${envelope}M12 16.5v.01`),
  spid: solid(
    `${disc}M12 6.5a2.300 2.3 0 1 0 .01 0ZM7.800 16.8c.3-3 2-4.6 4.2-4.6s3.900 1.6 4.2 4.6Z`
  ),
  contactless: line(
    "M7 9a5.500 5.5 0 0 1 0 6M10.500 6.5a10 10 0 0 1 0 11M14 4a15 15 0 0 1 0 16M17.500 2.5a20 20 0 0 1 0 19"
  ),
  device: line(phone),
  battery: line(`${box(2.5, 7.5, 16.5, 9)}M21.500 10.5v3M5.500 10.5v3M8.500 10.5v3`),
  keyboard: line(`${box(2.5, 6, 19, 12)}M6 10v.01M9 10v.01M12 10v.01M15 10v.01M18 10v.01M8 14.5h8`),
  ladybug: line(
    "M12 8a5 5 0 0 1 5 5v2a5 5 0 0 1-10 0v-2a5 5 0 0 1 5-5ZM12 8v12M9 8.5a3 3 0 0 1 6 0M4 9l3 2M20 9l-3 2M3.500 14.5H7M17 14.5h3.500M4.500 20L7.500 17.5M19.500 20l-3-2.5"
  ),
  light: line(bulb),
  lightFilled: { lines: bulb, solid: bulb },
  accessibility: line(
    `${circle(12, 4.8, 1.6)}M4.500 8.5L10 10v4l-2.5 6.5M19.500 8.5L14 10v4l2.500 6.5M10 10h4`
  ),
  car: line(
    "M4 11.5l2-5.5h12l2 5.5M3.500 11.5h17v6.500h-17ZM5.500 18v2M18.500 18v2M7 14.7v.01M17 14.7v.01"
  ),

  // money
  creditCard: line(`${card}M6.500 15h4`),
  psp: line(building),
  transactions: line("M7 4v16M7 4L3.500 7.5M7 4l3.500 3.5M17 20V4M17 20l-3.5-3.5M17 20l3.500-3.5"),
  barcode: line("M4 5.5v13M7 5.5v13M10 5.5v13M12.500 5.5v13M16 5.5v13M18 5.5v13M20.500 5.5v13"),
  qrCode: line(
    `${box(4, 4, 6, 6, 1)}${box(14, 4, 6, 6, 1)}${box(4, 14, 6, 6, 1)}M14 14h2.500v2.500M20 14v.01M14 20v.01M20 17.5V20h-3`
  ),
  bonus: line(
    `${box(3.5, 9, 17, 4, 1)}M5 13v7.500h14V13M12 9v11.500M12 9C8 9 6 7.5 7 5.5S11.500 5 12 9c.500-4 4-5.5 5-3.5S16 9 12 9`
  ),
  initiatives: line(heart),
  analytics: line("M4 20.5h16M6.500 17v-5M12 17V5M17.500 17V9"),
  healthCard: line(`${box(3, 5, 18, 14)}M12 8.5v7M8.500 12h7`),

  // kinds of services
  categCulture: line(
    "M4 5h6.500a1.500 1.5 0 0 1 1.5 1.5V20a2 2 0 0 0-2-1.5H4ZM20 5h-6.5A1.500 1.5 0 0 0 12 6.5V20a2 2 0 0 1 2-1.5h6Z"
  ),
  categFinance: line(`${ring}M15 9a4 4 0 1 0 0 6M7.500 11.2h5M7.500 12.8h5`),
  categHome: line("M3.500 11.5L12 4l8.500 7.5M6 10v10.500h12V10M10 20.5v-6h4v6"),
  categJobOffers: line(`${box(3, 7.5, 18, 12.5)}M9 7.5V5h6v2.500M3 13h18M12 12v2`),
  categLearning: line(
    "M2.500 9.5L12 5l9.500 4.5L12 14ZM6.500 11.5V17c3 2.5 8 2.5 11 0v-5.5M21.500 9.5V15"
  ),
  categMobility: line(
    `${circle(6, 16, 3.5)}${circle(18, 16, 3.5)}M6 16l3.500-7h6l2.500 7M9.500 9L12 16h-6M14 5.5h2l-.5 3.5`
  ),
  categSport: line(`${ring}M12 3c-3 5-3 13 0 18M3.500 9c5 3 12 3 17 0M3.500 15c5-3 12-3 17 0`),
  categTelco: line(
    "M12 13v8M8.500 15.5a5 5 0 0 1 0-6.5M15.500 15.5a5 5 0 0 0 0-6.5M5.500 18a9 9 0 0 1 0-12M18.500 18a9 9 0 0 0 0-12M12 12v.01"
  ),
  categTravel: line(
    "M10.500 13.5L3 11l1.500-1.5l7 .5l5-5c1.500-1.5 4-1 3.5 0s.5 2-1 3.5l-5 5l.5 7L13 22Z"
  ),
  categWellness: line(
    "M12 20.5c-6 0-9-4-9-9c4 0 7 2 9 5c2-3 5-5 9-5c0 5-3 9-9 9ZM12 16c-2.5-3.5-2.5-8 0-12.5c2.500 4.5 2.5 9 0 12.5Z"
  ),

  // tabs
  navMessages: line(envelope),
  navMessagesFocused: solid(
    "M5 4h14a3 3 0 0 1 2.9 2.3L12 13.4L2.100 6.3A3 3 0 0 1 5 4ZM2 8.5l9.400 6.7a1 1 0 0 0 1.2 0L22 8.5V17a3 3 0 0 1-3 3H5a3 3 0 0 1-3-3Z"
  ),
  navWallet: line(wallet),
  navWalletFocused: solid(walletFilled),
  navScan: line(
    `${corners}${box(7.5, 7.5, 3.5, 3.5, 0.5)}${box(13, 7.5, 3.5, 3.5, 0.5)}${box(7.5, 13, 3.5, 3.5, 0.5)}M13.500 13.5h3v3M13.500 16.5v.01`
  ),
  navPsp: line(`${ring}${"M15.200 9a4.200 4.2 0 1 0 0 6M7.200 11.2h5M7.200 12.8h5"}`),
  navServices: line(
    `${box(3.5, 3.5, 7, 7, 1.5)}${box(13.5, 3.5, 7, 7, 1.5)}${box(3.5, 13.5, 7, 7, 1.5)}${box(13.5, 13.5, 7, 7, 1.5)}`
  ),
  navServicesFocused: solid(
    `${box(2.8, 2.8, 8.4, 8.4)}Z${box(12.8, 2.8, 8.4, 8.4)}Z${box(2.8, 12.8, 8.4, 8.4)}Z${box(12.8, 12.8, 8.4, 8.4)}Z`
  ),
  navProfile: line(person),
  navProfileFocused: solid(
    `${circle(12, 7.8, 4.8)}ZM3 21.5c.4-5.3 4-8 9-8s8.600 2.7 9 8a.6.6 0 0 1-.6.6H3.600a.6.6 0 0 1-.6-.6Z`
  ),

  // products
  productZelvoApp: solid("M5 4h14v3L9.500 17H19v3H5v-3L14.500 7H5Z"),
  productZelvoAppBlueBg: solid(
    `${box(2, 2, 20, 20, 5)}ZM7 7v2h6.600L7 15.5V17h10v-2h-6.6L17 8.5V7Z`
  ),
  productTallix: solid("M4 5h16v3h-6.4v11h-3.2V8H4Z"),

  // what phones show in their settings
  systemAppsAndroid: line(
    `${dot(6, 6)}${dot(12, 6)}${dot(18, 6)}${dot(6, 12)}${dot(12, 12)}${dot(18, 12)}${dot(6, 18)}${dot(12, 18)}${dot(18, 18)}`
  ),
  systemBiometricRecognitionOS: line(`${corners}${circle(12, 10.5, 2.5)}M7.500 17c1-2.5 8-2.5 9 0`),
  systemNotificationsInstructions: line(bell),
  systemPasswordAndroid: line(`${box(3, 8, 18, 8.5)}M7.500 12.2v.01M12 12.2v.01M16.500 12.2v.01`),
  systemPasswordiOS: line(
    `${circle(8, 8, 4.5)}M11.500 11.5l9 9M17 17l2.500-2.5M14.500 14.5L16.500 12.5`
  ),
  systemPermissionsAndroid: line(`${shield}M12 9v6M9 12h6`),
  systemPhotosiOS: line(
    `${circle(12, 7.5, 3)}${circle(12, 16.5, 3)}${circle(7.5, 12, 3)}${circle(16.5, 12, 3)}`
  ),
  systemSettingsAndroid: line(gear),
  systemSettingsiOS: line(
    `${circle(12, 12, 7)}${circle(12, 12, 2.5)}M12 3v2M12 19v2M3 12h2M19 12h2M12 5v4.500M6 15.5l3.800-2.2M18 15.5l-3.8-2.2`
  ),
  systemToggleInstructions: line(`${box(2.5, 7, 19, 10, 5)}${circle(16.5, 12, 2.5)}`)
} as const satisfies Record<string, IconDrawing>;

/**
 * Follows from the keys, so a new entry is enough to allow its name, and a removed one fails the
 * type check wherever it is still used.
 */
export type ZelvoIcon = keyof typeof ZelvoIcons;
