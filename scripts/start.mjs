/**
 * Starts the app in a browser phone with its local backends, on one port.
 *   --port N   where to start looking for a free port (3000)
 *   --dev      builds in development mode and reloads what changes
 */
import { parseArgs } from "node:util";
import { startBackends } from "./lib/backends.mjs";
import { buildWeb, webFolder } from "./lib/build.mjs";
import { install } from "./lib/install.mjs";
import { fail, seconds, tellAddress } from "./lib/run.mjs";

const { values } = parseArgs({
  options: { port: { type: "string", default: "3000" }, dev: { type: "boolean", default: false } }
});

// switching the phone off is no failure
process.exitCode = 0;

await install();

if (values.dev) {
  const { startMetro } = await import("./lib/metro.mjs");
  await startMetro({ port: Number(values.port), startBackends });
} else {
  const since = performance.now();
  const failure = await buildWeb(() =>
    console.log("Building the app (only when its sources changed) …")
  );
  if (failure !== undefined) {
    fail(`${failure.trim()}\n\nThe app could not be built.`);
  }
  console.log(`The app is built (${seconds(since)}). Starting the backends …`);
  const url = await startBackends(["--port", values.port, "--web", webFolder]);
  tellAddress(url, values.port);
}
