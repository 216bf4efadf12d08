import { type RunningBackend, startBackend } from "@/../backends/testing";
import { cardReader, type HeldCard, holdCard, identityCard } from "@/platform/cardReader";
import { changeSettings, resetPhone } from "@/platform/simulated/phone";
import { loadPage } from "@/platform/simulated/webClient";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());

let told: Array<string>;
/** As the app starts a reading: the provider's page says where the card's proof goes. */
const startReading = async (pin: string) => {
  const login = `${backend.url}/login?authLevel=SpidL3&entityID=xx_servizicie&RelayState=zelvo`;
  const { location: provider = "" } = await loadPage({ url: login });
  const { location: address = "" } = await loadPage({ url: provider });
  cardReader.onEvent(({ event, attemptsLeft }) => told.push(`${event} ${attemptsLeft}`));
  cardReader.onSuccess(url => told.push(new URL(decodeURIComponent(url)).pathname));
  await cardReader.start();
  await cardReader.setPin(pin);
  cardReader.setAuthenticationUrl(address);
  await cardReader.startListeningNFC();
};

beforeEach(async () => {
  await resetPhone();
  told = [];
});

test("the right card with the right PIN leads to the consent page", async () => {
  await holdCard("identityCard");
  await startReading("12345678");
  await holdCard("identityCard");
  expect(told).toEqual(["ON_TAG_DISCOVERED 3", "/idp/xx_servizicie/consent"]);

  await cardReader.stopListeningNFC();
  await holdCard("identityCard");
  expect(told).toHaveLength(2);
});

test("three wrong PINs lock the card, also after a restart of the reading", async () => {
  await startReading("87654321");
  for (let time = 0; time < 3; time++) {
    await holdCard("identityCard");
  }
  await cardReader.setPin(identityCard.get().pin);
  await holdCard("identityCard");
  expect(told.filter(event => !event.startsWith("ON_TAG"))).toEqual([
    "ON_PIN_ERROR 2",
    "ON_PIN_ERROR 1",
    "PIN Locked 0",
    "ON_CARD_PIN_LOCKED 0"
  ]);
});

test.each<[HeldCard, string]>([
  ["otherCard", "ON_TAG_DISCOVERED_NOT_CIE 3"],
  ["lostCard", "ON_TAG_LOST 3"],
  ["expiredCard", "CERTIFICATE_EXPIRED 3"],
  ["revokedCard", "CERTIFICATE_REVOKED 3"]
])("%s is told as %s", async (card, event) => {
  await startReading("12345678");
  await holdCard(card);
  expect(told.at(-1)).toBe(event);
});

test("a lost network and a refusing issuer are told apart", async () => {
  await startReading("12345678");
  changeSettings({ isOnline: false });
  await holdCard("identityCard");
  changeSettings({ isOnline: true });
  cardReader.setAuthenticationUrl(`${backend.url}/idp/x/OpenApp?request=unknown`);
  await holdCard("identityCard");
  expect(told.filter(event => !event.startsWith("ON_TAG"))).toEqual([
    "ON_NO_INTERNET_CONNECTION 3",
    "AUTHENTICATION_ERROR 3"
  ]);
});
