import { fetch } from "expo/fetch";
import { createHttpClient, splitCookies } from "@/platform/cookieClient";

export const httpClient = createHttpClient(async ({ url, method, headers, body }, signal) => {
  const response = await fetch(url, {
    method,
    body,
    signal,
    redirect: "manual",
    // neither sends nor keeps the cookies that the phone's web views share
    credentials: "omit",
    headers: {
      ...headers,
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
