import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { AndroidConfig, compileModsAsync } from "expo/config-plugins";
import withConfigChanges from "../plugins/configChanges";
import withIntents from "../plugins/mainActivity";
import withUnrepeatedRequests from "../plugins/mainApplication";
import { newProject } from "./newProject";

const folder = mkdtempSync(join(tmpdir(), "android-"));
const projectRoot = newProject(folder);
beforeAll(async () => {
  const app = { name: "Zelvo", slug: "zelvo" };
  await compileModsAsync(withUnrepeatedRequests(withConfigChanges(withIntents(app))), {
    projectRoot,
    platforms: ["android"]
  });
});
afterAll(() => rmSync(folder, { recursive: true }));

/** The file holds all of these, one after the other. */
const expectInOrder = (path: string, ...lines: ReadonlyArray<string>) => {
  const source = readFileSync(path, "utf8");
  const places = lines.map(line => source.indexOf(line));
  expect(places).not.toContain(-1);
  expect(places).toEqual(places.toSorted((a, b) => a - b));
};

it("the activity of a new project takes each new intent, and drops a former one before it starts", async () => {
  const { path } = await AndroidConfig.Paths.getMainActivityAsync(projectRoot);
  expectInOrder(
    path,
    "class MainActivity",
    "override fun onNewIntent",
    "setIntent(intent)",
    "override fun onCreate",
    "savedInstanceState != null || isFromHistory",
    "intent = android.content.Intent(android.content.Intent.ACTION_MAIN)",
    "super.onCreate(null)"
  );
});

it("no request that changes something is repeated behind the app's back", async () => {
  const { path } = await AndroidConfig.Paths.getMainApplicationAsync(projectRoot);
  expectInOrder(
    path,
    "override fun isOneShot(): Boolean = true",
    "class MainApplication",
    "OkHttpClientProvider.setOkHttpClientFactory",
    "OneShotBody(request.body)",
    "loadReactNative(this)"
  );
});

it("it stays when the phone's texts or its language change, as it does when the phone is turned", async () => {
  const path = await AndroidConfig.Paths.getAndroidManifestAsync(projectRoot);
  const manifest = await AndroidConfig.Manifest.readAndroidManifestAsync(path);
  const activity = AndroidConfig.Manifest.getMainActivityOrThrow(manifest);
  expect(activity.$["android:configChanges"]?.split("|")).toEqual(
    expect.arrayContaining(["fontScale", "locale", "layoutDirection", "navigation", "orientation"])
  );
});
