/** Small ways of running programs that all scripts share. */
import { spawn } from "node:child_process";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";

export const root = dirname(dirname(dirname(fileURLToPath(import.meta.url))));
export const cache = join(root, ".cache");

export const seconds = since => `${((performance.now() - since) / 1000).toFixed(1)} s`;

const running = new Set();

/** Starts a program that ends with this script at the latest. */
export const start = (command, args, options) => {
  const child = spawn(command, args, { cwd: root, ...options });
  const forget = () => running.delete(child);
  running.add(child);
  return child.once("exit", forget).once("error", forget);
};

const end = async code => {
  await Promise.all(
    [...running].map(child => {
      const ended = new Promise(resolve => child.once("exit", resolve));
      child.kill();
      return ended;
    })
  );
  process.exit(code);
};

let ending;

/** Ends this script when all that it started has ended. The first to ask says with which code. */
export const stop = code => {
  ending ??= end(code);
  return ending;
};

for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"]) {
  process.once(signal, () => stop(process.exitCode ?? 130));
}

/** Runs a program to its end; answers with its exit code, a signal that ended it and, unless shown, its output. */
export const run = (command, args, { show = false, ...options } = {}) =>
  new Promise(resolve => {
    const output = show ? "inherit" : "pipe";
    const child = start(command, args, { stdio: ["ignore", output, output], ...options });
    let text = "";
    for (const stream of [child.stdout, child.stderr]) {
      stream?.setEncoding("utf8").on("data", more => {
        text += more;
      });
    }
    child.on("error", error => resolve({ code: 1, output: String(error) }));
    child.on("close", (code, signal) => resolve({ code: code ?? 1, signal, output: text }));
  });

/** Runs a package's program with this very Node, without a shell or a look-up of the package. */
export const runPackage = (file, args, options) =>
  run(process.execPath, [join(root, "node_modules", file), ...args], options);

export const fail = message => {
  console.error(`\n${message}`);
  process.exit(1);
};

export const tellAddress = (url, wantedPort) => {
  const reason = url.endsWith(`:${wantedPort}`) ? "" : ` (port ${wantedPort} is in use)`;
  console.log(`\n  The phone is on: ${url}${reason}\n\n  Ctrl-C switches it off.\n`);
};
