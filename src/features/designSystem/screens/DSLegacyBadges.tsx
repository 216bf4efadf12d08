/*
 * Lays out the classic badges in their colour variants and two sizes, then a discount box and a
 * counter badge. The badge looks are plain data: each list is one row, which Badges turns into
 * elements. Looks meant for a dark ground are kept apart and drawn on a dark panel.
 */
import { type ComponentProps, Fragment } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { HStack, VStack } from "@/design/Stack";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { CustomBadge, ZelvoBadge } from "@/ui/classic/badges";
import { DodDiscountValueBox } from "@/ui/classic/infoBlocks";
import { H3, H4 } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";

/**
 * Picked from the props of ZelvoBadge, so a colour or variant it doesn't accept fails at compile
 * time.
 */
type Look = Pick<ComponentProps<typeof ZelvoBadge>, "variant" | "color">;
type Line = ReadonlyArray<Look>;

const solid: Line = [{ color: "blue" }, { color: "red" }, { color: "aqua" }, { color: "grey" }];
const outline: Line = [
  { variant: "outline", color: "blue" },
  { variant: "outline", color: "red" },
  { variant: "outline", color: "orange" }
];
const onDark: Line = [
  { color: "aqua" },
  { color: "white" },
  { variant: "outline", color: "white" }
];

/**
 * The key joins the values of a look: { variant: "outline", color: "blue" } gives "outline,blue"
 * and { color: "blue" } gives "blue". Two equal looks in one row would therefore share a key.
 */
const Badges = ({ small, looks }: { small: boolean; looks: Line }) => (
  <HStack space={16} style={styles.line}>
    {looks.map(look => (
      <ZelvoBadge key={Object.values(look).join()} small={small} {...look} text="Badge" />
    ))}
  </HStack>
);

/**
 * Draws the small rows first, solid then outline, and the same pair again at the regular size. The
 * boolean is turned into a string because a React key can't be a boolean.
 */
const renderZelvoBadge = () => (
  <VStack space={16}>
    {[true, false].map(small => (
      <Fragment key={`${small}`}>
        <Badges small={small} looks={solid} />
        <Badges small={small} looks={outline} />
      </Fragment>
    ))}
    <VStack space={16} style={styles.dark}>
      <Badges small looks={onDark} />
      <Badges small={false} looks={onDark} />
    </VStack>
  </VStack>
);

/**
 * Calls the hook and at once applies the function it returns. Use it as an element, so that the
 * hook belongs to this component and not to the caller.
 */
const Component = ({ name }: { name: string }) => (
  <H4 role="heading" weight="Semibold" color={useGroundColors()("bluegreyDark")}>
    {name}
  </H4>
);

export const DSLegacyBadges = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <VStack space={24}>
        <VStack space={16}>
          <H3 role="heading">ZelvoBadge</H3>
          {renderZelvoBadge()}
        </VStack>
        <VStack space={16}>
          <Component name="DiscountValueBox (DOD)" />
          <HStack space={16}>
            <DodDiscountValueBox small value={25} />
            <DodDiscountValueBox value={25} />
          </HStack>
        </VStack>
      </VStack>
      <VStack space={16}>
        <H3 role="heading">Notifications</H3>
        <Component name="CustomBadge" />
        <HStack space={16}>
          {[1, 99].map(count => (
            <View key={count} style={styles.fakeNavItem}>
              <CustomBadge badgeValue={count} />
            </View>
          ))}
        </HStack>
      </VStack>
    </VStack>
  </DesignSystemScreen>
);

/**
 * Badges may wrap on narrow screens, and rowGap then separates the wrapped lines. With an
 * aspectRatio of 1, fakeNavItem is 25 high as well as 25 wide.
 */
const styles = StyleSheet.create({
  line: { flexWrap: "wrap", rowGap: 16 },
  dark: { padding: 16, borderRadius: 8, backgroundColor: ZelvoColors.bluegrey },
  fakeNavItem: { width: 25, aspectRatio: 1, backgroundColor: ZelvoColors.greyLight }
});
