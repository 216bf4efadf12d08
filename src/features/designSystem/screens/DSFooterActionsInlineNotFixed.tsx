import { ScrollView } from "react-native";
import { FooterActionsInline } from "@/design/FooterActionsInline";
import { Blocks } from "@/features/designSystem/components/layoutSamples";
import { plainAction } from "@/features/designSystem/components/sampleActions";

export const DSFooterActionsInlineNotFixed = () => (
  <ScrollView>
    <Blocks />
    <FooterActionsInline
      fixed={false}
      startAction={plainAction("Secondary")}
      endAction={plainAction("Primary")}
    />
  </ScrollView>
);
