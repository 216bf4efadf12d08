import type { Bench } from "./main";
import { openSignedIn } from "./signedIn";
import { launchAndUnlock } from "./unlocking";
import { watchWork } from "./work";

const BYTES = 5_000_000;

const queueOf = (bytes: number) => {
  const event = {
    $mp_metadata: { $mp_event_id: "1f0c7a3e2b5d4c61" },
    event: "MESSAGES_OPENED",
    properties: { details: "x".repeat(1200) }
  };
  const count = Math.floor(bytes / JSON.stringify(event).length);
  return JSON.stringify(Array.from({ length: count }, () => event));
};

export const bench: Bench = {
  title: "work of a start with events that could never be sent, to that of one without any",
  atMost: 1.1,
  unit: "ms",
  rounds: 7,
  open: async () => {
    const phone = await openSignedIn();
    const { page, leave, close } = phone;
    await page.route("**/collectors/**", route => route.abort());
    const workSoFar = await watchWork(page);
    const startWith = async (queue: string) => {
      await leave();
      await page.evaluate(
        text =>
          new Promise<void>(resolve => {
            const opening = indexedDB.open("phone");
            opening.onsuccess = () => {
              const transaction = opening.result.transaction("records", "readwrite");
              const token = /MIXPANEL_TOKEN\W+(\w+)/.exec(document.body.textContent ?? "")?.[1];
              transaction
                .objectStore("records")
                .put(text, `keyValueStore/MIXPANEL_${token}_/track/_QUEUE`);
              transaction.oncomplete = () => {
                opening.result.close();
                resolve();
              };
            };
          }),
        queue
      );
      const before = await workSoFar();
      await launchAndUnlock(phone);
      return (await workSoFar()) - before;
    };
    const unsent = queueOf(BYTES);
    return { app: () => startWith(unsent), reference: () => startWith("[]"), close };
  }
};
