import { StyleSheet, View } from "react-native";
import { Badge } from "@/design/Badge";
import { useZelvoTheme } from "@/design/contexts";
import { LoadingSpinner } from "@/design/LoadingSpinner";
import { type OnPress, RowChevron } from "@/design/listItems/parts";
import { Skeleton } from "@/design/Skeleton";
import { HStack, VStack } from "@/design/Stack";
import { LabelSmallAlt } from "@/design/Text";
import { os } from "@/platform/os";
import { ModuleStatic, moduleStyles, PressableModuleBase } from "./parts";

interface ModuleAttachmentProps {
  title: string;
  /** for example "pdf" */
  format: string;
  onPress: OnPress;
  isLoading?: boolean;
  /** the document is on its way: nothing to press */
  isFetching?: boolean;
  disabled?: boolean;
  accessibilityLabel?: string;
  fetchingAccessibilityLabel?: string;
  testID?: string;
}

/** A document to open. */
export const ModuleAttachment = ({
  title,
  format,
  onPress,
  isLoading = false,
  isFetching = false,
  disabled = false,
  accessibilityLabel = title,
  fetchingAccessibilityLabel = accessibilityLabel,
  testID
}: ModuleAttachmentProps) => {
  const color = useZelvoTheme()["interactiveElem-default"];
  if (isLoading) {
    return (
      <ModuleStatic
        startBlock={
          <VStack space={4}>
            <Skeleton width={114} height={16} radius={8} />
            <Skeleton width={42} height={20} radius={16} />
          </VStack>
        }
      />
    );
  }
  const content = (
    <HStack space={8} style={moduleStyles.row}>
      <VStack space={4} style={styles.texts}>
        <LabelSmallAlt numberOfLines={2} color={color}>
          {title}
        </LabelSmallAlt>
        <Badge text={format.toUpperCase()} variant="default" />
      </VStack>
      {isFetching ? (
        <LoadingSpinner color={color} testID={testID && `${testID}_activityIndicator`} />
      ) : (
        <RowChevron color={color} />
      )}
    </HStack>
  );
  const spoken = isFetching ? fetchingAccessibilityLabel : accessibilityLabel;
  return disabled ? (
    <View
      accessible
      role="group"
      accessibilityLabel={spoken}
      aria-disabled
      aria-busy={isFetching && !os.isIos}
    >
      <ModuleStatic disabled>{content}</ModuleStatic>
    </View>
  ) : (
    // also while fetching: with another element, the keyboard and the reader would lose their place
    <PressableModuleBase
      testID={testID}
      accessibilityLabel={spoken}
      accessibilityHint={format}
      aria-busy={isFetching}
      onPress={isFetching ? undefined : onPress}
    >
      {content}
    </PressableModuleBase>
  );
};

const styles = StyleSheet.create({
  texts: { flexGrow: 1, flexShrink: 1, alignItems: "flex-start" }
});
