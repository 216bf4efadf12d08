/** Gathers what a message needs, then makes way for the screen that shows it. */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent, useState } from "react";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { VSpacer } from "@/design/Spacers";
import { Body } from "@/design/Text";
import { useLeaving } from "@/features/messages/hooks/useLeaving";
import { screenOfOpened } from "@/features/messages/opening";
import {
  blockedFromPushNotificationSelector,
  isMessageWithdrawnSelector,
  isOpeningReplacedSelector,
  messageSuccessDataSelector,
  showSpinnerFromMessageGetStatusSelector,
  thirdPartyMessageDetailsErrorSelector
} from "@/features/messages/store/messageGetStatus";
import {
  cancelGetMessageDataAction,
  getMessageDataAction,
  type MessageGetStatusSuccess
} from "@/features/messages/store/messagesActions";
import { getPaginatedMessageById } from "@/features/messages/store/paginatedById";
import { isPreconditionOverSelector } from "@/features/messages/store/preconditions";
import {
  idlePreconditionStatusAction,
  scheduledPreconditionStatusAction,
  toIdlePayload,
  toScheduledPayload
} from "@/features/messages/store/preconditionsActions";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { holdsFlow, replaceByAction, type ScreenParams } from "@/navigation/service/screens";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useFailure } from "@/ui/hooks/useFailure";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useRetryOnReturn } from "@/ui/hooks/useRetryOnReturn";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

export const MessageRouterScreen = () => {
  const { messageId, fromNotification } = useScreenParams(MESSAGES_ROUTES.MESSAGE_ROUTER);
  return (
    <Opening
      // the screen may be asked for another message while it is open, or for one that the citizen has agreed to see
      key={`${messageId} ${fromNotification}`}
      messageId={messageId}
      fromNotification={fromNotification}
    />
  );
};

const Opening = ({
  messageId,
  fromNotification
}: ScreenParams<typeof MESSAGES_ROUTES.MESSAGE_ROUTER>) => {
  const navigation = useZelvoNavigation();
  const { dispatch, getState } = useZelvoStore();
  // how the opening of another one has ended tells nothing of this one
  const isLoading = useZelvoSelector(
    state =>
      showSpinnerFromMessageGetStatusSelector(state) || isOpeningReplacedSelector(state, messageId)
  );
  const hasContentFailed = useZelvoSelector(thirdPartyMessageDetailsErrorSelector);
  const isWithdrawn = useZelvoSelector(isMessageWithdrawnSelector);
  const loaded = useZelvoSelector(messageSuccessDataSelector);
  const isBlocked = useZelvoSelector(blockedFromPushNotificationSelector);
  const onCancel = useLeaving(() => dispatch(cancelGetMessageDataAction()));
  useHeaderSecondLevel({
    title: "",
    goBack: onCancel,
    supportRequest: true,
    contextualHelp: emptyContextualHelp
  });

  // until its own request, the screen may find how an earlier opening ended
  const [isRequested, setIsRequested] = useState(false);
  const request = () => {
    dispatch(getMessageDataAction.request({ messageId, fromPushNotification: fromNotification }));
    setIsRequested(true);
  };
  useOnFirstRender(request);
  const comeBack = useEffectEvent(() => {
    if (isOpeningReplacedSelector(getState(), messageId)) {
      request();
    }
  });
  useFocusEffect(useCallback(() => comeBack(), []));
  const [failure, retry] = useFailure(
    isWithdrawn ? "withdrawn" : hasContentFailed ? "content" : "any",
    isLoading || !isRequested,
    request
  );
  const hasFailed = !isLoading && isRequested;
  useRetryOnReturn(hasFailed && !isWithdrawn, request);
  useEffect(() => {
    if (hasFailed) {
      navigation.setParams({ hasFailed });
    }
  }, [hasFailed, navigation]);

  const open = useEffectEvent((data: MessageGetStatusSuccess) => {
    navigation.dispatch(replaceByAction(screenOfOpened(data, fromNotification)));
  });
  useEffect(() => {
    if (isRequested && loaded?.messageId === messageId) {
      open(loaded);
    }
  }, [isRequested, loaded, messageId]);
  const [isAsked, setIsAsked] = useState(false);
  const isAnswered = useZelvoSelector(isPreconditionOverSelector);
  useWhenInFront(isRequested && isBlocked && !isAsked, () => {
    const message = pot.toUndefined(getPaginatedMessageById(getState(), messageId));
    if (message && holdsFlow(navigation.getParent()?.getState().routes ?? [])) {
      // the list would close what was begun; the backend knows whether anything is left to agree to
      dispatch(idlePreconditionStatusAction(toIdlePayload()));
      dispatch(
        scheduledPreconditionStatusAction(toScheduledPayload(messageId, message.category.tag))
      );
      setIsAsked(true);
    } else {
      navigation.navigate(ROUTES.MAIN, {
        screen: MESSAGES_ROUTES.MESSAGES_HOME,
        params: { messageId }
      });
    }
  });
  // who agrees is led to the message
  useWhenInFront(isAsked && isAnswered, onCancel);
  // the question goes with its message: an answer must not count for another one, tapped since
  useEffect(
    () =>
      isAsked ? () => void dispatch(idlePreconditionStatusAction(toIdlePayload())) : undefined,
    [isAsked, dispatch]
  );

  const tryAgain = () => {
    navigation.setParams({ hasFailed: false });
    retry();
  };
  if (!failure) {
    return (
      <LoadingScreenContent headerVisible contentTitle={I18n.t("messageDetails.loadingText")}>
        <VSpacer size={8} />
        <Body style={{ textAlign: "center" }}>{I18n.t("messageDetails.pleaseWait")}</Body>
      </LoadingScreenContent>
    );
  }
  if (failure === "withdrawn") {
    return (
      <OperationResultScreenContent
        isHeaderVisible
        pictogram="ended"
        title={I18n.t("messageDetails.withdrawn")}
        action={{ label: I18n.t("global.buttons.close"), onPress: onCancel }}
      />
    );
  }
  return (
    <OperationResultScreenContent
      isHeaderVisible
      pictogram="umbrellaNew"
      title={
        failure === "content"
          ? I18n.t("messageDetails.remoteContentError.title")
          : I18n.t("global.genericError")
      }
      subtitle={
        failure === "content" ? I18n.t("messageDetails.remoteContentError.body") : undefined
      }
      action={{ label: I18n.t("global.buttons.retry"), onPress: tryAgain }}
      secondaryAction={{ label: I18n.t("global.buttons.cancel"), onPress: onCancel }}
    />
  );
};
