/** The app's own version, and which versions satisfy a minimum. */
import compare from "semver/functions/compare";
import parse from "semver/functions/parse";
import { device } from "@/platform/device";
import { os } from "@/platform/os";

const GROUPS = /^\d+(\.\d+){0,3}$/;

/** The first three groups as a semantic version; a leading zero makes it unreadable. */
const semantic = (version: string) => {
  if (!GROUPS.test(version)) {
    return null;
  }
  const groups = version.split(".").slice(0, 3);
  return parse([...groups, "0", "0"].slice(0, 3).join("."));
};

/**
 * Whether `current` satisfies `minimum`; an unreadable version never locks anyone out. A fourth group, the
 * build's number, counts only where both have one.
 */
export const isVersionSupported = (
  minimum: string | undefined,
  current: string | undefined
): boolean => {
  const least = semantic(minimum ?? "");
  const own = semantic(current ?? "");
  if (!least || !own) {
    return true;
  }
  const order = compare(least, own);
  if (order !== 0) {
    return order < 0;
  }
  const build = (version: string | undefined) => version?.split(".")[3];
  const leastBuild = build(minimum);
  const ownBuild = build(current);
  return (
    leastBuild === undefined || ownBuild === undefined || Number(leastBuild) <= Number(ownBuild)
  );
};

export const getAppVersion = (): string => (os.isIos ? device.readableVersion : device.appVersion);
