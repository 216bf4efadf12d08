/**
 * The second engine of a phone, which runs animations. What they capture is copied there and back as the
 * native side does it; the library itself refuses, in the app's own script, what can't be copied.
 *
 * The libraries' calls to it are listed in `src/WorkletsModule/workletsModuleProxy.ts` of `react-native-worklets`,
 * and in `src/privateGlobals.d.ts` of that and of `react-native-reanimated`: a new version may bring others.
 */
const vm = require("node:vm");
const { performance } = require("node:perf_hooks");
const workletsFlags = require("react-native-worklets/src/featureFlags/staticFlags.json");
const reanimatedFlags = require("react-native-reanimated/src/featureFlags/staticFlags.json");

const FRAME_MS = 16;
const nothing = () => undefined;

/** Under this symbol a copy keeps how either engine reads it, and a drawn view its state. */
const READ = Symbol.for("native state");

const read = (copy, engine) => copy?.[READ](engine);

/** Reads once for each engine. */
const once = make => {
  const made = new Map();
  return engine => {
    if (!made.has(engine)) {
      made.set(engine, make(engine));
    }
    return made.get(engine);
  };
};

const objectOf = (copies, source) => engine => {
  const object = new engine.Object();
  for (const [key, copy] of Object.entries(copies)) {
    object[key] = read(copy, engine);
  }
  return source?.[READ] ? Object.assign(object, { [READ]: source[READ] }) : object;
};

const listOf = copies => engine => engine.Array.from(copies, copy => read(copy, engine));

