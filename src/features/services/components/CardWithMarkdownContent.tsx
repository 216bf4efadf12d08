import { memo, type PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { LoadingSkeleton } from "@/ui/LoadingSkeleton";
import { Markdown } from "@/ui/markdown/Markdown";

/** by which the card overlaps the band above it */
export const CARD_OVERLAP = 138;
/** However short its text, it goes on below the band: an edge on the band's own looks cut off. */
const LEAST_HEIGHT = CARD_OVERLAP + 24;

const Card = ({ children }: PropsWithChildren) => {
  const theme = useZelvoTheme();
  return (
    <View
      style={[
        styles.card,
        {
          backgroundColor: ZelvoColors[theme["appBackground-primary"]],
          borderColor: ZelvoColors[theme["cardBorder-default"]]
        }
      ]}
    >
      {children}
    </View>
  );
};

const LINE_LENGTH = 36;

/** About as many as the text will have, so that what is below hardly moves when it comes. */
const linesOf = (text: string) =>
  text.split("\n").reduce((lines, { length }) => lines + Math.ceil(length / LINE_LENGTH), 0);

export const CardWithMarkdownContent = memo(({ content }: { content: string }) => (
  <Card>
    <Markdown cssStyle="body{line-height:1.5}" loadingLines={linesOf(content)}>
      {content}
    </Markdown>
  </Card>
));

export const CardWithMarkdownContentSkeleton = () => (
  <Card>
    <LoadingSkeleton />
  </Card>
);

const styles = StyleSheet.create({
  card: {
    marginTop: -CARD_OVERLAP,
    minHeight: LEAST_HEIGHT,
    borderRadius: 8,
    borderWidth: 1,
    padding: 24
  }
});
