import { useFocusEffect } from "@react-navigation/native";
import { type RefObject, useCallback } from "react";
import type { View } from "react-native";
import { keepFreeOfToasts } from "@/design/toastPlace";

/** For a screen's title that stands in its content. */
export const useTitleFreeOfToasts = (title: RefObject<View | null>) =>
  useFocusEffect(useCallback(() => keepFreeOfToasts("title", title.current ?? undefined), [title]));
