/** What `app.json` can't know: the web addresses that lead into this build of the app, out of its settings. */
const hostOf = address => (address && URL.canParse(address) ? new URL(address).host : undefined);

module.exports = ({ config }) => {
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
