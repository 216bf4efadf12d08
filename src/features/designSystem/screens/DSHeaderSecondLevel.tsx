import { ContentWrapper } from "@/design/Stack";
import { RepeatedText } from "@/features/designSystem/components/layoutSamples";
import { RNavScreenWithLargeHeader } from "@/ui/largeHeaderScreens";

export const DSHeaderSecondLevel = () => (
  <RNavScreenWithLargeHeader
    title={{ label: "Questo è un titolo lungo, ma lungo lungo davvero, eh!" }}
  >
    <ContentWrapper>
      <RepeatedText />
    </ContentWrapper>
  </RNavScreenWithLargeHeader>
);
