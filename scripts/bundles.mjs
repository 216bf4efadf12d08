/** Builds the bytecode of both phones and throws it away: what counts is that it builds. */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { exportApp } from "./lib/build.mjs";
import { fail, seconds } from "./lib/run.mjs";

const since = performance.now();
console.log("Building for Android and iOS …");
const folder = mkdtempSync(join(tmpdir(), "bundles-"));
const { code, output } = await exportApp(folder, ["android", "ios"]);
rmSync(folder, { recursive: true });
if (code !== 0) {
  fail(`${output.trim().split("\n").slice(-60).join("\n")}\n\nThe phones' bundles don't build.`);
}
console.log(`Built in ${seconds(since)}`);
