/** The native modules of React Native, and of the libraries that extend it. */
const nothing = () => undefined;
const events = { addListener: nothing, removeListeners: nothing };
/** orders that change nothing of what is drawn */
const quiet = names => Object.fromEntries(names.split(" ").map(name => [name, nothing]));
const tells = value => callback => callback(value);

/** Pages move by a spring, which has no list of frames; all other animations have one. */
const durationOf = frames => (frames ? (frames.length * 1000) / 60 : 500);

module.exports = ({ os, memory, size, move, complain, open, link = null }) => {
  const window = { ...size, scale: 3, fontScale: 1 };
  const pixels = { width: 3 * size.width, height: 3 * size.height, scale: 3, fontScale: 1 };
  const constants = value => ({ getConstants: () => value });
  const links = {
    ...events,
    getInitialURL: async () => link,
    canOpenURL: async () => true,
    openURL: async url => open(url),
    openSettings: async () => undefined
  };
  const animations = new Proxy(events, {
    // each of its many orders concerns what is drawn, but for the end of an animation
    get: (_target, name) =>
      name === "startAnimatingNode"
        ? (_id, _node, { iterations, frames, toValue = 1 }, onEnd) => {
            if (iterations !== -1) {
              move(durationOf(frames), () => onEnd({ finished: true, value: toValue }));
            }
          }
        : name === "queueAndExecuteBatchedOperations"
          ? undefined
          : nothing
  });
  const ownModules = {
    android: {
      AccessibilityInfo: {
        ...quiet("announceForAccessibility setAccessibilityFocus"),
        isReduceMotionEnabled: tells(false),
        isTouchExplorationEnabled: tells(false)
      },
      IntentAndroid: { ...links, sendIntent: async () => undefined }
    },
    ios: {
      AccessibilityManager: {
        ...quiet(
          "announceForAccessibility announceForAccessibilityWithOptions setAccessibilityFocus"
        ),
        getCurrentReduceMotionState: tells(false),
        getCurrentVoiceOverState: tells(false)
      },
      KeyboardObserver: events,
      LinkingManager: links
    }
  };
  const modules = {
    ...ownModules[os],
    PlatformConstants: constants({
      isTesting: false,
      reactNativeVersion: { major: 0, minor: 86, patch: 3 },
      ...(os === "ios"
        ? { osVersion: "18.0", systemName: "iOS", interfaceIdiom: "phone", isMacCatalyst: false }
        : { Version: 34, Release: "14", Model: "phone", Brand: "", uiMode: "normal" })
    }),
    DeviceInfo: constants({
      Dimensions: {
        window,
        screen: window,
        windowPhysicalPixels: pixels,
        screenPhysicalPixels: pixels
      },
      isEdgeToEdge: true
    }),
    SourceCode: constants({ scriptURL: "file:///main.jsbundle" }),
    I18nManager: constants({ isRTL: false, localeIdentifier: "it_IT" }),
    Appearance: { ...events, getColorScheme: () => "light", setColorScheme: nothing },
    AppState: {
      ...events,
      ...constants({ initialAppState: "active" }),
      getCurrentAppState: tells({ app_state: "active" })
    },
    ExceptionsManager: {
      reportException: ({ message, stack }) =>
        complain("The app ended", `${message}\n${JSON.stringify(stack.slice(0, 5))}`)
    },
    ImageLoader: { prefetchImage: async () => true },
    Networking: events,
    NativeAnimatedModule: animations,
    NativeAnimatedTurboModule: animations,
    NativeReactNativeFeatureFlagsCxx: {},
    NativeMicrotasksCxx: { queueMicrotask },
    RNGestureHandlerModule: quiet(
      "attachGestureHandler createGestureHandler dropGestureHandler flushOperations handleClearJSResponder handleSetJSResponder install updateGestureHandler"
    ),
    RNCWebViewModule: {},
    RNSVGRenderableModule: {},
    RNSVGSvgViewModule: {},
    StatusBarManager: {
      ...events,
      ...constants({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),
      ...quiet("setColor setHidden setStyle setTranslucent setNetworkActivityIndicatorVisible")
    },
    UIManager: constants({}),
    Vibration: quiet("vibrate cancel"),
    RNCSafeAreaContext: constants({
      initialWindowMetrics: {
        insets: { top: 24, left: 0, right: 0, bottom: 24 },
        frame: { x: 0, y: 0, ...size }
      }
    }),
    RNCNetInfo: {
      ...events,
      configure: nothing,
      getCurrentState: async () => ({ type: "wifi", isConnected: true, details: {} })
    },
    RNCAsyncStorage: {
      multiGet: (keys, callback) =>
        callback(
          null,
          keys.map(key => [key, memory.values.get(key) ?? null])
        ),
      multiSet: (pairs, callback) => {
        for (const [key, value] of pairs) {
          memory.values.set(key, value);
        }
        callback(null);
      },
      multiRemove: (keys, callback) => {
        for (const key of keys) {
          memory.values.delete(key);
        }
        callback(null);
      },
      getAllKeys: callback => callback(null, [...memory.values.keys()])
    }
  };
  // on a phone, too, a native module says of any name that it has it
  const host = new Proxy({}, { has: () => true, get: nothing });
  for (const module of Object.values(modules)) {
    Object.setPrototypeOf(module, host);
  }
  return modules;
};
