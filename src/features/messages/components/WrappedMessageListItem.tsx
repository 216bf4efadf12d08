/** A message's row, and what a press on it means now. */
import { memo, useMemo, useRef } from "react";
import { msSince } from "@/core/dates";
import { trackMessageSearchSelection } from "@/features/messages/analytics";
import { minDelayBetweenNavigationMilliseconds } from "@/features/messages/listRules";
import { openMessage } from "@/features/messages/opening";
import {
  accessibilityLabelForMessageItem,
  badgeOf,
  convertDateToWordDistance
} from "@/features/messages/rowTexts";
import {
  isArchivingDisabledSelector,
  isArchivingInProcessingModeSelector,
  isArchivingInSchedulingModeSelector,
  isMessageScheduledForArchivingSelector
} from "@/features/messages/store/archiving";
import { toggleScheduledMessageArchivingAction } from "@/features/messages/store/archivingActions";
import type { MessageListCategory, UIMessage } from "@/features/messages/store/message";
import { isPaymentMessageWithPaidNoticeSelector } from "@/features/messages/store/paymentByRptId";
import {
  scheduledPreconditionStatusAction,
  toScheduledPayload
} from "@/features/messages/store/preconditionsActions";
import { logoForService } from "@/features/services/api/logos";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useToday } from "@/ui/hooks/useNow";
import { MessageListItem } from "./MessageListItem";

interface WrappedMessageListItemProps {
  index: number;
  message: UIMessage;
  source: MessageListCategory | "SEARCH";
}

const useHandlers = ({ message, source }: WrappedMessageListItemProps) => {
  const store = useZelvoStore();
  const { dispatch, getState } = store;
  const lastNavigation = useRef(0);
  // found messages are only opened
  const isSearch = source === "SEARCH";
  const fromInboxToArchive = source === "INBOX";
  const toggle = () =>
    dispatch(toggleScheduledMessageArchivingAction({ messageId: message.id, fromInboxToArchive }));
  const open = () => {
    if (msSince(lastNavigation.current) <= minDelayBetweenNavigationMilliseconds) {
      return;
    }
    lastNavigation.current = Date.now();
    if (isSearch) {
      trackMessageSearchSelection();
    }
    openMessage(store, message);
  };
  const onLongPress = () => {
    if (!isSearch && !isArchivingInProcessingModeSelector(getState())) {
      toggle();
    }
  };
  return {
    onLongPress,
    // readers tell of it: nobody would find out that a row can be held
    accessibilityActions: isSearch
      ? undefined
      : [
          {
            name: "longpress",
            label: I18n.t(fromInboxToArchive ? "messages.cta.archive" : "messages.cta.unarchive")
          }
        ],
    onAccessibilityAction: onLongPress,
    onPress: () => {
      const state = getState();
      if (!isSearch && isArchivingInSchedulingModeSelector(state)) {
        toggle();
      } else if (isSearch || isArchivingDisabledSelector(state)) {
        if (message.hasPrecondition) {
          dispatch(
            scheduledPreconditionStatusAction(toScheduledPayload(message.id, message.category.tag))
          );
        } else {
          open();
        }
      }
    }
  };
};

export const WrappedMessageListItem = memo((props: WrappedMessageListItemProps) => {
  const { index, message } = props;
  const { serviceId, organizationFiscalCode, category } = message;
  const today = useToday();
  const isPaid = useZelvoSelector(state => isPaymentMessageWithPaidNoticeSelector(state, category));
  const selected = useZelvoSelector(state =>
    isMessageScheduledForArchivingSelector(state, message.id)
  );
  const serviceLogos = useMemo(
    () => logoForService(serviceId, organizationFiscalCode),
    [serviceId, organizationFiscalCode]
  );
  const badge = useMemo(() => badgeOf(category.tag === "KORVEL", isPaid), [category.tag, isPaid]);
  const accessibilityLabel = useMemo(
    () => accessibilityLabelForMessageItem(message, today, selected, badge),
    [message, today, selected, badge]
  );
  return (
    <MessageListItem
      organizationName={message.organizationName || I18n.t("messages.errorLoading.senderInfo")}
      serviceName={message.serviceName || I18n.t("messages.errorLoading.serviceInfo")}
      messageTitle={message.title || I18n.t("messages.errorLoading.noTitle")}
      formattedDate={convertDateToWordDistance(
        message.createdAt,
        today,
        I18n.t("messages.yesterday")
      )}
      isRead={message.isRead}
      badge={badge}
      doubleAvatar={category.tag === "PAYMENT"}
      serviceLogos={serviceLogos}
      selected={selected}
      accessibilityLabel={accessibilityLabel}
      testID={`wrapped_message_list_item_${index}`}
      {...useHandlers(props)}
    />
  );
});
