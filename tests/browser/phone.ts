/**
 * The app as a person has it in the hand: the built app in a real browser, with backends of its own.
 *
 *     const phone = await openPhone({ signedIn: true });
 *     await phone.settled();
 *     await phone.tap("Archiviati");
 *     await phone.sees("Acque di Valsole S.p.A.");
 *     await phone.close();
 */
import { existsSync } from "node:fs";
import { join } from "node:path";
import type { Action } from "@reduxjs/toolkit";
import { type Browser, type BrowserContextOptions, chromium, type Locator } from "playwright-core";
import { serve } from "@/../backends/server";
import type { PhoneControls } from "@/devtools/phone/controls";
import { I18n } from "@/i18n/engine";
import { HASTE_MS } from "@/platform/hastyPresses";
import { PATIENCE_MS } from "../patience";
import { fillMemory, memoryOfSignedIn } from "./signedInPhone";

const web = join(__dirname, "../../.cache/web");
// a whole road waits for many things
jest.setTimeout(5 * PATIENCE_MS);
const unlockCode = "890123";

let browser: Promise<Browser> | undefined;
const launch = () =>
  chromium.launch({
    executablePath: process.env.CHROMIUM_PATH,
    // scrollbars show, as in a visitor's browser
    ignoreDefaultArgs: ["--hide-scrollbars"],
    args: [
      "--disable-background-networking",
      "--disable-component-update",
      "--no-first-run",
      // clicks don't reach a web page that runs in a process of its own
      "--disable-site-isolation-trials",
      // no page lives long enough to earn back what optimising its script costs
      "--js-flags=--no-opt --no-maglev",
      // Chromium 156 draws ahead what isn't in view yet. When that comes into view in the middle of it, the page may
      // wait for ever: nothing tells the browser that the drawing is complete.
      "--disable-best-effort-tasks"
    ]
  });
afterAll(async () => (await browser)?.close());

/**
 * `window.expectPress(element)`: lasts as long as a hand takes to press the same button again.
 * `window.isPressLost`: the expected press hasn't come, as a page within this one, such as the text of a sheet that
 * still grows, lay over the button by then; its click went nowhere, or its button moved on before the release.
 */
const watchPresses = (hasteMs: number) => {
  const buttonOf = (target: EventTarget | null) =>
    target instanceof Element ? target.closest("button, a, [role], [tabindex]") : null;
  const rests = new WeakMap<Element, Promise<void>>();
  let pressed: Element | null = null;
  const onDown = ({ target }: Event) => {
    pressed = buttonOf(target);
    Object.assign(window, { isPressLost: false });
  };
  const rest = () => {
    // the app, which hears of the click after this, begins to count later
    const end = new Promise<void>(resolve => setTimeout(() => setTimeout(resolve, hasteMs)));
    if (pressed) {
      rests.set(pressed, end);
    }
  };
  const isMissed = ({ target }: Event) =>
    pressed?.isConnected === true && target instanceof Node && !pressed.contains(target);
  const note = (isLost: (event: Event) => boolean) => (event: Event) =>
    event.isTrusted && Object.assign(window, { isPressLost: isLost(event) });
  window.addEventListener("pointerdown", onDown, { capture: true });
  window.addEventListener("click", rest, { capture: true });
  window.addEventListener(
    "click",
    note(() => true),
    { capture: true }
  );
  document.addEventListener("click", note(isMissed), { capture: true });
  Object.assign(window, {
    expectPress: (element: Element) => {
      Object.assign(window, { isPressLost: true });
      return rests.get(buttonOf(element) ?? element);
    }
  });
};

/**
 * Playwright is hastier than any hand. Like a person, it takes its time to press the same button again, waits for one
 * that is busy, which ignores presses, and presses again what the phone didn't take for a press.
 */
const pressLikeAHand = (locators: Locator) => {
  const { click } = locators;
  locators.click = async function press(this: Locator, options) {
    if (options?.trial) {
      return click.call(this, options);
    }
    // what isn't there yet wasn't pressed either
    const rest = this.evaluateAll(elements =>
      Promise.all(elements.map(element => Reflect.get(window, "expectPress")(element)))
    );
    // its page may be closing
    await rest.catch(() => undefined);
    await click.call(this.and(this.page().locator(":not([aria-busy=true])")), options);
    const isLost = this.page().evaluate(() => Reflect.get(window, "isPressLost") === true);
    // the press may have closed the page
    if (await isLost.catch(() => false)) {
      await this.click(options);
    }
  };
};

