import { serve } from "@/../backends/server";
import type { Bench } from "./main";
import { openSignedIn } from "./signedIn";
import { watchWork } from "./work";

export const bench: Bench = {
  title: "work of a start to the prompt for the unlock code, to the start of an empty app",
  atMost: 13,
  unit: "ms",
  rounds: 9,
  open: async () => {
    const { page, newPage, leave, start, close } = await openSignedIn();
    const empty = await serve({ web: process.env.EMPTY_APP_FOLDER });
    // in a process of its own
    const emptyPage = await newPage();
    const workSoFar = await watchWork(page);
    const emptyWorkSoFar = await watchWork(emptyPage);
    return {
      app: async () => {
        await leave();
        const before = await workSoFar();
        await start();
        return (await workSoFar()) - before;
      },
      reference: async () => {
        await emptyPage.goto(`${empty.url}/config.js`);
        const before = await emptyWorkSoFar();
        await emptyPage.goto(empty.url, { waitUntil: "commit" });
        await emptyPage.getByText("Zelvo").waitFor();
        return (await emptyWorkSoFar()) - before;
      },
      close: async () => {
        await close();
        await empty.close();
      }
    };
  }
};
