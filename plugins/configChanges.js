/**
 * Android makes an activity anew after a change that it doesn't declare, and what the citizen was doing is lost.
 * "density" isn't here: React Native would leave the borders and shadows that are drawn already at their former size.
 */
const { AndroidConfig, withAndroidManifest } = require("expo/config-plugins");

const followed = ["fontScale", "layoutDirection", "locale", "navigation"];

module.exports = config =>
  withAndroidManifest(config, project => {
    const { $: attributes } = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    const known = attributes["android:configChanges"].split("|");
    attributes["android:configChanges"] = [...new Set([...known, ...followed])].join("|");
    return project;
  });
