/*
 * Places scrolling content and a bar of height 70 inside a safe area. The tinted background of
 * `SafeAreaView` lies behind the white scroll view, so the insets show up as coloured strips.
 */
import { ScrollView } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ZelvoColors } from "@/design/colors";
import { ZelvoStyles } from "@/design/constants";
import {
  FromStartToEnd,
  SampleBar,
  WhitePage
} from "@/features/designSystem/components/layoutSamples";

export const DSSafeArea = () => (
  <WhitePage>
    <SafeAreaView style={[ZelvoStyles.flex, { backgroundColor: ZelvoColors["error-100"] }]}>
      <ScrollView style={ZelvoStyles.bgWhite}>
        <FromStartToEnd />
      </ScrollView>
      <SampleBar text="Fixed component" height={70} opacity={0.8} />
    </SafeAreaView>
  </WhitePage>
);
