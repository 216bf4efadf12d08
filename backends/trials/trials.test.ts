import { type RunningBackend, startBackend } from "../testing";
import { walletTrial } from "./backend";

const lucaBianchi = "BNCLCU98M14F205E";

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
  expect(await ask("GET", lucaBianchi)).toEqual([200, "UNSUBSCRIBED"]);
  backend.trials.state.enrolsLater = true;
  expect(await ask("POST", lucaBianchi)).toEqual([202, ""]);
  backend.trials.state.enrolsLater = false;
  expect(await ask("POST", lucaBianchi)).toEqual([201, "SUBSCRIBED"]);
  expect(await ask("POST", lucaBianchi)).toEqual([409, undefined]);
  expect((await ask("POST", lucaBianchi, "another"))[0]).toBe(400);
  expect((await ask("GET", lucaBianchi, "test-trial-id"))[0]).toBe(404);
  expect(await ask("POST", lucaBianchi, "test-trial-id")).toEqual([201, "SUBSCRIBED"]);
  backend.trials.setState(lucaBianchi, "");
  expect((await ask("GET", lucaBianchi))[0]).toBe(404);
});
