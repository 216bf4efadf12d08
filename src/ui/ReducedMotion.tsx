/** Whether the phone's owner wants nothing to move, also once that changes. */
import { createContext, type PropsWithChildren, useContext, useEffect, useState } from "react";
import {
  ReducedMotionConfig,
  ReduceMotion,
  useReducedMotion as useReducedAtStart
} from "react-native-reanimated";
import { reducedMotion } from "@/platform/reducedMotion";

const ReducedMotion = createContext(false);

export const useReducedMotion = () => useContext(ReducedMotion);

/** Around all that may move. */
export const ReducedMotionGround = ({ children }: PropsWithChildren) => {
  // the library itself only knows the setting as it was when the app's script began
  const wasReduced = useReducedAtStart();
  const [isReduced, setReduced] = useState(wasReduced);
  useEffect(() => reducedMotion.onChange(setReduced), []);
  return (
    <ReducedMotion value={isReduced}>
      {isReduced !== wasReduced && (
        <ReducedMotionConfig mode={isReduced ? ReduceMotion.Always : ReduceMotion.Never} />
      )}
      {children}
    </ReducedMotion>
  );
};
