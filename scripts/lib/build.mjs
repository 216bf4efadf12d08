/** Builds the app for the browser, once for each state of its sources. */
import { createHash } from "node:crypto";
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { cache, root, runPackage } from "./run.mjs";

const sources = [
  "app.json",
  "babel.config.js",
  "metro.config.js",
  "package-lock.json",
  "public",
  "src",
  "tsconfig.json"
];

const addTo = (hash, path) => {
  let names;
  try {
    names = readdirSync(join(root, path)).sort();
  } catch {
    hash.update(path).update(readFileSync(join(root, path)));
    return;
  }
  for (const name of names.filter(name => !/\.test\.tsx?$/.test(name))) {
    addTo(hash, join(path, name));
  }
};

const hashOfSources = () => {
  const hash = createHash("sha256");
  for (const path of sources) {
    addTo(hash, path);
  }
  return hash.digest("hex");
};

const read = path => {
  try {
    return readFileSync(path, "utf8");
  } catch {
    return undefined;
  }
};

/** The settings of the browser's app come from its server, so none is built in. */
const environment = () => ({
  ...Object.fromEntries(
    Object.entries(process.env).filter(([name]) => !name.startsWith("EXPO_PUBLIC_"))
  ),
  EXPO_NO_DOTENV: "1",
  EXPO_NO_TELEMETRY: "1",
  CI: "1"
});

export const exportApp = (folder, platforms, options) =>
  runPackage(
    "expo/bin/cli",
    ["export", "--output-dir", folder, ...platforms.flatMap(platform => ["-p", platform])],
    { env: environment(), ...options }
  );

export const webFolder = join(cache, "web");

/** Answers with the output of a build that failed; `onStart` is called when there is something to build. */
export const buildWeb = async onStart => {
  const stamp = join(webFolder, "built-from");
  const hash = hashOfSources();
  if (read(stamp) === hash) {
    return undefined;
  }
  onStart?.();
  // built aside, so that a running server never delivers half of a build
  const fresh = join(cache, `web-${process.pid}`);
  mkdirSync(cache, { recursive: true });
  const { code, output } = await exportApp(fresh, ["web"]);
  if (code !== 0) {
    rmSync(fresh, { recursive: true, force: true });
    return output;
  }
  writeFileSync(join(fresh, "built-from"), hash);
  rmSync(webFolder, { recursive: true, force: true });
  renameSync(fresh, webFolder);
  return undefined;
};
