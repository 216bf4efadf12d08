import { View } from "react-native";
import { useZelvoTheme } from "@/design/contexts";
import { Skeleton } from "@/design/Skeleton";
import { VStack } from "@/design/Stack";
import { I18n } from "@/i18n/engine";

const WIDTHS = ["98%", "86%", "92%", "80%", "90%", "96%", "84%", "88%", "94%"] as const;

/** Stands where a text is about to come. */
export const LoadingSkeleton = ({ lines = 9, testID }: { lines?: number; testID?: string }) => {
  const theme = useZelvoTheme();
  return (
    <View
      accessible
      role="group"
      accessibilityLabel={I18n.t("global.accessibility.activityIndicator.label")}
      accessibilityHint={I18n.t("global.accessibility.activityIndicator.hint")}
      testID={testID}
    >
      <View aria-hidden>
        <VStack space={8}>
          {Array.from({ length: lines }, (_, line) => (
            <Skeleton
              // biome-ignore lint/suspicious/noArrayIndexKey: a line is its place
              key={line}
              width={WIDTHS[line % WIDTHS.length] ?? "100%"}
              height={21}
              radius={4}
              color={theme["cardBorder-default"]}
            />
          ))}
        </VStack>
      </View>
    </View>
  );
};
