/**
 * Checks everything: format and lint, types, unit and screen tests, and flows in a real browser.
 *   npm test                   all of it
 *   npm test units flows       only these of "lint", "types", "units", "flows"
 *   npm test units messages    only the tests whose path holds "messages"
 */
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { availableParallelism, totalmem } from "node:os";
import { join, relative } from "node:path";
import { stripVTControlCharacters } from "node:util";
import { findBrowser } from "./lib/browser.mjs";
import { buildWeb } from "./lib/build.mjs";
import { install } from "./lib/install.mjs";
import { cache, root, runPackage, seconds } from "./lib/run.mjs";

const reports = join(cache, "test");
const log = join(reports, "failures.txt");

/** A program that checks counts as a test. */
const check = async (...programs) => {
  const results = await Promise.all(programs);
  const failures = results.filter(({ code }) => code !== 0);
  return { passed: results.length - failures.length, failures };
};

const findUnused = async () => {
  const { code, output } = await runPackage("knip/bin/knip.js", ["--no-progress"]);
  return {
    code,
    output: `Delete what nobody uses, or mark it @public where it stands.\n\n${output}`
  };
};

const failuresOf = ({ name, message, assertionResults }) => {
  const file = relative(root, name);
  const failed = assertionResults.filter(({ status }) => status === "failed");
  return failed.length > 0
    ? failed.map(({ fullName, failureMessages }) => ({
        title: `${file}: ${fullName}`,
        output: failureMessages.join("\n")
      }))
    : [{ title: file, output: message }];
};

const jest = async (name, projects, patterns, { flags = [], ...options } = {}) => {
  const file = join(reports, `${name}.json`);
  rmSync(file, { force: true });
  const { output } = await runPackage(
    "jest/bin/jest.js",
    [
      "--json",
      `--outputFile=${file}`,
      "--silent",
      "--passWithNoTests",
      `--reporters=${join(root, "scripts/lib/hangs.cjs")}`,
      ...flags,
      "--selectProjects",
      ...projects,
      "--",
      ...patterns
    ],
    options
  );
  if (!existsSync(file)) {
    return { passed: 0, failures: [{ output }] };
  }
  const results = JSON.parse(readFileSync(file, "utf8"));
  return {
    tests: results.numTotalTests,
    passed: results.numPassedTests,
    failures: results.testResults.filter(({ status }) => status === "failed").flatMap(failuresOf)
  };
};

const cores = availableParallelism();

/** Each process that tests has 2 GB: it grows to 1.6 before Jest replaces it, and its browser takes the rest. */
const atOnce = processes =>
  `--maxWorkers=${Math.max(1, Math.min(processes, Math.floor(totalmem() / 2 ** 31)))}`;

const checks = {
  lint: {
    title: "format and lint",
    run: () =>
      check(
        runPackage("@biomejs/biome/bin/biome", [
          "check",
          "--error-on-warnings",
          "--max-diagnostics=5"
        ]),
        findUnused()
      )
  },
  types: {
    title: "types",
    run: () => check(runPackage("typescript/bin/tsc", ["--noEmit", "--pretty", "false"]))
  },
  units: {
    title: "unit and screen tests",
    run: patterns => jest("units", ["logic", "screens"], patterns, { flags: [atOnce(cores)] })
  },
  flows: {
    title: "flows in a browser",
    run: async patterns => {
      const [browser, failure] = await prepared;
      const output = failure ?? browser.failure;
      return output === undefined
        ? jest("flows", ["browser"], patterns, {
            // a core is left for the browsers
            flags: [atOnce(cores - 1)],
            env: { ...process.env, CHROMIUM_PATH: browser.path }
          })
        : { passed: 0, failures: [{ output }] };
    }
  }
};

const args = process.argv.slice(2);
const chosen = args.filter(name => name in checks);
const patterns = args.filter(name => !(name in checks));
const isChosen = name => chosen.length === 0 || chosen.includes(name);

const firstLines = (text, count) => {
  const lines = stripVTControlCharacters(text)
    .trimEnd()
    .split("\n")
    .map(line => (line.length > 160 ? `${line.slice(0, 160)}…` : line));
  return lines.slice(0, count).concat(lines.length > count ? ["…"] : []);
};

/** Fits one screen; the rest is in a file. */
const explain = ([first, ...others]) => {
  const names = others.map(({ title }) => `  ${title}`).join("\n");
  console.log(`\nFailed first: ${first.title}\n`);
  console.log(firstLines(first.output, 24).join("\n"));
  if (others.length > 0) {
    console.log(`\nFailed too:\n${firstLines(names, 8).join("\n")}`);
  }
  console.log(`\nIn full: ${relative(root, log)}`);
};

await install();
mkdirSync(reports, { recursive: true });
console.log("Checking …");
// built beside the first checks
const prepared = isChosen("flows") && Promise.all([findBrowser(console.log), buildWeb()]);

const perform = async name => {
  const { title, run } = checks[name];
  const since = performance.now();
  const { tests = 0, passed, failures } = await run(patterns);
  const failed = failures.length > 0 ? `, ${failures.length} failed` : "";
  const sign = failed ? "✗" : "✓";
  console.log(`  ${sign} ${title}: ${passed} passed${failed} (${seconds(since)})`);
  return { tests, passed, failures: failures.map(failure => ({ title, ...failure })) };
};

const names = Object.keys(checks).filter(isChosen);
const results = await Promise.all(names.filter(name => name !== "flows").map(perform));
if (isChosen("flows")) {
  // beside the others, the browsers would slow them and be slowed
  results.push(await perform("flows"));
}

const failures = results.flatMap(result => result.failures);
if (patterns.length > 0 && failures.length === 0 && results.every(({ tests }) => tests === 0)) {
  failures.push({ title: "tests", output: `No test's path holds "${patterns.join('" or "')}".` });
}
const passed = results.reduce((sum, result) => sum + result.passed, 0);
if (failures.length > 0) {
  writeFileSync(
    log,
    stripVTControlCharacters(
      failures.map(({ title, output }) => `${title}\n\n${output}`).join("\n\n")
    )
  );
  explain(failures);
}
console.log(`\n${passed} passed, ${failures.length} failed`);
process.exit(failures.length > 0 ? 1 : 0);
