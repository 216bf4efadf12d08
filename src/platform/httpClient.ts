import { createHttpClient } from "@/platform/cookieClient";
import { onReset } from "@/platform/simulated/phone";
import { loadOnce } from "@/platform/simulated/webClient";

export const httpClient = createHttpClient(loadOnce);

onReset(() => {
  httpClient.cancelAll();
  httpClient.clearCookies();
});
