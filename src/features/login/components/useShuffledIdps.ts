import { useState } from "react";
import type { SpidIdp } from "@/api/content/idps";
import { idpsRemoteValueSelector } from "@/app/content/store/content";
import { idps as builtInIdps } from "@/app/content/store/idps";
import { isDeepEqual } from "@/core/equality";
import { isReady } from "@/core/remoteValue";
import { useZelvoSelector } from "@/ui/hooks/store";
import { randomOrderIdps } from "./IdpsGrid";

/** Providers on the screen keep their places: if the list moved, a press would meet another one. */
const renewOrder = (order: ReadonlyArray<SpidIdp>, source: ReadonlyArray<SpidIdp>) => {
  const known = order.flatMap(({ id }) => source.find(idp => idp.id === id) ?? []);
  return [...known, ...randomOrderIdps(source.filter(idp => !known.includes(idp)))];
};

/** Begins with the built-in providers, which have no logos, until the loaded ones are there. */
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
