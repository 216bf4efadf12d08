/** Cards side by side, as wide as the screen: the row stops with a whole card at its start. */
import type { ReactElement } from "react";
import { FlatList, StyleSheet } from "react-native";
import { ZelvoVisualCostants } from "@/design/constants";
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
  scrollEnabled?: boolean;
  testID?: string;
}

export const Carousel = <Card,>({
  cards,
  cardWidth,
  renderCard,
  cardName,
  scrollEnabled,
  testID
}: CarouselProps<Card>) => {
  const length = cardWidth + GAP;
  const nameOf = (index: number) => `${cardName}_${index}`;
  return (
    <FlatList
      horizontal
      scrollEnabled={scrollEnabled}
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

const styles = StyleSheet.create({
  list: { flexGrow: 0, marginHorizontal: -ZelvoVisualCostants.appMarginDefault },
  content: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault }
});
