/** Finds a browser for the tests, and installs one where there is none. */
import { accessSync, constants, existsSync } from "node:fs";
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

const downloadedBrowser = async () => {
  const { chromium } = await import("playwright-core");
  const path = chromium.executablePath();
  return existsSync(path) ? path : undefined;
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
  const download = await runPackage("playwright-core/cli.js", ["install", "chromium"], {
    timeout: 300_000
  });
  const downloaded = download.code === 0 ? await downloadedBrowser() : undefined;
  if (downloaded) {
    return { path: downloaded };
  }
  if (process.getuid?.() === 0 && isProgram("/usr/bin/apt-get")) {
    const env = { ...process.env, DEBIAN_FRONTEND: "noninteractive" };
    await run("apt-get", ["update", "-q"], { env });
    await run("apt-get", ["install", "-q", "-y", "--no-install-recommends", names[0]], { env });
  }
  const path = installedBrowser();
  return path
    ? { path }
    : {
        failure:
          "There is no browser for the tests. Install Chromium or Chrome, or name its program in CHROMIUM_PATH."
      };
};
