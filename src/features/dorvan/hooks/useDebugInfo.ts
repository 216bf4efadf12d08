import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { isDebugModeEnabledSelector } from "@/app/store/debug";
import { type DebugData, resetDebugData, setDebugData } from "@/app/store/debugActions";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

/** What a developer sees of the screen, while it is in front. */
export const useDebugInfo = (data: DebugData) => {
  const dispatch = useZelvoDispatch();
  const isDebugging = useZelvoSelector(isDebugModeEnabledSelector);
  useFocusEffect(
    useCallback(() => {
      if (!isDebugging) {
        return undefined;
      }
      dispatch(setDebugData(data));
      return () => {
        dispatch(resetDebugData(Object.keys(data)));
      };
    }, [dispatch, isDebugging, data])
  );
};
