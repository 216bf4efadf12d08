/*
 * Presents single tabs and whole tab bars on a light and a dark ground, then the alignments of a
 * bar. Single tabs are still pictures of one state, with a press handler that does nothing, while
 * the bars go through `TabNavigationWithState`, which holds the selected index. The screen turns
 * its own margin off, and `ContentWrapper` is put around the headings, the captions and the single
 * tabs but not around the bars.
 */
import { type ComponentProps, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { ContentWrapper, VStack } from "@/design/Stack";
import { TabItem, TabNavigation } from "@/design/TabNavigation";
import { BodyMonospace, H4, H6 } from "@/design/Text";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";

/**
 * Shared by the single tabs. As a press changes nothing, a sample keeps the `selected` value it
 * was given.
 */
const handlePress = () => undefined;

/**
 * `Omit` takes out the two props this wrapper controls, so a caller can't set them. The remaining
 * props, the tabs as children among them, are passed on unchanged.
 */
const TabNavigationWithState = (
  props: Omit<ComponentProps<typeof TabNavigation>, "selectedIndex" | "onItemPress">
) => {
  // Index 0 selects the first tab. Each mounted bar has an index of its own, so a choice in one
  // leaves the others as they are.
  const [selectedIndex, select] = useState(0);
  return <TabNavigation {...props} selectedIndex={selectedIndex} onItemPress={select} />;
};

interface HeadingProps {
  title: string;
  /** of a part of the section */
  isSmall?: boolean;
}

const Heading = ({ title, isSmall = false }: HeadingProps) => {
  // The capital letter matters: JSX reads a lowercase tag as the name of a built-in element, not
  // as a variable.
  const Text = isSmall ? H6 : H4;
  return (
    <Text accessibilityRole="header" color={useZelvoTheme()["textHeading-default"]}>
      {title}
    </Text>
  );
};

/** The colour of a sample's ground. */
type Ground = "light" | "dark";

interface TabItemsProps {
  state: string;
  ground: Ground;
  /**
   * Reaches the second tab of the pair; the first is drawn without an icon.
   */
  icon?: "starEmpty" | "starFilled";
  selected?: boolean;
  disabled?: boolean;
}

/**
 * Draws one state twice, without and with an icon. `state` is no more than the caption: the look
 * comes from `ground` and the flags collected in `tab`, so caption and flags must be kept in step
 * by hand.
 */
const TabItems = ({ state, ground, icon = "starEmpty", ...tab }: TabItemsProps) => (
  <DSComponentViewerBox name={state} colorMode={ground}>
    <View role="tablist" style={styles.tabs}>
      <TabItem {...tab} label="Label tab" color={ground} onPress={handlePress} />
      <TabItem {...tab} label="Label tab" color={ground} icon={icon} onPress={handlePress} />
    </View>
  </DSComponentViewerBox>
);

const renderTabItemLight = () => (
  <VStack space={24}>
    <TabItems state="Light" ground="light" />
    <TabItems selected state="Light · Selected" ground="light" />
    <TabItems disabled state="Light · Disabled" ground="light" />
  </VStack>
);

/**
 * The panel supplies the dark background behind the boxes. The selected sample names the filled
 * star itself, whereas the items in `Bars` carry both `icon` and `iconSelected`.
 */
const renderTabItemDark = () => (
  <VStack space={24} style={[styles.dark, styles.panel]}>
    <TabItems state="Dark" ground="dark" />
    <TabItems selected state="Dark · Selected" ground="dark" icon="starFilled" />
    <TabItems disabled state="Dark · Disabled" ground="dark" />
  </VStack>
);

/**
 * `as const` keeps the names as literal types. Without it they would widen to `string`, which a
 * prop typed as a set of icon names does not accept.
 */
const star = { icon: "starEmpty", iconSelected: "starFilled" } as const;

/**
 * Bars of two, three and five tabs, the last one with icons. When `color` is left out, undefined
 * is passed on and the choice is left to `TabNavigation`.
 */
const Bars = ({ color }: { color?: Ground }) => (
  <VStack space={24}>
    <TabNavigationWithState color={color}>
      <TabItem label="Label tab" />
      <TabItem label="Label tab" />
    </TabNavigationWithState>
    <TabNavigationWithState color={color}>
      <TabItem label="Label tab" />
      <TabItem label="Label tab" />
      <TabItem label="Label tab" />
    </TabNavigationWithState>
    <TabNavigationWithState color={color}>
      <TabItem {...star} label="Label tab" />
      <TabItem {...star} label="Label tab" />
      <TabItem {...star} label="Label tab" />
      <TabItem {...star} label="Label tab" />
      <TabItem {...star} label="Label tab" />
    </TabNavigationWithState>
  </VStack>
);

const renderTabNavigationLight = () => <Bars />;

/**
 * `band` pads above and below but not at the sides, so the bars span the full width of the dark
 * area.
 */
const renderTabNavigationDark = () => (
  <View style={[styles.dark, styles.band]}>
    <Bars color="dark" />
  </View>
);

/**
 * `caption` labels the sample and is its React key, so it must be unique. `textAlign` places the
 * caption, and what remains is spread on the bar: the "end" entry gives `tabAlignment="end"`,
 * while the first gives nothing and so shows the default. `as const` keeps the values literal for
 * both uses.
 */
const alignments = [
  { caption: "center (default)", textAlign: "center" },
  { caption: "start", textAlign: "left", tabAlignment: "start" },
  { caption: "end", textAlign: "right", tabAlignment: "end" },
  { caption: "stretch", textAlign: "left", tabAlignment: "stretch" }
] as const;

export const DSTabNavigation = () => (
  <DesignSystemScreen noMargin>
    <VStack space={40}>
      <ContentWrapper>
        <VStack space={24}>
          <Heading title="Tab Item" />
          <VStack space={16}>
            <Heading isSmall title="Light" />
            {renderTabItemLight()}
          </VStack>
          <VStack space={16}>
            <Heading isSmall title="Dark" />
            {renderTabItemDark()}
          </VStack>
        </VStack>
      </ContentWrapper>
      <VStack space={24}>
        <ContentWrapper>
          <Heading title="Tab Navigation" />
        </ContentWrapper>
        <VStack space={16}>
          <ContentWrapper>
            <Heading isSmall title="Light" />
          </ContentWrapper>
          {renderTabNavigationLight()}
        </VStack>
        <VStack space={16}>
          <ContentWrapper>
            <Heading isSmall title="Dark" />
          </ContentWrapper>
          {renderTabNavigationDark()}
        </VStack>
      </VStack>
      <VStack space={24}>
        <ContentWrapper>
          <Heading title="Tab Alignment" />
        </ContentWrapper>
        {alignments.map(({ caption, textAlign, ...bar }) => (
          <VStack key={caption} space={8}>
            <ContentWrapper>
              <BodyMonospace style={{ textAlign }}>{caption}</BodyMonospace>
            </ContentWrapper>
            <TabNavigationWithState {...bar}>
              <TabItem label="Long label" />
              <TabItem label="Label" />
              <TabItem label="Label" />
            </TabNavigationWithState>
          </VStack>
        ))}
      </VStack>
    </VStack>
  </DesignSystemScreen>
);

const styles = StyleSheet.create({
  tabs: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  dark: { backgroundColor: ZelvoColors["blueZelvo-850"] },
  panel: { padding: 24, borderRadius: 24, borderCurve: "continuous" },
  band: { paddingVertical: 24 }
});
