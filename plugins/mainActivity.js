/**
 * Android keeps the intent that began the app's task, and hands it to each new process of it: whoever once came by
 * a notification would come to it again at every start. A later link into the app is only announced to the scripts,
 * and lost if they don't listen yet.
 */
const { CodeGenerator, withMainActivity } = require("expo/config-plugins");

const additions = [
  {
    tag: "current-intent",
    anchor: /override fun onCreate\(savedInstanceState: Bundle\?\)/,
    newSrc: `\
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`
  },
  {
    tag: "no-former-intent",
    anchor: /super\.onCreate\(null\)/,
    newSrc: `\
    val isFromHistory = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) {
      intent = android.content.Intent(android.content.Intent.ACTION_MAIN)
    }`
  }
];

/** Fails where the activity lacks the lines before which these belong. */
const addTo = contents =>
  additions.reduce(
    (src, addition) =>
      CodeGenerator.mergeContents({ src, comment: "//", offset: 0, ...addition }).contents,
    contents
  );

module.exports = config =>
  withMainActivity(config, ({ modResults, ...others }) => ({
    ...others,
    modResults: { ...modResults, contents: addTo(modResults.contents) }
  }));
