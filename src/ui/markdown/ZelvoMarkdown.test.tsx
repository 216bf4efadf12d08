/*
 * Checks natively drawn texts by flattening the rendered tree to its strings, in order, and
 * pictures by answering `Image.getSize` by hand. The first look at a text has to wait, since the
 * parser may still be loading behind `Suspense`. After a rerender the parser is there, so the new
 * texts can be read at once.
 */
import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { Dimensions, Image } from "react-native";
import { ZelvoToast } from "@/design/toasts";
import { Text } from "@/platform/Text";
import { ZelvoMarkdown, ZelvoRenderHtml } from "./ZelvoMarkdown";

/** The texts in the order in which they stand. */
const texts = () =>
  JSON.stringify(screen.toJSON(), (key, value) => (key === "props" ? undefined : value))
    .match(/"(?:[^"\\]|\\.)*"(?=[,\]])/g)
    ?.map(text => JSON.parse(text))
    .filter(text => !/^(?:View|Text|Image|RNSV.*)$/.test(text));

/**
 * It needs a key because the drawn nodes are returned as an array.
 */
const own = <Text key="own">mine</Text>;

test("lists count from one, and change their bullets with their depth", async () => {
  render(<ZelvoMarkdown content={"5. a\n6. b\n   - c\n     - d\n\n- 👩‍🚀’"} />);
  await screen.findByText("a");
  // The source's 5 and 6 are ignored in favour of the row's index plus one. Depths 0, 1 and 2 give
  // •, ◦ and •.
  expect(texts()).toEqual(["1.", "a", "2.", "b", "◦", "c", "•", "d", "•", "👩‍🚀’"]);
});

test("line breaks may stand anywhere; other HTML is not drawn", async () => {
  render(<ZelvoMarkdown content={"a<br/>b<br>c<b>d</b>\n\n<br />\n\n<!-- e -->"} />);
  await screen.findByText(/^a/);
  // `<br>` without a slash draws nothing, and the `<b>` tags vanish while the text between them
  // stays.
  expect(texts()).toEqual(["a", "\n", "b", "c", "d", "\n"]);
});

test("a quote is a banner", async () => {
  render(<ZelvoMarkdown content={"> [!security]  \n> ## Title\n> **one**\n> two"} />);
  await screen.findByText("Title");
  // The marker line is gone and the heading has become the title. The asterisks remain because a
  // banner gets its content as plain text.
  expect(texts()).toEqual(["Title", "**one**\ntwo"]);
});

test("a link that can't be opened is told; a screen may draw its own way", async () => {
  const error = jest.spyOn(ZelvoToast, "error").mockReturnValue();
  const { rerender } = render(<ZelvoMarkdown content="[link](sms:1)" />);
  fireEvent.press(await screen.findByText("link"));
  await waitFor(() => expect(error).toHaveBeenCalledTimes(1));
  // Just `Paragraph` is replaced, so the heading still follows its default rule.
  rerender(<ZelvoMarkdown content={"# Title\n\ntext"} rules={{ Paragraph: () => own }} />);
  expect(texts()).toEqual(["Title", "mine"]);
});

test("a picture's size counts only for its own address", async () => {
  const answers: Record<string, (width: number, height: number) => void> = {};
  jest.spyOn(Image, "getSize").mockImplementation(((url: string, answer: () => void) => {
    answers[url] = answer;
  }) as typeof Image.getSize);
  const { rerender } = render(<ZelvoMarkdown content="![a](https://a.it)" />);
  await screen.findByLabelText("a");
  rerender(<ZelvoMarkdown content="![a](https://b.it)" />);
  await waitFor(() => answers["https://b.it"]?.(40, 20));
  // The old address answers last, and its 80 by 10 must not displace the 40 by 20 of the new one.
  answers["https://a.it"]?.(80, 10);
  expect(screen.getByLabelText("a").props.style).toMatchObject({ width: 40, aspectRatio: 2 });
});

test("a picture takes its share of the text's width", async () => {
  const answer = (_: string, tell: (width: number, height: number) => void) => tell(40, 20);
  jest.spyOn(Image, "getSize").mockImplementation(answer as typeof Image.getSize);
  render(<ZelvoRenderHtml content='<img src="https://a.it" alt="a" width="50%">' />);
  // Half of the window less both margins is half the window less one margin of 24. The picture's
  // own width of 40 plays no part, but its proportions do.
  const { width } = Dimensions.get("window");
  // its size comes a moment after it
  await waitFor(() =>
    expect(screen.getByLabelText("a")).toHaveStyle({ width: width / 2 - 24, aspectRatio: 2 })
  );
});
