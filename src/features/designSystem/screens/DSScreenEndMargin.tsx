/*
 * Scrolls repeated text with a bottom padding from `useScreenEndMargin`. The padding sits on the
 * content container, so it scrolls along and follows the end of the text.
 */
import { ScrollView } from "react-native";
import { ContentWrapper } from "@/design/Stack";
import { RepeatedText } from "@/features/designSystem/components/layoutSamples";
import { useScreenEndMargin } from "@/ui/ZelvoScrollView";

export const DSScreenEndMargin = () => {
  const { screenEndMargin } = useScreenEndMargin();
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: screenEndMargin }}>
      <ContentWrapper>
        <RepeatedText />
      </ContentWrapper>
    </ScrollView>
  );
};
