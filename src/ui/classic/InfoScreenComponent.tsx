/** The older screens' way to say one thing: a picture, a heading and a text. */
import { type ReactNode, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useReadFrom } from "@/design/headers/parts";
import { VSpacer } from "@/design/Spacers";
import type { Text } from "@/platform/Text";
import { Body, H2 } from "./Text";
import { themeVariables } from "./theme";

/**
 * A string as body is wrapped in centred text; an element is drawn as it is and has to bring its
 * own style.
 */
interface InfoScreenProps {
  image: ReactNode;
  title?: string;
  body?: ReactNode;
}

export const InfoScreenComponent = ({ image, title, body }: InfoScreenProps) => {
  // Points at the heading, so a screen reader starts there and not at the picture above it.
  const heading = useRef<Text>(null);
  // Called on every render, as a hook must be, with the title itself in the place where BaseHeader
  // passes a flag.
  useReadFrom(heading, title);
  return (
    <View style={styles.content} testID="InfoScreenComponent">
      {image}
      <VSpacer size={24} />
      <H2 ref={heading} accessible role="heading" style={styles.text} testID="infoScreenTitle">
        {title}
      </H2>
      <VSpacer size={16} />
      {typeof body === "string" ? (
        <Body style={styles.text} testID="infoScreenBody">
          {body}
        </Body>
      ) : (
        body
      )}
    </View>
  );
};

/**
 * Fills the space the parent gives and centres the whole group in it, both ways.
 */
const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: themeVariables.contentPadding
  },
  text: { textAlign: "center" }
});
