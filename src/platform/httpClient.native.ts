import { fetch } from "expo/fetch";
import { createHttpClient, splitCookies } from "@/platform/cookieClient";
import { UNSTORED } from "@/platform/http.native";
import { siteAt } from "@/platform/sites.native";

export const httpClient = createHttpClient(async ({ url, method, headers, body }, signal) => {
  const { address, host } = siteAt(url);
  const response = await fetch(address, {
    method,
    body,
    signal,
    redirect: "manual",
    // neither sends nor keeps the cookies that the phone's web views share
    credentials: "omit",
    headers: {
      ...headers,
      ...Object.fromEntries([UNSTORED]),
      ...(host !== undefined && { "X-Forwarded-Host": host }),
      ...(body !== undefined && { "Content-Type": "application/x-www-form-urlencoded" })
    }
  });
  return {
    status: response.status,
    headers: Object.fromEntries(response.headers),
    cookies: splitCookies(response.headers.get("set-cookie") ?? ""),
    text: await response.text()
  };
});
