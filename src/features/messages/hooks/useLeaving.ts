import { useEffect, useEffectEvent } from "react";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";

/** Tidies up when the screen goes, whatever takes it away: the citizen's way back, a notification, a link. */
export const useLeaving = (tidyUp: () => void): (() => void) => {
  const navigation = useZelvoNavigation();
  const tidy = useEffectEvent(tidyUp);
  useEffect(() => navigation.addListener("beforeRemove", () => tidy()), [navigation]);
  useHardwareBackButton(() => {
    navigation.goBack();
    return true;
  });
  return navigation.goBack;
};
