import { useState } from "react";
import type { SpidIdp } from "@/api/content/idps";
import { idpsRemoteValueSelector } from "@/app/content/store/content";
import { idps as builtInIdps } from "@/app/content/store/idps";
import { isDeepEqual } from "@/core/equality";
import { isReady } from "@/core/remoteValue";
import { useZelvoSelector } from "@/ui/hooks/store";
import { randomOrderIdps } from "./IdpsGrid";

/** Who is on the screen keeps the place: in a list that moves, the finger meets another provider. */
const renewOrder = (order: ReadonlyArray<SpidIdp>, source: ReadonlyArray<SpidIdp>) => {
  const known = order.flatMap(({ id }) => source.find(idp => idp.id === id) ?? []);
  return [...known, ...randomOrderIdps(source.filter(idp => !known.includes(idp)))];
};

/** The built-in ones have no marks: those that come meanwhile bring them. */
export const useShuffledIdps = () => {
  const remote = useZelvoSelector(idpsRemoteValueSelector);
  const source = isReady(remote) ? remote.value.items : undefined;
  const [shown, setShown] = useState(() => {
    const first = source ?? builtInIdps;
    return { source: first, order: randomOrderIdps(first) };
  });
  if (source && !isDeepEqual(source, shown.source)) {
    setShown({ source, order: renewOrder(shown.order, source) });
  }
  return shown.order;
};
