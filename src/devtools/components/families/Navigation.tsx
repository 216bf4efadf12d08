/*
 * Shows tabs, first and second level headers, a modal header and number pads. Tabs is the only
 * stateful sample, keeping the selected index; the others get fixed props and a handler that does
 * nothing. Header samples are assembled by spreading small objects for the back button and for
 * one, two or three actions, so the order of the spreads decides which type wins.
 */
import { type ComponentProps, useState } from "react";
import { View } from "react-native";
import { HeaderFirstLevel } from "@/design/headers/HeaderFirstLevel";
import { HeaderSecondLevel } from "@/design/headers/HeaderSecondLevel";
import { ModalBSHeader } from "@/design/headers/ModalBSHeader";
import type { HeaderAction } from "@/design/headers/parts";
import { NumberPad } from "@/design/NumberPad";
import { TabItem, TabNavigation } from "@/design/TabNavigation";
import { Each, Samples } from "@/devtools/components/Samples";

const nothing = () => undefined;

/**
 * Accepts only colour and alignment, so callers can't interfere with the selection. Each use has
 * its own state, and choosing a tab in one leaves the others alone.
 */
const Tabs = (props: Pick<ComponentProps<typeof TabNavigation>, "color" | "tabAlignment">) => {
  // Index 0 is "Ricevuti", the first child. The setter is passed directly as onItemPress, so the
  // reported index becomes the new selection: 1 selects "Archiviati".
  const [selected, setSelected] = useState(0);
  return (
    <TabNavigation {...props} selectedIndex={selected} onItemPress={setSelected}>
      <TabItem label="Ricevuti" icon="inbox" iconSelected="inboxFilled" />
      <TabItem label="Archiviati" />
      <TabItem disabled label="Altri" />
    </TabNavigation>
  );
};

const help: HeaderAction = { icon: "help", accessibilityLabel: "Aiuto", onPress: nothing };
const search: HeaderAction = { icon: "search", accessibilityLabel: "Cerca", onPress: nothing };
const settings: HeaderAction = {
  icon: "coggle",
  accessibilityLabel: "Impostazioni",
  onPress: nothing
};
/**
 * The const assertion keeps type as the literal "singleAction"; widened to string, it could no
 * longer tell the header props which actions to expect.
 */
const one = { type: "singleAction", firstAction: help } as const;
const two = { type: "twoActions", firstAction: help, secondAction: search } as const;
/**
 * The new type must come after the spread, because two already sets "twoActions" and the later
 * value wins. Reversing them would leave a third action under the type for two.
 */
const three = { ...two, type: "threeActions", thirdAction: settings } as const;
/**
 * Holds no type, so each second level sample adds one, either "base" directly or through one or
 * three. It also turns off the safe area margin, which the first level samples do for themselves.
 */
const back = { goBack: nothing, backAccessibilityLabel: "Indietro", ignoreSafeAreaMargin: true };

/**
 * Common to both number pads, which then set their own variant and biometricType.
 */
const pad = {
  deleteAccessibilityLabel: "Cancella",
  biometricAccessibilityLabel: "Sblocca con il volto",
  onNumberPress: nothing,
  onDeletePress: nothing,
  onBiometricPress: nothing
};

/**
 * The sections with isOnAccent have no title and continue the one before them, showing the dark
 * versions of the tabs and the number pad on an accent background.
 */
export const Navigation = () => (
  <>
    <Samples title="TabNavigation">
      <Tabs />
      <Tabs tabAlignment="stretch" />
    </Samples>
    <Samples isOnAccent>
      <Tabs color="dark" />
    </Samples>
    <Samples title="HeaderFirstLevel">
      <Each
        of={HeaderFirstLevel}
        samples={[
          { type: "base", title: "Messaggi", ignoreSafeAreaMargin: true },
          { ...three, title: "Messaggi", ignoreSafeAreaMargin: true },
          { ...two, title: "Servizi", backgroundColor: "dark", ignoreSafeAreaMargin: true }
        ]}
      />
    </Samples>
    <Samples title="HeaderSecondLevel">
      <Each
        of={HeaderSecondLevel}
        samples={[
          { ...back, type: "base", title: "Preferenze" },
          { ...back, ...one, title: "Un titolo più lungo di quanto ci stia" },
          { ...back, ...three, title: "Ricevuta" },
          {
            ...back,
            ...one,
            title: "Su un colore",
            variant: "contrast",
            backgroundColor: "#0932B6"
          }
        ]}
      />
    </Samples>
    <Samples title="ModalBSHeader">
      <ModalBSHeader title="Dettagli" closeAccessibilityLabel="Chiudi" onClose={nothing} />
    </Samples>
    <Samples title="NumberPad">
      <NumberPad {...pad} variant="light" biometricType="FACE_ID" />
    </Samples>
    <Samples isOnAccent>
      <View>
        <NumberPad {...pad} variant="dark" biometricType="TOUCH_ID" />
      </View>
    </Samples>
  </>
);
