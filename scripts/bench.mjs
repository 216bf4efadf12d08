/** Measures what bench/ lists: `npm run bench`, or `npm run bench start` for those whose name holds "start". */
import { findBrowser } from "./lib/browser.mjs";
import { buildEmptyWeb, buildWeb, emptyWebFolder, webFolder } from "./lib/build.mjs";
import { install } from "./lib/install.mjs";
import { fail, run } from "./lib/run.mjs";

await install();
console.log("Building …");
const browser = await findBrowser(console.log);
const failure = browser.failure ?? (await buildWeb()) ?? (await buildEmptyWeb());
if (failure !== undefined) {
  fail(failure);
}
const { code } = await run(
  process.execPath,
  ["--import", "tsx", "bench/main.ts", ...process.argv.slice(2)],
  {
    show: true,
    env: {
      ...process.env,
      CHROMIUM_PATH: browser.path,
      APP_FOLDER: webFolder,
      EMPTY_APP_FOLDER: emptyWebFolder
    }
  }
);
process.exit(code);
