import type { ThirdPartyAttachment } from "@/api/backend/messages";
import { ZelvoToast } from "@/design/toasts";
import {
  trackKorvelAttachmentDownloadFailure,
  trackKorvelAttachmentOpening
} from "@/features/korvel/analytics";
import { KORVEL_ROUTES } from "@/features/korvel/store/routes";
import { trackThirdPartyMessageAttachmentShowPreview } from "@/features/messages/analytics";
import { attachmentDisplayName } from "@/features/messages/attachment";
import {
  attachmentDownloadErrorSelector,
  downloadedMessageAttachmentSelector,
  hasErrorOccourredOnRequestedDownloadSelector,
  isDownloadingMessageAttachmentSelector,
  isRequestedAttachmentDownloadSelector
} from "@/features/messages/store/downloads";
import {
  cancelPreviousAttachmentDownload,
  clearRequestedAttachmentDownload,
  downloadAttachment,
  openAttachment
} from "@/features/messages/store/messagesActions";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { files } from "@/platform/files";
import { isRoomFailure } from "@/platform/room";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

/** A press brings the document, and shows it as soon as it is there and the citizen has its row in front. */
export const useAttachmentDownload = (
  messageId: string,
  attachment: ThirdPartyAttachment,
  /** the message is a legal notification */
  isKorvel: boolean,
  serviceId?: string,
  onPreNavigate: (open: () => void) => void = open => open()
) => {
  const { dispatch, getState } = useZelvoStore();
  const { id, category } = attachment;
  const download = useZelvoSelector(state =>
    downloadedMessageAttachmentSelector(state, messageId, id)
  );
  const isFetching = useZelvoSelector(state =>
    isDownloadingMessageAttachmentSelector(state, messageId, id)
  );
  const hasFailed = useZelvoSelector(state =>
    hasErrorOccourredOnRequestedDownloadSelector(state, messageId, id)
  );

  const openPreview = (pressed: NonNullable<typeof download>) => {
    dispatch(openAttachment({ ...pressed, messageId }));
    dispatch(clearRequestedAttachmentDownload());
    if (isKorvel) {
      trackKorvelAttachmentOpening(category);
    }
    onPreNavigate(() =>
      NavigationService.navigate(
        MESSAGES_ROUTES.MESSAGES_NAVIGATOR,
        isKorvel
          ? {
              screen: KORVEL_ROUTES.MAIN,
              params: {
                screen: KORVEL_ROUTES.MESSAGE_ATTACHMENT,
                params: { attachmentId: id, messageId }
              }
            }
          : {
              screen: MESSAGES_ROUTES.MESSAGE_DETAIL_ATTACHMENT,
              params: { messageId, serviceId, attachmentId: id }
            }
      )
    );
  };
  const follow = async () => {
    if (hasFailed) {
      dispatch(clearRequestedAttachmentDownload());
      if (isKorvel) {
        trackKorvelAttachmentDownloadFailure(category);
      }
      const lacksRoom = isRoomFailure(attachmentDownloadErrorSelector(getState(), messageId, id));
      ZelvoToast.error(
        I18n.t(lacksRoom ? "global.noRoom.title" : "messageDetails.attachments.failing.details")
      );
    } else if (download && isRequestedAttachmentDownloadSelector(getState(), messageId, id)) {
      if (await files.exists(download.path)) {
        openPreview(download);
      } else {
        dispatch(clearRequestedAttachmentDownload());
      }
    }
  };
  useWhenInFront(hasFailed || download, () => void follow());

  const onModuleAttachmentPress = async () => {
    if (isFetching) {
      return;
    }
    ZelvoToast.hideAll();
    if (!isKorvel) {
      trackThirdPartyMessageAttachmentShowPreview();
    }
    dispatch(cancelPreviousAttachmentDownload());
    if (download && (await files.exists(download.path))) {
      openPreview(download);
    } else {
      dispatch(
        downloadAttachment.request({
          attachment,
          messageId,
          skipMixpanelTrackingOnFailure: isKorvel
        })
      );
    }
  };
  return {
    displayName: attachmentDisplayName(attachment),
    isFetching,
    onModuleAttachmentPress: () => void onModuleAttachmentPress()
  };
};
