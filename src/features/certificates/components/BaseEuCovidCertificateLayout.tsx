/** The frame of every certificate screen. */
import type { ReactNode } from "react";
import { ScrollView, useWindowDimensions, View } from "react-native";
import { ZelvoStyles } from "@/design/constants";
import { useLowerEdge } from "@/design/footerMeasurements";
import { VSpacer } from "@/design/Spacers";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { SectionStatusComponent } from "@/ui/SectionStatus";

interface LayoutProps {
  header?: ReactNode;
  content: ReactNode;
  footer?: ReactNode;
  testID?: string;
}

export const BaseEuCovidCertificateLayout = ({ header, content, footer, testID }: LayoutProps) => {
  const { height } = useWindowDimensions();
  const lowerEdge = useLowerEdge();
  useHeaderSecondLevel({
    title: "",
    supportRequest: true,
    contextualHelp: emptyContextualHelp
  });
  return (
    <View style={ZelvoStyles.flex} testID={testID}>
      <ScrollView
        style={ZelvoStyles.flex}
        contentContainerStyle={[
          ZelvoStyles.horizontalContentPadding,
          { paddingBottom: footer ? 0 : lowerEdge }
        ]}
      >
        {header ?? <VSpacer size={height / 10} />}
        {content}
      </ScrollView>
      <SectionStatusComponent sectionKey="euCovidCert" />
      {footer}
    </View>
  );
};
