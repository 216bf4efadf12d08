/** Goes the whole walk on one phone, which is already built. */
import { readFileSync } from "node:fs";
import vm from "node:vm";
import { startBackends } from "../lib/backends.mjs";
import { phoneScript, readAsset } from "../lib/build.mjs";
import { seconds, stop } from "../lib/run.mjs";
import { createPhone } from "./phone.mjs";
import { toSources } from "./sources.mjs";
import { walk } from "./walk.mjs";

/** The unlock code is due after any absence, however short. */
const withoutPause = 'ZELVO_CONFIG.BACKGROUND_ACTIVITY_TIMEOUT_S = "0";';

const [os] = process.argv.slice(2);
console.log(`On ${os}, Maria Rossi`);
const path = phoneScript(os);
const script = new vm.Script(readFileSync(path, "utf8"), { filename: path });
const since = performance.now();
const url = await startBackends([]);
const settings = await (await fetch(`${url}/config.js`)).text();
const phone = createPhone({ os, script, readAsset, settings: `${settings}${withoutPause}` });
for (const event of ["uncaughtException", "unhandledRejection"]) {
  process.on(event, error => phone.complain("Nobody caught", error?.stack ?? String(error)));
}
try {
  await walk(phone, step => console.log(`  ✓ ${step}`));
} catch (error) {
  console.error(`  ✗ ${toSources(error.message, path)}`);
  await stop(1);
}
console.log(`  in ${seconds(since)}`);
await stop(0);
