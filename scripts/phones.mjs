/**
 * Builds the release's script for both phones, and runs it in Node against backends of its own, with stand-ins
 * for the phone's native side only: what only breaks on phones, on the way that `phones/walk.mjs` goes, shows here.
 *   npm run phones         both
 *   npm run phones ios     only that one
 */
import { buildPhones, phones } from "./lib/build.mjs";
import { install } from "./lib/install.mjs";
import { fail, run, seconds, stop } from "./lib/run.mjs";

const [chosen] = process.argv.slice(2);
if (chosen !== undefined && !phones.includes(chosen)) {
  fail(`There is no phone "${chosen}", only ${phones.join(" and ")}.`);
}

await install();
const since = performance.now();
const failure = await buildPhones(() =>
  console.log("Building for Android and iOS (only when the app's sources changed) …")
);
if (failure !== undefined) {
  fail(`${failure.trim().split("\n").slice(-60).join("\n")}\n\nThe phones' scripts don't build.`);
}
console.log(`Built for both phones (${seconds(since)})`);

for (const os of chosen ? [chosen] : phones) {
  // what one phone does, and what fails late in it, must not meet the next
  const { code } = await run(process.execPath, ["scripts/phones/try.mjs", os], { show: true });
  if (code !== 0) {
    await stop(code);
  }
}
