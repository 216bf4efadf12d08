import { StyleSheet } from "react-native";
import { getAppVersion } from "@/core/versions";
import { useZelvoTheme } from "@/design/contexts";
import { LabelSmall } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { Pressable } from "@/platform/Pressable";

export const AppVersion = ({ onPress, testID }: { onPress: () => void; testID?: string }) => {
  const theme = useZelvoTheme();
  const version = `${I18n.t("profile.main.appVersion")} ${getAppVersion()}`;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={version}
      onPress={onPress}
      testID={testID}
      style={styles.area}
    >
      <LabelSmall weight="Semibold" color={theme["textBody-tertiary"]} numberOfLines={1}>
        {version}
      </LabelSmall>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  area: { alignSelf: "flex-start", paddingVertical: 12 }
});
