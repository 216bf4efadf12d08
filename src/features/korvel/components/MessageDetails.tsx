/** All that a legal notification says, and what the citizen can do with it. */
import { useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Alert } from "@/design/Alert";
import { ZelvoColors } from "@/design/colors";
import { useIsDark, useZelvoTheme } from "@/design/contexts";
import { Icon } from "@/design/Icon";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Tag } from "@/design/Tag";
import { Body } from "@/design/Text";
import {
  ATTACHMENT_CATEGORY,
  type KorvelMessage,
  type NotificationPaymentInfo
} from "@/features/korvel/api/notification";
import {
  maxVisiblePaymentCountGenerator,
  shouldUseBottomSheetForPayments
} from "@/features/korvel/store/notification";
import { MessageDetailsAttachments } from "@/features/messages/components/details/MessageDetailsAttachments";
import {
  MessageDetailsHeader,
  MessageDetailsTagBox
} from "@/features/messages/components/details/MessageDetailsHeader";
import { useDocumentsAtHand } from "@/features/messages/hooks/useDocumentsAtHand";
import { I18n } from "@/i18n/engine";
import { F24Section } from "./F24Section";
import { MessageBottomMenu } from "./MessageBottomMenu";
import { MessageFooter } from "./MessageFooter";
import { MessagePaymentBottomSheet } from "./MessagePaymentBottomSheet";
import { MessagePayments } from "./MessagePayments";

interface MessageDetailsProps {
  message: KorvelMessage;
  messageId: string;
  serviceId: string;
  /** the citizen's own */
  payments?: ReadonlyArray<NotificationPaymentInfo>;
}

export const MessageDetails = ({
  message,
  messageId,
  serviceId,
  payments
}: MessageDetailsProps) => {
  const theme = useZelvoTheme();
  const isDark = useIsDark();
  const { bottom } = useSafeAreaInsets();
  const presentPaymentsBottomSheetRef = useRef<() => void>(undefined);
  const isCancelled = message.isCancelled ?? false;
  useDocumentsAtHand(messageId, !isCancelled);
  const paidNoticeCodes = isCancelled ? message.completedPayments : undefined;
  const ofMessage = { messageId, serviceId, isCancelled, payments };
  const maxVisiblePaymentCount = maxVisiblePaymentCountGenerator();
  const hasDocuments = message.attachments?.some(
    ({ category }) => category !== ATTACHMENT_CATEGORY.F24
  );
  return (
    <View style={styles.screen}>
      <ScrollView
        // also fills the space below the text; blue links can't be read on the dark theme's second background
        style={{
          backgroundColor:
            ZelvoColors[theme[isDark ? "appBackground-primary" : "appBackground-secondary"]]
        }}
        contentContainerStyle={[styles.content, { paddingBottom: END_MARGIN + bottom }]}
      >
        <View style={{ backgroundColor: ZelvoColors[theme["appBackground-primary"]] }}>
          <ContentWrapper>
            <MessageDetailsHeader
              messageId={messageId}
              serviceId={serviceId}
              subject={message.subject}
              createdAt={message.created_at}
            >
              <MessageDetailsTagBox>
                <Tag
                  variant="legalMessage"
                  text={I18n.t("features.korvel.details.badge.legalValue")}
                />
              </MessageDetailsTagBox>
              {hasDocuments && (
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
            <MessageCancelledContent
              isCancelled={isCancelled}
              paidNoticeCodes={paidNoticeCodes}
              payments={payments}
            />
            <MessageDetailsContent abstract={message.abstract} />
            <VSpacer size={16} />
            <MessageDetailsAttachments isKorvel messageId={messageId} disabled={isCancelled} />
            <VSpacer size={16} />
            <MessagePayments
              {...ofMessage}
              completedPaymentNoticeCodes={paidNoticeCodes}
              maxVisiblePaymentCount={maxVisiblePaymentCount}
              presentPaymentsBottomSheetRef={presentPaymentsBottomSheetRef}
            />
            <VSpacer size={16} />
            <F24Section messageId={messageId} serviceId={serviceId} isCancelled={isCancelled} />
            <VSpacer size={16} />
          </ContentWrapper>
        </View>
        <MessageBottomMenu
          {...ofMessage}
          history={message.notificationStatusHistory}
          iun={message.iun}
          paidNoticeCodes={paidNoticeCodes}
        />
      </ScrollView>
      <MessageFooter
        {...ofMessage}
        maxVisiblePaymentCount={maxVisiblePaymentCount}
        presentPaymentsBottomSheetRef={presentPaymentsBottomSheetRef}
      />
      {payments && shouldUseBottomSheetForPayments(isCancelled, payments) && (
        <MessagePaymentBottomSheet
          messageId={messageId}
          serviceId={serviceId}
          payments={payments}
          presentPaymentsBottomSheetRef={presentPaymentsBottomSheetRef}
        />
      )}
    </View>
  );
};

const MessageCancelledContent = ({
  isCancelled,
  paidNoticeCodes = [],
  payments = []
}: {
  isCancelled: boolean;
  paidNoticeCodes?: ReadonlyArray<string>;
  payments?: ReadonlyArray<NotificationPaymentInfo>;
}) => {
  if (!isCancelled) {
    return null;
  }
  const texts = [I18n.t("features.korvel.details.cancelledMessage.body")];
  if (payments.length + paidNoticeCodes.length > 0) {
    texts.push(I18n.t("features.korvel.details.cancelledMessage.unpaidPaymentsNew"));
  }
  return (
    <>
      <VSpacer />
      <Alert variant="warning" content={texts.join(" ")} />
    </>
  );
};

const MessageDetailsContent = ({ abstract }: { abstract?: string }) => {
  const theme = useZelvoTheme();
  return (
    abstract !== undefined && (
      <>
        <VSpacer size={16} />
        <Body color={theme["textBody-secondary"]}>{abstract}</Body>
      </>
    )
  );
};

const END_MARGIN = 16;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1 }
});
