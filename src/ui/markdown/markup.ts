/** All that reads markup, in one script: in several, what they share would load with the app. */
export { htmlOfMarkdown } from "./html";
export { parseMarkdown } from "./parse";
export { parseHtml, readHtml } from "./parseHtml";
