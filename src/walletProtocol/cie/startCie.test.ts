import { DeferredPromise } from "@/core/deferred";
import { cardReader, isReading } from "@/platform/cardReader";
import { resetPhone } from "@/platform/simulated/phone";
import type { CardReaderEvent } from "@/platform/types";
import { type CieReading, startCieAndroid, startCieiOS } from "./startCie";

jest.mock("@/app/config", () => ({
  ...jest.requireActual("@/app/config"),
  cieTestIdpUrl: "https://test.example"
}));

const PIN = "87654321";
let told: Array<unknown>;
const reading = (changes: Partial<CieReading> = {}): CieReading => ({
  useUat: false,
  pin: PIN,
  cardReadingUrl: "https://idp.example/card",
  onError: error => told.push(error),
  onEvent: event => told.push(event),
  onContinue: url => told.push(url),
  ...changes
});
/** all that follows without the world outside */
const settled = () => new Promise(setImmediate);

const onEvent = jest.spyOn(cardReader, "onEvent");
const onError = jest.spyOn(cardReader, "onError");
const onSuccess = jest.spyOn(cardReader, "onSuccess");
const log = jest.spyOn(console, "error").mockReturnValue();

beforeEach(async () => {
  await resetPhone();
  jest.clearAllMocks();
  told = [];
});

const error = (type: string, message: string, attemptsLeft?: number) =>
  JSON.stringify({ name: "CieError", type, message, attemptsLeft });
const noAnswer = error("AUTHENTICATION_ERROR", "Authentication error or no internet connection");
const wrongCard = (event: string) => error("TAG_NOT_VALID", `Invalid CIE card:  ${event}`);

test.each<[event: CardReaderEvent | "SOMETHING_NEW", outcome: string, goesOn: boolean]>([
  ["SOMETHING_NEW", "waiting_card", true],
  ["ON_TAG_DISCOVERED", "reading", true],
  ["ON_TAG_LOST", error("NFC_ERROR", "Trasmission error"), true],
  ["Transmission Error", error("NFC_ERROR", "Trasmission error"), true],
  ["EXTENDED_APDU_NOT_SUPPORTED", error("NFC_ERROR", "APDU not supported"), true],
  ["Function not supported", wrongCard("Function not supported"), false],
  ["TAG_ERROR_NFC_NOT_SUPPORTED", wrongCard("TAG_ERROR_NFC_NOT_SUPPORTED"), false],
  ["ON_TAG_DISCOVERED_NOT_CIE", wrongCard("ON_TAG_DISCOVERED_NOT_CIE"), false],
  ["AUTHENTICATION_ERROR", noAnswer, false],
  ["ON_NO_INTERNET_CONNECTION", noAnswer, false],
  ["ON_PIN_ERROR", error("PIN_ERROR", "The card's PIN is wrong", 2), false],
  ["PIN Locked", error("PIN_LOCKED", "PIN locked", 0), false],
  ["ON_CARD_PIN_LOCKED", error("PIN_LOCKED", "PIN locked", 0), false],
  ["CERTIFICATE_EXPIRED", error("CERTIFICATE_ERROR", "Certificate expired"), false],
  ["CERTIFICATE_REVOKED", error("CERTIFICATE_ERROR", "Certificate revoked"), false]
])("%s is told as %s; the reading goes on: %s", async (event, outcome, goesOn) => {
  startCieAndroid(reading());
  await settled();
  const hear = onEvent.mock.lastCall?.[0];
  hear?.({ event: event as CardReaderEvent, attemptsLeft: 2 });
  expect(String(told.at(-1))).toBe(outcome);
  expect(isReading.get()).toBe(goesOn);

  // what was under way when the reading ended
  hear?.({ event: "ON_TAG_DISCOVERED", attemptsLeft: 2 });
  expect(told.at(-1) === "reading").toBe(goesOn);
});

test("a success ends the reading, and so does an error of the reader, which shows no secret", async () => {
  startCieiOS(reading());
  await settled();
  onSuccess.mock.lastCall?.[0]("https%3A%2F%2Fidp.example%2Fconsent%3Fa%3Db%2520c");
  expect(told).toEqual(["waiting_card", "https://idp.example/consent?a=b%20c"]);
  expect(isReading.get()).toBe(false);

  startCieAndroid(reading());
  await settled();
  onError.mock.lastCall?.[0](new Error(`No answer of https://idp.example/?code=1 to ${PIN}`));
  expect(String(told.at(-1))).toBe(error("GENERIC", "No answer of … to …"));
  expect(log).toHaveBeenCalledWith(told.at(-1));
  expect(isReading.get()).toBe(false);
});

const broken = new Error("broken");
const refused = new Error(`${PIN} has no eight digits`);
const notStarted = (system: string, why: string) =>
  error("NFC_ERROR", `Unable to start CIE NFC manager on ${system}: ${why}`);

test.each([
  [startCieAndroid, "start", broken, notStarted("Android", "broken")],
  [startCieAndroid, "setPin", broken, broken],
  [startCieAndroid, "setPin", refused, "Error: … has no eight digits"],
  [startCieAndroid, "startListeningNFC", broken, broken],
  [startCieiOS, "setPin", refused, notStarted("iOS", "… has no eight digits")],
  [startCieiOS, "start", broken, broken]
] as const)("%p whose %s fails", async (start, step, failure, outcome) => {
  jest.spyOn(cardReader, step).mockRejectedValueOnce(failure);
  start(reading());
  await settled();
  expect(told).toHaveLength(1);
  expect(outcome === failure ? told[0] : String(told[0])).toBe(outcome);
  expect(isReading.get()).toBe(false);
});

test.each([
  [startCieAndroid, true, "https://test.example/idp/"],
  [startCieiOS, false, null]
])("%p with the test provider: %s", async (start, useUat, provider) => {
  const enableLog = jest.spyOn(cardReader, "enableLog");
  const setCustomIdpUrl = jest.spyOn(cardReader, "setCustomIdpUrl");
  start(reading({ useUat }));
  await settled();
  expect(enableLog).toHaveBeenCalledWith(useUat);
  expect(setCustomIdpUrl).toHaveBeenCalledWith(provider);
});

describe.each([[startCieAndroid], [startCieiOS]])("%p that is ended while it starts", start => {
  test.each(["start", "setPin", "startListeningNFC"] as const)("during %s", async step => {
    const { e1: slow, e2: goOn } = DeferredPromise<void>();
    jest.spyOn(cardReader, step).mockImplementationOnce(async () => {
      await slow;
      isReading.set(step === "startListeningNFC");
    });
    const end = start(reading());
    await settled();
    end();
    goOn();
    await settled();
    expect(told).toEqual([]);
    expect(isReading.get()).toBe(false);
  });

  test("another reading that has begun meanwhile stays", async () => {
    const { e1: slow, e2: goOn } = DeferredPromise<void>();
    jest.spyOn(cardReader, "startListeningNFC").mockReturnValueOnce(slow);
    const end = start(reading({ onEvent: () => told.push("the first speaks") }));
    await settled();
    start(reading());
    await settled();
    goOn();
    end();
    await settled();
    expect(told).toEqual(["waiting_card"]);
    expect(isReading.get()).toBe(true);
  });
});
