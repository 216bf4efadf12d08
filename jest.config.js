// Expo puts a fetch of its own in place, which never answers here; tests talk to a real server.
process.env.EXPO_PUBLIC_USE_RN_FETCH = "1";
// A busy machine may take long to answer its own requests.
process.env.EXPO_PUBLIC_FETCH_TIMEOUT_MS = "60000";

// Packages that ship ES modules only and must be transformed.
const esModules = [
  "(jest-)?react-native",
  "@react-native",
  "@react-native-community",
  "expo",
  "@expo",
  "@expo-google-fonts",
  "@react-navigation",
  "react-redux",
  "@reduxjs/toolkit",
  "immer",
  "redux",
  "reselect",
  "@gorhom",
  "jose",
  "cborg",
  "hono",
  "@hono",
  "@noble",
  "typed-redux-saga",
  "unified",
  "bail",
  "trough",
  "vfile",
  "devlop",
  "ccount",
  "zwitch",
  "property-information",
  "space-separated-tokens",
  "comma-separated-tokens",
  "html-void-elements",
  "stringify-entities",
  "character-",
  "decode-named-character-reference",
  "is-plain-obj",
  "parse-entities",
  "is-",
  "trim-lines",
  "web-namespaces",
  "parse5",
  "entities",
  "unist-",
  "mdast-",
  "hast",
  "micromark",
  "remark-",
  "rehype-",
  "@ungap",
  "mixpanel-react-native",
  "date-fns",
  "uuid",
  "svg-pathdata",
  "@sentry"
].join("|");

const common = {
  transformIgnorePatterns: [`node_modules/(?!(?:${esModules}))`],
  moduleNameMapper: {
    // only a browser draws documents
    "/reading/documentLibrary$": "<rootDir>/tests/PdfPages.tsx",
    // the simulated phone, also where the preset would pick the real one
    "^@/platform/(.*)$": ["<rootDir>/src/platform/$1.ts", "<rootDir>/src/platform/$1.tsx"],
    "^@/(.*)$": "<rootDir>/src/$1",
    // it names its entry for `import` only
    "^cborg$": "<rootDir>/node_modules/cborg/cborg.js",
    "^react-native-worklets$": "<rootDir>/node_modules/react-native-worklets/src/mock"
  }
};

/** What needs no React Native runs in plain Node, which is several times as fast. */
const plain = (displayName, ...testMatch) => ({
  ...common,
  displayName,
  testEnvironment: "node",
  testMatch,
  moduleNameMapper: {
    ...common.moduleNameMapper,
    // the rest of it draws, and needs React Native
    "^@react-navigation/native$": "@react-navigation/core"
  },
  transform: { "\\.[jt]sx?$": "babel-jest" }
});

/** As the phones' build calls Babel: React's compiler changes when a component computes anew, so tests have it too. */
const caller = {
  name: "metro",
  bundler: "metro",
  platform: "android",
  engine: "hermes",
  supportsReactCompiler: true
};

/** Screens as Android draws them. What iOS draws otherwise is tested after `changeSettings({ os: "ios" })`. */
const screens = {
  ...common,
  displayName: "screens",
  preset: "jest-expo/android",
  transform: { "\\.[jt]sx?$": ["babel-jest", { caller }] },
  setupFiles: ["<rootDir>/tests/screens.ts"],
  testMatch: ["<rootDir>/src/**/*.test.tsx"]
};

module.exports = {
  // more than `PATIENCE_MS`, whose end says what was missing
  testTimeout: 120_000,
  // the app's own timers and connections would keep a finished run going
  forceExit: true,
  // a worker never lets go of all that the apps of its tests held, and ends up with twice as much
  workerIdleMemoryLimit: "1GB",
  projects: [
    plain(
      "logic",
      // not "{src,backends}", behind which Jest finds nothing on Windows
      "<rootDir>/src/**/*.test.ts",
      "<rootDir>/backends/**/*.test.ts",
      "<rootDir>/tests/*.test.ts"
    ),
    plain("browser", "<rootDir>/tests/browser/*.test.ts"),
    screens
  ]
};
