/** A page of the payment manager that begins with a posted form, and the address at which it ends. */
import { parsedUrl } from "@/core/urls";
import { random } from "@/platform/random";
import type { WebViewRequest } from "@/platform/webViewTypes";
import { closeInjectedScript } from "@/ui/webPageScripts";

export type FormFields = Readonly<Record<string, string | number>>;

const FORM_ID = `zelvo-form-id-${random.uuid()}`;

const references: Readonly<Record<string, string>> = {
  "&": "&amp;",
  "<": "&lt;",
  ">": "&gt;",
  '"': "&quot;",
  "'": "&#39;"
};
const attribute = (text: string | number) =>
  `"${String(text).replace(/[&<>"']/g, character => references[character] ?? character)}"`;

/** It waits for `SUBMIT_SCRIPT`: a page that posted its form itself would do so again whenever it is shown again. */
export const formPage = (postUri: string, fields: FormFields): string => {
  const inputs = Object.entries(fields).map(
    ([name, value]) => `<input type="text" name=${attribute(name)} value=${attribute(value)}>`
  );
  return `<!doctype html><html><body><form action=${attribute(postUri)} method="post" id="${FORM_ID}" enctype="application/x-www-form-urlencoded" style="display: none;">${inputs.join("<br>")}</form></body></html>`;
};

export const SUBMIT_SCRIPT = closeInjectedScript(`document.getElementById("${FORM_ID}").submit();`);

interface PageEnd {
  readonly postUri: string;
  readonly finishPathName: string;
  readonly outcomeQueryparamName: string;
}
export type OnPageEnd = (
  outcome: string | undefined,
  /** in the order in which the page led through them */
  origins: ReadonlyArray<string>
) => void;

/**
 * Follows the page from address to address, each told once or several times, and calls `onEnd` once. Only the
 * payment manager tells the outcome: the way leads over other hosts, and holds their frames.
 */
export const watchPage = (
  { postUri, finishPathName, outcomeQueryparamName }: PageEnd,
  onEnd: OnPageEnd
) => {
  const manager = parsedUrl(postUri)?.origin;
  const endPath = finishPathName.toLowerCase();
  const outcomeName = outcomeQueryparamName.toLowerCase();
  const origins: Array<string> = [];
  let last: string | undefined;
  let outcome: string | undefined;
  let hasEnded = false;

  /** Whether the address ends the page, and so isn't to be loaded. */
  return ({ url: address, isTopFrame }: WebViewRequest): boolean => {
    const url = parsedUrl(address);
    if (!url || hasEnded) {
      return hasEnded;
    }
    if (url.origin !== "null" && !(isTopFrame && address === last)) {
      origins.push(url.origin);
    }
    if (!isTopFrame) {
      return false;
    }
    last = address;
    if (url.origin !== manager) {
      return false;
    }
    const told = [...url.searchParams].find(([name]) => name.toLowerCase() === outcomeName);
    outcome = told?.[1] ?? outcome;
    hasEnded = url.pathname.toLowerCase().includes(endPath);
    if (hasEnded) {
      onEnd(outcome, origins);
    }
    return hasEnded;
  };
};
