/** A phone in a person's hand: what it shows, and what fails in it. */
import { EventEmitter, once } from "node:events";
import { setImmediate, setTimeout } from "node:timers/promises";
import { launch } from "./launch.mjs";

/** It only ends what hangs. */
const PATIENCE_MS = 60_000;
const HASTE_MS = 400;

/** `script` and what `readAsset` reads are the release's; `settings` is the text of the backends' `/config.js`. */
export const createPhone = ({ os, script, readAsset, settings }) => {
  const memory = {
    values: new Map(),
    secrets: new Map(),
    files: new Map(),
    keys: new Map(),
    pages: []
  };
  const changes = new EventEmitter();
  const answered = new Set();
  const missing = new Set();
  let fault;
  let opened;
  /** who comes back sees nothing until the app allows it */
  let isCovered = false;
  let app;

  // whoever waits looks when the app has done its work
  const onChange = () => void setImmediate().then(() => changes.emit("change"));
  const complain = (what, why) => {
    // the others mostly come of the first
    fault ??= `${what}: ${why}`;
    onChange();
  };
  const open = url => {
    opened = url;
    onChange();
  };
  const uncover = () => {
    isCovered = false;
    onChange();
  };
  const ask = async (url, init) => {
    const response = await fetch(url, init);
    const content = Buffer.from(await response.arrayBuffer());
    answered.add(new URL(url).pathname);
    onChange();
    const { status, statusText, redirected } = response;
    const _rawHeaders = [...response.headers];
    return { status, statusText, redirected, url: response.url, _rawHeaders, content };
  };
  const request = (url, { method, headers, redirect, body }) => {
    // its other reports only tell how long something took
    if (url.includes("/envelope/") && String(body).includes('"type":"event"')) {
      complain("The app reported an error", body);
    }
    const controller = new AbortController();
    const { signal } = controller;
    return {
      answer: ask(url, { method, headers, redirect, body, signal }),
      cancel: () => controller.abort()
    };
  };

  const instead = () =>
    [
      ...(missing.size > 0
        ? [`Last asked of native modules in vain: ${[...missing].slice(-5).join(", ")}`]
        : []),
      `On the screen:\n\n${app.screen.text()}`
    ].join("\n\n");

  /** Gives what `find` finds, once there is something; `what` tells a person what is missing. */
  const until = async (find, what) => {
    const limit = AbortSignal.timeout(PATIENCE_MS);
    while (fault === undefined) {
      const found = !isCovered && find();
      if (found) {
        return found;
      }
      await once(changes, "change", { signal: limit }).catch(() => {
        throw new Error(`waited in vain for ${what}\n\n${instead()}`);
      });
    }
    throw new Error(`${fault}\n\n${instead()}`);
  };

  const leave = (meanwhile = () => undefined) => {
    const tell = app_state => app.emit("appStateDidChange", { app_state });
    if (os === "ios") {
      tell("inactive");
    }
    tell("background");
    isCovered = true;
    meanwhile();
    tell("active");
  };

  return {
    os,
    complain,
    /** by the app's icon, or by a link */
    start: link => {
      const onMissing = name => missing.add(name);
      const outside = { onChange, complain, onMissing, open, uncover, request, readAsset };
      app = launch({ os, script, settings, memory, outside, link });
    },
    end: () => app.end(),
    /** the citizen looks at something else, and comes back */
    leave,
    /** the same, to choose another size of all that the phone shows */
    resizeDisplay: () => leave(() => os === "android" && app.renewActivity()),
    /** All names are texts, labels or patterns of them. */
    sees: name => until(() => app.screen.find(name), name),
    /** waits until a page has led the reader there */
    isReadFrom: name => until(() => app.screen.isReadFrom(name), `a reader that begins at ${name}`),
    misses: name => until(() => !app.screen.find(name), `the end of ${name}`),
    press: async name => {
      // a hand waits for the page
      await until(() => !app.isMoving() && app.screen.press(name), `${name}, to press it`);
      // no finger is back before the app has done its work
      await setImmediate();
    },
    escapeFrom: async name => {
      await until(() => app.screen.find(name), name);
      app.screen.escapeFrom(name);
    },
    /** as long as a hand takes to press again: the app takes what comes sooner for the same press */
    rest: () => setTimeout(HASTE_MS),
    /** waits for the backends' answer at this path */
    hears: path => until(() => answered.has(path), `an answer from ${path}`),
    /** waits for a page within the app; one that is given as text has to hold all the parts */
    seesPage: (...parts) =>
      until(() => app.screen.findPage(parts), ["a page", ...parts].join(" with ")),
    /** waits for the address that the app opens in the browser */
    openedPage: async () => {
      const url = await until(() => opened, "a page in the browser");
      opened = undefined;
      return url;
    },
    followLink: url => app.followLink(url)
  };
};
