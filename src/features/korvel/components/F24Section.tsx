/** The forms by which a notification can be paid as a tax. */
import { StyleSheet, View } from "react-native";
import type { ThirdPartyAttachment } from "@/api/backend/messages";
import { ButtonLink } from "@/design/Button";
import { useZelvoTheme } from "@/design/contexts";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { VSpacer } from "@/design/Spacers";
import { Body } from "@/design/Text";
import { trackKorvelShowF24 } from "@/features/korvel/analytics";
import { ATTACHMENT_CATEGORY } from "@/features/korvel/api/notification";
import { MessageDetailsAttachmentItem } from "@/features/messages/components/details/MessageDetailsAttachments";
import { cancelPreviousAttachmentDownload } from "@/features/messages/store/messagesActions";
import { thirdPartyMessageAttachments } from "@/features/messages/store/thirdParty";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

interface F24SectionProps {
  messageId: string;
  serviceId: string;
  isCancelled?: boolean;
}

export const F24Section = ({ messageId, serviceId, isCancelled = false }: F24SectionProps) => {
  const theme = useZelvoTheme();
  const attachments = useZelvoSelector(state => thirdPartyMessageAttachments(state, messageId));
  const f24List = attachments.filter(({ category }) => category === ATTACHMENT_CATEGORY.F24);
  const [first] = f24List;
  if (isCancelled || !first) {
    return null;
  }
  return (
    <>
      <ListItemHeader
        label={I18n.t("features.korvel.details.f24Section.title")}
        iconName="folder"
      />
      <Body color={theme["textBody-secondary"]}>
        {I18n.t("features.korvel.details.f24Section.description")}
      </Body>
      <VSpacer size={24} />
      {f24List.length === 1 ? (
        <MessageDetailsAttachmentItem
          isKorvel
          attachment={first}
          messageId={messageId}
          serviceId={serviceId}
        />
      ) : (
        <F24ListBottomSheetLink f24List={f24List} messageId={messageId} />
      )}
      <VSpacer size={16} />
    </>
  );
};

const EXTRA_HEIGHT = 100;

const F24ListBottomSheetLink = ({
  f24List,
  messageId
}: {
  f24List: ReadonlyArray<ThirdPartyAttachment>;
  messageId: string;
}) => {
  const dispatch = useZelvoDispatch();
  const { present, dismiss, bottomSheet } = useZelvoBottomSheetAutoresizableModal(
    {
      title: I18n.t("features.korvel.details.f24Section.bottomSheet.title"),
      component: f24List.map((attachment, index) => (
        <MessageDetailsAttachmentItem
          key={attachment.id}
          isKorvel
          attachment={attachment}
          messageId={messageId}
          bottomSpacer={index < f24List.length - 1}
          onPreNavigate={open => dismiss(open)}
        />
      )),
      onDismiss: () =>
        dispatch(cancelPreviousAttachmentDownload({ messageId, ids: f24List.map(({ id }) => id) }))
    },
    EXTRA_HEIGHT
  );
  return (
    <View style={styles.start}>
      <ButtonLink
        label={I18n.t("features.korvel.details.f24Section.showAll")}
        onPress={() => {
          trackKorvelShowF24();
          present();
        }}
      />
      {bottomSheet}
    </View>
  );
};

const styles = StyleSheet.create({ start: { alignItems: "flex-start" } });
