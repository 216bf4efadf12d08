import { useState } from "react";
import { isStartupLoaded } from "@/app/store/startup";
import { StartupStatusEnum } from "@/app/store/startupActions";
import { useZelvoSelector } from "@/ui/hooks/store";

/** Until the citizen is in for the first time: later starts go on behind what they do. */
export const useIsVeiled = () => {
  const status = useZelvoSelector(isStartupLoaded);
  const [wasOpen, setWasOpen] = useState(false);
  if (status === StartupStatusEnum.AUTHENTICATED && !wasOpen) {
    setWasOpen(true);
  }
  return status === StartupStatusEnum.ONBOARDING && !wasOpen;
};
