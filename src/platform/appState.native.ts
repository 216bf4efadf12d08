import { AppState, type AppStateStatus as SystemStatus } from "react-native";
import type { AppStateService, AppStateStatus } from "@/platform/types";

// a system that can't tell yet is starting the app
const known = (status: SystemStatus): AppStateStatus =>
  status === "background" || status === "inactive" ? status : "active";

export const appState: AppStateService = {
  current: () => known(AppState.currentState),
  onChange: listener => {
    const subscription = AppState.addEventListener("change", status => listener(known(status)));
    return () => subscription.remove();
  }
};
