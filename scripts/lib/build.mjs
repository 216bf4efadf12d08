/** Builds for the browser, once for each state of the sources, and for phones. */
import { createHash } from "node:crypto";
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync
} from "node:fs";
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

/** Answers with what a failed export printed. */
const exportApp = async (folder, platforms, { flags = [], ...options } = {}) => {
  const { code, output } = await runPackage(
    "expo/bin/cli",
    [
      "export",
      "--output-dir",
      folder,
      ...platforms.flatMap(platform => ["-p", platform]),
      ...flags
    ],
    { env: environment(), ...options }
  );
  // an export that was cut off also ends with code 0, but lacks this file, the last one written
  return code === 0 && existsSync(join(folder, "metadata.json")) ? undefined : output;
};

/** Answers as `build` does, which gets a folder for `entry`; `onStart` is called when there is something to build. */
const buildOnce = async ({ folder, entry, sources, build }, onStart) => {
  const stamp = join(folder, "built-from");
  const hash = hashOf(sources);
  const isBuilt = () => read(stamp) === hash && existsSync(join(folder, entry));
  if (isBuilt()) {
    return undefined;
  }
  onStart?.();
  // built aside, so that a running server never delivers half of a build
  const fresh = `${folder}-${process.pid}`;
  mkdirSync(cache, { recursive: true });
  process.once("exit", () => rmSync(fresh, { recursive: true, force: true }));
  const failure = await build(fresh);
  // another command may have built the same meanwhile, and serve it by now
  if (failure !== undefined || isBuilt()) {
    return failure;
  }
  writeFileSync(join(fresh, "built-from"), hash);
  // removed last, so that a server or another command never meets half of it
  const former = `${fresh}-former`;
  if (existsSync(folder)) {
    renameSync(folder, former);
  }
  renameSync(fresh, folder);
  rmSync(former, { recursive: true, force: true });
  return undefined;
};

const appSources = [
  "app.json",
  "babel.config.js",
  "metro.config.js",
  "package-lock.json",
  "public",
  "src",
  "tsconfig.json"
];

export const webFolder = join(cache, "web");

export const buildWeb = onStart =>
  buildOnce(
    {
      folder: webFolder,
      entry: "index.html",
      sources: appSources,
      build: folder => exportApp(folder, ["web"])
    },
    onStart
  );

export const phones = ["android", "ios"];

const phonesFolder = join(cache, "phones");

/** The script of a phone's release, before it becomes bytecode. */
export const phoneScript = (os, folder = phonesFolder) => {
  const scripts = join(folder, "_expo/static/js", os);
  return join(
    scripts,
    readdirSync(scripts).find(name => name.endsWith(".js"))
  );
};

/** A file that the phones' releases bring along. */
export const readAsset = hash => readFileSync(join(phonesFolder, "assets", hash));

/** What a release does with the script: here it only has to succeed. */
const compile = async script => {
  // only there once all packages are installed
  const { buildHermesBundleAsync } = await import(
    "@expo/metro-config/build/serializer/exportHermes.js"
  );
  try {
    await buildHermesBundleAsync({
      projectRoot: root,
      filename: script,
      code: readFileSync(script, "utf8"),
      map: null,
      minify: true
    });
    return undefined;
  } catch (error) {
    return String(error.stderr || error);
  }
};

export const buildPhones = onStart =>
  buildOnce(
    {
      folder: phonesFolder,
      entry: "metadata.json",
      sources: appSources,
      build: async folder => {
        const failure = await exportApp(folder, phones, {
          flags: ["--no-bytecode", "--no-minify", "--source-maps"]
        });
        return (
          failure ??
          (await compile(phoneScript("android", folder))) ??
          (await compile(phoneScript("ios", folder)))
        );
      }
    },
    onStart
  );

export const emptyWebFolder = join(cache, "web-empty");

/** An app of one word, to measure the real one against. */
export const buildEmptyWeb = () =>
  buildOnce({
    folder: emptyWebFolder,
    entry: "index.html",
    sources: ["bench/empty/app.json", "bench/empty/index.tsx", "package-lock.json"],
    build: folder => exportApp(folder, ["web"], { cwd: join(root, "bench/empty") })
  });
