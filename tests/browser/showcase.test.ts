/** The catalogue of the design system, as its developers walk through it. */
import { setDebugModeEnabled } from "@/app/store/debugActions";
import { type DesignSystemEntry, designSystemGroups } from "@/features/designSystem/store/routes";
import { localeIT } from "@/i18n/texts/it";
import { PATIENCE_MS } from "../patience";
import { openPhone } from "./phone";

// in the order of the index
const { FOUNDATION, COMPONENTS, HEADERS, SCREENS, EXPERIMENTAL_LAB, DEBUG, LEGACY } =
  designSystemGroups;
const entries = [
  FOUNDATION,
  COMPONENTS,
  HEADERS,
  SCREENS,
  EXPERIMENTAL_LAB,
  DEBUG,
  LEGACY
].flatMap<DesignSystemEntry>(group => Object.values(group));

const walkThrough = async (os: "android" | "ios") => {
  // the debug mode tells which screen is in front
  const phone = await openPhone({ signedIn: true, changes: [setDebugModeEnabled(true)] });
  const { page } = phone;
  await phone.gesture("changeSettings", { os });
  await page.reload();
  const said: Array<string> = [];
  page.on("console", message => {
    // one sample is a logo that doesn't exist; the browser's hints on forms are no messages of the app
    if (!message.text().startsWith("[DOM]") && !message.location().url.includes("/wrongUri.png")) {
      said.push(`${message.text()} ${message.location().url}`);
    }
  });
  await phone.settled();
  await phone.tap("Impostazioni");
  await phone.tap(localeIT.profile.main.designSystem);
  const inFront = (route: string) => page.getByText(route, { exact: true }).waitFor();
  const seen = new Set<string>();
  for (const { route, title } of entries) {
    // the older kit's pages bear the same titles as the new ones
    const rows = page.getByRole("button", { name: `Go to the ${title} page`, exact: true });
    const row = rows.nth(seen.has(title) ? 1 : 0);
    seen.add(title);
    await row.click();
    await inFront(route);
    await row.waitFor({ state: "hidden" });
    await phone.gesture("goBack");
    await inFront("DESIGN_SYSTEM_MAIN");
    const place = await row.boundingBox();
    expect({ os, route, isInSight: place !== null && place.y > 0 && place.y < 844 }).toEqual({
      os,
      route,
      isInSight: true
    });
  }
  expect({ os, said }).toEqual({ os, said: [] });
  await phone.close();
};

it(
  "each row of the index opens its page, and the phone's own way back returns to it",
  // most of it is waiting for screens to move
  () => Promise.all([walkThrough("android"), walkThrough("ios")]),
  10 * PATIENCE_MS
);
