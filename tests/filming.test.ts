import { execFileSync } from "node:child_process";

it("a page's upload field can film on iPhones, and Android's manifest lets nothing record", () => {
  const expo = require.resolve("expo/bin/cli");
  const { ios, _internal } = JSON.parse(
    execFileSync(process.execPath, [expo, "config", "--type", "introspect", "--json"], {
      encoding: "utf8",
      env: { ...process.env, EXPO_NO_TELEMETRY: "1" },
      stdio: "pipe"
    })
  );
  // without the text the system ends the app
  expect(ios.infoPlist.NSMicrophoneUsageDescription).toContain("Zelvo");
  expect(_internal.modResults.android.manifest.manifest["uses-permission"]).toContainEqual({
    $: { "android:name": "android.permission.RECORD_AUDIO", "tools:node": "remove" }
  });
});
