import { useSyncExternalStore } from "react";
import type { Section } from "@/platform/simulated/phone";

/** Draws anew when this part of the phone's memory changes. */
export const useSection = <T>(section: Pick<Section<T>, "get" | "subscribe">): T =>
  useSyncExternalStore(section.subscribe, section.get, section.get);
