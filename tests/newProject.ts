import { execFileSync } from "node:child_process";
import { readFileSync } from "node:fs";
import { join } from "node:path";

/** Unpacks into this folder what Expo makes a phone's project from. */
export const newProject = (folder: string) => {
  // not by its path: some tars take a "C:" in it for another computer
  const template = readFileSync(require.resolve("expo/template.tgz"));
  execFileSync("tar", ["-xzf", "-"], { cwd: folder, input: template });
  return join(folder, "package");
};
