import { useEffect } from "react";
import { kestoClearStateRequest } from "@/features/kesto/store/kestoActions";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { isWayBack } from "@/navigation/service/screens";
import { useZelvoDispatch } from "@/ui/hooks/store";

/** Who goes back from the first page of a signing has left it: nothing that they do next is about it. */
export const useForgottenOnWayBack = (isFirst: boolean) => {
  const navigation = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  useEffect(
    () =>
      navigation.addListener("beforeRemove", ({ data }) => {
        if (isFirst && isWayBack(data.action)) {
          dispatch(kestoClearStateRequest());
        }
      }),
    [navigation, dispatch, isFirst]
  );
};
