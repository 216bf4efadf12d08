import { useEffect, useRef, useState } from "react";
import {
  type ChosenMethod,
  type ChosenPsp,
  dispatchPickPspOrConfirm,
  dispatchUpdatePspForWalletAndConfirm
} from "@/features/paymentManager/confirmation";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { useIsInFront } from "@/ui/hooks/useIsInFront";

/**
 * How a screen of a payment leads on to the next. What comes due while something lies over the screen follows
 * once that is gone; once the screen itself is left, or leads on anew, it never does.
 */
export const useHandOver = () => {
  const dispatch = useZelvoDispatch();
  const isInFront = useIsInFront();
  const [due, setDue] = useState<() => void>();
  const last = useRef<() => void>(undefined);
  useEffect(() => {
    if (due && isInFront) {
      setDue(undefined);
      due();
    }
  }, [due, isInFront]);
  useEffect(() => () => last.current?.(), []);
  const inFront = (act: () => void) => setDue(() => act);
  const callOff = () => {
    last.current?.();
    last.current = undefined;
  };
  return {
    pickPspOrConfirm: (choice: ChosenMethod) => {
      callOff();
      last.current = dispatchPickPspOrConfirm(dispatch, inFront)(choice);
    },
    updatePspAndConfirm: (choice: ChosenPsp) => {
      callOff();
      last.current = dispatchUpdatePspForWalletAndConfirm(dispatch, inFront)(choice);
    },
    callOff
  };
};
