/** Finds a browser for the tests, and installs one where there is none. */
import { spawnSync } from "node:child_process";
import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";
import { run, runPackage } from "./run.mjs";

const names = [
  // without windows to draw it is faster
  "chromium-headless-shell",
  "chromium",
  "chromium-browser",
  "google-chrome",
  "google-chrome-stable",
  "chrome.exe",
  "msedge.exe"
];

const usualPlaces = [
  "/Applications/Google Chrome.app/Contents/MacOS/Google Chrome",
  "/Applications/Chromium.app/Contents/MacOS/Chromium",
  "C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe",
  "C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe"
];

const isProgram = path => {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

const installedBrowser = () =>
  (process.env.PATH ?? "")
    .split(delimiter)
    .flatMap(folder => names.map(name => join(folder, name)))
    .concat(usualPlaces)
    .find(isProgram);

/** Whether it shows a page: a browser that was unpacked by half may still tell its version. */
const starts = path => {
  const args = ["--headless", "--no-sandbox", "--dump-dom", "about:blank"];
  return spawnSync(path, args, { timeout: 60_000 }).status === 0;
};

/** Many Linux machines lack libraries that a downloaded browser needs: there it counts only if it starts. */
const downloadedBrowser = async () => {
  const { chromium } = await import("playwright-core");
  const path = chromium.executablePath();
  const isUsable = process.platform === "linux" ? starts : isProgram;
  return isUsable(path) ? path : undefined;
};

const installBrowser = async () => {
  const mayInstallPackages = process.getuid?.() === 0 && isProgram("/usr/bin/apt-get");
  // or apt may ask questions that nobody sees
  const env = { ...process.env, DEBIAN_FRONTEND: "noninteractive" };
  if (mayInstallPackages) {
    // cut off in the middle, apt installs nothing more until somebody repairs it
    const install = `trap "" TERM; apt-get install -q -y --no-install-recommends ${names[0]}`;
    await run("sh", ["-c", `apt-get update -q; ${install}`], { env });
    const packaged = installedBrowser();
    if (packaged) {
      return packaged;
    }
  }
  const playwright = (command, options) =>
    runPackage("playwright-core/cli.js", [command, "chromium"], {
      env,
      timeout: 300_000,
      ...options
    });
  const { code } = await playwright("install");
  if (code !== 0) {
    return undefined;
  }
  if (mayInstallPackages) {
    // a signal to this script's group would cut apt off
    await playwright("install-deps", { detached: true });
  }
  return downloadedBrowser();
};

/** Answers with the program's path, or with `failure`. */
export const findBrowser = async say => {
  const chosen = process.env.CHROMIUM_PATH;
  if (chosen) {
    return isProgram(chosen)
      ? { path: chosen }
      : { failure: `CHROMIUM_PATH names "${chosen}", which is no program.` };
  }
  const present = installedBrowser() ?? (await downloadedBrowser());
  if (present) {
    return { path: present };
  }
  say("Installing a browser for the tests …");
  const path = await installBrowser();
  return path
    ? { path }
    : {
        failure:
          "There is no browser for the tests. Install Chromium or Chrome, or name its program in CHROMIUM_PATH."
      };
};
