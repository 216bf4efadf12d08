import { useEffect, useRef } from "react";
import {
  type ChosenMethod,
  type ChosenPsp,
  dispatchPickPspOrConfirm,
  dispatchUpdatePspForWalletAndConfirm
} from "@/features/paymentManager/confirmation";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { useOnceInFront } from "@/ui/hooks/useWhenInFront";

/**
 * How a screen of a payment leads on to the next. What comes due while something lies over the screen follows
 * once that is gone; once the screen itself is left, or leads on anew, it never does.
 */
export const useHandOver = () => {
  const dispatch = useZelvoDispatch();
  const onceInFront = useOnceInFront();
  const last = useRef<() => void>(undefined);
  useEffect(() => () => last.current?.(), []);
  const callOff = () => {
    last.current?.();
    last.current = undefined;
  };
  return {
    pickPspOrConfirm: (choice: ChosenMethod) => {
      callOff();
      last.current = dispatchPickPspOrConfirm(dispatch, onceInFront)(choice);
    },
    updatePspAndConfirm: (choice: ChosenPsp) => {
      callOff();
      last.current = dispatchUpdatePspForWalletAndConfirm(dispatch, onceInFront)(choice);
    },
    callOff
  };
};
