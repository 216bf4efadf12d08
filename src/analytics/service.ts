/** The outside analytics service's client, in its plain JavaScript mode. */
import type { Mixpanel } from "mixpanel-react-native";
import { startSettled } from "./startSettled";
import { eraseUnsentEvents } from "./unsentEvents";

export type AnalyticsProperties = Readonly<Record<string, unknown>>;

/** Takes every call at once and never fails; the calls run in order when the library is there. */
export interface AnalyticsClient {
  track(event: string, properties?: AnalyticsProperties): void;
  /** sent with every later event */
  registerSuperProperties(properties: AnalyticsProperties): void;
  setProfileProperties(properties: AnalyticsProperties): void;
  incrementProfileCounter(name: string, by: number): void;
  trackCharge(amount: number): void;
  identify(id: string): void;
  /** goes on under a new anonymous identity, without super properties */
  reset(): void;
  /** sends what was tracked; what still waits for the library is dropped */
  close(): void;
  /**
   * Also erases what could not be sent. Does nothing once a newer client was opened: the service keeps one choice
   * for all of them.
   */
  optOut(): void;
}

/** Private members of the library's client. */
interface Engine {
  core?: { startProcessingQueue?: (token: string) => void };
  reset?: (token: string) => Promise<void>;
}

const engineOf = (service: Mixpanel): Engine | undefined => Reflect.get(service, "mixpanelImpl");

let library: Promise<Mixpanel> | undefined;
let opened = 0;

const loadLibrary = async (token: string) => {
  const { openLibrary } = await import("./library");
  return openLibrary(token);
};

/** One instance serves the whole process: a second one would send the shared queue twice. */
const startService = async (token: string, url: string) => {
  library ??= loadLibrary(token).catch(error => {
    library = undefined;
    throw error;
  });
  const service = await library;
  service.setServerURL(url);
  service.setUseIpAddressForGeolocation(false);
  await service.init(false, {}, url);
  // an opt-out ends the library's sending loop: this starts it again, unless it is running
  engineOf(service)?.core?.startProcessingQueue?.(token);
  return service;
};

export const openAnalyticsClient = (
  token: string,
  url: string,
  onFailure: () => void
): AnalyticsClient => {
  opened += 1;
  const number = opened;
  let ready = false;
  let dropped = false;

  const service = startSettled()
    .then(() => (dropped ? undefined : startService(token, url)))
    .then(
      started => {
        ready = true;
        return started;
      },
      () => {
        onFailure();
        return undefined;
      }
    );

  let last: Promise<unknown> = service;
  const run = (call: (started: Mixpanel) => unknown) => {
    last = last
      .then(() => service)
      .then(started => started && call(started))
      .catch(() => undefined);
  };
  const unlessDropped = (call: (started: Mixpanel) => unknown) =>
    run(started => (dropped ? undefined : call(started)));

  unlessDropped(started => started.optInTracking());

  return {
    track: (event, properties) => {
      // else the library would give the time at which it got the event
      const timed = { time: Date.now(), ...properties };
      unlessDropped(started => started.track(event, timed));
    },
    registerSuperProperties: properties =>
      unlessDropped(started => started.registerSuperProperties(properties)),
    setProfileProperties: properties =>
      unlessDropped(started => started.getPeople().set(properties)),
    incrementProfileCounter: (name, by) =>
      unlessDropped(started => started.getPeople().increment(name, by)),
    trackCharge: amount => unlessDropped(started => started.getPeople().trackCharge(amount, {})),
    identify: id => unlessDropped(started => started.identify(id)),
    // its own `reset` tells nobody when it is done: the next events would still bear the former identity
    reset: () => unlessDropped(started => engineOf(started)?.reset?.(token)),
    close: () => {
      dropped = !ready;
      unlessDropped(started => started.flush());
    },
    optOut: () =>
      run(started => {
        if (number === opened) {
          started.optOutTracking();
          return eraseUnsentEvents(token);
        }
      })
  };
};
