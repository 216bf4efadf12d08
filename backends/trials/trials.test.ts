import { giuliaFerrari } from "../data/citizens";
import { type RunningBackend, startBackend } from "../testing";
import { walletTrial } from "./backend";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());

test("a citizen takes part, or enrols once", async () => {
  const ask = async (method: string, citizen?: string, trial = walletTrial) => {
    const response = await fetch(`${backend.url}/api/v1/trials/${trial}/subscriptions`, {
      method,
      headers: { authorization: `Bearer ${await backend.signIn(citizen)}` },
      body: method === "POST" ? "{}" : undefined
    });
    const text = await response.text();
    return [response.status, text && JSON.parse(text).state];
  };
  expect(await ask("GET")).toEqual([200, "ACTIVE"]);
  expect(await ask("GET", giuliaFerrari)).toEqual([200, "UNSUBSCRIBED"]);
  backend.trials.state.enrolsLater = true;
  expect(await ask("POST", giuliaFerrari)).toEqual([202, ""]);
  backend.trials.state.enrolsLater = false;
  expect(await ask("POST", giuliaFerrari)).toEqual([201, "SUBSCRIBED"]);
  expect(await ask("POST", giuliaFerrari)).toEqual([409, undefined]);
  expect((await ask("POST", giuliaFerrari, "another"))[0]).toBe(400);
  expect((await ask("GET", giuliaFerrari, "test-trial-id"))[0]).toBe(404);
  expect(await ask("POST", giuliaFerrari, "test-trial-id")).toEqual([201, "SUBSCRIBED"]);
  backend.trials.setState(giuliaFerrari, "");
  expect((await ask("GET", giuliaFerrari))[0]).toBe(404);
});
