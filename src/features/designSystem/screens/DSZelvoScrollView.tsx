import { StyleSheet, View } from "react-native";
import { ButtonOutline } from "@/design/Button";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { VSpacer } from "@/design/Spacers";
import { H2 } from "@/design/Text";
import { RepeatedText } from "@/features/designSystem/components/layoutSamples";
import { namedAction } from "@/features/designSystem/components/sampleActions";
import { alert } from "@/platform/alert";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

export const DSZelvoScrollView = () => {
  const color = useZelvoTheme()["textHeading-default"];
  return (
    <ZelvoScrollView
      debugMode
      actions={{
        type: "ThreeButtons",
        primary: namedAction("Primary action"),
        secondary: namedAction("Secondary action"),
        tertiary: namedAction("Tertiary action")
      }}
    >
      <H2 accessibilityRole="header" color={color}>
        Start
      </H2>
      <RepeatedText />
      <VSpacer size={16} />
      <View style={styles.picture} />
      <VSpacer size={16} />
      <ButtonOutline label="Test" onPress={() => alert.show("Test button")} />
      <RepeatedText times={2} />
      <H2 accessibilityRole="header" color={color}>
        End
      </H2>
    </ZelvoScrollView>
  );
};

const styles = StyleSheet.create({
  picture: {
    aspectRatio: 16 / 9,
    borderRadius: 32,
    borderCurve: "continuous",
    backgroundColor: ZelvoColors["blueZelvo-850"]
  }
});
