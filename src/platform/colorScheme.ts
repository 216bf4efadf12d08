import type { ColorSchemeService } from "@/platform/types";

/** The simulated phone follows the browser that shows it. */
export const colorScheme: ColorSchemeService = {
  current: () => {
    if (typeof document === "undefined") {
      return undefined;
    }
    return globalThis.matchMedia("(prefers-color-scheme: dark)").matches ? "dark" : "light";
  }
};
