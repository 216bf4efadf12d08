import { type PropsWithChildren, useSyncExternalStore } from "react";
import { useWindowDimensions } from "react-native";
import { SafeAreaFrameContext, SafeAreaInsetsContext } from "react-native-safe-area-context";
import { settings } from "@/platform/simulated/phone";

/** Tells everything below which edges the phone itself needs. */
export const SafeArea = ({ children }: PropsWithChildren) => {
  const { insets } = useSyncExternalStore(settings.subscribe, settings.get, settings.get);
  const { width, height } = useWindowDimensions();
  return (
    <SafeAreaFrameContext.Provider value={{ x: 0, y: 0, width, height }}>
      <SafeAreaInsetsContext.Provider value={insets}>{children}</SafeAreaInsetsContext.Provider>
    </SafeAreaFrameContext.Provider>
  );
};
