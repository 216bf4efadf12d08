import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import {
  isMessageLoadingSelector,
  messageSuccessDataSelector,
  showSpinnerFromMessageGetStatusSelector
} from "@/features/messages/store/messageGetStatus";
import { getMessageDataAction } from "@/features/messages/store/messagesActions";
import { mayServiceReturnSelector } from "@/features/services/store/details";
import { loadServiceDetail } from "@/features/services/store/detailsActions";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useRetryOnReturn } from "@/ui/hooks/useRetryOnReturn";

/** Makes an open message whole again for who comes back to it. Gives whether it is being loaded. */
export const useComingBack = (messageId: string, serviceId: string): boolean => {
  const { dispatch, getState } = useZelvoStore();
  const openAgain = useCallback(() => {
    // another one was open above it: a reload of the lists spares only the one that was opened last
    if (messageSuccessDataSelector(getState())?.messageId !== messageId) {
      dispatch(getMessageDataAction.request({ messageId, fromPushNotification: false }));
    }
  }, [dispatch, getState, messageId]);
  useFocusEffect(openAgain);
  useRetryOnReturn(!useZelvoSelector(showSpinnerFromMessageGetStatusSelector), openAgain);
  const mayServiceReturn = useZelvoSelector(state => mayServiceReturnSelector(state, serviceId));
  useRetryOnReturn(mayServiceReturn, () => dispatch(loadServiceDetail.request(serviceId)));
  return useZelvoSelector(isMessageLoadingSelector);
};
