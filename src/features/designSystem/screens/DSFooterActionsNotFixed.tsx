import { ScrollView } from "react-native";
import { FooterActions } from "@/design/FooterActions";
import { Blocks } from "@/features/designSystem/components/layoutSamples";
import { payOrFollow } from "@/features/designSystem/components/sampleActions";

export const DSFooterActionsNotFixed = () => (
  <ScrollView>
    <Blocks />
    <FooterActions fixed={false} actions={payOrFollow} />
  </ScrollView>
);
