/** The page by which the provider has a browser post its answer to a site. */
import * as E from "fp-ts/Either";
import type { Element, Root } from "hast";
import { visit } from "unist-util-visit";
import { getDomainFromUrl } from "@/features/fims/api/addresses";

export interface FormPostData {
  readonly params: ReadonlyMap<string, string>;
  readonly state: string;
  readonly url: string;
}

export const processHtmlFormTag = (
  tag: string,
  attributes: Element["properties"],
  found: Map<string, string>
): void => {
  const attribute = (name: string) => String(attributes[name] ?? "");
  const keep = (name: string, value: string) => {
    if (name !== "" && value !== "") {
      found.set(name, value);
    }
  };
  if (tag.toLowerCase() === "form") {
    keep("method", attribute("method").trim().toLowerCase());
    keep("action", attribute("action").trim());
  }
  if (tag.toLowerCase() === "input" && attribute("value") !== "") {
    keep(attribute("name").trim(), attribute("value").trim());
  }
};

export const validateAndProcessExtractedFormData = (
  found: ReadonlyMap<string, string>
): E.Either<string, FormPostData> => {
  const [method, action, state] = ["method", "action", "state"].map(name => found.get(name));
  if (method !== "post") {
    return E.left(`Invalid form 'method' found: ${method}`);
  }
  if (action === undefined) {
    return E.left("Missing form 'action' value");
  }
  if (getDomainFromUrl(action) === undefined) {
    return E.left("Invalid form 'action' value");
  }
  if (!state) {
    return E.left(`Missing or invalid 'state' attribute: ${state !== undefined}`);
  }
  return E.right({
    params: new Map([...found].filter(([name]) => name !== "method" && name !== "action")),
    state,
    url: new URL(action).href
  });
};

export const extractFormPostDataFromHTML = (
  html: string,
  readHtml: (html: string) => Root
): E.Either<string, FormPostData> => {
  const found = new Map<string, string>();
  try {
    visit(readHtml(html), "element", ({ tagName, properties }) =>
      processHtmlFormTag(tagName, properties, found)
    );
  } catch (error) {
    // thousands of nested tags make the reader fail
    return E.left(String(error));
  }
  return validateAndProcessExtractedFormData(found);
};
