const { subscribe } = require("node:diagnostics_channel");
const { existsSync } = require("node:fs");
const { request } = require("node:http");
const { join } = require("node:path");
const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);

// the build of a "use dom" page names this folder: no other copy of the project can take it from the cache
config.cacheVersion = __dirname;

// the compiled parts of the libraries that read codes and documents
config.resolver.assetExts.push("wasm");

// a module runs when something of it is first used, not when the app starts
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true }
});

const simulated = join(__dirname, "src/platform/simulated");

/** Modules of packages in whose place browsers get one of the simulated phone. */
const replacements = [
  // browsers' stacks leave out pages that move, and the swipe that leads back
  {
    module: /^@react-navigation\/stack$/,
    isFor: origin => !origin.startsWith(simulated),
    by: "movingStacks.tsx"
  },
  {
    module: /\/GestureHandler(?:\.js)?$/,
    isFor: origin => origin.includes(join("@react-navigation", "stack")),
    by: "cardSwipes.tsx"
  },
  {
    module: /\/InteractionManager(?:\.js)?$/,
    isFor: origin => origin.includes(join("@react-navigation", "stack")),
    by: "interactions.ts"
  },
  {
    module: /\/useElementLayout$/,
    isFor: origin => origin.includes("react-native-web"),
    by: "elementLayout.ts"
  }
];
config.resolver.resolveRequest = (context, name, platform) => {
  const replacement = replacements.find(
    ({ module, isFor }) => module.test(name) && isFor(context.originModulePath)
  );
  return replacement && platform === "web"
    ? { type: "sourceFile", filePath: join(simulated, replacement.by) }
    : context.resolveRequest(context, name, platform);
};

/** Requests for the app's own code and files; all others are for the backends. */
const isForApp = path =>
  /^\/(?:$|_expo\/|assets\/|symbolicate$|open-url$)|\.(?:bundle|map)$/.test(path) ||
  existsSync(join(__dirname, "public", path));

const forward = (backends, incoming, outgoing) => {
  const { method, headers, url } = incoming;
  const onward = request(backends + url, { method, headers }, answer => {
    outgoing.writeHead(answer.statusCode, answer.headers);
    answer.pipe(outgoing);
  });
  onward.on("error", () => outgoing.writeHead(502).end());
  outgoing.on("close", () => onward.destroy());
  incoming.pipe(onward);
};

const backends = process.env.BACKENDS_URL;
if (backends) {
  config.server.enhanceMiddleware = metro => (incoming, outgoing, next) =>
    isForApp(new URL(incoming.url, backends).pathname)
      ? metro(incoming, outgoing, next)
      : forward(backends, incoming, outgoing);
  // the framed pages of messages have no origin, and Expo's server would refuse them their fonts
  subscribe("http.server.request.start", ({ request, response }) => {
    if (request.headers.origin === "null" && request.url.startsWith("/assets/")) {
      delete request.headers.origin;
      response.setHeader("Access-Control-Allow-Origin", "*");
    }
  });
}

module.exports = config;
