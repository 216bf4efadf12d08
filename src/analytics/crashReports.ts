/** Crash reports to the outside service. Without an address in the configuration nothing is loaded or sent. */
import { sentryDsn } from "@/app/config";
import { isDevEnv } from "@/app/config/environment";
import { startSettled } from "./startSettled";
import { withoutQuery } from "./urls";

const MAX_VALUE_LENGTH = 3000;
const SAMPLE_RATE = 0.3;
const MAX_EARLY_ERRORS = 20;

type Library = typeof import("@sentry/react-native");
type NavigationIntegration = ReturnType<Library["reactNavigationIntegration"]>;

/** No report says whose phone it came from. */
export const removeUserFromEvent = <Event extends { user?: unknown }>(event: Event): Event => {
  if (!event.user) {
    return event;
  }
  const anonymous = { ...event };
  delete anonymous.user;
  return anonymous;
};

const URL_FIELDS = ["url", "http.url", "from", "to"];
const QUERY_FIELDS = ["http.query", "http.fragment"];

/** Visited and requested addresses are told without their query, which may hold a token. */
export const removeQueries = <Data extends Record<string, unknown>>(data: Data): Data =>
  // the values that change stay texts
  Object.fromEntries(
    Object.entries(data)
      .filter(([field]) => !QUERY_FIELDS.includes(field))
      .map(([field, value]) => [
        field,
        URL_FIELDS.includes(field) && typeof value === "string" ? withoutQuery(value) : value
      ])
  ) as Data;

/**
 * A browser's presses name the element by what a screen reader says of it, such as a fiscal code; the console
 * may hold all that the phone stores.
 */
export const cleanBreadcrumb = <
  Crumb extends { category?: string; data?: Record<string, unknown> }
>(
  crumb: Crumb
): Crumb | null => {
  if (crumb.category?.startsWith("ui.") || crumb.category === "console") {
    return null;
  }
  return crumb.data ? { ...crumb, data: removeQueries(crumb.data) } : crumb;
};

let navigation: NavigationIntegration | undefined;
let container: unknown;

/** Measures how long screens take to show. Takes the navigation container whenever it is ready. */
export const routingInstrumentation = {
  registerNavigationContainer: (reference: unknown) => {
    container = reference;
    navigation?.registerNavigationContainer(reference);
  }
};

let reporter: Library | undefined;
const early: unknown[] = [];

/** An error that nobody caught. Once the library is there it hears of them by itself. */
export const captureUncaught = (error: unknown): void => {
  if (!reporter && sentryDsn && early.length < MAX_EARLY_ERRORS) {
    early.push(error);
  }
};

/** What went wrong where the citizen needn't know of it. Errors that come before the library wait for it. */
export const captureException = (error: unknown): void => {
  if (isDevEnv) {
    // biome-ignore lint/suspicious/noConsole: a developer sees it at once
    console.error(error);
  }
  if (reporter) {
    reporter.captureException(error);
  } else {
    captureUncaught(error);
  }
};

const start = async (dsn: string) => {
  await startSettled();
  const library = await import("@sentry/react-native");
  navigation = library.reactNavigationIntegration({ enableTimeToInitialDisplay: true });
  library.setUser(null);
  library.init({
    dsn,
    enabled: true,
    integrations: [navigation],
    beforeSend: removeUserFromEvent,
    beforeSendTransaction: event => ({
      ...removeUserFromEvent(event),
      spans: event.spans?.map(span => ({ ...span, data: removeQueries(span.data) }))
    }),
    beforeBreadcrumb: cleanBreadcrumb,
    maxValueLength: MAX_VALUE_LENGTH,
    sampleRate: SAMPLE_RATE,
    tracesSampleRate: SAMPLE_RATE
  });
  if (container) {
    navigation.registerNavigationContainer(container);
  }
  reporter = library;
  for (const error of early.splice(0)) {
    library.captureException(error);
  }
};

let started: Promise<void> | undefined;

/** Call it once the app's root is loaded. Never fails, and makes the start wait for nothing. */
export const startCrashReports = (): Promise<void> => {
  if (sentryDsn) {
    started ??= start(sentryDsn).catch(() => undefined);
  }
  return started ?? Promise.resolve();
};
