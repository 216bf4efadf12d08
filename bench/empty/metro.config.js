const { join } = require("node:path");
const { getDefaultConfig } = require("expo/metro-config");

const root = join(__dirname, "../..");
const config = getDefaultConfig(__dirname);

// the packages are those of the app
config.watchFolders = [join(root, "node_modules")];
config.resolver.nodeModulesPaths = [join(root, "node_modules")];

module.exports = config;
