/** How screens reach the machine that runs beneath their stack. They know it by its type only. */
import { useNavigation } from "@react-navigation/native";
import { useSelector } from "@xstate/react";
import { type Context, use, useCallback } from "react";
import type { AnyActorRef, SnapshotFrom } from "xstate";

export enum VarekTags {
  /** the backend is asked, or what comes next is decided */
  Loading = "Loading",
  /** something is being changed there */
  Upserting = "Upserting"
}

interface Tagged {
  readonly hasTag: (tag: never) => boolean;
}
const hasTag = (tag: VarekTags) => (snapshot: Tagged) => snapshot.hasTag(tag as never);
export const isLoadingSelector = hasTag(VarekTags.Loading);
export const isUpsertingSelector = hasTag(VarekTags.Upserting);

/** Each flow has one: `createContext<ActorRefFrom<typeof fooMachine> | undefined>(undefined)`. */
type FlowContext<Actor> = Context<Actor | undefined>;

/** for the flow's own stack */
export const useFlowActor = <Actor extends AnyActorRef>(context: FlowContext<Actor>): Actor => {
  const actor = use(context);
  if (actor === undefined) {
    throw new Error("The machine runs beneath its own stack only");
  }
  return actor;
};

/** What a screen sends after it was left no longer counts, such as a second press on its button. */
export const useFlowSend = <Actor extends AnyActorRef>(context: FlowContext<Actor>) => {
  const actor = useFlowActor(context);
  const navigation = useNavigation();
  return useCallback(
    (event: Parameters<Actor["send"]>[0]) => {
      if (navigation.isFocused()) {
        actor.send(event);
      }
    },
    [actor, navigation]
  );
};

export const useFlowSelector = <Actor extends AnyActorRef, T>(
  context: FlowContext<Actor>,
  select: (snapshot: SnapshotFrom<Actor>) => T
): T => useSelector<AnyActorRef, T>(useFlowActor(context), select);
