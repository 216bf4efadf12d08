/** `npm start`: what a newcomer types first. */
import { type ChildProcess, spawn } from "node:child_process";
import { once } from "node:events";
import { join } from "node:path";
import { createInterface } from "node:readline";
import { openPhone } from "./phone";

let child: ChildProcess | undefined;
afterEach(() => child?.kill());

const start = async (port: string) => {
  const script = join(__dirname, "../../scripts/start.mjs");
  const started = spawn(process.execPath, [script, "--port", port]);
  child = started;
  for await (const line of createInterface({ input: started.stdout })) {
    const url = /http:\S+/.exec(line)?.[0];
    if (url) {
      return { started, url };
    }
  }
  throw new Error("It ended without an address.");
};

it("takes the next free port, and leaves nothing behind", async () => {
  const phone = await openPhone();
  const busy = new URL(phone.backend.url).port;
  const { started, url } = await start(busy);
  expect(Number(new URL(url).port)).toBeGreaterThan(Number(busy));
  expect(await (await fetch(`${url}/config.js`)).text()).toContain(`"API_URL_PREFIX": "${url}"`);

  started.kill("SIGINT");
  // Windows has no signals, and ends it at once
  const end = process.platform === "win32" ? [null, "SIGINT"] : [0, null];
  expect(await once(started, "exit")).toEqual(end);
  await expect(fetch(url)).rejects.toThrow();
  await phone.close();
});

it("shows the app", async () => {
  const phone = await openPhone();
  await phone.sees(/./);
  await phone.close();
});
