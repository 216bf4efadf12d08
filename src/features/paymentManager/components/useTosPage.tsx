import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { zelvoWebSiteUrl } from "@/app/config";
import { TosBonusComponent } from "@/features/bonus/components/TosBonusComponent";
import { useLightModal } from "@/ui/LightModal";

/** Opens a page of the app's web site over the whole app, until it is closed or its screen is left. */
export const useTosPage = () => {
  const { showModal, hideModal } = useLightModal();
  useFocusEffect(useCallback(() => hideModal, [hideModal]));
  return (path: `/${string}`) =>
    showModal(<TosBonusComponent tos_url={`${zelvoWebSiteUrl}${path}`} onClose={hideModal} />);
};
