/** Builds for the browser, once for each state of the sources, and for phones. */
import { createHash } from "node:crypto";
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { cache, root, runPackage } from "./run.mjs";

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

const hashOf = paths => {
  const hash = createHash("sha256");
  for (const path of paths) {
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

/** Answers with what a failed build printed; `onStart` is called when there is something to build. */
const buildOnce = async ({ folder, sources, project }, onStart) => {
  const stamp = join(folder, "built-from");
  const hash = hashOf(sources);
  if (read(stamp) === hash) {
    return undefined;
  }
  onStart?.();
  // built aside, so that a running server never delivers half of a build
  const fresh = `${folder}-${process.pid}`;
  mkdirSync(cache, { recursive: true });
  const { code, output } = await exportApp(fresh, ["web"], { cwd: project });
  if (code !== 0) {
    rmSync(fresh, { recursive: true, force: true });
    return output;
  }
  writeFileSync(join(fresh, "built-from"), hash);
  rmSync(folder, { recursive: true, force: true });
  renameSync(fresh, folder);
  return undefined;
};

export const webFolder = join(cache, "web");

export const buildWeb = onStart =>
  buildOnce(
    {
      folder: webFolder,
      project: root,
      sources: [
        "app.json",
        "babel.config.js",
        "metro.config.js",
        "package-lock.json",
        "public",
        "src",
        "tsconfig.json"
      ]
    },
    onStart
  );

export const emptyWebFolder = join(cache, "web-empty");

/** An app of one word, to measure the real one against. */
export const buildEmptyWeb = () =>
  buildOnce({
    folder: emptyWebFolder,
    project: join(root, "bench/empty"),
    sources: ["bench/empty/app.json", "bench/empty/index.tsx", "package-lock.json"]
  });
