import { type LayoutChangeEvent, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ZelvoVisualCostants } from "@/design/constants";
import { VStack } from "@/design/Stack";
import { H3 } from "@/design/Text";
import type { Discount } from "@/features/bonus/api/merchants";
import { os } from "@/platform/os";
import { PageTitle } from "@/ui/PageTitle";
import { CategoryTags } from "./CategoryTag";
import { DiscountBadges, useDiscountColors } from "./discountLook";

/** Lies behind the screen's header. */
export const DodDiscountHeader = ({
  discountDetails,
  onLayout
}: {
  discountDetails: Discount;
  onLayout: (event: LayoutChangeEvent) => void;
}) => {
  const { backgroundColor } = useDiscountColors(discountDetails);
  const { top } = useSafeAreaInsets();
  return (
    <View
      onLayout={onLayout}
      style={[
        styles.header,
        { backgroundColor, paddingTop: top + ZelvoVisualCostants.headerHeight }
      ]}
    >
      {/* shows when the content is pulled down */}
      {os.isIos && <View style={[styles.above, { backgroundColor }]} />}
      <VStack space={12}>
        <DiscountBadges discount={discountDetails} />
        <PageTitle as={H3}>{discountDetails.name}</PageTitle>
        <CategoryTags categories={discountDetails.productCategories} />
      </VStack>
    </View>
  );
};

const ABOVE = 1000;
const styles = StyleSheet.create({
  header: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault, paddingBottom: 24 },
  above: { position: "absolute", top: -ABOVE, left: 0, right: 0, height: ABOVE }
});
