import { type ImageSourcePropType, View } from "react-native";
import { Badge, type BadgeProps } from "@/design/Badge";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import type { ZelvoIcon } from "@/design/Icon";
import { RowChevron } from "@/design/listItems/parts";
import { Skeleton } from "@/design/Skeleton";
import { HStack, VStack } from "@/design/Stack";
import { Chip } from "@/design/Text";
import {
  ModulePicture,
  ModuleStatic,
  ModuleTitle,
  moduleStyles,
  PressableModuleBase,
  type PressableModuleProps
} from "./parts";

interface ModuleNavigationProps extends PressableModuleProps {
  isLoading?: boolean;
  icon?: ZelvoIcon;
  image?: ImageSourcePropType;
  title?: string;
  subtitle?: string;
  badge?: BadgeProps;
}

export const ModuleNavigation = ({
  isLoading = false,
  icon,
  image,
  title,
  subtitle,
  badge,
  ...pressable
}: ModuleNavigationProps) => {
  const theme = useZelvoTheme();
  if (isLoading) {
    return <NavigationSkeleton />;
  }
  return (
    <PressableModuleBase {...pressable}>
      <HStack space={8} style={moduleStyles.row}>
        <HStack space={ZelvoVisualCostants.iconMargin} style={moduleStyles.row}>
          <ModulePicture icon={icon} image={image} />
          <View style={moduleStyles.shrinking}>
            <ModuleTitle>{title}</ModuleTitle>
            {subtitle && <Chip color={theme["textBody-tertiary"]}>{subtitle}</Chip>}
          </View>
        </HStack>
        {badge && <Badge {...badge} />}
        {!badge && pressable.onPress && <RowChevron color={theme["interactiveElem-default"]} />}
      </HStack>
    </PressableModuleBase>
  );
};

const NavigationSkeleton = () => (
  <ModuleStatic
    startBlock={
      <HStack space={ZelvoVisualCostants.iconMargin} style={{ alignItems: "center" }}>
        <Skeleton width={24} height={24} radius={8} />
        <VStack space={4} style={moduleStyles.shrinking}>
          <Skeleton width={96} height={16} radius={8} />
          <Skeleton width={160} height={12} radius={8} />
        </VStack>
      </HStack>
    }
    endBlock={<Skeleton width={64} height={24} radius={16} />}
  />
);
