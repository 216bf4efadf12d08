import { isVersionSupported } from "./versions";

it.each([
  ["2.3.0", "2.3.0", true],
  ["2.3.1", "2.3.0", false],
  ["2.10.0", "2.9.9", false],
  ["2.3", "2.3.0", true],
  ["2.3.0.5", "2.3.0.4", false],
  ["2.3.0.5", "2.3.0", true],
  ["2.3.0", "2.3.0.1", true],
  ["2.3.1.0", "2.3.0.9", false],
  ["", "1.0.0", true],
  ["1.2.3.4.5", "1.0.0", true],
  ["1.2.x", "1.0.0", true],
  ["01.2.3", "1.0.0", true],
  [undefined, "1.0.0", true]
])("a minimum of %s against %s: %s", (minimum, current, expected) => {
  expect(isVersionSupported(minimum, current)).toBe(expected);
});
