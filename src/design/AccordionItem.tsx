import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { FadeIn, useAnimatedStyle, withTiming } from "react-native-reanimated";
import { I18n } from "@/i18n/engine";
import { os } from "@/platform/os";
import { Pressable } from "@/platform/Pressable";
import { ZelvoColors } from "./colors";
import { useInteractiveColor, useZelvoTheme } from "./contexts";
import { Icon } from "./Icon";
import { Body, H6 } from "./Text";

/** A question; a press shows the answer. */
export const AccordionItem = ({ title, body }: { title: string; body: ReactNode }) => {
  const theme = useZelvoTheme();
  const color = useInteractiveColor();
  const [isOpen, setIsOpen] = useState(false);
  const turned = useAnimatedStyle(() => ({
    transform: [{ rotate: withTiming(isOpen ? "0deg" : "180deg", { duration: 200 }) }]
  }));
  const spokenState = I18n.t(`global.accessibility.${isOpen ? "expanded" : "collapsed"}`);
  return (
    <View style={[styles.box, { borderColor: ZelvoColors[theme["cardBorder-default"]] }]}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        // Android and browsers say it by themselves
        accessibilityValue={os.isIos ? { text: spokenState } : undefined}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.header}
      >
        <H6 color={theme["textBody-default"]} style={styles.title}>
          {title}
        </H6>
        <Animated.View style={turned}>
          <Icon name="chevronTop" color={color} />
        </Animated.View>
      </Pressable>
      {isOpen && (
        <Animated.View entering={FadeIn.duration(200)} style={styles.body}>
          {typeof body === "string" ? <Body color={theme["textBody-default"]}>{body}</Body> : body}
        </Animated.View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 8, borderCurve: "continuous" },
  header: { flexDirection: "row", alignItems: "center", padding: 16 },
  title: { flex: 1, marginRight: 8 },
  body: { paddingHorizontal: 16, paddingBottom: 16 }
});
