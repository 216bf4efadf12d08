import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { compileModsAsync, IOSConfig } from "expo/config-plugins";
import withoutStoredAnswers from "../plugins/appDelegate";
import { newProject } from "./newProject";

const folder = mkdtempSync(join(tmpdir(), "ios-"));
afterAll(() => rmSync(folder, { recursive: true }));

it("a new iPhone project keeps no answers before its first request", async () => {
  const projectRoot = newProject(folder);
  await compileModsAsync(withoutStoredAnswers({ name: "Zelvo", slug: "zelvo" }), {
    projectRoot,
    platforms: ["ios"]
  });
  const delegate = readFileSync(IOSConfig.Paths.getAppDelegateFilePath(projectRoot), "utf8");
  const places = ["didFinishLaunchingWithOptions", "urlCache = nil", "ExpoReactNativeFactory("].map(
    line => delegate.indexOf(line)
  );
  expect(places).not.toContain(-1);
  expect(places).toEqual(places.toSorted((a, b) => a - b));
});
