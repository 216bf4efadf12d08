/** The system's permission to show notifications; a phone that can't tell counts as one that shows none. */
import { push } from "@/platform/push";

export const checkNotificationPermissions = (): Promise<boolean> =>
  push.checkPermission().catch(() => false);

export const requestNotificationPermissions = (): Promise<boolean> =>
  push.requestPermission().catch(() => false);
