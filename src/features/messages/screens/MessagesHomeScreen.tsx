import { useFocusEffect } from "@react-navigation/native";
import { type Ref, useCallback, useEffect, useEffectEvent, useRef, useState } from "react";
import { type FlatList, View } from "react-native";
import { pageSize } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import { ZelvoStyles } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import { TabItem, TabNavigation } from "@/design/TabNavigation";
import { ZelvoToast } from "@/design/toasts";
import { trackAutoRefresh, trackMessagesPage } from "@/features/messages/analytics";
import { ArchiveRestoreBar } from "@/features/messages/components/ArchiveRestoreBar";
import { MessageList } from "@/features/messages/components/MessageList";
import { Preconditions } from "@/features/messages/components/Preconditions";
import { SecuritySuggestions } from "@/features/messages/components/SecuritySuggestions";
import { useEngagementScreen } from "@/features/messages/hooks/useEngagementScreen";
import {
  getInitialReloadAllMessagesActionIfNeeded,
  getLoadPreviousPageMessagesActionIfAllowed,
  getMessagesViewPagerInitialPageIndex,
  getRepeatedLoadActionIfNeeded,
  messageListCategoryToViewPageIndex,
  messageViewPageIndexToListCategory,
  trackMessagePageOnFocusEventIfAllowed
} from "@/features/messages/listRules";
import {
  processingResultReasonSelector,
  processingResultTypeSelector
} from "@/features/messages/store/archiving";
import { setShownMessageCategoryAction } from "@/features/messages/store/messagesActions";
import {
  archiveMessagesErrorReasonSelector,
  inboxMessagesErrorReasonSelector,
  messageCountForCategorySelector,
  shownMessageCategorySelector
} from "@/features/messages/store/paginated";
import { getPaginatedMessageById } from "@/features/messages/store/paginatedById";
import {
  idlePreconditionStatusAction,
  scheduledPreconditionStatusAction,
  toIdlePayload,
  toScheduledPayload
} from "@/features/messages/store/preconditionsActions";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoTabNavigation } from "@/navigation/service/hooks";
import { isCitizenHereSelector } from "@/session/store/identification";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useRetryOnReturn } from "@/ui/hooks/useRetryOnReturn";
import { useTabItemPressWhenScreenActive } from "@/ui/hooks/useTabItemPressWhenScreenActive";
import { Pager, type PagerHandle } from "@/ui/Pager";
import { SectionStatusComponent } from "@/ui/SectionStatus";

const FOCUS_DELAY_MS = 100;

/** Brings what is newer than the shown list. */
const useAutoRefresh = () => {
  const { dispatch, getState } = useZelvoStore();
  return useCallback(() => {
    const state = getState();
    const action = getLoadPreviousPageMessagesActionIfAllowed(state);
    if (action) {
      trackAutoRefresh(shownMessageCategorySelector(state));
      dispatch(action);
    }
  }, [dispatch, getState]);
};

/** For who comes to the screen, and for who finds it in front when they come back to the app. */
const useRefreshOnReturn = () => {
  const { getState } = useZelvoStore();
  const refresh = useAutoRefresh();
  const isHere = useZelvoSelector(isCitizenHereSelector);
  useFocusEffect(
    useCallback(() => {
      if (isHere) {
        // by then it is known whether the unlock code is due
        setTimeout(() => isCitizenHereSelector(getState()) && refresh(), FOCUS_DELAY_MS);
      }
    }, [isHere, getState, refresh])
  );
};

/**
 * Shows the inbox from its top, with the message that its notification couldn't open, and asks for what it needs. Gives
 * a key by which the lists begin anew: while another screen covers them, they can't be scrolled.
 */
const useMessageFromNotification = () => {
  const { messageId } = useScreenParams(MESSAGES_ROUTES.MESSAGES_HOME) ?? {};
  const navigation = useZelvoTabNavigation();
  const { dispatch, getState } = useZelvoStore();
  const [arrivals, setArrivals] = useState(0);
  const show = useEffectEvent((id: string) => {
    navigation.setParams({ messageId: undefined });
    dispatch(setShownMessageCategoryAction("INBOX"));
    setArrivals(arrivals + 1);
    const message = pot.toUndefined(getPaginatedMessageById(getState(), id));
    if (message?.hasPrecondition) {
      // the sheet of another one may still be closing
      dispatch(idlePreconditionStatusAction(toIdlePayload()));
      dispatch(scheduledPreconditionStatusAction(toScheduledPayload(id, message.category.tag)));
    }
  });
  useFocusEffect(
    useCallback(() => {
      if (messageId !== undefined) {
        show(messageId);
      }
    }, [messageId])
  );
  return arrivals;
};

