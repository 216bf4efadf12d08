import { mixpanelTrack } from "@/analytics/client";
import { alert } from "@/platform/alert";
import { device } from "@/platform/device";
import { uncaughtErrors } from "@/platform/uncaughtErrors";

const record = (type: "js" | "native", error: string) =>
  mixpanelTrack("APPLICATION_ERROR", {
    TYPE: type,
    ERROR: error,
    APP_VERSION: device.readableVersion
  });

const indent = `\n${" ".repeat(8)}`;

export const errorHandler = (error: unknown, isFatal: boolean) => {
  if (!isFatal) {
    // biome-ignore lint/suspicious/noConsole: the app goes on; a developer should know
    console.log(error);
    return;
  }
  record("js", JSON.stringify(error) ?? String(error));
  const { name, message } = error instanceof Error ? error : new Error(String(error));
  alert.show(
    "Unexpected error occurred",
    `${indent}Error: Fatal: ${name} ${message}${indent}You will need to restart the app.${indent}`
  );
};

export const watchUncaughtErrors = () => {
  uncaughtErrors.onScriptError(errorHandler);
  uncaughtErrors.onNativeError(message => record("native", message));
};
