/** One section of the wallet: its heading and its cards, one below the other or in a stack. */
import type { ComponentProps, ReactElement } from "react";
import { StyleSheet } from "react-native";
import Animated, { FadeInDown, FadeOutDown, LinearTransition } from "react-native-reanimated";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { VSpacer } from "@/design/Spacers";
import type { WalletCard } from "@/features/wallet/store/walletActions";
import { os } from "@/platform/os";
import { renderWalletCardFn } from "./WalletCards";

interface WalletCardsCategoryContainerProps {
  cards: ReadonlyArray<WalletCard>;
  isStacked?: boolean;
  header?: ComponentProps<typeof ListItemHeader>;
  topElement?: ReactElement;
}

const move = LinearTransition.duration(200);

export const WalletCardsCategoryContainer = ({
  cards,
  isStacked = false,
  header,
  topElement
}: WalletCardsCategoryContainerProps) => (
  <Animated.View layout={move}>
    {header && <ListItemHeader {...header} />}
    {topElement}
    <Animated.View
      entering={FadeInDown.duration(150)}
      exiting={FadeOutDown.duration(150)}
      style={!isStacked && styles.apart}
    >
      {cards.map((card, index) => (
        <Animated.View key={card.key} layout={os.isIos ? move : undefined}>
          {renderWalletCardFn(card, isStacked && index < cards.length - 1)}
        </Animated.View>
      ))}
    </Animated.View>
    <VSpacer size={24} />
  </Animated.View>
);

const styles = StyleSheet.create({ apart: { rowGap: 16 } });
