import { useZelvoTheme } from "@/design/contexts";
import { ContentWrapper } from "@/design/Stack";
import { H3 } from "@/design/Text";
import { RepeatedText } from "@/features/designSystem/components/layoutSamples";
import { namedAction } from "@/features/designSystem/components/sampleActions";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

const description =
  "Lorem ipsum dolor sit amet, consectetur adipiscing elit. Sed non risus at lectus dapibus porta. Nulla facilisi etiam dignissim. Vivamus sed arcu vitae nibh semper luctus. Integer at massa nec velit a tristique blandit. Praesent id lorem eget ipsum varius rutrum pellentesque. Donec euismod, sapien at dictum gravida, erat nisl tempor odio, sit amet porta velit. Mauris vel justo non nunc pretium hendrerit. Cras in magna sit amet tellus ornare cursus. Aenean a purus quis elit congue feugiat. Morbi nec est ut quam maximus pharetra. Suspendisse potenti, quisque vulputate.";

export const DSZelvoScrollViewScreenWithLargeHeader = () => {
  const color = useZelvoTheme()["textHeading-default"];
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{ label: "Screen title" }}
      description={description}
      actions={{ type: "SingleButton", primary: namedAction("Primary action") }}
    >
      <ContentWrapper>
        <H3 accessibilityRole="header" color={color}>
          Start
        </H3>
        <RepeatedText beforeNumber=" - " />
        <H3 accessibilityRole="header" color={color}>
          End
        </H3>
      </ContentWrapper>
    </ZelvoScrollViewWithLargeHeader>
  );
};
