/** The pilot programmes that citizens take part in: the one that opens the wallet of documents, and one for tests. */
import { Hono } from "hono";
import { lucaBianchi, mariaRossi } from "../data/citizens";
import type { Ground } from "../ground";
import { jsonBody, problem, type Signed, signedIn } from "../lib/http";
import { button, choice, type PanelSection } from "../lib/panel";

export const walletTrial = "01HZXDORVANTR1A00000000001";
const testTrial = "test-trial-id";

/** where citizens stand of whom nothing else is known */
const trialIds = new Map<string, keyof typeof states>([
  [walletTrial, "UNSUBSCRIBED"],
  [testTrial, ""]
]);

const states = {
  "": "The citizen is unknown (404)",
  UNSUBSCRIBED: "The citizen isn't enrolled",
  SUBSCRIBED: "The citizen waits for a place",
  ACTIVE: "The citizen takes part",
  DISABLED: "The citizen is shut out"
};

const keyOf = (trialId: string, fiscalCode: string) => `${trialId} ${fiscalCode}`;

interface Subscription {
  state: keyof typeof states;
  createdAt: Date;
}

export const trials = ({ state, control, remember }: Ground) => {
  const own = remember(() => ({
    /** by trial and fiscal code */
    subscriptions: new Map<string, Subscription>(
      [mariaRossi, lucaBianchi].map(fiscalCode => [
        keyOf(walletTrial, fiscalCode),
        { state: "ACTIVE", createdAt: new Date() }
      ])
    ),
    /** an enrolment is only noted, and changes nothing yet */
    enrolsLater: false
  }));
  const find = (fiscalCode: string, trialId = walletTrial): Subscription =>
    own.subscriptions.get(keyOf(trialId, fiscalCode)) ?? {
      state: trialIds.get(trialId) ?? "",
      createdAt: new Date()
    };
  const setState = (fiscalCode: string, to: Subscription["state"], trialId = walletTrial) => {
    const subscription = { state: to, createdAt: new Date() };
    own.subscriptions.set(keyOf(trialId, fiscalCode), subscription);
    return subscription;
  };

  const routes = new Hono<Signed>()
    .get("/api/v1/trials/:trialId/subscriptions", signedIn(state), c => {
      const trialId = c.req.param("trialId");
      const subscription = find(c.get("session").fiscalCode, trialId);
      return subscription.state === ""
        ? problem(c, 404, "Not Found")
        : c.json({ trialId, ...subscription });
    })
    .post("/api/v1/trials/:trialId/subscriptions", signedIn(state), async c => {
      const trialId = c.req.param("trialId");
      const { fiscalCode } = c.get("session");
      if (!trialIds.has(trialId) || (await jsonBody(c)) === undefined) {
        return problem(c, 400, "Bad Request", { detail: "Expected a known trial and an object" });
      }
      if (!["", "UNSUBSCRIBED"].includes(find(fiscalCode, trialId).state)) {
        return problem(c, 409, "Conflict", { detail: "The citizen is already enrolled" });
      }
      return own.enrolsLater
        ? c.body(null, 202)
        : c.json({ trialId, ...setState(fiscalCode, "SUBSCRIBED", trialId) }, 201);
    });

  const panel = (): PanelSection => {
    const title = "Pilot programmes";
    const fiscalCode = control.lastCitizen()?.profile.fiscal_code;
    return fiscalCode === undefined
      ? { title, note: "Nobody has logged in.", controls: [] }
      : {
          title,
          controls: [
            choice("Of the wallet", find(fiscalCode).state, states, chosen => {
              setState(fiscalCode, chosen);
              return { restart: true };
            }),
            choice("For tests", find(fiscalCode, testTrial).state, states, chosen => {
              setState(fiscalCode, chosen, testTrial);
            }),
            button(
              "Enrolments take a while (202)",
              () => {
                own.enrolsLater = !own.enrolsLater;
              },
              own.enrolsLater
            )
          ]
        };
  };
  return { state: own, setState, routes, panel };
};
