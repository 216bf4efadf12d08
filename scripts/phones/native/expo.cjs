/** Expo's native modules, and the app's own. */
const { Buffer } = require("node:buffer");
const nodeCrypto = require("node:crypto");

const nothing = () => undefined;
const done = async () => undefined;

class EventEmitter {
  #listeners = new Map();
  addListener(name, listener) {
    this.#listeners.set(name, [...(this.#listeners.get(name) ?? []), listener]);
    return { remove: () => this.removeListener(name, listener) };
  }
  removeListener(name, listener) {
    const others = this.#listeners.get(name)?.filter(other => other !== listener);
    this.#listeners.set(name, others ?? []);
  }
  removeAllListeners(name) {
    this.#listeners.delete(name);
  }
  listenerCount(name) {
    return this.#listeners.get(name)?.length ?? 0;
  }
  emit(name, ...args) {
    for (const listener of this.#listeners.get(name) ?? []) {
      listener(...args);
    }
  }
}
class NativeModule extends EventEmitter {}
class SharedObject extends EventEmitter {
  release() {}
}
class SharedRef extends SharedObject {}

const failure = (code, message) => Object.assign(new Error(message), { code });

const bytesOf = buffer => new Uint8Array(buffer);

const secureStore = secrets => {
  const get = key => secrets.get(key) ?? null;
  const set = (value, key) => void secrets.set(key, value);
  return {
    WHEN_UNLOCKED_THIS_DEVICE_ONLY: 6,
    AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 1,
    getValueWithKeySync: get,
    setValueWithKeySync: set,
    getValueWithKeyAsync: async key => get(key),
    setValueWithKeyAsync: async (value, key) => set(value, key),
    deleteValueWithKeyAsync: async key => void secrets.delete(key)
  };
};

const CACHES = "file:///phone/caches/";

const pathOf = uri => uri.replace(/\/$/, "");

const contentIn = (files, uri) => {
  const content = files.get(pathOf(uri));
  if (!content) {
    throw failure("ERR_FILESYSTEM_CANNOT_READ_FILE", `There is no file at ${uri}`);
  }
  return content;
};

/** The newer way to files. */
const fileObjects = files => ({
  FileSystemFile: class extends SharedObject {
    constructor(uri) {
      super();
      this.uri = uri;
    }
    validatePath() {}
    async base64() {
      return contentIn(files, this.uri).toString("base64");
    }
    async bytes() {
      return bytesOf(contentIn(files, this.uri));
    }
  },
  FileSystemDirectory: SharedObject,
  FileSystemDownloadTask: SharedObject,
  FileSystemUploadTask: SharedObject,
  FileSystemWatcher: SharedObject
});

const fileSystem = files => {
  const below = path => [...files.keys()].filter(key => key === path || key.startsWith(`${path}/`));
  const encodingOf = options => (options?.encoding === "base64" ? "base64" : "utf8");
  return {
    documentDirectory: "file:///phone/documents/",
    cacheDirectory: CACHES,
    getInfoAsync: async uri => ({
      exists: below(pathOf(uri)).length > 0,
      isDirectory: !files.has(pathOf(uri)),
      size: files.get(pathOf(uri))?.length,
      uri
    }),
    getFreeDiskStorageAsync: async () => 1e10,
    makeDirectoryAsync: done,
    readAsStringAsync: async (uri, options) => {
      const { position = 0, length = Number.POSITIVE_INFINITY } = options ?? {};
      return contentIn(files, uri)
        .subarray(position, position + length)
        .toString(encodingOf(options));
    },
    writeAsStringAsync: async (uri, text, options) =>
      void files.set(pathOf(uri), Buffer.from(text, encodingOf(options))),
    moveAsync: async ({ from, to }) => {
      files.set(pathOf(to), contentIn(files, from));
      files.delete(pathOf(from));
    },
    deleteAsync: async uri => {
      for (const path of below(pathOf(uri))) {
        files.delete(path);
      }
    }
  };
};

/** `expo/fetch` asks the network through these. */
const requests = request => {
  class NativeResponse extends SharedObject {
    async startStreaming() {
      return bytesOf(this.answer.content);
    }
    async cancelStreaming() {}
    async arrayBuffer() {
      return bytesOf(this.answer.content).buffer;
    }
    async text() {
      return this.answer.content.toString();
    }
  }
  for (const name of ["status", "statusText", "url", "redirected", "_rawHeaders"]) {
    Object.defineProperty(NativeResponse.prototype, name, {
      get() {
        return this.answer[name];
      }
    });
  }
  class NativeRequest extends SharedObject {
    constructor(response) {
      super();
      this.response = response;
    }
    async start(url, init, body) {
      const { answer, cancel } = request(url, { ...init, body });
      this.cancel = async () => cancel();
      this.response.answer = await answer.catch(error => {
        throw failure("ERR_NETWORK", String(error.cause ?? error));
      });
    }
    async cancel() {}
  }
  return { NativeRequest, NativeResponse };
};

