import {
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
  selectionAsync
} from "expo-haptics";
import { Vibration } from "react-native";
import type { Haptics } from "@/platform/types";

const PLAYERS: Record<Parameters<Haptics["trigger"]>[0], () => Promise<void>> = {
  selection: selectionAsync,
  impactLight: () => impactAsync(ImpactFeedbackStyle.Light),
  impactMedium: () => impactAsync(ImpactFeedbackStyle.Medium),
  impactHeavy: () => impactAsync(ImpactFeedbackStyle.Heavy),
  rigid: () => impactAsync(ImpactFeedbackStyle.Rigid),
  soft: () => impactAsync(ImpactFeedbackStyle.Soft),
  notificationSuccess: () => notificationAsync(NotificationFeedbackType.Success),
  notificationWarning: () => notificationAsync(NotificationFeedbackType.Warning),
  notificationError: () => notificationAsync(NotificationFeedbackType.Error)
};

export const haptics: Haptics = {
  // a phone without a motor says so by a failure that concerns nobody
  trigger: kind => void PLAYERS[kind]().catch(() => undefined),
  vibrate: ms => Vibration.vibrate(ms)
};
