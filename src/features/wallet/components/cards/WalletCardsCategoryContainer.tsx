/** One section of the wallet: its heading and its cards, one below the other or in a stack. */
import type { ComponentProps, ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { FadeInDown, FadeOutDown } from "react-native-reanimated";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { VSpacer } from "@/design/Spacers";
import type { WalletCard } from "@/features/wallet/store/walletActions";
import { Moving } from "@/platform/Moving";
import { os } from "@/platform/os";
import { renderWalletCardFn } from "./WalletCards";

interface WalletCardsCategoryContainerProps {
  cards: ReadonlyArray<WalletCard>;
  isStacked?: boolean;
  header?: ComponentProps<typeof ListItemHeader>;
  topElement?: ReactElement;
}

export const WalletCardsCategoryContainer = ({
  cards,
  isStacked = false,
  header,
  topElement
}: WalletCardsCategoryContainerProps) => (
  <Moving>
    {header && <ListItemHeader {...header} />}
    {topElement}
    <Animated.View
      entering={FadeInDown.duration(150)}
      exiting={FadeOutDown.duration(150)}
      style={!isStacked && styles.apart}
    >
      {cards.map((card, index) => {
        const Place = os.isIos ? Moving : View;
        return (
          <Place key={card.key}>
            {renderWalletCardFn(card, isStacked && index < cards.length - 1)}
          </Place>
        );
      })}
    </Animated.View>
    <VSpacer size={24} />
  </Moving>
);

const styles = StyleSheet.create({ apart: { rowGap: 16 } });
