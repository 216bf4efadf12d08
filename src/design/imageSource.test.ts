/*
 * Checks which addresses get a daily mark: the first has neither query nor fragment and gains one,
 * while the listed ones, the empty one included, have to come back unchanged.
 */
import { settings } from "@/platform/simulated/phone";
import { addCacheTimestampToUri } from "./imageSource";

test("on Android only a plain web address changes with the day", () => {
  settings.update(state => ({ ...state, os: "android" }));
  const dated = (uri: string) => addCacheTimestampToUri({ uri }).uri;
  expect(dated("https://logos.example/a.png")).toMatch(
    /^https:\/\/logos\.example\/a\.png\?ts=\w+$/
  );
  for (const uri of [
    "https://logos.example/a.png?signature=x",
    "https://logos.example/a.svg#icon",
    "data:image/png;base64,AAAA",
    "file:///logos/a.png",
    ""
  ]) {
    expect(dated(uri)).toBe(uri);
  }
});
