import { ScrollView } from "react-native";
import { SafeAreaView, useSafeAreaInsets } from "react-native-safe-area-context";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import {
  FromStartToEnd,
  SampleBar,
  WhitePage
} from "@/features/designSystem/components/layoutSamples";

const BAR = 70;
const margin = ZelvoVisualCostants.appMarginDefault;

export const DSHeaderFirstLevel = () => {
  const { bottom } = useSafeAreaInsets();
  return (
    <WhitePage>
      <SafeAreaView edges={["left", "right"]} style={[ZelvoStyles.flex, ZelvoStyles.bgWhite]}>
        <ScrollView
          contentContainerStyle={{ padding: margin, paddingBottom: bottom + BAR + margin }}
        >
          <FromStartToEnd />
        </ScrollView>
        <SampleBar text="Navbar" height={BAR} margin={0} over="bottom" />
      </SafeAreaView>
    </WhitePage>
  );
};
