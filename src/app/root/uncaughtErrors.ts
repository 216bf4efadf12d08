import { captureException, captureUncaught } from "@/analytics/crashReports";
import { startIsOver } from "@/analytics/startSettled";
import { trackApplicationError } from "@/app/analytics";
import { isDevEnv } from "@/app/config/environment";
import { getError } from "@/core/errors";
import { alert } from "@/platform/alert";
import { uncaughtErrors } from "@/platform/uncaughtErrors";

const indent = `\n${" ".repeat(8)}`;

/** Tells only name and message: an error's other members may hold anything. */
const track = (error: unknown) => {
  startIsOver();
  const { name, message } = getError(error);
  trackApplicationError("js", JSON.stringify({ name, message }));
  return `${name} ${message}`;
};

/** For a screen that can't be drawn: React keeps its error from all other handlers, and a page tells the citizen. */
export const reportFallenScreen = (error: unknown) => {
  captureException(error);
  track(error);
};

/** What the development server says of a source that it can't build. Once that is mended, the app goes on. */
const isOfBuild = (error: unknown) =>
  isDevEnv && error instanceof Error && "originalMessage" in error;

export const errorHandler = (error: unknown, isFatal: boolean) => {
  if (isOfBuild(error)) {
    return;
  }
  captureUncaught(error);
  if (!isFatal) {
    // biome-ignore lint/suspicious/noConsole: the app goes on; a developer should know
    console.log(error);
    return;
  }
  alert.show(
    "Unexpected error occurred",
    `${indent}Error: Fatal: ${track(error)}${indent}You will need to restart the app.${indent}`,
    [],
    { isForAnyone: true }
  );
};

export const watchUncaughtErrors = () => {
  uncaughtErrors.onScriptError(errorHandler);
  uncaughtErrors.onNativeError(message => trackApplicationError("native", message));
};
