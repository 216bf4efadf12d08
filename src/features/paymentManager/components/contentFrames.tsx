/** What holds, and what closes, the content of the former payment system's screens. */
import type { PropsWithChildren } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";

interface SlidedContentProps {
  /** runs into the lower edge */
  hasFlatBottom?: boolean;
  dark?: boolean;
}

/** One card on a dark ground. */
export const SlidedContentComponent = ({
  hasFlatBottom = false,
  dark = false,
  children
}: PropsWithChildren<SlidedContentProps>) => {
  const theme = useZelvoTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView bounces={false} style={styles.ground} contentContainerStyle={styles.filling}>
      <View
        style={[
          styles.card,
          hasFlatBottom
            ? { paddingBottom: 16 + bottom }
            : [styles.curvedBottom, { marginBottom: 16 + bottom }],
          {
            backgroundColor: ZelvoColors[dark ? "bluegrey" : theme["appBackground-primary"]]
          }
        ]}
      >
        {children}
      </View>
    </ScrollView>
  );
};

export const EdgeBorderComponent = () => <View style={styles.edge} />;

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: ZelvoColors.bluegrey },
  filling: { flexGrow: 1 },
  card: {
    flexGrow: 1,
    marginHorizontal: 8,
    padding: 16,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8
  },
  curvedBottom: { borderBottomLeftRadius: 8, borderBottomRightRadius: 8 },
  edge: { height: 40, marginVertical: 40 }
});
