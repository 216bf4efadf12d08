import { useFocusEffect } from "@react-navigation/native";
import type { Action } from "@reduxjs/toolkit";
import { useCallback } from "react";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import { useZelvoStore } from "./store";

/** Asks again for what couldn't be loaded when the citizen comes back to where it is missing. */
export const useReloadOfFailed = (
  selector: (state: GlobalState) => pot.Pot<unknown, unknown>,
  request: () => Action
) => {
  const { dispatch, getState } = useZelvoStore();
  useFocusEffect(
    useCallback(() => {
      if (pot.isError(selector(getState()))) {
        dispatch(request());
      }
    }, [dispatch, getState, selector, request])
  );
};
