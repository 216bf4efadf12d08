import { execFileSync } from "node:child_process";
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { AndroidConfig, compileModsAsync } from "expo/config-plugins";
import withIntents from "../plugins/mainActivity";

const folder = mkdtempSync(join(tmpdir(), "android-"));
afterAll(() => rmSync(folder, { recursive: true }));

it("the activity of a new project takes each new intent, and drops a former one before it starts", async () => {
  execFileSync("tar", ["-xzf", require.resolve("expo/template.tgz"), "-C", folder]);
  const projectRoot = join(folder, "package");
  await compileModsAsync(withIntents({ name: "Zelvo", slug: "zelvo" }), {
    projectRoot,
    platforms: ["android"]
  });
  const { path } = await AndroidConfig.Paths.getMainActivityAsync(projectRoot);
  const activity = readFileSync(path, "utf8");
  const places = [
    "class MainActivity",
    "override fun onNewIntent",
    "setIntent(intent)",
    "override fun onCreate",
    "savedInstanceState != null || isFromHistory",
    "intent = android.content.Intent(android.content.Intent.ACTION_MAIN)",
    "super.onCreate(null)"
  ].map(line => activity.indexOf(line));
  expect(places).not.toContain(-1);
  expect(places).toEqual(places.toSorted((a, b) => a - b));
});
