/** What the backends have to say of a section of the app, where the section begins. */
import { useNavigation } from "@react-navigation/native";
import { type RefObject, useEffect, useEffectEvent, useRef } from "react";
import type { View } from "react-native";
import type { SectionStatusKey } from "@/api/content/backendStatus";
import {
  isSectionVisibleSelector,
  levelForSectionSelector,
  messageForSectionSelector,
  webUrlForSectionSelector
} from "@/app/status/store/sections";
import { Alert } from "@/design/Alert";
import { I18n } from "@/i18n/engine";
import { getFullLocale } from "@/i18n/locale";
import { openWebUrl } from "@/navigation/links/openLink";
import { useZelvoSelector } from "@/ui/hooks/store";
import { alertVariantByLevel } from "@/ui/hooks/useStatusAlertProps";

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
  return {
    isVisible: useZelvoSelector(state => isSectionVisibleSelector(state, sectionKey)),
    message: useZelvoSelector(state => messageForSectionSelector(state, sectionKey, locale)) ?? "",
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