export const MessagesHomeScreen = () => {
  const { getState } = useZelvoStore();
  const arrivals = useMessageFromNotification();
  const pager = useRef<PagerHandle>(null);
  useEngagementScreen();
  useFocusEffect(
    useCallback(() => {
      setTimeout(() => trackMessagePageOnFocusEventIfAllowed(getState()), FOCUS_DELAY_MS);
    }, [getState])
  );
  useRefreshOnReturn();
  return (
    <View style={ZelvoStyles.flex}>
      <Toasts />
      <TabNavigationContainer pagerViewRef={pager} />
      <VSpacer size={8} />
      <PagerViewContainer key={arrivals} ref={pager} />
      <Preconditions />
      <SecuritySuggestions />
    </View>
  );
};

const useErrorToast = (reasonOf: (state: GlobalState) => string | undefined) => {
  const reason = useZelvoSelector(reasonOf);
  useEffect(() => {
    if (reason) {
      ZelvoToast.error(I18n.t("global.genericError"));
    }
  }, [reason]);
};

const Toasts = () => {
  const type = useZelvoSelector(processingResultTypeSelector);
  const reason = useZelvoSelector(processingResultReasonSelector);
  useEffect(() => {
    if (type && reason) {
      // how an earlier try ended would contradict it
      ZelvoToast.hideAll();
      ZelvoToast[type](reason);
    }
  }, [type, reason]);
  useErrorToast(inboxMessagesErrorReasonSelector);
  useErrorToast(archiveMessagesErrorReasonSelector);
  return null;
};

const TabNavigationContainer = ({
  pagerViewRef
}: {
  pagerViewRef: React.RefObject<PagerHandle | null>;
}) => {
  const selectedIndex = messageListCategoryToViewPageIndex(
    useZelvoSelector(shownMessageCategorySelector)
  );
  const inbox = I18n.t("messages.tab.inbox");
  const archive = I18n.t("messages.tab.archive");
  return (
    <TabNavigation
      tabAlignment="start"
      selectedIndex={selectedIndex}
      // also the selected one: the pages may still be on their way to the other
      onItemPress={index => pagerViewRef.current?.setPage(index)}
    >
      <TabItem label={inbox} accessibilityLabel={inbox} icon="inbox" iconSelected="inboxFilled" />
      <TabItem
        label={archive}
        accessibilityLabel={archive}
        icon="archive"
        iconSelected="archiveFilled"
      />
    </TabNavigation>
  );
};

type ListHandle = FlatList<never>;

const PagerViewContainer = ({ ref }: { ref: Ref<PagerHandle> }) => {
  const { dispatch, getState } = useZelvoStore();
  const refresh = useAutoRefresh();
  const [initialPage] = useState(() => getMessagesViewPagerInitialPageIndex(getState()));
  const lists = { INBOX: useRef<ListHandle>(null), ARCHIVE: useRef<ListHandle>(null) };
  useTabItemPressWhenScreenActive(
    () =>
      lists[shownMessageCategorySelector(getState())].current?.scrollToOffset({
        offset: 0,
        animated: true
      }),
    false
  );
  // a list that could not load when it was shown does as soon as nothing else is under way
  const pending = useZelvoSelector(
    state => getInitialReloadAllMessagesActionIfNeeded(state) !== undefined
  );
  useEffect(() => {
    const action = pending ? getInitialReloadAllMessagesActionIfNeeded(getState()) : undefined;
    if (action) {
      dispatch(action);
    }
  }, [pending, dispatch, getState]);
  const hasFailed = useZelvoSelector(state => getRepeatedLoadActionIfNeeded(state) !== undefined);
  useRetryOnReturn(hasFailed, () => {
    const action = getRepeatedLoadActionIfNeeded(getState());
    if (action) {
      dispatch(action);
    }
  });
  const onPageSelected = (page: number) => {
    const category = messageViewPageIndexToListCategory(page);
    dispatch(setShownMessageCategoryAction(category));
    trackMessagesPage(
      category,
      messageCountForCategorySelector(getState(), category),
      pageSize,
      true
    );
    refresh();
  };
  return (
    <>
      <Pager ref={ref} initialPage={initialPage} onPageSelected={onPageSelected}>
        <MessageList category="INBOX" ref={lists.INBOX as never} />
        <MessageList category="ARCHIVE" ref={lists.ARCHIVE as never} />
      </Pager>
      <SectionStatusComponent sectionKey="messages" />
      <ArchiveRestoreBar />
    </>
  );
};
