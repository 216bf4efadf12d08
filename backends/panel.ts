/** The controls over HTTP: the panel beside the browser phone, what has arrived, and faults of any kind. */
import { type Context, Hono } from "hono";
import { isRecord } from "@/core/collections";
import type { Backend, Ground } from "./ground";
import { jsonBody, problem } from "./lib/http";
import { button, choice, type PanelAnswer, type PanelSection } from "./lib/panel";
import type { Fault } from "./state";

type Backends = Readonly<Record<string, Backend>>;

const faults: Readonly<Record<string, Omit<Fault, "path">>> = {
  "12 s late": { kind: "slow", delayMs: 12_000 },
  "Done, told 4 s late": { kind: "slow", delayMs: 4000, afterWork: true },
  "Done, never told": { kind: "silent", afterWork: true },
  "Error 401": { kind: "status", status: 401 },
  "Error 429": { kind: "status", status: 429, headers: { "Retry-After": "10" } },
  "Error 500": { kind: "status", status: 500 },
  Offline: { kind: "offline" }
};

const kinds = ["slow", "status", "offline", "malformed", "silent"];

const isFault = (value: unknown): value is Fault =>
  isRecord(value) && typeof value.path === "string" && kinds.includes(String(value.kind));

/** Whatever stands under the app's own addresses has no prefix of its own. */
const placesOf = (backends: Backends): Readonly<Record<string, string>> => ({
  "*": "All backends",
  "/api/*": "The app's own",
  ...Object.fromEntries(
    Object.values(backends).flatMap(({ prefix, title, panel }) => {
      const [group] = [panel?.() ?? []].flat();
      return prefix === undefined ? [] : [[`${prefix}/*`, title ?? group?.title ?? prefix]];
    })
  )
});

const faultsSection = ({ state, control, remember }: Ground, backends: Backends) => {
  const places = placesOf(backends);
  const chosen = remember(() => ({ path: "*", name: "" }));
  return (): PanelSection => ({
    title: "Faults",
    controls: [
      choice("Where", chosen.path, places, path => {
        chosen.path = path;
        state.faults = state.faults.map(fault => ({ ...fault, path }));
      }),
      button("Healthy", control.clearFaults, state.faults.length === 0),
      ...Object.entries(faults).map(([name, fault]) =>
        button(
          name,
          () => {
            chosen.name = name;
            state.faults = [{ ...fault, path: chosen.path }];
          },
          state.faults.length > 0 && chosen.name === name
        )
      )
    ]
  });
};

export const controlRoutes = (ground: Ground, backends: Backends) => {
  const { state, control } = ground;
  const own = faultsSection(ground, backends);
  const sections = () => [
    own(),
    ...Object.values(backends).flatMap(({ panel }) => panel?.() ?? [])
  ];
  const show = (c: Context, forPhone = {}) =>
    c.json({ ...forPhone, sections: sections() } satisfies PanelAnswer);

  return new Hono()
    .get("/log", c => c.json(state.log))
    .post("/faults", async c => {
      const value: unknown = await c.req.json().catch(() => undefined);
      const ordered = Array.isArray(value) ? value : [value];
      if (!ordered.every(isFault)) {
        return problem(c, 400, "Bad Request", {
          detail: `Expected a path and a kind (${kinds.join(", ")})`
        });
      }
      control.addFault(...ordered);
      return c.json({ ok: true });
    })
    .delete("/faults", c => {
      control.clearFaults();
      return c.json({ ok: true });
    })
    .post("/reset", c => {
      control.reset();
      return c.json({ ok: true });
    })
    .get("/panel", c => show(c))
    .post("/panel", async c => {
      const { title, label, value } = (await jsonBody(c)) ?? {};
      const pressed = sections()
        .find(section => section.title === title)
        ?.controls.find(candidate => candidate.label === label);
      return pressed === undefined || !("act" in pressed)
        ? problem(c, 404, "Not Found", { detail: "The panel has no such control" })
        : show(c, pressed.act(String(value)));
    });
};
