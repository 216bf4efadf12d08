import type { PropsWithChildren } from "react";
import { ScrollView, View } from "react-native";
import { ZelvoVisualCostants } from "@/design/constants";
import { ContentWrapper } from "@/design/Stack";
import { useScreenEndMargin } from "@/ui/ZelvoScrollView";

interface DesignSystemScreenProps {
  /** the content runs from one side of the screen to the other */
  noMargin?: boolean;
}

/** A page of the showcase, below the header that its navigator gives it. */
export const DesignSystemScreen = ({
  noMargin = false,
  children
}: PropsWithChildren<DesignSystemScreenProps>) => {
  const { screenEndMargin } = useScreenEndMargin();
  const Content = noMargin ? View : ContentWrapper;
  return (
    <ScrollView
      contentContainerStyle={{
        paddingTop: ZelvoVisualCostants.appMarginDefault,
        paddingBottom: screenEndMargin
      }}
    >
      <Content>{children}</Content>
    </ScrollView>
  );
};
