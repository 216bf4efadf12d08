import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { H3 } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";

const SIZE = 60;

/** One box for each character. */
export const CodeDisplayComponent = ({ code }: { code: string }) => {
  const borderColor = ZelvoColors[useGroundColors()("bluegreyLight")];
  const characters = [...code];
  return (
    <View accessible accessibilityLabel={characters.join(" ")} style={styles.row}>
      {characters.map((character, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a character may stand there twice
        <View key={index} style={[styles.box, { borderColor }]}>
          <H3>{character}</H3>
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-between", columnGap: 8 },
  box: {
    flex: 1,
    maxWidth: SIZE,
    minHeight: SIZE,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 8,
    borderCurve: "continuous"
  }
});
