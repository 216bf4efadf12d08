/** What every backend stands on, and what it is made of. */
import type { Hono } from "hono";
import { createControl } from "./control";
import type { PanelSection } from "./lib/panel";
import { createState } from "./state";

/** Whatever else a backend holds is for tests: its state, and what may be done to it. */
export interface Backend {
  /** where its requests begin; without one they stand among those of the app's own backend */
  prefix?: string;
  /** a test environment stands beside the real one, under an address of its own */
  hasTestEnvironment?: boolean;
  // the routes' own variables, such as who asks, are of no concern here
  // biome-ignore lint/suspicious/noExplicitAny: hono's own type for "any variables"
  routes: Hono<any>;
  /** for the panel's faults, if it has no group there that names it */
  title?: string;
  /** its part of the panel beside the phone */
  panel?: () => PanelSection | ReadonlyArray<PanelSection>;
}

export const createGround = () => {
  const resets: Array<() => void> = [];
  /** State that begins anew with each reset, and stays the same object. */
  const remember = <T extends object>(create: () => T): T => {
    const memory = create();
    resets.push(() => {
      for (const name of Object.keys(memory)) {
        Reflect.deleteProperty(memory, name);
      }
      Object.assign(memory, create());
    });
    return memory;
  };
  const state = remember(() => createState());
  const reset = () => {
    for (const forget of resets) {
      forget();
    }
  };
  return {
    state,
    remember,
    control: {
      /** Everything as it was at the start, log and faults included. */
      reset,
      ...createControl(state)
    }
  };
};

export type Ground = ReturnType<typeof createGround>;
