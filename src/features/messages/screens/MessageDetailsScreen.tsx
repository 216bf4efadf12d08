import { useEffect, useMemo, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { shallowEqual } from "react-redux";
import * as pot from "@/core/pot";
import { ZelvoColors } from "@/design/colors";
import { useIsDark, useZelvoTheme } from "@/design/contexts";
import { Icon } from "@/design/Icon";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import {
  trackKorvelOptInMessageCTADisplaySuccess,
  trackKorvelOptInMessageOpened
} from "@/features/korvel/analytics";
import { extractKorvelOptInMessageInfoIfAvailable } from "@/features/korvel/optIn";
import { MessageDetailsAttachments } from "@/features/messages/components/details/MessageDetailsAttachments";
import { MessageDetailsFooter } from "@/features/messages/components/details/MessageDetailsFooter";
import {
  MessageDetailsHeader,
  MessageDetailsTagBox
} from "@/features/messages/components/details/MessageDetailsHeader";
import { MessageDetailsReminder } from "@/features/messages/components/details/MessageDetailsReminder";
import {
  MessageDetailsScrollViewAdditionalSpace,
  MessageDetailsStickyFooter
} from "@/features/messages/components/details/MessageDetailsStickyFooter";
import { MessageDetailsPayment } from "@/features/messages/components/details/MessagePaymentItem";
import { MissingContent } from "@/features/messages/components/details/MissingContent";
import { RemoteContentBanner } from "@/features/messages/components/details/RemoteContentBanner";
import { MessageMarkdown } from "@/features/messages/components/MessageMarkdown";
import { useComingBack } from "@/features/messages/hooks/useComingBack";
import { useDocumentsAtHand } from "@/features/messages/hooks/useDocumentsAtHand";
import { useLeaving } from "@/features/messages/hooks/useLeaving";
import { messageDetailsByIdSelector } from "@/features/messages/store/details";
import {
  cancelPaymentStatusTracking,
  cancelPreviousAttachmentDownload,
  cancelQueuedPaymentUpdates,
  resetGetMessageDataAction,
  startPaymentStatusTracking
} from "@/features/messages/store/messagesActions";
import { getPaginatedMessageById } from "@/features/messages/store/paginatedById";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import {
  hasAttachmentsSelector,
  messageMarkdownSelector,
  messageTitleSelector,
  missingContentSelector
} from "@/features/messages/store/thirdParty";
import { serviceMetadataByIdSelector } from "@/features/services/store/details";
import { I18n } from "@/i18n/engine";
import { cleanMarkdownFromCTAs, getMessageCTA } from "@/navigation/links/callsToAction";
import { useScreenParams } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useHasLasted } from "@/ui/hooks/useHasLasted";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

/** a web view may fail, which must keep nobody from the rest */
const TEXT_PATIENCE_MS = 5000;

/** What stands below a text comes with it: nothing that can be pressed may move away from under the finger. */
const useTextArrival = () => {
  const [hasArrived, setHasArrived] = useState(false);
  const isWhole = useHasLasted(TEXT_PATIENCE_MS) || hasArrived;
  return {
    isWhole,
    // hidden, but mounted: what it asks the backends for doesn't wait
    restStyle: !isWhole && styles.awaited,
    onShownChange: (isShown: boolean) => setHasArrived(before => before || isShown)
  };
};

