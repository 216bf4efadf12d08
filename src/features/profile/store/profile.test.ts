import type { InitializedProfile } from "@/api/backend/profile";
import { holdsUpdate } from "./profile";
import type { ProfileUpdate } from "./profileActions";

it.each([
  ["an empty record that is left out", {}, { blocked_inbox_or_channels: {} }, true],
  ["a record that is left out", {}, { blocked_inbox_or_channels: { service: ["EMAIL"] } }, false],
  ["an address in other letters", { email: "ada@a.it" }, { email: "Ada@a.it" }, true],
  ["another address", { email: "ada@a.it" }, { email: "ada@b.it" }, false],
  ["what only the login says", { has_profile: false, email: "a@a.it" }, { email: "a@a.it" }, false]
])("%s", (_, held, update, isHeld) => {
  const profile = { has_profile: true, ...held } as InitializedProfile;
  expect(holdsUpdate(profile, update as ProfileUpdate)).toBe(isHeld);
});
