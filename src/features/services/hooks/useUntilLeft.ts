import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useState } from "react";

/**
 * Ends what a screen has running when it is left, by header, key or swipe: at once, not when it has slid away,
 * for the next screen may be asking by then. What it showed stays on it until then.
 */
export const useUntilLeft = <Shown>(shown: Shown, end?: () => void): Shown => {
  const navigation = useNavigation();
  const [last, setLast] = useState<{ readonly shown: Shown }>();
  const onLeave = useEffectEvent(() => {
    setLast({ shown });
    end?.();
  });
  useEffect(() => navigation.addListener("beforeRemove", () => onLeave()), [navigation]);
  return last ? last.shown : shown;
};
