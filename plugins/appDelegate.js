/**
 * An iPhone keeps requests and their answers on the disk, unencrypted: messages, and the tokens that open them. Those
 * of the app stay off it, and what earlier versions have left there goes.
 */
const { CodeGenerator, withAppDelegate } = require("expo/config-plugins");

const unstoredAnswers = {
  tag: "unstored-answers",
  anchor: /let delegate = ReactNativeDelegate\(\)/,
  newSrc: `\
    if !UserDefaults.standard.bool(forKey: "areRequestsForgotten") {
      URLCache.shared.removeAllCachedResponses()
      UserDefaults.standard.set(true, forKey: "areRequestsForgotten")
    }
    ExpoFetchCustomExtension.setCustomURLSessionConfigurationProvider {
      let configuration = URLSessionConfiguration.default
      configuration.httpCookieAcceptPolicy = .always
      configuration.urlCache = nil
      return configuration
    }`
};

/** Fails where the delegate lacks the line before which this belongs. */
module.exports = config =>
  withAppDelegate(config, ({ modResults, ...others }) => ({
    ...others,
    modResults: {
      ...modResults,
      contents: CodeGenerator.mergeContents({
        src: modResults.contents,
        comment: "//",
        offset: 0,
        ...unstoredAnswers
      }).contents
    }
  }));
