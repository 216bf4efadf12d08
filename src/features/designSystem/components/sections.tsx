/*
 * Provides two levels of titled grouping for the sample pages. The large section always has a
 * heading, and leaves the spacing of its children to them. The smaller one spaces its samples
 * itself and can go without a title.
 */
import type { PropsWithChildren } from "react";
import { View } from "react-native";
import { useZelvoTheme } from "@/design/contexts";
import { VStack } from "@/design/Stack";
import { H3, H4 } from "@/design/Text";

interface SectionProps {
  title: string;
}

/** A large part of a page. */
export const DesignSystemSection = ({ title, children }: PropsWithChildren<SectionProps>) => (
  <VStack space={24}>
    <H3 accessibilityRole="header" color={useZelvoTheme()["textHeading-default"]}>
      {title}
    </H3>
    <View>{children}</View>
  </VStack>
);

interface SampleSectionProps extends Partial<SectionProps> {
  /** between the samples */
  space?: number;
  /**
   * Separate from space, so that the heading can stand further off than the samples do from each
   * other.
   */
  spaceBelowTitle?: number;
}

/** A component's samples. */
export const SampleSection = ({
  title,
  space = 16,
  spaceBelowTitle = 16,
  children
}: PropsWithChildren<SampleSectionProps>) => {
  // Read before the title is tested, because a hook must run on every render.
  const color = useZelvoTheme()["textHeading-default"];
  return (
    <VStack space={spaceBelowTitle}>
      {title && (
        <H4 accessibilityRole="header" color={color}>
          {title}
        </H4>
      )}
      <VStack space={space}>{children}</VStack>
    </VStack>
  );
};
