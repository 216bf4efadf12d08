/**
 * Builds the release's script for both phones, and runs it in Node against backends of its own, with stand-ins
 * for the phone's native side only: whatever only breaks on phones shows here.
 *   npm run phones         both
 *   npm run phones ios     only that one
 */
import { readFileSync } from "node:fs";
import vm from "node:vm";
import { startBackends } from "./lib/backends.mjs";
import { buildPhones, phoneScript, phones } from "./lib/build.mjs";
import { install } from "./lib/install.mjs";
import { fail, seconds, stop } from "./lib/run.mjs";
import { createPhone } from "./phones/phone.mjs";
import { toSources } from "./phones/sources.mjs";
import { walk } from "./phones/walk.mjs";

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

/** The unlock code is due after any absence, however short. */
const withoutPause = 'ZELVO_CONFIG.BACKGROUND_ACTIVITY_TIMEOUT_S = "0";';

let phone;
for (const event of ["uncaughtException", "unhandledRejection"]) {
  process.on(event, error => {
    const text = error?.stack ?? String(error);
    if (phone === undefined) {
      fail(text);
    }
    phone.complain("Nobody caught", text);
  });
}

for (const os of chosen ? [chosen] : phones) {
  console.log(`On ${os}, Maria Rossi`);
  const path = phoneScript(os);
  const script = new vm.Script(readFileSync(path, "utf8"), { filename: path });
  const begin = performance.now();
  // what one phone does there must not meet the next
  const url = await startBackends([]);
  const settings = await (await fetch(`${url}/config.js`)).text();
  phone = createPhone({ os, script, settings: `${settings}${withoutPause}` });
  try {
    await walk(phone, step => console.log(`  ✓ ${step}`));
  } catch (error) {
    console.error(`  ✗ ${toSources(error.message, path)}`);
    await stop(1);
  }
  phone.end();
  console.log(`  in ${seconds(begin)}`);
}
await stop(0);
