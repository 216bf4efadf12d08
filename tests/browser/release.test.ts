/** What only developers get isn't in the code of a release at all. */
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";

const web = join(__dirname, "../../.cache/web");

it("leaves out what only development builds show", () => {
  const code = readdirSync(web, { recursive: true, encoding: "utf8" })
    .filter(file => file.endsWith(".js"))
    .map(file => readFileSync(join(web, file), "utf8"))
    .join();
  const texts = ["Dorvan Playground", "Not present", "Iniziative di test", "[DUMP START]"];
  expect(texts.filter(text => code.includes(text))).toEqual(["Dorvan Playground"]);
});
