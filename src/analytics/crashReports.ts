/** Crash reports to the outside service. Without an address in the configuration nothing is loaded or sent. */
import { sentryDsn } from "@/app/config";
import { isDevEnv } from "@/app/config/environment";
import { isRecord } from "@/core/collections";
import { startSettled } from "./startSettled";
import { withoutRecordsIn } from "./urls";

const MAX_VALUE_LENGTH = 3000;
const SAMPLE_RATE = 0.3;
const MAX_EARLY_ERRORS = 20;

type Library = typeof import("@sentry/react-native");
type NavigationIntegration = ReturnType<Library["reactNavigationIntegration"]>;

const QUERY_FIELDS = ["http.query", "http.fragment", "query_string"];
/** left as they are: the addresses in them are those of the app's own files */
const STACK_FIELDS = ["stacktrace"];

/** On Android this id lasts as long as the installation, and would link all reports of one phone. */
const withoutId = ({ id: _, ...device }: Readonly<Record<string, unknown>>) => device;

const clean = (value: unknown): unknown => {
  if (typeof value === "string") {
    return withoutRecordsIn(value);
  }
  if (Array.isArray(value)) {
    return value.map(clean);
  }
  return isRecord(value) ? cleanFields(value) : value;
};

const cleanFields = (fields: Readonly<Record<string, unknown>>) =>
  Object.fromEntries(
    Object.entries(fields)
      .filter(([field]) => !QUERY_FIELDS.includes(field))
      .map(([field, value]) => [
        field,
        STACK_FIELDS.includes(field)
          ? value
          : clean(field === "device" && isRecord(value) ? withoutId(value) : value)
      ])
  );

/** What the app and its requests left in a report; the rest is the library's own. */
const TOLD_FIELDS = [
  "message",
  "logentry",
  "exception",
  "transaction",
  "request",
  "breadcrumbs",
  "contexts",
  "tags",
  "extra",
  "spans"
];

/** No report says whose phone it came from, nor which message or notice was open: addresses lose both. */
export const cleanEvent = <Event extends object>(event: Event): Event =>
  // cleaning changes no field's type
  Object.fromEntries(
    Object.entries(event)
      .filter(([field]) => field !== "user")
      .map(([field, value]) => [field, TOLD_FIELDS.includes(field) ? clean(value) : value])
  ) as Event;

/**
 * Leaves out presses, which a browser names by what a screen reader says of the element, such as a fiscal code, and
 * the console, which may hold all that the phone stores.
 */
export const cleanBreadcrumb = <Crumb extends { category?: string }>(
  crumb: Crumb
): Crumb | null => {
  if (crumb.category?.startsWith("ui.") || crumb.category === "console") {
    return null;
  }
  return cleanFields(crumb) as Crumb; // cleaning changes no field's type
};

/** iPhones report native crashes without `cleanEvent`: so they must note no requests. */
const IPHONE_OPTIONS = { enableNetworkBreadcrumbs: false, enableNetworkTracking: false };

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

/** An error that nobody caught. Those that come before the library wait for it. */
export const captureUncaught = (error: unknown): void => {
  if (reporter) {
    reporter.captureException(error);
  } else if (sentryDsn && early.length < MAX_EARLY_ERRORS) {
    early.push(error);
  }
};

/** What went wrong where the citizen needn't know of it. */
export const captureException = (error: unknown): void => {
  if (isDevEnv) {
    // biome-ignore lint/suspicious/noConsole: a developer sees it at once
    console.error(error);
  }
  captureUncaught(error);
};

const start = async (dsn: string) => {
  await startSettled();
  const library = await import("@sentry/react-native");
  navigation = library.reactNavigationIntegration({ enableTimeToInitialDisplay: true });
  library.setUser(null);
  library.init({
    ...IPHONE_OPTIONS,
    dsn,
    enabled: true,
    // it would tell of each opening of the app, whatever the citizen shares
    enableAutoSessionTracking: false,
    integrations: [
      navigation,
      // its own handler lets only the first fatal error of a run through to the app's
      library.reactNativeErrorHandlersIntegration({ onerror: false })
    ],
    beforeSend: cleanEvent,
    beforeSendTransaction: cleanEvent,
    beforeBreadcrumb: cleanBreadcrumb,
    // no other host hears which screen is open, nor that two requests come from the same phone
    tracePropagationTargets: [],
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
