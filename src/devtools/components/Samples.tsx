import { type ComponentType, createElement, Fragment, type PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { Caption } from "@/design/Text";

interface SamplesProps {
  /** none: further samples of the component above */
  title?: string;
  /** beside each other, as many as fit */
  isRow?: boolean;
  /** one right below the other, as in a list */
  isList?: boolean;
  /** on the brand's colour, for what is white */
  isOnAccent?: boolean;
}

/** One component in its states. */
export const Samples = ({
  title,
  isRow = false,
  isList = false,
  isOnAccent = false,
  children
}: PropsWithChildren<SamplesProps>) => {
  const theme = useZelvoTheme();
  return (
    <View style={styles.samples}>
      {title && <Caption color={theme["textBody-tertiary"]}>{title}</Caption>}
      <View
        style={[
          !isList && styles.column,
          isRow && styles.row,
          isOnAccent && [
            styles.accent,
            { backgroundColor: ZelvoColors[theme["appBackground-accent"]] }
          ]
        ]}
      >
        {children}
      </View>
    </View>
  );
};

/** A component once for every line of a table. */
export const Each = <Props extends object>({
  of,
  samples
}: {
  of: ComponentType<Props>;
  samples: ReadonlyArray<Props>;
}) => createElement(Fragment, null, ...samples.map(sample => createElement(of, sample)));

const styles = StyleSheet.create({
  samples: { rowGap: 8 },
  column: { rowGap: 12 },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 16 },
  accent: { padding: 16, borderRadius: 8 }
});