type Name = string | RegExp;

/** A restart before this would begin with the advice again. */
const isAdviceStored = () =>
  new Promise<boolean>(resolve => {
    const opening = indexedDB.open("phone");
    opening.onsuccess = () => {
      const records = opening.result.transaction("records").objectStore("records");
      const reading = records.get("keyValueStore/persist:securityAdviceAcknowledged");
      reading.onsuccess = () => {
        opening.result.close();
        resolve(String(reading.result).includes('"acknowledged":true'));
      };
    };
  });

interface Past {
  /** it is Maria Rossi's, who has gone through the first run, and asks for her unlock code */
  signedIn?: boolean;
  /** what else she has changed in the app */
  changes?: ReadonlyArray<Action>;
}

/** `look`: what else the browser knows of the phone, such as its size */
export const openPhone = async ({
  signedIn = false,
  changes,
  look
}: Past & { look?: BrowserContextOptions } = {}) => {
  if (!existsSync(web)) {
    throw new Error('The app is not built yet: "npm test flows" builds it and runs these tests.');
  }
  const isFirst = !browser;
  browser ??= launch();
  const backend = await serve({ web });
  const context = await (await browser).newContext({
    viewport: { width: 390, height: 844 },
    locale: "it-IT",
    timezoneId: "Europe/Rome",
    // nobody waits for what moves
    reducedMotion: "reduce",
    ...look
  });
  // nothing but this phone's own backends answers, which go by more than one name
  await context.route(
    url => url.port !== new URL(backend.url).port,
    route => route.abort()
  );
  // the app would give up what a busy machine takes long to answer
  await context.route("**/config.js", async route => {
    const response = await route.fetch();
    const body = `${await response.text()}ZELVO_CONFIG.FETCH_TIMEOUT_MS = "${PATIENCE_MS}";\n`;
    await route.fulfill({ response, body });
  });
  await context.addInitScript(watchPresses, HASTE_MS);
  const page = await context.newPage();
  if (isFirst) {
    pressLikeAHand(Object.getPrototypeOf(page.locator("*")));
  }
  page.setDefaultTimeout(PATIENCE_MS);
  const errors: Array<string> = [];
  page.on("pageerror", error => errors.push(error.stack ?? error.message));
  if (signedIn) {
    // a page of the same origin that runs nothing
    await page.goto(`${backend.url}/config.js`);
    await page.evaluate(fillMemory, await memoryOfSignedIn(backend.control, unlockCode, changes));
  }
  await page.goto(`${backend.url}/?phone`);

  /** A missing element is told together with what is there instead. */
  const shown = async (wanted: Locator, name: Name) => {
    // the screens below stay in the page
    const locator = wanted.filter({ visible: true });
    try {
      await locator.first().waitFor();
    } catch {
      const text = (await page.locator("body").innerText()).replace(/\n{2,}/g, "\n");
      throw new Error([`The phone doesn't show ${name}, but:`, text, ...errors].join("\n"));
    }
    return locator.first();
  };

  const sees = (text: Name) => shown(page.getByText(text), text);

  const heading = (name: Name) => shown(page.getByRole("heading", { name }), name);

  const tap = async (name: Name) => {
    const control = page
      .getByRole("button", { name })
      .or(page.getByRole("link", { name }))
      .or(page.getByRole("tab", { name }));
    // a covered screen stays in the page, and may hold the same word
    const inReach = page.locator(":not([inert] *)");
    // only whole texts: a passing toast's "pagamento" isn't the button "Paga", which comes later
    const text = page.getByText(name, { exact: true }).and(inReach);
    const anything = await shown(control.or(text), name);
    // a text before it may hold the same word
    await ((await control.count()) > 0 ? control.first() : anything).click();
  };

  /** Selects a message of the list: the finger stays until the phone takes it for a long press. */
  const hold = async (message: Name) => {
    await (await shown(page.getByRole("button", { name: message }), message)).hover();
    await page.mouse.down();
    await shown(page.getByRole("button", { name: "Annulla" }), "the selection");
    await page.mouse.up();
  };

  /** on the number pad */
  const enterCode = async (code = unlockCode) => {
    for (const digit of code) {
      await page.getByRole("button", { name: digit, exact: true }).last().click();
    }
  };

  /** by SPID, up to the first thing that the app then asks this citizen */
  const logIn = async (citizen: string) => {
    await tap(I18n.t("authentication.landing.loginSpid"));
    await tap(I18n.t("authentication.opt_in.button_accept_lv"));
    await tap("Poste ID");
    await page.frameLocator("iframe").last().getByText(citizen).click();
  };

  const chooseCode = async (code?: string) => {
    await heading(I18n.t("onboarding.pin.title"));
    await enterCode(code);
    await heading(I18n.t("onboarding.pinConfirmation.title"));
    await enterCode(code);
  };

  /** leads back to where the citizen was */
  const unlock = async (name = "Maria", code?: string) => {
    const prompt = await heading(I18n.t("identification.title", { name }));
    await enterCode(code);
    await prompt.waitFor({ state: "detached" });
  };

  const advice = () => heading(I18n.t("authentication.opt_in.security_suggests"));

  const closeAdvice = async () => {
    const open = await advice();
    await tap(I18n.t("global.buttons.close"));
    await open.waitFor({ state: "hidden" });
    await page.waitForFunction(isAdviceStored);
  };

  return {
    page,
    backend,
    logIn,
    enterCode,
    unlock,
    chooseCode,
    /** waits for what covers the messages on a first visit */
    advice,
    closeAdvice,
    /** Maria Rossi, signed in, is in front of her messages */
    settled: async () => {
      await unlock();
      await shown(
        page.getByRole("tab", { name: I18n.t("global.navigator.messages") }),
        "the messages"
      );
    },
    /** a gesture on the phone itself, such as `gesture("holdCard", "identityCard")` */
    gesture: async (name: keyof PhoneControls, ...args: ReadonlyArray<unknown>) => {
      if (name === "goBack") {
        // there is no way back from the waiting screen that covers the app while its session is renewed
        const title = I18n.t("fastLogin.loadingScreen.title");
        await page.getByRole("heading", { name: title }).waitFor({ state: "detached" });
      }
      const answer = page.evaluate(
        // compiled helpers for spreading don't exist in the page
        call => {
          const act: unknown = Reflect.get(window.simulatedPhone ?? {}, call.name);
          return typeof act === "function" ? act.apply(undefined, call.args) : act;
        },
        { name, args }
      );
      return answer.catch((error: Error) => {
        // an app that ends may take its answer along
        if (!error.message.includes("Execution context was destroyed")) {
          throw error;
        }
      });
    },
    /**
     * The session expires as the app next asks for this address, and not before: what a start still asks for would be
     * refused first, and the page that tells of it would cover what is to be pressed.
     */
    expireSessionAt: (address: string) =>
      page.route(
        address,
        route => {
          backend.control.expireSessions();
          return route.fallback();
        },
        { times: 1 }
      ),
    /** of a message, as if the app had been in the background */
    tapNotification: (message_id: string) =>
      page.evaluate(
        payload => {
          const { pushState, moveAppTo, deliverNotification, notices, openNotification } =
            window.simulatedPhone!;
          pushState.update(state => ({ ...state, isAllowed: true }));
          moveAppTo("background");
          deliverNotification({ title: "Zelvo", message: "Hai un nuovo messaggio", payload });
          openNotification(notices.get().at(-1)!.id);
        },
        { message_id }
      ),
    /** waits for a text */
    sees,
    /** waits for the screen of this title */
    heading,
    /** waits for what has this role and, if given, this name */
    finds: (role: Parameters<typeof page.getByRole>[0], name?: Name) =>
      shown(page.getByRole(role, { name }), `${role} ${name ?? ""}`),
    /** presses the button, link or other element of this name */
    tap,
    hold,
    /** Goes down a list, as a finger would, until this has happened: its rows are drawn as they come near. */
    scrollUntil: async <T>(testID: string, happening: Promise<T>): Promise<T> => {
      let isOver = false;
      const end = () => {
        isOver = true;
      };
      happening.then(end, end);
      while (!isOver) {
        await page.getByTestId(testID).evaluate(list => {
          list.scrollBy(0, 200);
          return new Promise(requestAnimationFrame);
        });
      }
      return happening;
    },
    /** as long as a hand takes to press again, for presses other than `tap` and `click`, which wait themselves */
    rest: () => page.waitForTimeout(HASTE_MS),
    /** fills in the field of this label */
    type: async (label: Name, text: string) =>
      (await shown(page.getByLabel(label), label)).fill(text),
    /** an error that the app didn't catch fails the test */
    close: async () => {
      await context.close();
      await backend.close();
      if (errors.length > 0) {
        throw new Error(errors.join("\n"));
      }
    }
  };
};

export type OpenPhone = Awaited<ReturnType<typeof openPhone>>;
