import { readFileSync } from "node:fs";
import { SourceMap } from "node:module";
import { relative } from "node:path";
import { root } from "../lib/run.mjs";

/** Names the sources' own lines wherever a text names those of the built script. */
export const toSources = (text, script) => {
  if (!text.includes(script)) {
    return text;
  }
  const map = new SourceMap(JSON.parse(readFileSync(`${script}.map`, "utf8")));
  return text.replaceAll(/([^\s()"]+\.js):(\d+):(\d+)/g, (place, file, line, column) => {
    const { originalSource, originalLine } =
      file === script ? map.findEntry(Number(line) - 1, Number(column) - 1) : {};
    return originalSource ? `${relative(root, originalSource)}:${originalLine + 1}` : place;
  });
};
