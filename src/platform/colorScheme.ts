/** Whether the system draws in light or dark colours; nothing when it has no preference. */
export interface ColorSchemeService {
  current(): "light" | "dark" | undefined;
}

/** The simulated phone follows the browser that shows it. */
export const colorScheme: ColorSchemeService = {
  current: () => {
    if (typeof document === "undefined") {
      return undefined;
    }
    return globalThis.matchMedia("(prefers-color-scheme: dark)").matches ? "dark" : "light";
  }
};
