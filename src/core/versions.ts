/** The app's own version, which versions satisfy a minimum, and where a newer one is. */
import compare from "semver/functions/compare";
import parse from "semver/functions/parse";
import { appStoreId, zelvoWebSiteUrl } from "@/app/config";
import { device } from "@/platform/device";
import { os } from "@/platform/os";
import { expo } from "../../app.json";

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

const onAndroid = (address: string) => `${address}details?id=${expo.android.package}`;
const onIos = (scheme: string) =>
  appStoreId ? `${scheme}://apps.apple.com/app/id${appStoreId}` : zelvoWebSiteUrl;

/** The app's page in the phone's store, and the same page on the web. */
export const storeUrl = os.isIos ? onIos("itms-apps") : onAndroid("market://");
export const webStoreURL = os.isIos
  ? onIos("https")
  : onAndroid("https://play.google.com/store/apps/");
