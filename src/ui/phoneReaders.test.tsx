/** What VoiceOver and TalkBack make of what phones are told: the rules are those of React Native's native side. */
import { act, render, screen } from "@testing-library/react-native";
import type { ReactElement } from "react";
import { Image } from "react-native";
import type { ReactTestInstance } from "react-test-renderer";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { AccordionItem } from "@/design/AccordionItem";
import { ButtonSolid } from "@/design/Button";
import { ListItemCheckbox } from "@/design/listItems/ListItemCheckbox";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { ListItemRadio } from "@/design/listItems/ListItemRadio";
import { RadioButtonLabel } from "@/design/Radio";
import { CheckboxLabel } from "@/design/Selection";
import { Stepper } from "@/design/Stepper";
import { TabItem } from "@/design/TabNavigation";
import { LabelLink } from "@/design/Text";
import { TextInputValidation } from "@/design/TextInput";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { MainTabNavigator } from "@/navigation/tabs/MainTabs";
import { changeSettings } from "@/platform/simulated/phone";
import { CardPressableBase } from "./CardPressableBase";
import { TouchableDefaultOpacity } from "./classic/controls";
import { LabelledItem } from "./classic/LabelledItem";
import { Link } from "./classic/Text";
import { ZelvoMarkdown } from "./markdown/ZelvoMarkdown";

jest.mock("@/platform/Pressable", () => jest.requireActual("@/platform/Pressable.native"));
jest.mock("@/platform/Text", () => jest.requireActual("@/platform/Text.native"));

const isRead = ({ type, props }: ReactTestInstance) => typeof type === "string" && props.accessible;

/** The first that a reader stands on. */
const read = (element: ReactElement) => {
  render(element);
  return screen.root.find(isRead);
};

const nothing = () => undefined;

describe("VoiceOver", () => {
  beforeEach(() => changeSettings({ os: "ios" }));

  const knownRoles = ["button", "link", "switch", "progressbar"];

  /** What it adds to the label. React Native words the rest, in English for everyone. */
  const said = (element: ReactElement) => {
    const { accessibilityRole: role, accessibilityState, accessibilityValue } = read(element).props;
    const { checked, selected, disabled, expanded, busy } = accessibilityState ?? {};
    const isSwitch = role === "switch";
    return [
      knownRoles.includes(role) ? role : `English: ${role}`,
      selected && "selected",
      disabled && "dimmed",
      isSwitch && (checked ? "on" : "off"),
      ((!isSwitch && checked !== undefined) || expanded || busy) && "English: its state",
      accessibilityValue?.text ?? accessibilityValue?.now
    ]
      .filter(Boolean)
      .join(", ");
  };

  it("says what is chosen, open or at work in the phone's own words", () => {
    expect(said(<TabItem label="Ricevuti" selected />)).toBe("button, selected");
    expect(said(<TabItem label="Archiviati" />)).toBe("button");
    expect(said(<RadioButtonLabel label="Sì" checked />)).toBe("button, selected");
    expect(said(<ListItemRadio value="Sì" disabled />)).toBe("button, dimmed");
    expect(said(<CheckboxLabel label="Accetto" checked />)).toBe("switch, on");
    expect(said(<ListItemCheckbox value="Accetto" />)).toBe("switch, off");
    expect(said(<AccordionItem title="Perché?" body="" />)).toBe("button, Paragrafo chiuso");
    expect(said(<ButtonSolid loading label="Paga" onPress={nothing} />)).toBe("button, dimmed");
    expect(said(<Stepper steps={4} currentStep={2} />)).toBe("progressbar");
  });

  it("says the names of the app's sections, and nothing else", () => {
    openScreen({ [ROUTES.MAIN]: MainTabNavigator });
    const tabs = screen.UNSAFE_root.findAll(
      ({ type, props }) => typeof type === "string" && props.accessibilityShowsLargeContentViewer
    );
    expect(tabs.map(({ props }) => props.accessibilityLabel)).toEqual([
      "Messaggi",
      "Portafoglio",
      "Servizi",
      "Profilo"
    ]);
  });

  it("isn't led from one of the app's sections to another by the gesture for back", () => {
    const { navigation } = openScreen({ [ROUTES.MAIN]: MainTabNavigator });
    act(() => navigation.navigate(SERVICES_ROUTES.SERVICES_HOME));
    expect(navigation.getCurrentRoute()?.name).toBe(SERVICES_ROUTES.SERVICES_HOME);
    expect(navigation.canGoBack()).toBe(false);
  });

  it("presses what it reads, whatever lies over that, and nothing where that is disabled", () => {
    const press = jest.fn();
    const presses = (element: ReactElement) => {
      press.mockClear();
      const { onAccessibilityTap } = read(element).props;
      act(onAccessibilityTap);
      return press.mock.calls.length;
    };
    expect(presses(<ButtonSolid label="Paga" onPress={press} />)).toBe(1);
    expect(presses(<ButtonSolid label="Paga" onPress={press} disabled />)).toBe(0);
    expect(presses(<ListItemNav value="Profilo" onPress={press} />)).toBe(1);
    expect(presses(<CardPressableBase onPress={press} />)).toBe(1);
    expect(presses(<TouchableDefaultOpacity onPress={press} />)).toBe(1);
    expect(presses(<TouchableDefaultOpacity onPress={press} disabled />)).toBe(0);
    expect(presses(<LabelLink onPress={press}>Informativa</LabelLink>)).toBe(1);
    expect(presses(<Link onPress={press}>Informativa</Link>)).toBe(1);
  });

  it("reaches the links and pictures of help texts, in lists too", async () => {
    const content = "1. [Apri il Portafoglio](zelvoit://WALLET_HOME)\n\n![Una mappa](https://a.it)";
    jest.spyOn(Image, "getSize").mockReturnValue();
    render(<ZelvoMarkdown content={content} />);
    await screen.findByLabelText("Una mappa");
    // it stands on nothing within what it stands on
    const isWithinRead = ({ parent }: ReactTestInstance): boolean =>
      parent !== null && (isRead(parent) || isWithinRead(parent));
    const found = screen.UNSAFE_root.findAll(view => isRead(view) && !isWithinRead(view));
    expect(found.map(({ props }) => props.accessibilityLabel ?? props.accessibilityRole)).toEqual([
      "link",
      "Una mappa"
    ]);
  });
});

it("TalkBack says what a field is and what is wrong with it, also when that is filled", () => {
  changeSettings({ os: "android" });
  const fields = (value: string) => (
    <>
      <TextInputValidation
        isTried
        testID="field"
        placeholder="Nome"
        errorMessage="Troppo corto"
        onValidate={() => false}
        value={value}
        onChangeText={nothing}
      />
      <LabelledItem
        testID="former"
        accessibilityLabel="Nome, troppo corto"
        inputProps={{ value }}
      />
    </>
  );
  /** the value takes the label's place */
  const said = () =>
    ["field", "formerInput"].map(id => {
      const { value, accessibilityLabel, accessibilityHint } = screen.getByTestId(id).props;
      return [value || accessibilityLabel, accessibilityHint].filter(Boolean).join(", ");
    });
  render(fields(""));
  expect(said()).toEqual(["Nome, Troppo corto", "Nome, troppo corto, campo di testo"]);
  screen.rerender(fields("Al"));
  expect(said()).toEqual(["Al, Nome, Troppo corto", "Al, Nome, troppo corto, campo di testo"]);
});
