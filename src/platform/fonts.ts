import { Asset } from "expo-asset";
import type { FontsService } from "@/platform/types";

/** The browser fetches a cut when a text first needs it; the text waits, so that it never changes its shape. */
export const fonts: FontsService = {
  address: async file =>
    new URL(Asset.fromModule(file).uri, globalThis.location?.href ?? "http://phone/").href,
  load: async faces => {
    const rules = faces.map(
      ({ family, file, weight, isItalic }) =>
        `@font-face{font-family:"${family}";src:url("${Asset.fromModule(file).uri}");font-display:block;` +
        `${weight ? `font-weight:${weight};` : ""}${isItalic ? "font-style:italic;" : ""}}`
    );
    const style = document.createElement("style");
    style.textContent = rules.join("");
    document.head.append(style);
  }
};
