import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { StyleSheet, View } from "react-native";
import { changeSettings } from "@/platform/simulated/phone";
import { ZelvoColors } from "./colors";
import {
  useTextScale,
  useZelvoExperimentalDesign,
  useZelvoTheme,
  useZelvoThemeContext,
  ZelvoDSExperimentalContextProvider,
  ZelvoThemeContextProvider
} from "./contexts";
import { makeFontStyleObject } from "./fonts";
import { Body, H6, LabelSmall } from "./Text";

const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

test("a colour or weight that is passed on undefined keeps the text's own", () => {
  render(
    <>
      <LabelSmall>own</LabelSmall>
      <LabelSmall color={undefined} weight={undefined}>
        undefined
      </LabelSmall>
      <LabelSmall color="red" weight="Regular">
        given
      </LabelSmall>
    </>
  );
  expect(styleOf("own")).toMatchObject({
    color: ZelvoColors.blue,
    ...makeFontStyleObject("Bold"),
    fontSize: 14,
    lineHeight: 21
  });
  expect(styleOf("undefined")).toEqual(styleOf("own"));
  expect(styleOf("given")).toMatchObject({
    color: ZelvoColors.red,
    ...makeFontStyleObject("Regular")
  });
});

const TITLE = "title";

/** as high as its text needs */
const Row = () => <View testID="row" style={{ height: 10 * useTextScale() }} />;

const Screen = () => {
  const { setExperimental } = useZelvoExperimentalDesign();
  const { setTheme } = useZelvoThemeContext();
  return (
    <>
      <H6 maxFontSizeMultiplier={9} onPress={() => setExperimental(true)}>
        {TITLE}
      </H6>
      <Body color={useZelvoTheme()["textBody-default"]} onPress={() => setTheme("dark")}>
        text
      </Body>
      <Row />
    </>
  );
};

test("look, text size and theme change what is already on the screen", () => {
  render(
    <ZelvoDSExperimentalContextProvider>
      <ZelvoThemeContextProvider>
        <Screen />
      </ZelvoThemeContextProvider>
    </ZelvoDSExperimentalContextProvider>
  );
  expect(styleOf(TITLE)).toMatchObject({ ...makeFontStyleObject("Semibold"), fontSize: 18 });
  expect(screen.getByText(TITLE).props.allowFontScaling).toBe(false);
  expect(styleOf("text").color).toBe(ZelvoColors.black);

  fireEvent.press(screen.getByText(TITLE));
  expect(styleOf(TITLE)).toMatchObject({
    ...makeFontStyleObject("Regular", false, "ReadexPro"),
    fontSize: 16
  });
  expect(screen.getByText(TITLE).props).toMatchObject({
    allowFontScaling: true,
    maxFontSizeMultiplier: 1.25
  });

  act(() => changeSettings({ fontScale: 1.2 }));
  expect(styleOf(TITLE).fontSize).toBeCloseTo(19.2);
  expect(screen.getByTestId("row")).toHaveStyle({ height: 12 });

  fireEvent.press(screen.getByText("text"));
  expect(styleOf("text").color).toBe(ZelvoColors.white);
});
