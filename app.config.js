/** What `app.json` can't know: the web addresses that lead into this build of the app, and its push service. */
const { existsSync } = require("node:fs");
const { join } = require("node:path");
const { ios: permissionTexts } = require("./locales/it.json");

/** Google gives this file to who has registered the app there. */
const GOOGLE_SERVICES = "google-services.json";

const hostOf = address => (address && URL.canParse(address) ? new URL(address).host : undefined);

const withPush = config =>
  existsSync(join(__dirname, GOOGLE_SERVICES))
    ? { ...config, android: { ...config.android, googleServicesFile: `./${GOOGLE_SERVICES}` } }
    : config;

const withLinks = config => {
  const {
    EXPO_PUBLIC_UNIVERSAL_LINK_HOST: universalLinkHost,
    // where the identity card's app comes back to
    EXPO_PUBLIC_DORVAN_ISSUANCE_REDIRECT_URI_CIE: cardRedirect
  } = process.env;
  const hosts = [universalLinkHost, hostOf(cardRedirect)].filter(Boolean);
  if (hosts.length === 0) {
    return config;
  }
  return {
    ...config,
    ios: { ...config.ios, associatedDomains: hosts.map(host => `applinks:${host}`) },
    android: {
      ...config.android,
      intentFilters: [
        {
          action: "VIEW",
          autoVerify: true,
          data: hosts.map(host => ({ scheme: "https", host })),
          category: ["BROWSABLE", "DEFAULT"]
        }
      ]
    }
  };
};

/** An iPhone in a language that the app doesn't speak shows these, and takes no app without them. */
const withPermissionTexts = config => ({
  ...config,
  ios: { ...config.ios, infoPlist: { ...config.ios?.infoPlist, ...permissionTexts } }
});

module.exports = ({ config }) => withPush(withLinks(withPermissionTexts(config)));
