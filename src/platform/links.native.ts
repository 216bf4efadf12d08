import { Linking } from "react-native";
import { os } from "@/platform/os";
import { siteAt } from "@/platform/sites.native";
import type { Links } from "@/platform/types";

const REFUSED = /[^!-~]+/g;

/** Before version 17, iOS takes no address with blanks or accents. A telephone number needs none. */
const accepted = (url: string) => {
  if (!os.isIos) {
    return url;
  }
  if (url.startsWith("tel:")) {
    return url.replace(REFUSED, "");
  }
  return url.startsWith("mailto:") ? url.replace(REFUSED, encodeURIComponent) : url;
};

export const links: Links = {
  initialUrl: () => Linking.getInitialURL(),
  onUrl: listener => {
    const subscription = Linking.addEventListener("url", ({ url }) => listener(url));
    return () => subscription.remove();
  },
  canOpen: url => Linking.canOpenURL(siteAt(url).address),
  open: async url => {
    await Linking.openURL(accepted(siteAt(url).address));
  },
  openAppSettings: () => Linking.openSettings()
};
