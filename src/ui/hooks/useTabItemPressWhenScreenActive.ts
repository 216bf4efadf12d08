import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffectEvent } from "react";
import { useZelvoTabNavigation } from "@/navigation/service/hooks";

/** Runs the callback when the citizen presses the tab of the screen that is already shown. */
export const useTabItemPressWhenScreenActive = (callback: () => void, hasInternalTab: boolean) => {
  const navigation = useZelvoTabNavigation();
  const onPress = useEffectEvent(() => {
    if (navigation.isFocused()) {
      callback();
    }
  });
  useFocusEffect(
    useCallback(() => {
      const sources = [navigation, ...(hasInternalTab ? [navigation.getParent()] : [])];
      const stops = sources.map(source =>
        (source as typeof navigation | undefined)?.addListener("tabPress", () => onPress())
      );
      return () => {
        for (const stop of stops) {
          stop?.();
        }
      };
    }, [navigation, hasInternalTab])
  );
};
