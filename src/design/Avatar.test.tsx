import { fireEvent, render, screen } from "@testing-library/react-native";
import { Image } from "react-native";
import { Avatar } from "./Avatar";

const logo = (name: string) => ({ uri: `https://logos.example/${name}.png?v=1` });
const shown = () => screen.UNSAFE_queryAllByType(Image).map(image => image.props.source.uri);
const fail = () => fireEvent(screen.UNSAFE_getByType(Image), "error");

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
