import { type ReactNode, useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useReadFrom } from "@/design/headers/parts";
import { VSpacer } from "@/design/Spacers";
import { Body, H3, LabelLink } from "@/design/Text";
import { handleItemOnPress } from "@/navigation/links/openLink";
import { contactAddress } from "@/navigation/links/urls";
import type { Text } from "@/platform/Text";

interface InfoScreenProps {
  image: ReactNode;
  title: string;
  body: ReactNode;
  /** ends a body that is a text */
  email?: string;
}

/** What has become of a signing: a picture, a heading and a text. */
export const InfoScreenComponent = ({ image, title, body, email }: InfoScreenProps) => {
  const heading = useRef<Text>(null);
  useReadFrom(heading, title);
  return (
    <ScrollView centerContent contentContainerStyle={styles.content}>
      {image}
      <VSpacer size={24} />
      <H3 ref={heading} accessible role="heading" style={styles.text}>
        {title}
      </H3>
      <VSpacer size={16} />
      {typeof body === "string" ? (
        <>
          <Body style={styles.text}>{email ? `${body} ` : body}</Body>
          {email && (
            <LabelLink
              style={styles.text}
              onPress={handleItemOnPress(contactAddress("mailto", email))}
            >
              {email}
            </LabelLink>
          )}
        </>
      ) : (
        body
      )}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center", padding: 24 },
  text: { textAlign: "center" }
});
