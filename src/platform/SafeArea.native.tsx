import type { PropsWithChildren } from "react";
import { initialWindowMetrics, SafeAreaProvider } from "react-native-safe-area-context";

export const SafeArea = ({ children }: PropsWithChildren) => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>{children}</SafeAreaProvider>
);
