/** Crash reports to the outside service. Without an address in the configuration nothing is loaded or sent. */
import { sentryDsn } from "@/app/config";
import { isDevEnv } from "@/app/config/environment";
import { startSettled } from "./startSettled";
import { withoutQuery } from "./urls";

const MAX_VALUE_LENGTH = 3000;
const SAMPLE_RATE = 0.3;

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

const URL_FIELDS = ["url", "from", "to"];

/** Addresses that the app visited before a crash are told without their query, which may hold a token. */
export const removeQueriesFromBreadcrumb = <Crumb extends { data?: Record<string, unknown> }>(
  crumb: Crumb
): Crumb => {
  const data = { ...crumb.data };
  for (const field of URL_FIELDS) {
    const url = data[field];
    if (typeof url === "string") {
      data[field] = withoutQuery(url);
    }
  }
  return crumb.data ? { ...crumb, data } : crumb;
};

let service: Library | undefined;
let navigation: NavigationIntegration | undefined;
let container: unknown;

/** Measures how long screens take to show. Takes the navigation container whenever it is ready. */
export const routingInstrumentation = {
  registerNavigationContainer: (reference: unknown) => {
    container = reference;
    navigation?.registerNavigationContainer(reference);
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
    beforeSendTransaction: removeUserFromEvent,
    beforeBreadcrumb: removeQueriesFromBreadcrumb,
    maxValueLength: MAX_VALUE_LENGTH,
    sampleRate: SAMPLE_RATE,
    tracesSampleRate: SAMPLE_RATE
  });
  service = library;
  if (container) {
    navigation.registerNavigationContainer(container);
  }
};

/** What went wrong where the citizen needn't know of it. */
export const captureException = (error: unknown): void => {
  if (isDevEnv) {
  }
  service?.captureException(error);
};

let started: Promise<void> | undefined;

/** Call it once the app's root is loaded. Never fails, and makes the start wait for nothing. */
export const startCrashReports = (): Promise<void> => {
  if (sentryDsn) {
    started ??= start(sentryDsn).catch(() => undefined);
  }
  return started ?? Promise.resolve();
};
