/** The components as developers see them: `npm run dev`, then `?components`. */
import { type ChildProcess, spawn } from "node:child_process";
import { createInterface } from "node:readline";
import { type Browser, chromium } from "playwright-core";
import { violations } from "./axe";

// it builds what it shows, on a machine that may be busy
const patience = 120_000;
jest.setTimeout(10 * patience);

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

it("can all be read, in both looks and both themes", async () => {
  const address = await startDevelopment();
  browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });
  const page = await browser.newPage({
    viewport: { width: 1560, height: 5000 },
    // colours are measured where they come to rest
    reducedMotion: "reduce"
  });
  page.setDefaultTimeout(patience);
  const errors: Array<string> = [];
  page.on("pageerror", error => errors.push(error.stack ?? error.message));
  await page.goto(`${address}/?components`);

  const families = page.getByRole("tab");
  await families.first().waitFor();
  const found: Record<string, unknown> = {};
  const names = await page.getByRole("tablist").first().getByRole("tab").allTextContents();
  for (const name of names) {
    await page.getByRole("tab", { name, exact: true }).first().click();
    await page.waitForFunction(() =>
      [...document.querySelectorAll("[data-testid=look]")].every(look => look.children.length > 1)
    );
    // some draw their ground once they know their size
    await page.evaluate(() => new Promise(resolve => requestIdleCallback(resolve)));
    found[name] = await violations(page);
  }
  // pages inside the page have the app's font, as messages do
  await page.getByRole("tab", { name: "Formatted text" }).click();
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