module.exports = ({ size, animate, complain }) => {
  const app = globalThis;
  const animations = vm.runInContext("globalThis", vm.createContext());

  const guarded =
    act =>
    (...args) => {
      try {
        return act(...args);
      } catch (error) {
        complain("An animation failed", error?.stack ?? error);
      }
    };
  const later = (act, ms = 0) => void setTimeout(guarded(act), ms);

  const runThere = worklet => read(worklet, animations)();
  const scheduleThere = worklets =>
    later(() => {
      for (const worklet of read(worklets, animations)) {
        worklet();
      }
      animations.__callMicrotasks();
    });
  const scheduleHere = (callback, args) =>
    later(() => read(callback, app)(...(read(args, app) ?? [])));

  /** `home` is the engine whose scripts call these. */
  const nativeSide = home => {
    const copy = how => Object.assign(new home.Object(), { __serializableRef: true, [READ]: how });
    const scalar = value => copy(() => value);
    const object = (copies, _keep, source) => copy(objectOf(copies, source));
    const worklet = copies =>
      copy(once(engine => engine.__valueUnpacker(objectOf(copies)(engine), "Worklet")));
    const initializer = copies =>
      copy(once(engine => engine.__valueUnpacker(objectOf(copies)(engine), "Handle")));
    const remoteFunction = (callback, name) => {
      const how = engine =>
        engine === home
          ? callback
          : Object.assign(engine.__remoteFunctionUnpacker(name), { [READ]: how });
      return copy(how);
    };
    const synchronizable = initial => {
      let value = initial;
      const how = engine =>
        engine.__synchronizableUnpacker(Object.assign(new engine.Object(), { [READ]: how, state }));
      const state = {
        get: engine => read(value, engine),
        set: copied => {
          value = copied;
        }
      };
      return Object.assign(copy(how), { state });
    };
    const shareable = (_host, initial, _now, decorateHost, decorateGuest) => {
      const how = once(engine =>
        engine === animations
          ? engine.__shareableHostUnpacker(read(initial, engine), read(decorateHost, engine))
          : engine.__shareableGuestUnpacker(
              1,
              Object.assign(new engine.Object(), { [READ]: how }),
              read(decorateGuest, engine)
            )
      );
      return copy(how);
    };
    return {
      createSerializableString: scalar,
      createSerializableNumber: scalar,
      createSerializableBoolean: scalar,
      createSerializableBigInt: scalar,
      createSerializableNull: () => scalar(null),
      createSerializableUndefined: () => scalar(undefined),
      createSerializableHostObject: scalar,
      createSerializableObject: object,
      createSerializableLEGACY: (value, source) =>
        value?.__workletHash ? worklet(value) : object(value, false, source),
      createSerializableTurboModuleLike: (copies, prototype) =>
        copy(engine => engine.Object.setPrototypeOf(objectOf(copies)(engine), prototype)),
      createSerializableArray: copies => copy(listOf([...copies])),
      createSerializableMap: (keys, values) =>
        copy(
          engine =>
            new engine.Map(keys.map((key, i) => [read(key, engine), read(values[i], engine)]))
        ),
      createSerializableSet: copies => copy(engine => new engine.Set(listOf(copies)(engine))),
      createSerializableRegExp: (pattern, flags) =>
        copy(engine => new engine.RegExp(pattern, flags)),
      createSerializableError: (name, message, stack) =>
        copy(engine => Object.assign(new engine.Error(message), { name, stack })),
      createSerializableInitializer: initializer,
      createSerializableNonWorkletFunction: remoteFunction,
      createSerializableWorklet: worklet,
      createCustomSerializable: (data, type) =>
        copy(engine => engine.__customSerializableUnpacker(read(data, engine), type)),
      registerCustomSerializable: (determine, pack, unpack, type) => {
        const kind = { determine, pack, unpack };
        animations.__customSerializationRegistry[type] = objectOf(kind)(animations);
      },
      createShareable: shareable,
      createSynchronizable: synchronizable,
      synchronizableGetDirty: ({ state }) => state.get(home),
      synchronizableGetBlocking: ({ state }) => state.get(home),
      synchronizableSetBlocking: ({ state }, value) => state.set(value),
      synchronizableLock: nothing,
      synchronizableUnlock: nothing,
      loadUnpackers: (...parts) => {
        // each comes with its place and source map
        for (const code of parts.filter((_part, i) => i % 3 === 0)) {
          animations.eval(`(${code}\n)`)();
        }
      },
      runOnUISync: worklet => read(runThere(worklet), home),
      runOnRuntimeSyncWithId: (_runtime, worklet) => read(runThere(worklet), home),
      scheduleOnUI: scheduleThere,
      scheduleOnRuntimeWithId: (_runtime, worklet) => later(() => runThere(worklet)),
      scheduleOnRN: scheduleHere,
      handlePromise: (settle, value) => later(() => read(settle, app)(read(value, app))),
      reportFatalErrorOnJS: (message, stack) =>
        complain("An animation failed", `${message}\n${stack}`),
      getStaticFeatureFlag: name => workletsFlags[name] ?? false,
      setDynamicFeatureFlag: nothing,
      getUIRuntimeHolder: () => new home.Object(),
      getUISchedulerHolder: () => new home.Object()
    };
  };

  const there = nativeSide(animations);
  Object.assign(animations, {
    global: animations,
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: "UI",
    __DEV__: false,
    _WORKLET: true,
    __workletsModuleProxy: there,
    __nativeRequestAnimationFrame: callback => later(() => callback(performance.now()), FRAME_MS),
    performance: { now: () => performance.now() },
    _toString: String,
    ...Object.fromEntries(Object.entries(there).map(([name, make]) => [`_${name}`, make])),
    _createSerializableSynchronizable: synchronizable => synchronizable,
    _getAnimationTimestamp: () => performance.now(),
    _measure: () => ({ x: 0, y: 0, pageX: 0, pageY: 0, ...size }),
    _obtainProp: nothing,
    _updateProps: changes => {
      for (const { shadowNodeWrapper, updates } of changes) {
        animate(shadowNodeWrapper, updates);
      }
    },
    _dispatchCommand: nothing,
    _setGestureState: nothing,
    _notifyAboutProgress: nothing,
    _notifyAboutEnd: nothing,
    _maybeFlushUIUpdatesQueue: nothing
  });

  const reanimated = new Proxy(
    {
      getStaticFeatureFlag: name => reanimatedFlags[name] ?? false,
      getSettledUpdates: () => []
    },
    // the others order what is drawn, or listen to what only a hand does
    { get: (known, name) => known[name] ?? nothing }
  );
  const install = (name, proxy) => () => {
    app[name] = proxy;
    return true;
  };
  return {
    WorkletsModule: {
      installTurboModule: install("__workletsModuleProxy", nativeSide(app)),
      start: () => true
    },
    ReanimatedModule: { installTurboModule: install("__reanimatedModuleProxy", reanimated) }
  };
};
