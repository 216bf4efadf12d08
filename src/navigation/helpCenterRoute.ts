import { TransitionPresets } from "@react-navigation/stack";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { os } from "@/platform/os";
import { lazyScreen } from "./lazyScreen";

/** The support desk opens over any screen, before the login as after it. */
export const helpCenterRoute = {
  name: ZENDESK_ROUTES.MAIN,
  component: lazyScreen(() => import("@/features/support/SupportStack"), "ZendeskStackNavigator"),
  options: {
    presentation: "modal",
    headerShown: false,
    ...(os.isIos && TransitionPresets.ModalPresentationIOS)
  }
} as const;
