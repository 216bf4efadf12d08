// biome-ignore lint/correctness/useReactNativePlatformComponents: only Android asks by these names, and iOS answers "denied"
import { type Permission, PermissionsAndroid } from "react-native";
import type { Permissions } from "@/platform/types";

// the names that the app asks for are the platform's own
const toPermission = (name: string) => name as Permission;

export const permissions: Permissions = {
  check: name => PermissionsAndroid.check(toPermission(name)),
  request: (name, rationale) => PermissionsAndroid.request(toPermission(name), rationale)
};
