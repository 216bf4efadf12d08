import { ScrollView, View } from "react-native";
import { ZelvoStyles } from "@/design/constants";
import { FooterActionsInline } from "@/design/FooterActionsInline";
import { useFooterActionsInlineMeasurements } from "@/design/footerMeasurements";
import { ContentWrapper } from "@/design/Stack";
import { H1 } from "@/design/Text";
import { RepeatedText } from "@/features/designSystem/components/layoutSamples";
import { alert } from "@/platform/alert";

const onPress = () => alert.show("Button pressed");

export const DSFooterActionsInline = () => {
  const { footerActionsInlineMeasurements, handleFooterActionsInlineMeasurements } =
    useFooterActionsInlineMeasurements();
  return (
    <View style={ZelvoStyles.flex}>
      <ScrollView
        contentContainerStyle={{
          paddingBottom: footerActionsInlineMeasurements.safeBottomAreaHeight
        }}
      >
        <ContentWrapper>
          <H1 accessibilityRole="header">Footer Actions (inline)</H1>
          <RepeatedText beforeNumber=" " />
        </ContentWrapper>
      </ScrollView>
      <FooterActionsInline
        onMeasure={handleFooterActionsInlineMeasurements}
        startAction={{ color: "primary", label: "Outline button", onPress }}
        endAction={{ color: "primary", label: "Solid button", onPress }}
      />
    </View>
  );
};
