import { openAuthSessionAsync } from "expo-web-browser";
import { httpFetch } from "@/platform/http";
import type { LoginError, LoginSession } from "@/platform/types";

const loginError = (message: string, userInfo: LoginError["userInfo"]): LoginError =>
  Object.assign(new Error(message), { userInfo });

export const loginSession: LoginSession = {
  open: async (url, callbackScheme) => {
    const result = await openAuthSessionAsync(url, `${callbackScheme}://`);
    if (result.type !== "success") {
      throw loginError("The citizen closed the browser", { error: "NativeAuthSessionClosed" });
    }
    return result.url;
  },
  getRedirects: async (url, headers, untilQueryKey) => {
    // React Native follows redirects itself and tells only where they ended
    const { status, statusText, url: last } = await httpFetch(url, { headers });
    if (!new URL(last).searchParams.has(untilQueryKey)) {
      throw loginError("No redirect leads to the identity provider", {
        statusCode: status,
        error: statusText,
        url: last
      });
    }
    return [last];
  },
  // no general library hands a login over to the card's app
  isCieIdAvailable: () => false,
  openCieIdApp: (_url, callback) => callback({ id: "ERROR", code: "NOT_SUPPORTED" }),
  clearCookies: async () => undefined
};
