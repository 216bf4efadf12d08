/*
 * Renders a mock unlock screen to try the number pad together with the code input. One string of
 * typed digits links them: the pad appends to it or shortens it, the input displays it and checks
 * it against a demo code, and a faint line below echoes it in clear. A switch flips the whole
 * screen between a white and a blue look. Biometrics and the forgotten-code link just show an
 * alert.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { CodeInput } from "@/design/CodeInput";
import { hexToRgba, ZelvoColors } from "@/design/colors";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { ZelvoThemeContextProvider } from "@/design/contexts";
import { ListItemSwitch } from "@/design/listItems/ListItemSwitch";
import { NumberPad } from "@/design/NumberPad";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { Body, H2, LabelLink, LabelSmallAlt } from "@/design/Text";
import { alert } from "@/platform/alert";
import { FocusAwareStatusBar } from "@/ui/classic/controls";

/**
 * Its length also sets the number of places in the input and the cap on typing, so a longer code
 * needs no other change.
 */
const DEMO_CODE = "749130";

/**
 * All that changes with the background, kept together so that no part is left in the wrong
 * colours. The code input and the pad name their variants the opposite way round: on white, the
 * input is "dark" and the keys are "light". The literal types let background index ZelvoColors.
 */
const looks = {
  white: {
    background: "white",
    text: "black",
    link: "grey-700",
    code: "dark",
    keys: "light",
    bar: "dark-content"
  },
  blue: {
    background: "blueZelvo-500",
    text: "white",
    link: "white",
    code: "light",
    keys: "dark",
    bar: "light-content"
  }
} as const;

/** As if the app were locked. */
export const DSNumberPad = () => {
  // Added as padding inside the scroll view, so the background still fills the area behind the
  // status bar.
  const { top, bottom } = useSafeAreaInsets();
  // Changed through updaters by the pad, so quick taps build on each other: "749" and 1 give
  // "7491", delete gives "749" again. At six digits a further tap returns the same string, and
  // deleting from an empty one leaves it empty.
  const [code, setCode] = useState("");
  const [isBlue, setIsBlue] = useState(false);
  const look = looks[isBlue ? "blue" : "white"];
  return (
    <ScrollView
      style={{ backgroundColor: ZelvoColors[look.background] }}
      contentContainerStyle={[styles.content, { paddingTop: top, paddingBottom: bottom }]}
    >
      <FocusAwareStatusBar barStyle={look.bar} />
      <ZelvoThemeContextProvider theme="light">
        <View style={styles.setting}>
          <ListItemSwitch
            label="Attiva sfondo blu"
            value={isBlue}
            onSwitchValueChange={() => setIsBlue(before => !before)}
          />
        </View>
      </ZelvoThemeContextProvider>
      <View style={ZelvoStyles.alignCenter}>
        <VSpacer size={16} />
        <Pictogram name="key" size={64} />
        <VSpacer size={8} />
        <H2 color={look.text}>Ciao {"{name}"},</H2>
        <VSpacer size={8} />
        <Body color={look.text} style={styles.centred}>
          per accedere usa il volto o il codice di sblocco
        </Body>
      </View>
      <VSpacer size={32} />
      <View>
        <CodeInput
          value={code}
          length={DEMO_CODE.length}
          variant={look.code}
          onValueChange={setCode}
          onValidate={typed => typed === DEMO_CODE}
        />
        <View style={styles.echo}>
          <LabelSmallAlt color={look.text} style={styles.centred}>
            {code}
          </LabelSmallAlt>
        </View>
      </View>
      <VSpacer size={48} />
      <NumberPad
        variant={look.keys}
        deleteAccessibilityLabel="Delete"
        biometricType="FACE_ID"
        biometricAccessibilityLabel="Face ID"
        onBiometricPress={() => alert.show("biometric")}
        onNumberPress={digit =>
          setCode(typed => (typed.length < DEMO_CODE.length ? `${typed}${digit}` : typed))
        }
        onDeletePress={() => setCode(typed => typed.slice(0, -1))}
      />
      <VSpacer size={32} />
      <View style={ZelvoStyles.selfCenter}>
        <LabelLink color={look.link} onPress={() => alert.show("Forgot unlock code")}>
          Hai dimenticato il codice di sblocco?
        </LabelLink>
      </View>
    </ScrollView>
  );
};

/**
 * With flexGrow and flex-end, content shorter than the screen sits at the bottom, while longer
 * content scrolls.
 */
const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    justifyContent: "flex-end",
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  },
  setting: {
    paddingHorizontal: 16,
    borderRadius: 16,
    borderCurve: "continuous",
    borderWidth: 1,
    borderColor: hexToRgba(ZelvoColors.black, 0.2),
    backgroundColor: ZelvoColors.white
  },
  centred: { textAlign: "center" },
  // hangs into the space below
  echo: { position: "absolute", left: 0, right: 0, bottom: -32, opacity: 0.5 }
});
