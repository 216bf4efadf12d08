/** What the backends have to say of a section of the app, where the section begins. */
import { useNavigation } from "@react-navigation/native";
import { type Ref, type RefObject, useEffect, useEffectEvent, useRef } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import type { SectionStatusKey } from "@/api/content/backendStatus";
import {
  isSectionVisibleSelector,
  levelForSectionSelector,
  messageForSectionSelector,
  webUrlForSectionSelector
} from "@/app/status/store/sections";
import { Alert } from "@/design/Alert";
import { type ZelvoColor, ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { Icon, type ZelvoIcon } from "@/design/Icon";
import { HSpacer } from "@/design/Spacers";
import type { LabelSize } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { getFullLocale } from "@/i18n/locale";
import { openWebUrl } from "@/navigation/links/openLink";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useSpokenNotice } from "@/ui/hooks/useSpokenNotice";
import { alertVariantByLevel } from "@/ui/hooks/useStatusAlertProps";
import { Label } from "./classic/Text";

export type OnSectionRef = (alert: RefObject<View | null>) => void;

/** Hands the alert over each time that it or its screen comes into view. */
export const useSectionRef = (isVisible: boolean, onSectionRef: OnSectionRef | undefined) => {
  const alert = useRef<View>(null);
  const navigation = useNavigation();
  const report = useEffectEvent(() => {
    if (alert.current) {
      onSectionRef?.(alert);
    }
  });
  useEffect(() => {
    if (!isVisible) {
      return undefined;
    }
    report();
    return navigation.addListener("focus", () => report());
  }, [isVisible, navigation]);
  return alert;
};

export const useSectionStatus = (sectionKey: SectionStatusKey) => {
  const locale = getFullLocale();
  const level = useZelvoSelector(state => levelForSectionSelector(state, sectionKey));
  const webUrl = useZelvoSelector(state => webUrlForSectionSelector(state, sectionKey, locale));
  const isVisible = useZelvoSelector(state => isSectionVisibleSelector(state, sectionKey));
  const message =
    useZelvoSelector(state => messageForSectionSelector(state, sectionKey, locale)) ?? "";
  useSpokenNotice(isVisible && message);
  return {
    isVisible,
    message,
    variant: alertVariantByLevel[level ?? "normal"],
    moreInfo: webUrl && {
      action: I18n.t("global.sectionStatus.moreInfo"),
      onPress: () => openWebUrl(webUrl)
    }
  };
};

export const SectionStatusComponent = ({
  sectionKey,
  onSectionRef
}: {
  sectionKey: SectionStatusKey;
  onSectionRef?: OnSectionRef;
}) => {
  const { isVisible, message, variant, moreInfo } = useSectionStatus(sectionKey);
  const alert = useSectionRef(isVisible, onSectionRef);
  return (
    isVisible && (
      <Alert
        fullWidth
        ref={alert}
        content={message}
        variant={variant}
        testID={`SectionStatusComponent${moreInfo ? "Pressable" : "Content"}`}
        {...(moreInfo || undefined)}
      />
    )
  );
};

/** The older strip's colours and icon, by how grave the notice is. */
export const statusColorMap = { normal: "aqua", warning: "orange", critical: "red" } as const;
export const statusIconMap = { normal: "ok", warning: "info", critical: "notice" } as const;
export const getStatusTextColor = (level: keyof typeof statusColorMap) =>
  level === "normal" ? "bluegreyDark" : "white";

interface SectionStatusContentProps extends Omit<ViewProps, "style" | "testID"> {
  backgroundColor: ZelvoColor;
  foregroundColor: ZelvoColor;
  iconName: ZelvoIcon;
  fontSize?: LabelSize;
  labelPaddingVertical?: number;
  ref?: Ref<View>;
}

export const SectionStatusContent = ({
  accessible = true,
  backgroundColor,
  foregroundColor,
  iconName,
  fontSize,
  labelPaddingVertical,
  children,
  ...row
}: SectionStatusContentProps) => (
  <View
    {...row}
    accessible={accessible}
    testID="SectionStatusContent"
    style={[styles.strip, { backgroundColor: ZelvoColors[backgroundColor] }]}
  >
    <View style={styles.icon}>
      <Icon name={iconName} size={24} color={foregroundColor} />
    </View>
    <HSpacer size={16} />
    <Label
      color={foregroundColor}
      weight="Regular"
      fontSize={fontSize}
      style={[styles.label, { paddingVertical: labelPaddingVertical }]}
    >
      {children}
    </Label>
  </View>
);

const styles = StyleSheet.create({
  strip: {
    width: "100%",
    flexDirection: "row",
    alignItems: "flex-start",
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
    paddingVertical: 8
  },
  icon: { alignSelf: "center" },
  label: { flex: 1 }
});
