import { cleanMarkdownFromCTAs, getMessageCTA } from "./callsToAction";

const cta = { text: "Apri", action: "zelvoit://main/messages" };
const buttons = `cta_1: ${JSON.stringify(cta)}`;

test.each([
  ["---\nGentile Ada,\n\n---\nIl Sindaco", false],
  ["---\n\n---\nIl Sindaco", false],
  ["---\r\nLimit: 5\r\n---\r\nIl Sindaco", false],
  [`---\nit:\n  ${buttons}\n---\nIl Sindaco`, true],
  [`---\r\n"it": {${buttons}}\r\n---\r\nIl Sindaco`, true]
])("of %j only what names a language is no text", (text, hasButtons) => {
  expect(cleanMarkdownFromCTAs(text)).toBe(hasButtons ? "Il Sindaco" : text);
  expect(getMessageCTA(text)).toEqual(hasButtons ? { cta_1: cta } : undefined);
});
