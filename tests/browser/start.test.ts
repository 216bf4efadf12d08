/** `npm start`: what a newcomer types first. */
import { type ChildProcess, spawn } from "node:child_process";
import { once } from "node:events";
import { join } from "node:path";
import { createInterface } from "node:readline";
import { openPhone } from "./phone";

const start = async (port: string): Promise<{ child: ChildProcess; url: string }> => {
  const script = join(__dirname, "../../scripts/start.mjs");
  const child = spawn(process.execPath, [script, "--port", port]);
  for await (const line of createInterface({ input: child.stdout })) {
    const url = /http:\S+/.exec(line)?.[0];
    if (url) {
      return { child, url };
    }
  }
  throw new Error("It ended without an address.");
};

it("takes the next free port, and leaves nothing behind", async () => {
  const phone = await openPhone();
  const busy = new URL(phone.backend.url).port;
  const { child, url } = await start(busy);
  expect(Number(new URL(url).port)).toBeGreaterThan(Number(busy));
  expect(await (await fetch(`${url}/config.js`)).text()).toContain(`"API_URL_PREFIX": "${url}"`);

  child.kill("SIGINT");
  expect(await once(child, "exit")).toEqual([0, null]);
  await expect(fetch(url)).rejects.toThrow();
  await phone.close();
});

it("shows the app", async () => {
  const phone = await openPhone();
  await phone.sees(/./);
  await phone.close();
});
