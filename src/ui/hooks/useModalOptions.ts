import { type StackNavigationOptions, TransitionPresets } from "@react-navigation/stack";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ZelvoVisualCostants } from "@/design/constants";
import { os } from "@/platform/os";

/**
 * A screen over the others. On Android it reaches the display's upper edge, on iOS it begins below the status bar: there
 * neither its header nor its content keeps clear of that. The other screens of its stack are named "card", or what opens
 * over this one would be taken for another such.
 */
export const useModalOptions = () => {
  const { top } = useSafeAreaInsets();
  const headerStatusBarHeight = os.isAndroid ? top : 0;
  return {
    presentation: "modal",
    headerStatusBarHeight,
    headerStyle: { height: ZelvoVisualCostants.headerHeight + headerStatusBarHeight },
    ...(os.isIos && { cardOverlayEnabled: true, ...TransitionPresets.ModalPresentationIOS })
  } satisfies StackNavigationOptions;
};