/** The phone has them, and the walk asks nothing of them. */
const unused = [
  "ExpoBackgroundNotificationTasksModule",
  "ExpoBadgeModule",
  "ExpoBrightness",
  "ExpoCalendar",
  "ExpoClipboard",
  "ExpoDocumentPicker",
  "ExpoMediaLibrary",
  "ExpoNotificationCategoriesModule",
  "ExpoNotificationsHandlerModule",
  "ExpoSharing",
  "ExponentImagePicker",
  "NotificationsServerRegistrationModule"
];

/** An iPhone's app ends at its start if it asks for one of them. */
const onlyOnAndroid = {
  ExpoIntentLauncher: {},
  ExpoNotificationChannelGroupManager: {},
  ExpoNotificationChannelManager: {
    getNotificationChannelsAsync: async () => [],
    setNotificationChannelAsync: done
  }
};

module.exports = ({ os, memory, keys, open, uncover, signIn, request, readAsset, onMissing }) => {
  /** The app may catch the error of a call that no module takes, and then seems to fail by itself. */
  const lacking = name =>
    new Proxy(NativeModule.prototype, {
      get: (known, key, module) => {
        if (typeof key === "string" && !(key in known)) {
          onMissing(`${name}.${key}`);
        }
        return Reflect.get(known, key, module);
      }
    });
  const permission = {
    granted: false,
    status: "undetermined",
    canAskAgain: true,
    expires: "never"
  };
  const modules = {
    ...keys,
    ...(os === "android" && onlyOnAndroid),
    ExponentConstants: { manifest: {}, executionEnvironment: "bare", statusBarHeight: 24 },
    ExpoApplication: {
      nativeApplicationVersion: "3.0.0",
      nativeBuildVersion: "1",
      androidId: "phone"
    },
    ExpoAsset: {
      downloadAsync: async (_uri, hash, type) => {
        const copy = `${CACHES}${hash}.${type}`;
        memory.files.set(copy, readAsset(hash));
        return copy;
      }
    },
    ExpoCrypto: {
      getRandomValues: array => void array.set(nodeCrypto.randomBytes(array.length)),
      getRandomBase64String: length => nodeCrypto.randomBytes(length).toString("base64"),
      randomUUID: () => nodeCrypto.randomUUID()
    },
    ExpoCryptoAES: { EncryptionKey: SharedObject, SealedData: SharedObject },
    ExpoDevice: { deviceType: 1, modelName: "phone", osVersion: "18", platformApiLevel: 34 },
    ExpoFetchModule: requests(request),
    ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: done },
    ExpoLocalAuthentication: {
      hasHardwareAsync: async () => true,
      isEnrolledAsync: async () => true,
      getEnrolledLevelAsync: async () => 3,
      supportedAuthenticationTypesAsync: async () => [os === "ios" ? 2 : 1],
      authenticateAsync: async () => ({ success: false, error: "user_cancel" })
    },
    ExpoLocalization: {
      getLocales: () => [{ languageTag: "it-IT", languageCode: "it", regionCode: "IT" }],
      getCalendars: () => []
    },
    ExpoKeepAwake: { activate: done, deactivate: done },
    ExpoHaptics: { impactAsync: done, notificationAsync: done, selectionAsync: done },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: async () => permission,
      requestPermissionsAsync: async () => permission
    },
    ExpoNotificationPresenter: { dismissAllNotificationsAsync: done },
    ExpoNotificationScheduler: { cancelAllScheduledNotificationsAsync: done },
    ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
    ExpoPushTokenManager: {
      getDevicePushTokenAsync: async () => {
        throw failure("ERR_NOTIFICATIONS", "The app isn't registered with the push service");
      }
    },
    ExpoSecureStore: secureStore(memory.secrets),
    ExpoSplashScreen: {
      setOptions: nothing,
      preventAutoHideAsync: async () => true,
      hide: nothing
    },
    ExpoWebBrowser: {
      openBrowserAsync: async url => {
        if (os === "android" && memory.pages.length === 0) {
          memory.pages.push(url);
        }
        // Android shows the page that is still there instead
        open(memory.pages[0] ?? url);
        return { type: "opened" };
      },
      // iOS: ends with the address that leads back into the app
      openAuthSessionAsync: async url => ({ type: "success", url: await signIn(url) }),
      dismissBrowser: done,
      getCustomTabsSupportingBrowsersAsync: async () => ({ browserPackages: ["browser"] })
    },
    ExponentFileSystem: fileSystem(memory.files),
    FileSystem: fileObjects(memory.files),
    WholePages: { enable: nothing, cover: done, uncover: done },
    AppSwitcher: {
      cover: done,
      uncover: async () => uncover(),
      ...(os === "android" && { forbidCaptures: done })
    },
    WebCookies: { clear: done },
    ...(os === "android" && {
      BrowserPages: {
        addresses: async () => [...memory.pages],
        end: async () => void memory.pages.splice(0)
      }
    })
  };
  const made = [...unused.map(name => [name]), ...Object.entries(modules)].map(
    ([name, members]) => [
      name,
      Object.setPrototypeOf(Object.assign(new NativeModule(), members), lacking(name))
    ]
  );
  return {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules: Object.fromEntries(made),
    uuidv4: () => nodeCrypto.randomUUID(),
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} })
  };
};
