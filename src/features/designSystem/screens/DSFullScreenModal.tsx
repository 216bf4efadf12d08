import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { ZelvoThemeContextProvider } from "@/design/contexts";
import { FromStartToEnd, SampleBar } from "@/features/designSystem/components/layoutSamples";

const BAR = 70;

export const DSFullScreenModal = () => {
  const { bottom } = useSafeAreaInsets();
  return (
    <ZelvoThemeContextProvider theme="light">
      <View style={[ZelvoStyles.flex, ZelvoStyles.bgWhite]}>
        <ScrollView contentContainerStyle={styles.content}>
          <View style={{ paddingBottom: bottom + BAR }}>
            <FromStartToEnd />
          </View>
        </ScrollView>
        <SampleBar text="Fixed component" height={BAR} opacity={0.5} over="bottom" />
      </View>
    </ZelvoThemeContextProvider>
  );
};

const styles = StyleSheet.create({
  content: { padding: ZelvoVisualCostants.appMarginDefault }
});
