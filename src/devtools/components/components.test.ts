import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";

const sources = join(__dirname, "../..");

const filesOf = (folder: string) =>
  readdirSync(join(sources, folder), { encoding: "utf8", recursive: true })
    .filter(name => name.endsWith(".tsx") && !name.endsWith(".test.tsx"))
    .map(name => readFileSync(join(sources, folder, name), "utf8"));

/** Nothing to look at, or no more than another component or a feature's own cards show. */
const withoutLook = [
  "Backdrop",
  "Background",
  "CardPressableBase",
  "Carousel",
  "DocumentPreview",
  "PagedList",
  "PanAndZoom",
  "PressGround",
  "ReducedMotionGround",
  "SectionStatusComponent",
  "SheetGround",
  "WorkunitGenericFailure"
];

it("the showcase or the page of components shows every one, by itself or inside another", () => {
  const kit = [...filesOf("design"), ...filesOf("ui")];
  const pages = ["features/designSystem", "devtools/components"].flatMap(filesOf).join("\n");
  const drawn = new Set(
    Array.from(kit.join("\n").matchAll(/<([A-Z]\w+)/g), ([, name]) => name).concat(
      pages.match(/\b[A-Z]\w+\b/g) ?? []
    )
  );
  const components = kit.flatMap(file =>
    Array.from(
      file.matchAll(/^export const ([A-Z]\w*[a-z]\w*|H\d) = (?:memo|\(|<)/gm),
      ([, name]) => name
    )
  );
  expect(components.length).toBeGreaterThan(150);
  expect(components.filter(name => !drawn.has(name)).sort()).toEqual(withoutLook);
});
