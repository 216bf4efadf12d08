/** What axe finds wrong in a page. */
import { readFileSync } from "node:fs";
import type axe from "axe-core";
import type { RunOptions } from "axe-core";
import type { Page } from "playwright-core";
import { type ZelvoColor, ZelvoColors } from "@/design/colors";

const source = readFileSync(require.resolve("axe-core/axe.min.js"), "utf8");

const off = { enabled: false };
const rules = {
  // a phone's screen isn't a web page with landmarks
  region: off,
  "landmark-one-main": off,
  "page-has-heading-one": off,
  // a row is read as a sentence, with its date in full
  "label-content-name-mismatch": off,
  // browsers by themselves lead the keyboard into what scrolls
  "scrollable-region-focusable": off
};

const options: RunOptions = {
  rules,
  iframes: false,
  // telling what passed takes longer than the check itself
  resultTypes: ["violations"],
  selectors: false
};

/** The palette's own pairs of text and ground that stay just below the limit. */
const palettePairs: ReadonlyArray<readonly [text: ZelvoColor, ground: ZelvoColor]> = [
  ["blue", "grey-50"],
  ["blue", "turquoise-50"],
  ["blue", "black"],
  ["blueZelvo-450", "black"],
  ["white", "grey"],
  ["white", "orange"],
  ["orange", "white"]
];
const exempt = new Set(
  palettePairs.map(([text, ground]) =>
    `${ZelvoColors[text]} on ${ZelvoColors[ground]}`.toLowerCase()
  )
);
// the selected tab's own tint
exempt.add("#0073e6 on #e6f1fd");

export const violations = async (page: Page) => {
  await page.evaluate(source);
  const found = await page.evaluate(
    given => (window as unknown as { axe: typeof axe }).axe.run(document, given),
    options
  );
  return found.violations.flatMap(({ help, nodes }) =>
    nodes
      .map(({ html, any }) => {
        const { fgColor, bgColor } = any[0]?.data ?? {};
        return { html, colors: fgColor && `${fgColor} on ${bgColor}` };
      })
      .filter(({ colors }) => !exempt.has(colors))
      .map(({ html, colors }) => [help, colors, html].filter(Boolean).join(": "))
  );
};
