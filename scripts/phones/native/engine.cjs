/** What the phone's engine gives to every script, besides the language itself. */
const { setTimeout, clearTimeout, setInterval, clearInterval } = require("node:timers");
const { performance } = require("node:perf_hooks");
const { Buffer } = require("node:buffer");

const FRAME_MS = 16;

/** Parts of the language that Node knows and Hermes doesn't: an app that uses them fails on phones only. */
const unknownMembers = [
  [Array.prototype, "toSorted"],
  [Object.getPrototypeOf(Uint8Array.prototype), "toReversed", "toSorted", "with"],
  [Array, "fromAsync"],
  [Object, "groupBy"],
  [Map, "groupBy"],
  [globalThis, "FinalizationRegistry"]
];
for (const [owner, ...names] of unknownMembers) {
  for (const name of names) {
    delete owner[name];
  }
}

module.exports = ({ whileRunning, complain, queueMicrotask }) => {
  const after = (callback, ms, ...args) =>
    Number(setTimeout(() => whileRunning(callback)(...args), ms));
  const callable = {};
  return {
    callable,
    globals: {
      setTimeout: after,
      clearTimeout,
      setInterval: (callback, ms, ...args) =>
        Number(setInterval(() => whileRunning(callback)(...args), ms)),
      clearInterval,
      setImmediate: (callback, ...args) => after(callback, 0, ...args),
      clearImmediate: clearTimeout,
      requestAnimationFrame: callback => after(() => callback(performance.now()), FRAME_MS),
      cancelAnimationFrame: clearTimeout,
      queueMicrotask: callback => queueMicrotask(whileRunning(callback)),
      btoa: text => Buffer.from(text, "latin1").toString("base64"),
      atob: text => Buffer.from(text, "base64").toString("latin1"),
      TextEncoder: class {
        encode(text = "") {
          return new Uint8Array(Buffer.from(String(text)));
        }
      },
      HermesInternal: {
        hasPromise: () => true,
        hasES6Class: () => true,
        // Node tells of rejections that nobody handles
        enablePromiseRejectionTracker: () => undefined,
        getRuntimeProperties: () => ({})
      },
      nativePerformanceNow: () => performance.now(),
      nativeLoggingHook: (message, level) => {
        // 3 is an error, 2 a warning
        if (level >= 3) {
          complain("The app logged an error", message);
        }
      },
      RN$Bridgeless: true,
      RN$enableMicrotasksInReactNative: true,
      RN$LegacyInterop_UIManager_getConstants: () => ({}),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
      RN$LegacyInterop_UIManager_getDefaultEventTypes: () => [],
      RN$isRuntimeReady: () => true,
      RN$registerCallableModule: (name, load) => {
        callable[name] = load;
      },
      __nativeComponentRegistry__hasComponent: () => true
    }
  };
};
