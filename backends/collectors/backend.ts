/** Where the app's analytics and crash reports arrive. */
import { type Context, Hono } from "hono";
import { isRecord } from "@/core/collections";
import type { Ground } from "../ground";

interface AnalyticsEvent {
  event: string;
  properties: Readonly<Record<string, unknown>>;
}

/** The records of a form's field `data`, which holds one or a list of them, as JSON or as Base64 of it. */
const records = async (c: Context) => {
  const data = new URLSearchParams(await c.req.text()).get("data") ?? "";
  const text = /^\s*[[{]/.test(data) ? data : Buffer.from(data, "base64").toString("utf8");
  const parsed: unknown = JSON.parse(text);
  return (Array.isArray(parsed) ? parsed : [parsed]).filter(isRecord);
};

export const collectors = ({ remember }: Ground) => {
  const state = remember(() => ({
    events: [] as AnalyticsEvent[],
    /** changes of the analytics' profile of the user */
    people: [] as Readonly<Record<string, unknown>>[],
    crashes: [] as unknown[]
  }));
  const collect = async (c: Context, keep: (record: Readonly<Record<string, unknown>>) => void) => {
    const list = await records(c).catch(() => undefined);
    list?.forEach(keep);
    return list === undefined ? c.json(0, 400) : c.json(1);
  };
  const track = (c: Context) =>
    collect(c, ({ event, properties }) =>
      state.events.push({
        event: String(event),
        properties: isRecord(properties) ? properties : {}
      })
    );
  const engage = (c: Context) => collect(c, record => state.people.push(record));

  const routes = new Hono()
    .post("/track", track)
    .post("/track/", track)
    .post("/engage", engage)
    .post("/engage/", engage)
    .post("/api/:project{[0-9]+}/envelope/", async c => {
      const lines = (await c.req.text()).split("\n").filter(line => line !== "");
      const parsed = lines.flatMap((line): unknown[] => {
        try {
          return [JSON.parse(line)];
        } catch {
          return [];
        }
      });
      // the other reports tell how long a screen took to show
      if (parsed.some(line => isRecord(line) && line.type === "event")) {
        state.crashes.push(parsed);
      }
      return c.json({});
    });
  return {
    prefix: "/collectors",
    state,
    routes,
    panel: () => ({
      title: "Analytics and crash reports",
      note: `Events: ${state.events.length} (the last: ${state.events.at(-1)?.event ?? "none"}). Errors: ${state.crashes.length}.`,
      controls: []
    })
  };
};
