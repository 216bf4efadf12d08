/** With the memory that Expo's template allows, Gradle may run out of it after many minutes of a release's build. */
const { withGradleProperties } = require("expo/config-plugins");

const memory = {
  type: "property",
  key: "org.gradle.jvmargs",
  value: "-Xmx4096m -XX:MaxMetaspaceSize=1024m"
};

module.exports = config =>
  withGradleProperties(config, ({ modResults, ...others }) => ({
    ...others,
    modResults: [...modResults.filter(({ key }) => key !== memory.key), memory]
  }));
