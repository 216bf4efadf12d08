import { ScrollView, View } from "react-native";
import { ZelvoStyles } from "@/design/constants";
import { FooterActions } from "@/design/FooterActions";
import { useFooterActionsMeasurements } from "@/design/footerMeasurements";
import { Blocks } from "@/features/designSystem/components/layoutSamples";
import { plainAction } from "@/features/designSystem/components/sampleActions";

export const DSFooterActions = () => {
  const { footerActionsMeasurements, handleFooterActionsMeasurements } =
    useFooterActionsMeasurements();
  return (
    <View style={ZelvoStyles.flex}>
      <ScrollView
        contentContainerStyle={{ paddingBottom: footerActionsMeasurements.safeBottomAreaHeight }}
      >
        <Blocks />
      </ScrollView>
      <FooterActions
        onMeasure={handleFooterActionsMeasurements}
        actions={{ type: "SingleButton", primary: plainAction("Pay button") }}
      />
    </View>
  );
};
