import { changeSettings } from "@/platform/simulated/phone";
import { extractLoginResult, getIdpLoginUri, onLoginUriChanged } from "./loginAddress";
import { failureLog } from "./spidErrors";

jest.mock("@/app/config", () => ({
  apiUrlPrefix: "https://backend.example",
  spidRelayState: "zelvo"
}));
const mockEvents: Array<string> = [];
jest.mock("@/analytics/client", () => ({
  mixpanelTrack: (event: string) => mockEvents.push(event)
}));
const own = "https://backend.example";

it("a provider's identifier, which comes from afar, can't change the rest of the login's address", () => {
  const { pathname, searchParams } = new URL(getIdpLoginUri("a&authLevel=SpidL1#", 2));
  expect(pathname).toMatch(/\/login$/);
  expect([...searchParams.keys()]).toEqual(["authLevel", "entityID", "RelayState"]);
  expect(searchParams.get("authLevel")).toBe("SpidL2");
  expect(searchParams.get("entityID")).toBe("a&authLevel=SpidL1#");
});

const failed = (errorCode?: string) => ({ success: false, errorCode });
test.each([
  [`${own}/profile.html?token=abc%2B1`, { success: true, token: "abc+1" }],
  ["zelvologin://any.example/profile.html?token=abc", { success: true, token: "abc" }],
  [`${own}/profile.html?token=%20`, failed()],
  [`${own}/profile.html`, failed()],
  [`${own}/error.html?errorCode=22`, failed("22")],
  [`${own}/error.html`, failed()],
  [`${own}/login?next=/profile.html&token=abc`, undefined],
  ["https://foreign.example/profile.html?token=abc", undefined],
  [`${own}.foreign.example/profile.html?token=abc`, undefined],
  ["https://foreign.example/error.html?errorCode=22", undefined],
  ["no address", undefined]
])("%s ends the login: %j", (address, result) => {
  expect(extractLoginResult(address)).toEqual(result);
});

it("the reason of a refusal is counted", () => {
  mockEvents.length = 0;
  for (const query of ["?errorCode=22", "?errorCode=1001", "?errorCode=toString", ""]) {
    extractLoginResult(`${own}/error.html${query}`);
  }
  const other = "LOGIN_SPID_GENERIC_ERROR";
  expect(mockEvents).toEqual(["LOGIN_SPID_DATA_SHARING_ERROR", other, other, other]);
});

describe("in a web view", () => {
  const token = `${own}/profile.html?token=abc`;
  const error = `${own}/error.html?errorCode=19`;
  const answer = `${own}/assertionConsumerService`;
  const provider = "https://id.example/login";
  const scheme = "zelvologin://x/profile.html?token=abc";
  test.each([
    ["ios", [provider, answer, token], [false, false, true], ["abc"]],
    ["ios", [provider, answer, error], [false, false, false], ["19"]],
    ["ios", [provider, token, token, error], [false, true, true, true], []],
    ["android", [provider, token], [false, true], ["abc"]],
    ["android", [provider, scheme], [false, true], []]
  ] as const)("on %s, %j is refused: %j, and ends with %j", (name, addresses, refused, ends) => {
    changeSettings({ os: name });
    const outcomes: Array<string | undefined> = [];
    const end = (outcome: string | undefined) => outcomes.push(outcome);
    const isRefused = onLoginUriChanged(end, end, { current: "" });
    expect(addresses.map(url => isRefused({ url, isTopFrame: true }))).toEqual(refused);
    expect(outcomes).toEqual(ends);
  });

  it("no frame inside a page ends the login", () => {
    const end = jest.fn();
    const isRefused = onLoginUriChanged(end, end, { current: answer });
    for (const url of [token, error, scheme]) {
      isRefused({ url, isTopFrame: false });
    }
    expect(end).not.toHaveBeenCalled();
  });
});

test.each([
  ["21", "login failed with code (21) : Timeout durante l’autenticazione utente"],
  ["24", "login failed with code (24) : N/A"],
  ["constructor", "login failed with code (constructor) : N/A"],
  [undefined, "login failed with no error code available"]
])("the support desk reads of code %s: %s", (code, text) => {
  expect(failureLog(code)).toBe(text);
});
