import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Image } from "react-native";
import { Avatar } from "./Avatar";

jest.mock("@/platform/http", () => ({
  httpFetch: async (address: string) => {
    if (address.includes("absent")) {
      return { status: 404 };
    }
    throw new Error("Network request failed");
  }
}));

const logo = (name: string) => ({ uri: `https://logos.example/${name}.png?v=1` });
const shown = () => screen.UNSAFE_queryAllByType(Image).map(image => image.props.source.uri);
const fail = (nativeEvent: object = { error: "Failed to load" }) =>
  fireEvent(screen.UNSAFE_getByType(Image), "error", { nativeEvent });

test("a logo that comes after the first draw shows", () => {
  render(<Avatar size="small" logoUri={[]} />);
  expect(shown()).toEqual([]);
  screen.rerender(<Avatar size="small" logoUri={logo("late")} />);
  expect(shown()).toEqual([logo("late").uri]);
});

test("logos are tried one after the other, and a dead one never again", () => {
  const avatar = () => <Avatar size="small" logoUri={["a", "b", "c"].map(logo)} />;
  render(avatar());
  fail();
  fail();
  expect(shown()).toEqual([logo("c").uri]);
  screen.rerender(avatar());
  expect(shown()).toEqual([logo("c").uri]);
  fail();
  screen.rerender(avatar());
  expect(shown()).toEqual([]);
});

test.each([
  [
    "no logo that Android says doesn't exist",
    "a1",
    { error: "Response{code=404, message=}" },
    true
  ],
  ["no logo that an iPhone says doesn't exist", "a2", { error: "", responseCode: 404 }, true],
  ["no logo whose server says so when it is asked", "absent", undefined, true],
  ["again for one that a busy server didn't give", "a3", { error: "", responseCode: 503 }, false],
  ["again for one that a lost network kept away", "a4", undefined, false]
])("the next row asks for %s", async (_, name, event, isSkipped) => {
  const row = <Avatar size="small" logoUri={[logo(name), logo("there")]} />;
  render(row);
  fail(event);
  expect(shown()).toEqual([logo("there").uri]);
  await act(async () => screen.unmount());
  render(row);
  expect(shown()).toEqual([logo(isSkipped ? "there" : name).uri]);
});
