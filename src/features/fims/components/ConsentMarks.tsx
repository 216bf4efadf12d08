/** Who gets data from whom, in pictures, above the question whether they may. */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { Icon } from "@/design/Icon";
import { HStack } from "@/design/Stack";

/** a hint only, on the grounds of both themes */
const ARROWS = "grey-450";

export const ConsentMarks = ({
  children: [first, second]
}: {
  children: [ReactNode, ReactNode];
}) => (
  <View aria-hidden>
    <HStack space={8} style={styles.marks}>
      {first}
      <Icon name="transactions" color={ARROWS} />
      {second}
    </HStack>
  </View>
);

/** As large as a small avatar. */
export const AppMark = () => {
  const theme = useZelvoTheme();
  return (
    <View style={[styles.app, { borderColor: ZelvoColors[theme["divider-default"]] }]}>
      <Icon name="productZelvoApp" size={30} color={theme["interactiveElem-default"]} />
    </View>
  );
};

const styles = StyleSheet.create({
  marks: { alignItems: "center" },
  app: {
    padding: 6,
    borderWidth: 1,
    borderRadius: 8,
    borderCurve: "continuous"
  }
});
