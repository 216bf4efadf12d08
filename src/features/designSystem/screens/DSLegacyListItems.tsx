/*
 * Shows the classic list rows in many prop combinations, followed by an order option and a
 * detailed item. Each sample sits in a captioned viewer box, and a press on a row calls one shared
 * handler that shows an alert. Checked and switch values are constants, so a press changes nothing
 * on the screen.
 */
import type { ComponentProps } from "react";
import { Divider } from "@/design/Divider";
import { VStack } from "@/design/Stack";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";
import { alert } from "@/platform/alert";
import { ListItemComponent } from "@/ui/classic/ListItemComponent";
import { DetailedlistItemComponent, OrderOption } from "@/ui/classic/rows";

const onListItemPress = () => alert.show("Action triggered");

/**
 * Takes name out for the caption, so it isn't passed on to ListItemComponent. Since onPress comes
 * after the spread, the shared handler wins over one given by the caller.
 */
const Row = ({ name, ...row }: ComponentProps<typeof ListItemComponent> & { name: string }) => (
  <DSComponentViewerBox name={`ListItemComponent (${name})`}>
    <ListItemComponent {...row} onPress={onListItemPress} />
  </DSComponentViewerBox>
);

/**
 * Spread into two stress-test rows that differ only in useExtendedSubTitle, so that their
 * subtitles can be compared.
 */
const long = {
  title: "Let's try a looong looooooong looooooooong title",
  subTitle: "A loooong looooooong looooooooooong subtitle, too"
};
const longTitle = "A looong looooong looooooooong looooooooooong title";

/**
 * The names are captions, not keys, so two rows can both be called "badge": one sets hasBadge, the
 * other passes its text through titleBadge. In the switch row, switchValue and the checked
 * accessibility state are separate props and must be kept equal by hand.
 */
const renderListItemComponent = () => (
  <>
    <Row name="title" title="Title" />
    <Row name="title + subtitle" title="Title" subTitle="Subtitle" />
    <Row name="without icon" title="Title" hideIcon />
    <Row name="without separator" title="Title" hideSeparator />
    <Row name="stress test" {...long} />
    <Row name="stress test, no truncated subtitle" {...long} useExtendedSubTitle />
    <Row name="badge" title={longTitle} hasBadge />
    <Row name="badge" title={longTitle} titleBadge="Badge" />
    <Row name="custom icon" title="Title" iconName="checkTickBig" iconSize={12} />
    <Row
      name="switch"
      title="Setting with switch"
      isLongPressEnabled
      switchValue
      accessibilityRole="switch"
      accessibilityState={{ checked: true }}
    />
    <Row
      name="radio"
      title="Title"
      subTitle="Subtitle"
      iconName="legRadioOn"
      smallIconSize
      iconOnTop
    />
  </>
);

/**
 * Both states are drawn side by side with checked fixed, as there is no state here that a press
 * could flip.
 */
const renderOrderOption = () => (
  <DSComponentViewerBox name="OrderOption">
    <OrderOption checked text="Checked" value="Value" onPress={onListItemPress} />
    <Divider />
    <OrderOption checked={false} text="Unchecked" value="Value" onPress={onListItemPress} />
  </DSComponentViewerBox>
);

/**
 * The four texts are ready-made strings; the amount and the date are not formatted here.
 */
const renderDetailedlistItemComponent = () => (
  <DSComponentViewerBox name="DetailedlistItemComponent">
    <DetailedlistItemComponent
      isNew
      text11="Payment Recipient"
      text12="+200,00 €"
      text2="19/12/2022 - 1:25:23 PM"
      text3="Transaction Name"
      onPressItem={onListItemPress}
      accessible
      accessibilityRole="button"
      accessibilityLabel="Accessibility Label"
    />
  </DSComponentViewerBox>
);

export const DSLegacyListItems = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection>{renderListItemComponent()}</SampleSection>
      <SampleSection title="Derivated from ListItem (former component kit)">
        {renderOrderOption()}
      </SampleSection>
      <SampleSection title="Misc">{renderDetailedlistItemComponent()}</SampleSection>
    </VStack>
  </DesignSystemScreen>
);
