/**
 * Runs every `*.bench.ts` beside this file. Each exports a `bench`: what the app does, and what it is
 * measured against in the same run, so that the figures mean the same on every machine.
 */
import { readdirSync } from "node:fs";
import { join } from "node:path";
import { pathToFileURL } from "node:url";

export interface Bench {
  readonly title: string;
  /** how many times the reference the app may need */
  readonly atMost?: number;
  readonly unit: "ms" | "KB" | "modules";
  readonly rounds: number;
  /** gets ready what is measured */
  open(): Sides | Promise<Sides>;
}

/** Each gives a figure, called in turns, once a round. */
export interface Sides {
  app(): number | Promise<number>;
  reference(): number | Promise<number>;
  close?(): Promise<void>;
}

/** Below it a clock's own steps and a single pause of the machine count for more than the work. */
const LEAST_MS = 1;

/** Milliseconds that so many calls take; they are repeated until that means something. */
export const timeOf = (times: number, work: () => unknown) => {
  const since = performance.now();
  let elapsed = 0;
  let runs = 0;
  while (elapsed < LEAST_MS) {
    for (let i = 0; i < times; i++) {
      work();
    }
    runs += 1;
    elapsed = performance.now() - since;
  }
  return elapsed / runs;
};

const median = (values: Array<number>) =>
  values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

const measure = async ({ title, atMost, unit, rounds, open }: Bench) => {
  const { app, reference, close } = await open();
  const figures: [Array<number>, Array<number>] = [[], []];
  // the first round only warms up
  for (let round = 0; round <= rounds; round++) {
    const pair = [await app(), await reference()] as const;
    if (round > 0) {
      figures[0].push(pair[0]);
      figures[1].push(pair[1]);
    }
  }
  await close?.();
  const [ours, theirs] = [median(figures[0]), median(figures[1])];
  const ratio = ours / theirs;
  const isTooMuch = atMost !== undefined && !(ratio <= atMost);
  const limit = atMost === undefined ? "" : `, ${isTooMuch ? "over" : "within"} ${atMost}`;
  const amounts = [ours, theirs].map(value => `${value.toFixed(value < 10 ? 2 : 0)} ${unit}`);
  console.log(
    `${isTooMuch ? "✗" : "✓"} ${title}: ${ratio.toFixed(2)} times (${amounts.join(" to ")}${limit})`
  );
  return isTooMuch;
};

const main = async () => {
  const [pattern = ""] = process.argv.slice(2);
  const files = readdirSync(__dirname).filter(
    name => name.endsWith(".bench.ts") && name.includes(pattern)
  );
  for (const file of files) {
    const { bench }: { bench: Bench } = await import(pathToFileURL(join(__dirname, file)).href);
    if (await measure(bench)) {
      process.exitCode = 1;
    }
  }
};

void main();
