/** Installs the packages that the lock file names, when they aren't there yet. */
import {
  existsSync,
  mkdirSync,
  readFileSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync
} from "node:fs";
import { join, resolve } from "node:path";
import { setTimeout as pause } from "node:timers/promises";
import { cache, fail, root, run, seconds } from "./run.mjs";

const read = file => JSON.parse(readFileSync(resolve(root, file), "utf8"));

/** Nothing for what is missing, or was cut off. */
const tryToRead = file => {
  try {
    return read(file);
  } catch {
    return undefined;
  }
};

const list = "node_modules/.package-lock.json";

/**
 * Written anew twice a second while a command installs: others wait, since two at once damage the packages. If it is cut
 * off, the mark stays: then some are half written, and npm would take them for whole.
 */
const mark = join(cache, "installing");
const BEAT_MS = 500;

const sign = () => {
  mkdirSync(cache, { recursive: true });
  writeFileSync(mark, String(process.pid));
};

/**
 * What npm has listed must still be there: an install that was cut off may have removed it. Only packages for other
 * systems may be left out of the list.
 */
const isInstalled = () => {
  const installed = tryToRead(list)?.packages ?? {};
  return Object.entries(read("package-lock.json").packages).every(
    ([path, { version, optional }]) =>
      path === "" ||
      (installed[path] ? tryToRead(join(path, "package.json"))?.version === version : optional)
  );
};

/** Each range of `engines` begins with "^", for one line of releases, or with ">=", for all that follow. */
const checkNode = () => {
  const { node } = process.versions;
  const ranges = read("package.json").engines.node.split(" || ");
  const isServed = ranges.some(range => {
    const oldest = range.replace(/^\D+/, "");
    const isSameLine = Number.parseInt(node, 10) === Number.parseInt(oldest, 10);
    return (
      node.localeCompare(oldest, "en", { numeric: true }) >= 0 &&
      (isSameLine || range.startsWith(">="))
    );
  });
  if (!isServed) {
    const needed = ranges.map(range =>
      range.replace(/^\^((\d+).*)/, "$1 or a newer $2").replace(/^>=(.*)/, "$1 or newer")
    );
    fail(`Node ${node} can't run this. Any of these can: ${needed.join(", ")}.`);
  }
};

/** Waits while another command installs, and answers what is left to do: "all" after one that was cut off. */
const takeTurn = async () => {
  for (let isTold = false; ; ) {
    const signed = statSync(mark, { throwIfNoEntry: false })?.mtimeMs;
    if (signed === undefined && isInstalled()) {
      return "nothing";
    }
    // the clock may have been put back since
    const isTaken = signed !== undefined && Math.abs(Date.now() - signed) < 10 * BEAT_MS;
    if (!isTaken) {
      sign();
    } else if (!isTold) {
      console.log("Waiting for another install to end …");
      isTold = true;
    }
    await pause(2 * BEAT_MS);
    // another may have come at the same time, or one that seemed cut off may only have slept
    if (!isTaken && tryToRead(mark) === process.pid) {
      return signed === undefined ? "changes" : "all";
    }
  }
};

export const install = async () => {
  checkNode();
  const task = await takeTurn();
  if (task === "nothing") {
    return;
  }
  const beats = setInterval(sign, BEAT_MS);
  const since = performance.now();
  console.log("Installing packages (only when they changed; takes a minute or two) …");
  // "ci" deletes all packages before it looks for others, which it may not find without a network
  const mayKeepPackages = task === "changes" && existsSync(join(root, list));
  const args = [
    ...(mayKeepPackages ? ["install", "--no-save"] : ["ci"]),
    "--prefer-offline",
    "--include=dev",
    "--no-audit",
    "--no-fund",
    "--loglevel=error"
  ];
  const npm = process.env.npm_execpath;
  const { code, signal } = await (npm?.endsWith(".js")
    ? run(process.execPath, [npm, ...args], { show: true })
    : run("npm", args, { show: true, shell: process.platform === "win32" }));
  clearInterval(beats);
  // an npm that fails by itself restores what it replaced, but not what was half written before it began
  if (code === 0 || (task === "changes" && !signal)) {
    rmSync(mark, { force: true });
  } else {
    // long ago, so that nobody waits for this one
    utimesSync(mark, 0, 0);
  }
  if (code !== 0) {
    fail("The packages could not be installed; npm says why above.");
  }
  console.log(`Installed in ${seconds(since)}`);
};
