/** Only the compiler reads this: each line after an "expect-error" must be wrong, and all others right. */
import { ROUTES } from "@/app/store/routes";
import { KORVEL_ROUTES } from "@/features/korvel/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { navigateToServiceDetailsScreen } from "./actions";
import { useScreenParams, useZelvoNavigation } from "./hooks";
import { NavigationService } from "./NavigationService";

const { MESSAGES_NAVIGATOR, MESSAGE_DETAIL } = MESSAGES_ROUTES;
const ids = { messageId: "1", serviceId: "2" };

export const useScreens = () => {
  const navigation = useZelvoNavigation();
  for (const { navigate } of [NavigationService, navigation]) {
    navigate(ROUTES.MAIN);
    navigate(MESSAGE_DETAIL, ids);
    navigate(MESSAGES_NAVIGATOR, { screen: MESSAGE_DETAIL, params: ids });
    navigate(MESSAGES_NAVIGATOR, {
      screen: KORVEL_ROUTES.MAIN,
      params: { screen: MESSAGE_DETAIL, params: ids }
    });

    // @ts-expect-error
    navigate("NO_SUCH_SCREEN", { anything: true });
    // @ts-expect-error
    navigate(ROUTES.SETTINGS_MAIN, { anything: true });
    // @ts-expect-error
    navigate(MESSAGE_DETAIL);
    // @ts-expect-error
    navigate(MESSAGE_DETAIL, { ...ids, messageId: 1 });
    // @ts-expect-error
    navigate(MESSAGE_DETAIL, { ...ids, mesageId: "1" });
    // @ts-expect-error
    navigate(MESSAGES_NAVIGATOR, { screen: "NO_SUCH_SCREEN" });
    // @ts-expect-error
    navigate(MESSAGES_NAVIGATOR, { screen: MESSAGE_DETAIL });
    // @ts-expect-error
    navigate(MESSAGES_NAVIGATOR, { screen: MESSAGE_DETAIL, params: { messageId: "1" } });
    navigate(MESSAGES_NAVIGATOR, {
      screen: KORVEL_ROUTES.MAIN,
      // @ts-expect-error
      params: { screen: MESSAGE_DETAIL }
    });
  }
  // @ts-expect-error
  navigation.replace(MESSAGE_DETAIL, { messageId: "1" });
  // @ts-expect-error
  navigateToServiceDetailsScreen({ service: "2" });
  const { messageId } = useScreenParams(MESSAGE_DETAIL);
  // @ts-expect-error
  const number: number = messageId;
  // @ts-expect-error
  return [number, useScreenParams(MESSAGE_DETAIL).fromNotification];
};
