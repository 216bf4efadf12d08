import { useIsFocused } from "@react-navigation/native";
import { type PropsWithChildren, useState } from "react";
import { StatusBar, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { isDesignSystemEnabledSelector } from "@/features/profile/store/persistedPreferences";
import {
  PaymentCard,
  type PaymentCardProps
} from "@/features/wallet/components/payment/PaymentCard";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderProps } from "@/ui/largeHeaderScreens";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

interface BaseScreenProps {
  card: PaymentCardProps;
  headerTitle?: string;
}

/** A method's card, half on a band of colour that reaches behind the header, and its details. */
export const PaymentsMethodDetailsBaseScreenComponent = ({
  card,
  headerTitle = "",
  children
}: PropsWithChildren<BaseScreenProps>) => {
  const { goBack } = useZelvoNavigation();
  const { top } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const [cardHeight, setCardHeight] = useState(0);
  const isNewLook = useZelvoSelector(isDesignSystemEnabledSelector);
  const backgroundColor = ZelvoColors[isNewLook ? "blueZelvo-600" : "blue"];
  const header = useHeaderProps({
    title: headerTitle,
    goBack,
    backAccessibilityLabel: I18n.t("global.buttons.back"),
    showHelp: true,
    faqCategories: ["wallet_methods"]
  });
  return (
    <ZelvoScrollView
      headerConfig={{ ...header, backgroundColor, variant: "contrast", transparent: true }}
      snapOffset={Math.max(0, cardHeight - top - ZelvoVisualCostants.headerHeight)}
      includeContentMargins={false}
    >
      {isFocused && <StatusBar backgroundColor={backgroundColor} barStyle="light-content" />}
      <View style={[styles.band, { backgroundColor }]}>
        <View
          style={styles.card}
          onLayout={({ nativeEvent }) => setCardHeight(nativeEvent.layout.height)}
        >
          <PaymentCard {...card} />
        </View>
      </View>
      <VSpacer size={24} />
      <ContentWrapper>{children}</ContentWrapper>
    </ZelvoScrollView>
  );
};

// in parts of the screen's width, as the card is
const styles = StyleSheet.create({
  /** goes on above the content, for when that is pulled down */
  band: { marginTop: "-75%", paddingTop: "105%", marginBottom: "15%" },
  card: { paddingHorizontal: 16, marginBottom: "-15%" }
});
