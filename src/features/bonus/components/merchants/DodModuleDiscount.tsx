import { StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { ZelvoModuleStyles } from "@/design/constants";
import { useInteractiveColor } from "@/design/contexts";
import { RowChevron } from "@/design/listItems/parts";
import { useScaleStyle, useSpringPressProgressValue, ZelvoScaleValues } from "@/design/motion";
import { VStack } from "@/design/Stack";
import { H6 } from "@/design/Text";
import type { Discount } from "@/features/bonus/api/merchants";
import { selectMerchantDiscount } from "@/features/bonus/store/merchantsActions";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { Pressable } from "@/platform/Pressable";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { CategoryTags } from "./CategoryTag";
import { DiscountBadges, useDiscountColors } from "./discountLook";

export const DodModuleDiscount = ({
  discount,
  onPress
}: {
  discount: Discount;
  onPress: () => void;
}) => {
  const { progress, onPressIn, onPressOut } = useSpringPressProgressValue();
  const scale = useScaleStyle(progress, ZelvoScaleValues.magnifiedButton.pressedState);
  return (
    <Pressable
      accessible
      accessibilityRole="button"
      onPress={onPress}
      onPressIn={onPressIn}
      onPressOut={onPressOut}
      onTouchEnd={onPressOut}
    >
      <Animated.View style={[ZelvoModuleStyles.button, useDiscountColors(discount), scale]}>
        <VStack space={8} style={styles.texts}>
          <DiscountBadges discount={discount} />
          <H6>{discount.name}</H6>
          <CategoryTags categories={discount.productCategories} />
        </VStack>
        <RowChevron color={useInteractiveColor()} />
      </Animated.View>
    </Pressable>
  );
};

/** Opens its discount. */
export const DodMerchantDiscountItem = ({ discount }: { discount: Discount }) => {
  const dispatch = useZelvoDispatch();
  const { navigate } = useZelvoNavigation();
  return (
    <View style={styles.item}>
      <DodModuleDiscount
        discount={discount}
        onPress={() => {
          dispatch(selectMerchantDiscount(discount));
          navigate(DOD_ROUTES.DETAILS.MERCHANTS.DISCOUNT);
        }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  texts: { flex: 1 },
  item: { marginVertical: 4 }
});
