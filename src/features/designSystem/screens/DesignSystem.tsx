/** The index of the showcase. */
import { SectionList } from "react-native";
import { ROUTES } from "@/app/store/routes";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { Divider } from "@/design/Divider";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { VSpacer } from "@/design/Spacers";
import { VStack } from "@/design/Stack";
import { type DesignSystemEntry, designSystemGroups } from "@/features/designSystem/store/routes";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { H1, LabelSmall } from "@/ui/classic/Text";
import { useScreenEndMargin } from "@/ui/ZelvoScrollView";

interface Section {
  title: string;
  description?: string;
  data: ReadonlyArray<DesignSystemEntry>;
}

const sections: ReadonlyArray<Section> = [
  { title: "Foundation", data: Object.values(designSystemGroups.FOUNDATION) },
  { title: "Components", data: Object.values(designSystemGroups.COMPONENTS) },
  { title: "Headers", data: Object.values(designSystemGroups.HEADERS) },
  { title: "Screens", data: Object.values(designSystemGroups.SCREENS) },
  { title: "Experimental lab", data: Object.values(designSystemGroups.EXPERIMENTAL_LAB) },
  { title: "Debug", data: Object.values(designSystemGroups.DEBUG) },
  {
    title: "Legacy",
    description:
      "You should not use the following components for present and future deployments. They're here just for reference.",
    data: Object.values(designSystemGroups.LEGACY)
  }
];

const SectionHeader = ({ title, description }: Section) => {
  const theme = useZelvoTheme();
  return (
    <>
      <VStack space={4}>
        <H1 accessibilityRole="header" color={theme["textHeading-default"]}>
          {title}
        </H1>
        {description && (
          <LabelSmall weight="Regular" color={theme["textBody-tertiary"]}>
            {description}
          </LabelSmall>
        )}
      </VStack>
      <VSpacer size={8} />
    </>
  );
};

export const DesignSystem = () => {
  const { navigate } = useZelvoNavigation();
  const { screenEndMargin } = useScreenEndMargin();
  return (
    <SectionList
      testID="showcaseIndex"
      sections={sections}
      stickySectionHeadersEnabled={false}
      keyExtractor={({ route }, index) => `${route}-${index}`}
      contentContainerStyle={[
        ZelvoStyles.horizontalContentPadding,
        { paddingTop: ZelvoVisualCostants.appMarginDefault, paddingBottom: screenEndMargin }
      ]}
      renderSectionHeader={({ section }) => <SectionHeader {...section} />}
      renderSectionFooter={({ section }) => (
        <VSpacer size={section === sections.at(-1) ? 8 : 8 + 32} />
      )}
      ItemSeparatorComponent={Divider}
      renderItem={({ item: { route, title } }) => (
        <ListItemNav
          value={title}
          accessibilityLabel={`Go to the ${title} page`}
          onPress={() => navigate(ROUTES.DESIGN_SYSTEM, { screen: route })}
        />
      )}
    />
  );
};
