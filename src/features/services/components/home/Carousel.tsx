/** What is featured: cards side by side, as wide as the screen, and a row stops with a whole card at its start. */
import type { PropsWithChildren, ReactElement } from "react";
import { FlatList, StyleSheet, View, type ViewStyle } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { HSpacer } from "@/design/Spacers";

const GAP = 8;

const Gap = () => <HSpacer size={GAP} />;
const End = () => <HSpacer size={48} />;

interface CarouselProps<Card> {
  cards: ReadonlyArray<Card>;
  cardWidth: number;
  /** gets a name of its own for each card */
  renderCard: (card: Card, testID: string) => ReactElement;
  cardName: string;
  testID?: string;
}

export const Carousel = <Card,>({
  cards,
  cardWidth,
  renderCard,
  cardName,
  testID
}: CarouselProps<Card>) => {
  const length = cardWidth + GAP;
  const nameOf = (index: number) => `${cardName}_${index}`;
  return (
    <FlatList
      horizontal
      testID={testID}
      data={cards}
      keyExtractor={(_, index) => nameOf(index)}
      renderItem={({ item, index }) => renderCard(item, nameOf(index))}
      getItemLayout={(_, index) => ({ index, length, offset: length * index })}
      ItemSeparatorComponent={Gap}
      ListFooterComponent={End}
      showsHorizontalScrollIndicator={false}
      snapToInterval={length}
      snapToAlignment="start"
      decelerationRate="fast"
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
};

interface CardFrameProps {
  width: number;
  isNew?: boolean;
  style?: ViewStyle;
}

export const CardFrame = ({
  width,
  isNew = false,
  style,
  children
}: PropsWithChildren<CardFrameProps>) => {
  const theme = useZelvoTheme();
  return (
    <View
      style={[
        styles.card,
        style,
        {
          width,
          borderColor: ZelvoColors[isNew ? "hanPurple-100" : theme["cardBorder-default"]],
          backgroundColor: ZelvoColors[isNew ? "hanPurple-50" : theme["appBackground-secondary"]]
        }
      ]}
    >
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  list: { flexGrow: 0, marginHorizontal: -ZelvoVisualCostants.appMarginDefault },
  content: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault },
  card: { flexGrow: 1, borderRadius: 8, borderCurve: "continuous", borderWidth: 1, padding: 16 }
});
