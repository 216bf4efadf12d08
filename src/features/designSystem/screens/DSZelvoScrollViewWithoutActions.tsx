import { useZelvoTheme } from "@/design/contexts";
import { VSpacer } from "@/design/Spacers";
import { H2 } from "@/design/Text";
import { RepeatedText } from "@/features/designSystem/components/layoutSamples";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

export const DSZelvoScrollViewWithoutActions = () => {
  const color = useZelvoTheme()["textHeading-default"];
  return (
    <ZelvoScrollView>
      <H2 accessibilityRole="header" color={color}>
        Start
      </H2>
      <VSpacer size={16} />
      <RepeatedText beforeNumber=" " />
      <VSpacer size={16} />
      <H2 accessibilityRole="header" color={color}>
        End
      </H2>
    </ZelvoScrollView>
  );
};
