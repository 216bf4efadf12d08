import { Linking } from "react-native";
import type { Links } from "@/platform/types";

export const links: Links = {
  initialUrl: () => Linking.getInitialURL(),
  onUrl: listener => {
    const subscription = Linking.addEventListener("url", ({ url }) => listener(url));
    return () => subscription.remove();
  },
  canOpen: url => Linking.canOpenURL(url),
  open: async url => {
    await Linking.openURL(url);
  },
  openAppSettings: () => Linking.openSettings()
};
