import { createInterface } from "node:readline";
import { start, stop } from "./run.mjs";

/** Resolves with the address at which the backends answer. */
export const startBackends = args =>
  new Promise(resolve => {
    const child = start(process.execPath, ["--import", "tsx", "backends/main.ts", ...args], {
      stdio: ["ignore", "pipe", "inherit"]
    });
    child.once("exit", code => stop(code ?? 1));
    createInterface({ input: child.stdout }).on("line", line => {
      if (line.startsWith('{"url"')) {
        resolve(JSON.parse(line).url);
      } else {
        console.log(line);
      }
    });
  });
