/*
 * Gathers samples of checkboxes, radio items and switches in titled sections. Samples that need
 * state or the theme are components with their own hooks, while the `render...` functions use no
 * hooks and are called directly by the screen. The two radio groups share one selection; the other
 * state stays inside the sample that shows it. Texts and item lists are constants at module level,
 * so they are not rebuilt on a render.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoStyles } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { ListItemCheckbox } from "@/design/listItems/ListItemCheckbox";
import { ListItemRadioWithAmount } from "@/design/listItems/ListItemRadioWithAmount";
import { ListItemSwitch, type ListItemSwitchProps } from "@/design/listItems/ListItemSwitch";
import { NativeSwitch } from "@/design/NativeSwitch";
import { RadioGroup, type RadioItem } from "@/design/RadioGroup";
import { AnimatedMessageCheckbox, CheckboxLabel, SwitchLabel } from "@/design/Selection";
import { HSpacer } from "@/design/Spacers";
import { VStack } from "@/design/Stack";
import { LabelSmall } from "@/design/Text";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleRows } from "@/features/designSystem/components/SampleRows";
import { SampleSection } from "@/features/designSystem/components/sections";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";
import { alert } from "@/platform/alert";

const shortDescription =
  "Ti contatteranno solo i servizi che hanno qualcosa di importante da dirti.";
const furtherDescription = "Potrai sempre disattivare le comunicazioni che non ti interessano.";
/**
 * The space is added here because neither part has one at the joint. `ComposedDescription` joins
 * the same two parts and has to add it again.
 */
const longDescription = `${shortDescription} ${furtherDescription}`;
const quickSetUp = "Usa configurazione rapida";
const twoLines = "Questa è un'altra prova ancora più lunga per andare su due righe";

/**
 * Called as a function, not mounted as a component, so it must stay free of hooks: a hook in here
 * would run as one of `DSSelection`. The same holds for the other `render...` functions.
 */
const renderCheckboxLabel = () => (
  <>
    <DSComponentViewerBox name="CheckboxLabel">
      <VStack space={8}>
        <CheckboxLabel label="This is a test" />
        <CheckboxLabel label="This is a test with a very loooong looooooooong loooooooong text" />
      </VStack>
    </DSComponentViewerBox>
    <DSComponentViewerBox name="CheckboxLabel (disabled)">
      <VStack space={8}>
        <CheckboxLabel disabled checked label="This is a test" />
        <CheckboxLabel disabled label="This is a test" />
      </VStack>
    </DSComponentViewerBox>
  </>
);

/**
 * No row passes a change handler, so this screen learns nothing of a tap. The last row is the one
 * that sets `selected`, to show it together with `disabled`.
 */
const renderListItemCheckbox = () => (
  <>
    <SampleRows name="ListItemCheckbox">
      <ListItemCheckbox value={quickSetUp} />
      <ListItemCheckbox icon="coggle" value={quickSetUp} />
      <ListItemCheckbox value={quickSetUp} description={longDescription} />
      <ListItemCheckbox value={twoLines} description={longDescription} />
      <ListItemCheckbox
        icon="bonus"
        value="Let's try with a loooong loooooong looooooong title + icon"
        description={longDescription}
      />
      <ListItemCheckbox icon="coggle" value={quickSetUp} description={shortDescription} />
    </SampleRows>
    <SampleRows name="ListItemCheckbox (disabled)">
      <ListItemCheckbox disabled value={quickSetUp} />
      <ListItemCheckbox disabled icon="coggle" value={quickSetUp} description={shortDescription} />
      <ListItemCheckbox disabled selected icon="coggle" value={quickSetUp} />
    </SampleRows>
  </>
);

/**
 * The checkbox gets no handler and just mirrors `isChecked`; the switch beside it is what changes
 * the value. The state starts at true, so the first flip shows the change from checked to
 * unchecked.
 */
const AnimatedMessageCheckboxShowroom = () => {
  const [isChecked, setChecked] = useState(true);
  return (
    <DSComponentViewerBox name="AnimatedMessageCheckbox">
      <View style={[ZelvoStyles.row, ZelvoStyles.alignCenter]}>
        <AnimatedMessageCheckbox checked={isChecked} />
        <HSpacer size={24} />
        <NativeSwitch
          accessibilityLabel="AnimatedMessageCheckbox"
          value={isChecked}
          onValueChange={setChecked}
        />
      </View>
    </DSComponentViewerBox>
  );
};

