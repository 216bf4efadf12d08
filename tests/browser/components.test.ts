/** The components as developers see them: `npm run dev`, then `?components`. */
import { type ChildProcess, spawn } from "node:child_process";
import { createInterface } from "node:readline";
import { type Browser, chromium, type Page } from "playwright-core";
import { type ZelvoColor, ZelvoColors } from "@/design/colors";
import { violations } from "./axe";

// it builds what it shows, on a machine that may be busy
const patience = 300_000;
jest.setTimeout(4 * patience);

/** Texts whose very colours a page shows, or that keep theirs on every ground. */
const shownPairs: Readonly<
  Record<string, ReadonlyArray<readonly [text: ZelvoColor, ground?: ZelvoColor]>>
> = {
  // each colour bears its own code
  Colors: [["white"]],
  Typography: [
    ["grey-650", "black"],
    ["grey-700", "black"],
    ["blueZelvo-500", "black"],
    ["bluegrey", "black"],
    ["red", "black"]
  ],
  Layout: [["grey-450", "grey-700"]],
  Pictograms: [["white", "success-500"]],
  Buttons: [["greyLight", "blue"]],
  "Legacy Typography": [
    ["bluegreyLight", "white"],
    ["bluegreyDark", "black"],
    ["bluegrey", "black"],
    ["red", "black"]
  ]
};

const isShown = (violation: string, name: string) =>
  shownPairs[name]?.some(([text, ground]) =>
    violation.includes(
      `: ${ZelvoColors[text]} on ${ground ? ZelvoColors[ground] : ""}`.toLowerCase()
    )
  );

let server: ChildProcess | undefined;
let browser: Browser | undefined;
afterAll(async () => {
  server?.kill();
  await browser?.close();
});

const startDevelopment = () =>
  new Promise<string>((resolve, reject) => {
    server = spawn(process.execPath, ["scripts/start.mjs", "--dev", "--port", "4400"], {
      stdio: ["ignore", "pipe", "inherit"],
      // by these it would take itself for a test
      env: { ...process.env, NODE_ENV: "development", JEST_WORKER_ID: undefined }
    });
    server.once("exit", code => reject(new Error(`The server ended with ${code}.`)));
    if (server.stdout) {
      createInterface({ input: server.stdout }).on("line", line => {
        const [address] = /http:\/\/localhost:\d+/.exec(line) ?? [];
        if (address && line.includes("Waiting on")) {
          resolve(address);
        }
      });
    }
  });

const countWhenIdle = () =>
  new Promise<number>(resolve =>
    requestIdleCallback(() => resolve(document.querySelectorAll("*").length))
  );

/** Long pages are drawn in parts. */
const drawn = async (page: Page) => {
  let before: number;
  let elements = 0;
  do {
    before = elements;
    elements = await page.evaluate(countWhenIdle);
  } while (elements !== before);
};

/** Each has a core for itself. */
const BROWSER_PAGES = 4;

it("can all be read, in both looks and both themes", async () => {
  const address = await startDevelopment();
  const launched = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });
  browser = launched;
  const errors: Array<string> = [];
  const open = async () => {
    const page = await launched.newPage({
      viewport: { width: 1560, height: 5000 },
      // colours are measured where they come to rest
      reducedMotion: "reduce"
    });
    page.setDefaultTimeout(patience);
    page.on("pageerror", error => errors.push(error.stack ?? error.message));
    await page.goto(`${address}/?components`);
    await page.getByTestId("look").first().waitFor();
    return page;
  };
  const page = await open();
  const names = await page.getByRole("tablist").first().getByRole("tab").allTextContents();
  const found: Record<string, unknown> = {};
  // whoever is done takes the next
  const next = names.values();
  const check = async (shown: Page) => {
    for (const name of next) {
      await shown.getByRole("tab", { name, exact: true }).first().click();
      await drawn(shown);
      found[name] = (await violations(shown)).filter(violation => !isShown(violation, name));
    }
  };
  const others = Array.from({ length: BROWSER_PAGES - 1 }, async () => check(await open()));
  await Promise.all([check(page), ...others]);
  // pages inside the page have the app's font, as messages do
  await page.getByRole("tab", { name: "Other formatted text" }).click();
  await page.frameLocator("iframe").first().getByText("Come pagare").waitFor();
  const faces = page
    .frames()
    .slice(1)
    .map(frame =>
      frame.evaluate(() =>
        document.fonts.load('16px "Titillium SansPro"').then(({ length }) => length)
      )
    );
  expect(await Promise.all(faces)).toContain(1);
  expect(found).toEqual(Object.fromEntries(names.map(name => [name, []])));
  expect(errors).toEqual([]);
});
