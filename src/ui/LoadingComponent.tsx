import { StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { VSpacer } from "@/design/Spacers";
import { Body, H3 } from "@/design/Text";
import { LoadingIndicator } from "./LoadingIndicator";

/** A whole screen that waits. */
export const LoadingComponent = ({
  captionTitle,
  captionSubtitle,
  testID
}: {
  captionTitle?: string;
  captionSubtitle?: string;
  testID?: string;
}) => (
  <SafeAreaView style={styles.screen} testID={testID}>
    <LoadingIndicator />
    <VSpacer size={48} />
    <H3 role="heading" style={styles.text} testID="LoadingSpinnerCaptionTitleID">
      {captionTitle}
    </H3>
    <VSpacer size={16} />
    <Body style={styles.text} testID="LoadingSpinnerCaptionSubTitleID">
      {captionSubtitle}
    </Body>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: "center", justifyContent: "center", paddingHorizontal: 24 },
  text: { textAlign: "center" }
});