/**
 * Reads the theme when it is rendered, not when it is created. That is why `radioItems` can hold
 * this element at module level, where no hook may be called, and still follow the current theme.
 */
const ComposedDescription = () => {
  // Passed to the outer and the inner label alike, so that the two weights share one colour.
  const color = useZelvoTheme()["textBody-tertiary"];
  return (
    <LabelSmall color={color} weight="Regular">
      {`${shortDescription} `}
      <LabelSmall color={color} weight="Semibold">
        {furtherDescription}
      </LabelSmall>
    </LabelSmall>
  );
};

/**
 * The `id` is what the selection state holds: its initial "example-1" matches the first item. Ids
 * have to differ within this list and from those in `skeletonItems`, because one selection serves
 * both groups. A description can be a plain string, an element, or left out, as "example-3" does.
 */
const radioItems: ReadonlyArray<RadioItem<string>> = [
  {
    id: "example-1",
    startImage: { icon: "coggle" },
    value: "Let's try with a basic title",
    description: longDescription
  },
  {
    id: "example-composed",
    value: "Let's try with a description made of several texts",
    description: <ComposedDescription />
  },
  {
    id: "example-paymentLogo",
    startImage: { paymentLogo: "myBank" },
    value: "Payment method item",
    description: longDescription
  },
  { id: "example-2", value: "Let's try with a basic title", description: shortDescription },
  { id: "example-3", value: "Let's try with a very looong loooooong title instead" },
  {
    id: "example-disabled",
    value: "Let's try with a disabled item",
    description: shortDescription,
    disabled: true
  }
];

/**
 * Holds what the loading items have in common. It is spread first in each of them, so a field
 * written after the spread would replace the one from here.
 */
const skeleton = { value: "Skeleton example", description: shortDescription, disabled: true };

/**
 * The four items cover the combinations of the two skeleton flags: neither, icon, description, and
 * both. A flag that is off is left out, so it arrives as undefined and not as false.
 */
const skeletonItems: ReadonlyArray<RadioItem<string>> = [
  { ...skeleton, id: "example-loading", loadingProps: { state: true } },
  {
    ...skeleton,
    id: "example-loading-withIcon",
    loadingProps: { state: true, skeletonIcon: true }
  },
  {
    ...skeleton,
    id: "example-loading-withDescription",
    loadingProps: { state: true, skeletonDescription: true }
  },
  {
    ...skeleton,
    id: "example-loading-withIcon-withDescription",
    loadingProps: { state: true, skeletonIcon: true, skeletonDescription: true }
  }
];

/**
 * Both groups read and set the same state. With "example-1" selected, one row of the first group
 * matches and none of the loading ones do, since their ids all start with "example-loading".
 */
const RadioListItemsShowroom = () => {
  // The state is inferred as `string`, not as a set of known ids, so the type checker won't notice
  // a misspelt initial value. Such a value would match no item.
  const [selectedItem, select] = useState("example-1");
  return (
    <>
      <DSComponentViewerBox name="RadioListItem">
        <RadioGroup
          type="radioListItem"
          items={radioItems}
          selectedItem={selectedItem}
          onPress={select}
        />
      </DSComponentViewerBox>
      <DSComponentViewerBox name="RadioListItem, loading states">
        <RadioGroup
          type="radioListItem"
          items={skeletonItems}
          selectedItem={selectedItem}
          onPress={select}
        />
      </DSComponentViewerBox>
      <SampleRows name="ListItemRadioWithAmount">
        <ListItemRadioWithAmount
          isSuggested
          label="Banca Intesa"
          formattedAmountString="2,50 €"
          suggestReason="Perché sei già cliente"
        />
        <ListItemRadioWithAmount label="Banca un po' costosa" formattedAmountString="4,50 €" />
      </SampleRows>
    </>
  );
};

/**
 * Starts switched off. The value lives in this component, because `NativeSwitch` is given both its
 * value and the callback that changes it.
 */
const NativeSwitchShowroom = () => {
  const [isOn, setOn] = useState(false);
  return (
    <DSComponentViewerBox name="NativeSwitch">
      <View style={styles.start}>
        <NativeSwitch accessibilityLabel="NativeSwitch" value={isOn} onValueChange={setOn} />
      </View>
    </DSComponentViewerBox>
  );
};

