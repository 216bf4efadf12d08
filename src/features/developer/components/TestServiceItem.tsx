import { View } from "react-native";
import { useZelvoTheme } from "@/design/contexts";
import { PressableListItemBase } from "@/design/listItems/parts";
import { BodyMonospace, H6 } from "@/design/Text";

interface TestServiceItemProps {
  label: string;
  serviceId: string;
  /** joining ends in a refusal */
  isFailing?: boolean;
  onPress: () => void;
}

export const TestServiceItem = ({
  label,
  serviceId,
  isFailing = false,
  onPress
}: TestServiceItemProps) => {
  const theme = useZelvoTheme();
  const title = `${label} ${isFailing ? "❌" : "✅"}`;
  return (
    <PressableListItemBase accessibilityLabel={`${label}; ${serviceId}`} onPress={onPress}>
      <View style={{ flex: 1 }}>
        <H6 color={theme["textBody-default"]}>{title}</H6>
        <BodyMonospace selectable color={theme["textBody-tertiary"]}>
          {serviceId}
        </BodyMonospace>
      </View>
    </PressableListItemBase>
  );
};
