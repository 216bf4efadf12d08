import { ScrollView, StyleSheet, View } from "react-native";
import { ButtonSolid } from "@/design/Button";
import { Pictogram, type ZelvoPictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { H3, LabelSmall } from "@/design/Text";

interface CameraPermissionViewProps {
  pictogram: ZelvoPictogram;
  title: string;
  body: string;
  action: { label: string; accessibilityLabel: string; onPress: () => void };
}

/** In place of the camera's picture, as long as the app may not see it. */
export const CameraPermissionView = ({
  pictogram,
  title,
  body,
  action
}: CameraPermissionViewProps) => (
  <ScrollView style={styles.view} contentContainerStyle={styles.content}>
    <Pictogram name={pictogram} pictogramStyle="light-content" />
    <VSpacer size={24} />
    <H3 role="heading" color="white" style={styles.text}>
      {title}
    </H3>
    <VSpacer size={8} />
    <LabelSmall weight="Regular" color="white" style={styles.text}>
      {body}
    </LabelSmall>
    <VSpacer size={32} />
    <View style={styles.button}>
      <ButtonSolid fullWidth color="contrast" {...action} />
    </View>
  </ScrollView>
);

const styles = StyleSheet.create({
  view: { flex: 1, alignSelf: "stretch" },
  content: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 32
  },
  text: { textAlign: "center" },
  button: { alignSelf: "stretch" }
});
