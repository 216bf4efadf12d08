/** The icons by family, for pages that list them. */
import { type IconDrawing, ZelvoIcons } from "./paths";

type Family = Readonly<Partial<Record<ZelvoIcons, IconDrawing>>>;

/**
 * Keeps the order in which ZelvoIcons lists its entries, and shares the drawings instead of
 * copying them.
 */
const family = (isMember: (name: string) => boolean): Family =>
  Object.fromEntries(Object.entries(ZelvoIcons).filter(([name]) => isMember(name)));
/**
 * Compares upper and lower case too, and takes in new icons by their name alone.
 */
const named = (prefix: string) => family(name => name.startsWith(prefix));

export const ZelvoNavIcons = named("nav");
export const ZelvoCategoryIcons = named("categ");
export const ZelvoProductIcons = named("product");
export const ZelvoSystemIcons = named("system");

/**
 * Whole names, so one that isn't an icon is passed over silently.
 */
const biometric = ["biomFaceID", "fingerprint"];
export const ZelvoBiometricIcons = family(name => biometric.includes(name));

const recent = ["accessibility", "car", "cieLetter", "healthCard", "light", "lightFilled"];
export const ZelvoIconsNew = family(name => recent.includes(name));
