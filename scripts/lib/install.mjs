/** Installs the packages that the lock file names, when they aren't there yet. */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { fail, root, run, seconds } from "./run.mjs";

const read = file => JSON.parse(readFileSync(join(root, file), "utf8"));

const packagesOf = file => {
  try {
    return read(file).packages;
  } catch {
    return undefined;
  }
};

/** Packages for other systems may be left out; every other one is there in the version of the lock file. */
const isInstalled = () => {
  const installed = packagesOf("node_modules/.package-lock.json");
  return (
    installed !== undefined &&
    Object.entries(packagesOf("package-lock.json")).every(
      ([path, { version, optional }]) =>
        path === "" || installed[path]?.version === version || (optional && !installed[path])
    )
  );
};

export const install = async () => {
  const { node } = process.versions;
  const oldest = read("package.json").engines.node.replace(">=", "");
  if (node.localeCompare(oldest, "en", { numeric: true }) < 0) {
    fail(`Node ${node} is too old: version ${oldest} or newer is needed.`);
  }
  if (isInstalled()) {
    return;
  }
  const since = performance.now();
  console.log("Installing packages (only when they changed; takes a minute or two) …");
  const args = ["ci", "--include=dev", "--no-audit", "--no-fund", "--loglevel=error"];
  const npm = process.env.npm_execpath;
  const { code } = await (npm?.endsWith(".js")
    ? run(process.execPath, [npm, ...args], { show: true })
    : run("npm", args, { show: true, shell: process.platform === "win32" }));
  if (code !== 0) {
    fail("The packages could not be installed; npm says why above.");
  }
  console.log(`Installed in ${seconds(since)}`);
};
