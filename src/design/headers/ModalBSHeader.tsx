/*
 * Draws the title and a close button in one row and leads the screen reader to the row as a whole.
 * A title given as a string gets the header role and falls back on accessibilityLabel when it is
 * empty; an element is placed as it is, with whatever accessibility it brings.
 */
import { type ReactElement, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoExperimentalDesign, useZelvoTheme } from "@/design/contexts";
import { IconButton } from "@/design/IconButton";
import { H4 } from "@/design/Text";
import { useReadFrom } from "./parts";

interface ModalBSHeaderProps {
  title: string | ReactElement;
  /** where the title is empty */
  accessibilityLabel?: string;
  onClose: () => void;
  closeAccessibilityLabel?: string;
}

/** Of a sheet that comes up from below. */
export const ModalBSHeader = ({
  title,
  accessibilityLabel,
  onClose,
  closeAccessibilityLabel = ""
}: ModalBSHeaderProps) => {
  const theme = useZelvoTheme();
  const { isExperimental } = useZelvoExperimentalDesign();
  const header = useRef<View>(null);
  // An empty string counts as missing here, which ?? would not do.
  const name = title || accessibilityLabel;
  // An element may be a new object in each render and would start the effect again each time; true
  // stays the same. A string is passed on, so that another title moves the reader.
  useReadFrom(header, typeof name === "string" ? name : true);
  return (
    <View
      ref={header}
      style={[styles.header, { backgroundColor: ZelvoColors[theme["appBackground-primary"]] }]}
    >
      {typeof title === "string" ? (
        <View
          accessible
          accessibilityRole="header"
          accessibilityLabel={title || accessibilityLabel}
          style={[styles.title, !title && styles.spokenOnly]}
        >
          <H4 color={theme["textHeading-default"]}>{title}</H4>
        </View>
      ) : (
        title
      )}
      <View style={!isExperimental && styles.faint}>
        <IconButton
          icon="closeMedium"
          color="neutral"
          onPress={onClose}
          accessibilityLabel={closeAccessibilityLabel}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    padding: ZelvoVisualCostants.appMarginDefault
  },
  // a title of one line leaves the header as high as its button makes it: 72
  title: { flex: 1, marginVertical: -3 },
  // readers find nothing without a height
  spokenOnly: { alignSelf: "stretch" },
  faint: { opacity: 0.5 }
});
