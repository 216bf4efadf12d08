import { buildAbsoluteUrl, isSameOrigin } from "./addresses";

const provider = "https://provider.example";

it.each([
  ["https://provider.example/a", true],
  ["HTTPS://Provider.Example:443/a", true],
  ["https://provider.example.evil.test/a", false],
  ["https://provider.example@evil.test/a", false],
  ["https://provider.example:444/a", false],
  ["http://provider.example/a", false],
  ["/a", false]
])("%s belongs to the provider: %s", (url, isTheirs) => {
  expect(isSameOrigin(url, provider)).toBe(isTheirs);
});

it.each([
  ["/consent?a=1", "https://provider.example/consent?a=1"],
  ["consent", "https://provider.example/consent"],
  ["//evil.test/x", "https://provider.example//evil.test/x"],
  ["HTTPS://Site.example", "https://site.example/"],
  ["", undefined]
])("%s leads to %s", (url, whole) => {
  expect(buildAbsoluteUrl(url, `${provider}/interaction/1`)).toBe(whole);
  expect(buildAbsoluteUrl("/x", "nowhere")).toBeUndefined();
});