/** Keeps its own value. */
const ListItemSwitchSample = ({ value = false, ...row }: ListItemSwitchProps) => {
  // `value` is just the starting point: `useState` reads it on the first render, and a later
  // change of the prop has no effect. A row that leaves it out starts at false.
  const [isOn, setOn] = useState(value);
  // The spread comes first so that the local value and setter win. An `onSwitchValueChange` passed
  // by a caller is overwritten here and does not run.
  return <ListItemSwitch {...row} value={isOn} onSwitchValueChange={setOn} />;
};

/**
 * The rows of the first group go through `ListItemSwitchSample`, so they can be toggled. The
 * loading, badge and disabled rows use `ListItemSwitch` directly with neither a handler nor local
 * state, since they are there to show one given look.
 */
const ListItemSwitchShowroom = () => (
  <>
    <SampleRows name="ListItemSwitch">
      <ListItemSwitchSample value label="Testo molto breve" />
      <ListItemSwitchSample label="Testo molto breve" description={longDescription} />
      <ListItemSwitchSample label={twoLines} description={longDescription} />
      <ListItemSwitchSample
        icon="bonus"
        label="Let's try with a loooong loooooong title + icon + action"
        description={longDescription}
        action={{ label: "Action", onPress: () => alert.show("Action triggered!") }}
      />
      <ListItemSwitchSample
        icon="bonus"
        label="Let's try with a loooong loooooong title + icon"
        description={longDescription}
      />
      <ListItemSwitchSample paymentLogo="mastercard" label="5354 **** **** 0000" />
      <ListItemSwitchSample paymentLogo="applePay" label="Apple Pay" />
    </SampleRows>
    <SampleRows name="ListItemSwitch, loading status">
      <ListItemSwitch
        isLoading
        icon="device"
        label="Label"
        description="Loading list item switch"
      />
      <ListItemSwitch
        isLoading
        icon="device"
        label="Loong loooooong looooooooong loooong title"
        description="Loading list item switch"
      />
    </SampleRows>
    <SampleRows name="ListItemSwitch with badge">
      <ListItemSwitch
        icon="device"
        label="Usa l'app Zelvo"
        description="Inquadra il codice QR mostrato dall’esercente e segui le istruzioni in app per autorizzare la spesa."
        badge={{ text: "Attivo", variant: "info" }}
      />
      <ListItemSwitch
        icon="coggle"
        label="Loong loooooong loooooooooong loooong title"
        badge={{ text: "Attivo", variant: "info" }}
      />
    </SampleRows>
    <SampleRows name="ListItemSwitch, disabled">
      <ListItemSwitch disabled value label="Testo molto breve" />
      <ListItemSwitch disabled label="Testo molto breve" description={longDescription} />
      <ListItemSwitch
        disabled
        icon="bonus"
        label="Let's try with a loooong loooooong title + icon"
        description={longDescription}
      />
    </SampleRows>
  </>
);

/**
 * Neither label gets a value or a handler, so no state is needed and a plain function will do.
 */
const renderAnimatedSwitch = () => (
  <DSComponentViewerBox name="AnimatedSwitch, dismissed in favor of the native one">
    <VStack space={8}>
      <SwitchLabel label="This is a test" />
      <SwitchLabel label="This is a test with a very loooong looooooong loooooooong text" />
    </VStack>
  </DSComponentViewerBox>
);

/**
 * Stateful samples are mounted as elements, which gives each its own hooks: a toggle renders that
 * sample again and leaves the rest of the screen alone. Moving their state up here would render
 * all sections on each tap.
 */
export const DSSelection = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection title="Checkbox" space={32}>
        {renderCheckboxLabel()}
        {renderListItemCheckbox()}
      </SampleSection>
      <SampleSection title="Checkbox (Messages)">
        <AnimatedMessageCheckboxShowroom />
      </SampleSection>
      <SampleSection title="Radio" space={32}>
        <RadioListItemsShowroom />
      </SampleSection>
      <SampleSection title="Switch" space={32}>
        <NativeSwitchShowroom />
        <ListItemSwitchShowroom />
        {renderAnimatedSwitch()}
      </SampleSection>
    </VStack>
  </DesignSystemScreen>
);

/**
 * Keeps the wrapper as wide as the switch and at the start edge; a child of a column is otherwise
 * stretched over the full width.
 */
const styles = StyleSheet.create({ start: { alignSelf: "flex-start" } });
