import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { type Source, sourceHidden, sourceShown } from "@/app/store/sources";
import { useZelvoDispatch } from "./store";

/**
 * Says that the screen shows this source: it is asked for when nothing is known yet, and again whenever the
 * citizen comes back and it may have changed. One that depends on a parameter needs `useMemo`.
 */
export const useSource = (source: Source) => {
  const dispatch = useZelvoDispatch();
  useFocusEffect(
    useCallback(() => {
      dispatch(sourceShown(source));
      return () => {
        dispatch(sourceHidden(source));
      };
    }, [dispatch, source])
  );
};
