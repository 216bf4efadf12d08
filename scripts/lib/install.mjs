/** Installs the packages that the lock file names, when they aren't there yet. */
import { existsSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { fail, root, run, seconds } from "./run.mjs";

const read = file => JSON.parse(readFileSync(join(root, file), "utf8"));

/** Nothing for what is missing, or was cut off. */
const tryToRead = file => {
  try {
    return read(file);
  } catch {
    return undefined;
  }
};

const list = "node_modules/.package-lock.json";

/** There while npm exchanges packages: if it is cut off, some are half written, and it would take them for whole. */
const mark = join(root, "node_modules/.exchanging");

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

export const install = async () => {
  checkNode();
  const isCutOff = existsSync(mark);
  if (!isCutOff && isInstalled()) {
    return;
  }
  const since = performance.now();
  console.log("Installing packages (only when they changed; takes a minute or two) …");
  // "ci" deletes all packages before it looks for others, which it may not find without a network
  const mayKeepPackages = !isCutOff && existsSync(join(root, list));
  if (mayKeepPackages) {
    writeFileSync(mark, "");
  }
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
  // failing by itself, npm puts back what it had exchanged, and "ci" deletes the mark with the packages
  if (mayKeepPackages && !signal) {
    rmSync(mark, { force: true });
  }
  if (code !== 0) {
    fail("The packages could not be installed; npm says why above.");
  }
  console.log(`Installed in ${seconds(since)}`);
};
