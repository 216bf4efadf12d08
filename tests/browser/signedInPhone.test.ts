/** The phone that other tests begin with is one that a citizen could have logged in on. */
import { isDeepEqual } from "@/core/equality";
import { PATIENCE_MS } from "../patience";
import { type OpenPhone, openPhone } from "./phone";

const readTexts = () =>
  new Promise<Record<string, string>>(resolve => {
    const opening = indexedDB.open("phone");
    opening.onsuccess = () => {
      const texts: Record<string, string> = {};
      const records = opening.result.transaction("records").objectStore("records");
      const range = IDBKeyRange.bound("keyValueStore/persist:", "keyValueStore/persist:\uffff");
      const reading = records.openCursor(range);
      reading.onsuccess = () => {
        const cursor = reading.result;
        if (cursor) {
          texts[String(cursor.key)] = String(cursor.value);
          cursor.continue();
        } else {
          opening.result.close();
          resolve(texts);
        }
      };
    };
  });

/** All that is stored of the app's state, but for what each phone has of its own. */
const stored = async ({ page }: OpenPhone) =>
  Object.entries(await page.evaluate(readTexts)).map(([key, text]) => [
    key,
    JSON.parse(text, (member, value) =>
      // only a login needs the list of providers
      member === "idps" ? undefined : typeof value === "string" ? "a text" : value
    )
  ]);

it("holds what a login and a first run leave", async () => {
  const phones = await Promise.all([openPhone(), openPhone({ signedIn: true })]);
  const [used, prepared] = phones;
  await used.logIn("Maria Rossi");
  await used.tap("Condividi");
  await used.chooseCode();
  await used.tap("Non ora");
  await used.closeAdvice();
  await prepared.settled();

  const both = () => Promise.all([stored(prepared), stored(used)]);
  const end = Date.now() + PATIENCE_MS;
  let [found, expected] = await both();
  // the last changes are on their way
  while (!isDeepEqual(found, expected) && Date.now() < end) {
    [found, expected] = await both();
  }
  expect(found).toEqual(expected);
  await Promise.all(phones.map(phone => phone.close()));
});
