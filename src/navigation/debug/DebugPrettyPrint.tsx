import { type ComponentType, useState } from "react";
import { StyleSheet, View } from "react-native";
import { isDebugModeEnabledSelector } from "@/app/store/debug";
import { isRecord } from "@/core/collections";
import { ZelvoColors } from "@/design/colors";
import { makeFontStyleObject } from "@/design/fonts";
import { IconButton } from "@/design/IconButton";
import { LabelSmall } from "@/design/Text";
import { ZelvoToast } from "@/design/toasts";
import { clipboardSetStringWithFeedback } from "@/navigation/links/openLink";
import { files } from "@/platform/files";
import { shareSheet } from "@/platform/share";
import { Text } from "@/platform/Text";
import { useZelvoSelector } from "@/ui/hooks/store";

export const withDebugEnabled = <P extends object>(Component: ComponentType<P>) => {
  const WithDebugEnabled = (props: P) =>
    useZelvoSelector(isDebugModeEnabledSelector) && <Component {...props} />;
  return WithDebugEnabled;
};

/** A copy whose long texts end early; the value itself stays as it is. */
export const truncateObjectStrings = (value: unknown, maxLength = 250): unknown => {
  if (typeof value === "string") {
    return value.length > maxLength ? `${value.slice(0, maxLength)}...` : value;
  }
  if (Array.isArray(value)) {
    return value.map(element => truncateObjectStrings(element, maxLength));
  }
  return isRecord(value)
    ? Object.fromEntries(
        Object.entries(value).map(([key, member]) => [
          key,
          truncateObjectStrings(member, maxLength)
        ])
      )
    : value;
};

const asText = (data: unknown) => JSON.stringify(data, undefined, 2) ?? String(data);

const share = async (title: string, data: unknown) => {
  const path = `${files.cachesDirectory}/${title.replaceAll("/", "-")}.json`;
  try {
    try {
      await files.writeText(path, asText(data));
      await shareSheet.open({
        url: `file://${path}`,
        type: "application/json",
        failOnCancel: false
      });
    } finally {
      await files.remove(path);
    }
  } catch {
    ZelvoToast.error("Error sharing debug data");
  }
};

interface DebugPrettyPrintProps {
  title: string;
  data: unknown;
  expandable?: boolean;
  isExpanded?: boolean;
}

export const DebugPrettyPrint = withDebugEnabled(
  ({ title, data, expandable = true, isExpanded = false }: DebugPrettyPrintProps) => {
    const [isOpen, setIsOpen] = useState(isExpanded);
    return (
      <View testID="DebugPrettyPrintTestID" style={styles.card}>
        <View style={styles.bar}>
          <LabelSmall weight="Bold" color="white" style={styles.title}>
            {title}
          </LabelSmall>
          <View style={styles.actions}>
            <IconButton
              icon="shareiOs"
              accessibilityLabel="share"
              iconSize={20}
              color="contrast"
              onPress={() => void share(title, data)}
            />
            <IconButton
              icon="copy"
              accessibilityLabel="copy"
              iconSize={20}
              color="contrast"
              onPress={() => clipboardSetStringWithFeedback(asText(data))}
            />
            {expandable && (
              <IconButton
                icon={isOpen ? "eyeHide" : "eyeShow"}
                accessibilityLabel="show"
                iconSize={24}
                color="contrast"
                onPress={() => setIsOpen(wasOpen => !wasOpen)}
              />
            )}
          </View>
        </View>
        {expandable && isOpen && (
          <View style={styles.body}>
            <Text selectable style={styles.code}>
              {asText(truncateObjectStrings(data))}
            </Text>
          </View>
        )}
      </View>
    );
  }
);

const styles = StyleSheet.create({
  card: { borderRadius: 4, overflow: "hidden", marginVertical: 4 },
  bar: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    padding: 12,
    backgroundColor: ZelvoColors["error-600"]
  },
  title: { flexShrink: 1 },
  actions: { flexDirection: "row", columnGap: 16 },
  body: { padding: 8, backgroundColor: ZelvoColors["grey-50"] },
  code: {
    ...makeFontStyleObject("Medium", false, "DMMono"),
    fontSize: 12,
    lineHeight: 18,
    color: ZelvoColors.bluegrey
  }
});
