import type { EventArg, NavigationAction } from "@react-navigation/native";

/** The citizen's own way back, by header, key or swipe; machines pop and push by name. */
const BACK = ["GO_BACK", "POP"];

interface Actor {
  readonly getSnapshot: () => { readonly can: (event: { readonly type: "back" }) => boolean };
  readonly send: (event: { readonly type: "back" }) => void;
}

/**
 * For a stack whose screens a machine shows: the way back is one "back" to the machine, and the screen stays until
 * that leads elsewhere. Where the machine has no step back, the stack's first screen closes it.
 */
export const backThrough =
  (actor: Actor) =>
  ({ navigation }: { navigation: { getState: () => { readonly index: number } } }) => ({
    beforeRemove: (
      event: EventArg<"beforeRemove", true, { readonly action: NavigationAction }>
    ) => {
      if (!BACK.includes(event.data.action.type)) {
        return;
      }
      const hasStepBack = actor.getSnapshot().can({ type: "back" });
      if (hasStepBack || navigation.getState().index > 0) {
        event.preventDefault();
      }
      if (hasStepBack) {
        // the navigators are still at the press
        queueMicrotask(() => actor.send({ type: "back" }));
      }
    }
  });