export const MessageDetailsScreen = () => {
  const { messageId, serviceId } = useScreenParams(MESSAGES_ROUTES.MESSAGE_DETAIL);
  const dispatch = useZelvoDispatch();
  const message = pot.toUndefined(
    useZelvoSelector(state => getPaginatedMessageById(state, messageId))
  );
  const details = pot.toUndefined(
    useZelvoSelector(state => messageDetailsByIdSelector(state, messageId))
  );
  const subject = useZelvoSelector(state => messageTitleSelector(state, messageId)) ?? "";
  const markdown = useZelvoSelector(state => messageMarkdownSelector(state, messageId)) ?? "";
  const missing = useZelvoSelector(state => missingContentSelector(state, messageId));
  const hasAttachments = useZelvoSelector(state => hasAttachmentsSelector(state, messageId));
  const metadata = useZelvoSelector(state => serviceMetadataByIdSelector(state, serviceId));
  const ctas = useMemo(
    () => getMessageCTA(markdown, metadata, serviceId),
    [markdown, metadata, serviceId]
  );
  const text = useMemo(() => cleanMarkdownFromCTAs(markdown), [markdown]);
  const { isKorvelOptInMessage, cta1LinksToKorvelService, cta2LinksToKorvelService } =
    useZelvoSelector(
      state => extractKorvelOptInMessageInfoIfAvailable(ctas, serviceId, state),
      shallowEqual
    );

  const [footerHeight, setFooterHeight] = useState(0);
  const { isWhole, restStyle, onShownChange } = useTextArrival();
  useDocumentsAtHand(messageId, isWhole);
  const theme = useZelvoTheme();
  const isDark = useIsDark();
  const goBack = useLeaving(() => {
    dispatch(cancelPreviousAttachmentDownload({ messageId }));
    dispatch(cancelQueuedPaymentUpdates());
    dispatch(cancelPaymentStatusTracking());
    dispatch(resetGetMessageDataAction());
  });
  useHeaderSecondLevel({
    title: "",
    goBack,
    supportRequest: true,
    contextualHelp: emptyContextualHelp,
    faqCategories: ["messages_detail"]
  });
  useEffect(() => {
    dispatch(startPaymentStatusTracking());
    if (isKorvelOptInMessage) {
      trackKorvelOptInMessageOpened();
      trackKorvelOptInMessageCTADisplaySuccess();
    }
  }, [isKorvelOptInMessage, dispatch]);
  const isLoading = useComingBack(messageId, serviceId);

  if (!message || !details) {
    return isLoading ? (
      <LoadingScreenContent headerVisible contentTitle={I18n.t("messageDetails.loadingText")} />
    ) : (
      <OperationResultScreenContent
        isHeaderVisible
        pictogram="umbrellaNew"
        title={I18n.t("global.genericError")}
        subtitle={I18n.t("messageDetails.submitBugText")}
      />
    );
  }
  return (
    <View style={styles.screen}>
      <ScrollView
        // also fills the space below the text; blue links can't be read on the dark theme's second background
        style={{
          backgroundColor:
            ZelvoColors[theme[isDark ? "appBackground-primary" : "appBackground-secondary"]]
        }}
        contentContainerStyle={styles.content}
      >
        <View style={{ backgroundColor: ZelvoColors[theme["appBackground-primary"]] }}>
          <ContentWrapper>
            <MessageDetailsHeader
              messageId={messageId}
              serviceId={serviceId}
              subject={subject}
              createdAt={message.createdAt}
            >
              {(missing ? details.hasAttachments : hasAttachments) && (
                <MessageDetailsTagBox>
                  <Icon
                    name="attachment"
                    size={16}
                    color={theme["icon-default"]}
                    accessibilityLabel={I18n.t("messageDetails.accessibilityAttachmentIcon")}
                  />
                </MessageDetailsTagBox>
              )}
            </MessageDetailsHeader>
            <VSpacer size={16} />
            <MessageDetailsReminder
              dueDate={details.dueDate}
              messageId={messageId}
              title={subject}
            />
            <MessageMarkdown onShownChange={onShownChange}>{text}</MessageMarkdown>
            <View style={restStyle}>
              {missing === "text" && <MissingContent message={message} />}
              <MessageDetailsPayment messageId={messageId} serviceId={serviceId} />
              <VSpacer size={16} />
              {missing === "attachments" && (
                <>
                  <ListItemHeader
                    label={I18n.t("features.messages.attachments")}
                    iconName="attachment"
                  />
                  <MissingContent message={message} />
                </>
              )}
              <MessageDetailsAttachments messageId={messageId} />
              {details.hasRemoteContent && <RemoteContentBanner />}
            </View>
            <VSpacer size={24} />
          </ContentWrapper>
        </View>
        <View style={restStyle}>
          <MessageDetailsFooter
            messageId={messageId}
            serviceId={serviceId}
            noticeNumber={details.paymentData?.noticeNumber}
            payeeFiscalCode={details.paymentData?.payee.fiscalCode}
          />
        </View>
        <MessageDetailsScrollViewAdditionalSpace footerHeight={footerHeight} />
      </ScrollView>
      <View
        style={styles.footer}
        onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
      >
        <MessageDetailsStickyFooter
          messageId={messageId}
          serviceId={serviceId}
          ctas={ctas}
          firstCTAIsKorvelOptInMessage={cta1LinksToKorvelService}
          secondCTAIsKorvelOptInMessage={cta2LinksToKorvelService}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1 },
  footer: { position: "absolute", bottom: 0, width: "100%", pointerEvents: "box-none" },
  awaited: { display: "none" }
});
