import { section } from "@/platform/simulated/phone";
import type { PermissionStatus, Permissions } from "@/platform/types";

/** `answer` is what the citizen says when asked; a final answer is not asked for again. */
export const permissionState = section<{
  readonly answer: PermissionStatus;
  readonly given: Readonly<Record<string, PermissionStatus>>;
}>("permissions", { answer: "granted", given: {} });

export const permissions: Permissions = {
  check: async name => permissionState.get().given[name] === "granted",
  request: async name => {
    const { answer, given } = permissionState.get();
    const known = given[name];
    if (known === "granted" || known === "never_ask_again") {
      return known;
    }
    permissionState.set({ answer, given: { ...given, [name]: answer } });
    return answer;
  }
};
