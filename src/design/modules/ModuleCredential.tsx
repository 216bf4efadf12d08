import { type ImageSourcePropType, StyleSheet, View } from "react-native";
import { Badge, type BadgeProps } from "@/design/Badge";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import type { ZelvoIcon } from "@/design/Icon";
import { LoadingSpinner } from "@/design/LoadingSpinner";
import { RowChevron } from "@/design/listItems/parts";
import { Skeleton } from "@/design/Skeleton";
import { HStack } from "@/design/Stack";
import {
  ModulePicture,
  ModuleStatic,
  ModuleTitle,
  moduleStyles,
  PressableModuleBase,
  type PressableModuleProps
} from "./parts";

interface ModuleCredentialProps extends PressableModuleProps {
  isLoading?: boolean;
  icon?: ZelvoIcon;
  image?: ImageSourcePropType;
  label?: string;
  badge?: BadgeProps;
  /** the credential is on its way; the module can still be pressed */
  isFetching?: boolean;
}

export const ModuleCredential = ({
  isLoading = false,
  icon,
  image,
  label,
  badge,
  isFetching = false,
  ...pressable
}: ModuleCredentialProps) => {
  const color = useZelvoTheme()["interactiveElem-default"];
  if (isLoading) {
    return <CredentialSkeleton />;
  }
  const part = (name: string) => pressable.testID && `${pressable.testID}_${name}`;
  const content = (
    <HStack space={8} style={[moduleStyles.row, badge && styles.wrapping]}>
      <HStack space={ZelvoVisualCostants.iconMargin} style={moduleStyles.row}>
        <ModulePicture icon={icon} image={image} />
        <ModuleTitle style={moduleStyles.shrinking}>{label}</ModuleTitle>
      </HStack>
      <View style={[moduleStyles.end, styles.atEnd]}>
        {badge && <Badge {...badge} testID={part("badge")} />}
        {isFetching && <LoadingSpinner color={color} testID={part("activityIndicator")} />}
        {!isFetching && pressable.onPress && <RowChevron color={color} testID={part("icon")} />}
      </View>
    </HStack>
  );
  return pressable.onPress ? (
    <PressableModuleBase {...pressable}>{content}</PressableModuleBase>
  ) : (
    <ModuleStatic>{content}</ModuleStatic>
  );
};

const CredentialSkeleton = () => (
  <ModuleStatic
    startBlock={
      <HStack space={ZelvoVisualCostants.iconMargin} style={{ alignItems: "center" }}>
        <Skeleton width={24} height={24} radius={8} />
        <Skeleton width={96} height={16} radius={8} />
      </HStack>
    }
    endBlock={<Skeleton width={64} height={24} radius={16} />}
  />
);

const styles = StyleSheet.create({
  // a badge beside large text would leave the label no room
  wrapping: { flexWrap: "wrap", rowGap: 4 },
  atEnd: { marginLeft: "auto" }
});
