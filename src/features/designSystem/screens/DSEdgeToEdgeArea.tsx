import { ScrollView, View } from "react-native";
import { SafeAreaView, useSafeAreaInsets } from "react-native-safe-area-context";
import { ZelvoStyles } from "@/design/constants";
import {
  FromStartToEnd,
  SampleBar,
  WhitePage
} from "@/features/designSystem/components/layoutSamples";

const HEADER = 55;
const FOOTER = 70;

export const DSEdgeToEdgeArea = () => {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <WhitePage>
      <View style={[ZelvoStyles.flex, ZelvoStyles.bgWhite]}>
        <SafeAreaView edges={["left", "right"]} style={ZelvoStyles.flex}>
          <ScrollView
            contentContainerStyle={{ paddingTop: top + HEADER, paddingBottom: bottom + FOOTER }}
          >
            <FromStartToEnd />
          </ScrollView>
        </SafeAreaView>
        <SampleBar text="Header" height={HEADER} margin={0} over="top" />
        <SampleBar text="Fixed component" height={FOOTER} over="bottom" />
      </View>
    </WhitePage>
  );
};
