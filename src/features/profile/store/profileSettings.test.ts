/*
 * Puts the notification permission and the banner flag into a store built with the app's root
 * reducer, then checks which banner the selector picks.
 */
import { configureStore } from "@reduxjs/toolkit";
import { rootReducer } from "@/app/root/reducer";
import { updateSystemNotificationsEnabled } from "@/features/notifications/store/notificationsActions";
import { profileBannerToShowSelector, setShowProfileBanner } from "./profileSettings";

// The first two rows differ only in the flag and expect the same banner, because a missing
// permission outranks it.
it.each([
  [false, true, "NOTIFICATIONS"],
  [false, false, "NOTIFICATIONS"],
  [true, true, "PROFILE_BANNER"],
  [true, false, undefined]
])("notifications allowed: %s, fiscal code's banner open: %s → %s", (isAllowed, isOpen, banner) => {
  const store = configureStore({ reducer: rootReducer });
  store.dispatch(updateSystemNotificationsEnabled(isAllowed));
  store.dispatch(setShowProfileBanner(isOpen));
  expect(profileBannerToShowSelector(store.getState())).toBe(banner);
});
