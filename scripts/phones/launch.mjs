/** Starts the release's script as a phone does, with stand-ins for the native side only. */
import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import vm from "node:vm";
import { createScreen } from "./screen.mjs";

const native = join(dirname(fileURLToPath(import.meta.url)), "native");

/** Runs a file of the native side among the app's own objects: an `Error` of Node is none to the app. */
const loadInto = (context, name) => {
  const path = join(native, `${name}.cjs`);
  const module = { exports: {} };
  vm.compileFunction(readFileSync(path, "utf8"), ["module", "require"], {
    filename: path,
    parsingContext: context
  })(module, createRequire(path));
  return module.exports;
};

/** Tells of the errors that reach the app's own handler, which shows them and goes on. */
const watchErrors = (global, complain) => {
  let errorUtils;
  Object.defineProperty(global, "ErrorUtils", {
    get: () => errorUtils,
    set: made => {
      errorUtils = made;
      for (const name of ["reportError", "reportFatalError"]) {
        const report = made[name];
        made[name] = (error, ...args) => {
          complain("The app failed", error?.stack ?? error);
          report(error, ...args);
        };
      }
    }
  });
};

/**
 * `memory` outlasts the app. `outside` is told what the app does: `onChange`, `complain`, `onMissing` for what it
 * asks of native modules in vain, `open` for an address that another app shows, and `uncover` when who has come back
 * may see the app. `request` is the network, `readAsset` gives a file that the release brings along, by its hash.
 * `link` is what has started the app, if any.
 */
export const launch = ({ os, script, settings, memory, outside, link }) => {
  const context = vm.createContext();
  const global = vm.runInContext("globalThis", context);
  let isRunning = true;
  const whileRunning =
    act =>
    (...args) =>
      isRunning ? act(...args) : undefined;
  const complain = whileRunning(outside.complain);
  const load = name => loadInto(context, name);

  const engine = load("engine")({ whileRunning, complain, queueMicrotask });
  Object.assign(global, engine.globals);
  let moves = 0;
  const isMoving = () => moves > 0;
  const move = (ms, onEnd) => {
    moves += 1;
    global.setTimeout(() => {
      moves -= 1;
      onEnd();
      outside.onChange();
    }, ms);
  };
  const views = load("views")({ onDrawn: whileRunning(outside.onChange), isMoving });
  const { request, readAsset, open, uncover, onMissing } = outside;
  let answerSignIn;
  const signIn = url => {
    open(url);
    return new Promise(resolve => {
      answerSignIn = resolve;
    });
  };
  const { size, animate } = views;
  const modules = {
    ...views.modules,
    ...load("reactNative")({ os, memory, size, move, complain, open, link }),
    ...load("worklets")({ size, animate, complain }),
    ...load("nitro")({ crypto })
  };
  const keys = load("keys")({ os, keys: memory.keys });
  Object.assign(global, {
    nativeFabricUIManager: views.manager,
    __turboModuleProxy: name => modules[name],
    nativeModuleProxy: modules,
    expo: load("expo")({
      os,
      memory,
      keys,
      open,
      uncover,
      signIn,
      request,
      readAsset,
      onMissing
    })
  });

  watchErrors(global, complain);
  vm.runInContext(settings, context);
  script.runInContext(context);
  let surface = 1;
  const startSurface = () => {
    views.show(surface);
    // missing when the script has failed, of which `complain` knows
    global.RN$AppRegistry?.runApplication("main", {
      rootTag: surface,
      initialProps: {},
      fabric: true
    });
  };
  startSurface();

  const emit = (name, value) => engine.callable.RCTDeviceEventEmitter().emit(name, value);
  return {
    screen: createScreen(views),
    isMoving,
    emit,
    /** leads back into the app, which on iOS may wait for it */
    followLink: url => (answerSignIn ? answerSignIn(url) : emit("url", { url })),
    /** Android makes its activity anew: Expo ends the former one only after the new one has started */
    renewActivity: () => {
      const former = surface;
      // no view has a tag that ends in 1
      surface += 10;
      startSurface();
      global.setTimeout(() => global.RN$stopSurface(former));
    },
    end: () => {
      isRunning = false;
    }
  };
};
