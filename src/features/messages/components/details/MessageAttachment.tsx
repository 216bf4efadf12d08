/** A document that came with a message, to be read, kept and shared. */
import * as E from "fp-ts/Either";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoToast } from "@/design/toasts";
import {
  trackKorvelAttachmentOpeningSuccess,
  trackKorvelAttachmentSave,
  trackKorvelAttachmentSaveShare,
  trackKorvelAttachmentShare
} from "@/features/korvel/analytics";
import {
  trackThirdPartyMessageAttachmentCorruptedFile,
  trackThirdPartyMessageAttachmentPreviewSuccess,
  trackThirdPartyMessageAttachmentUserAction
} from "@/features/messages/analytics";
import { attachmentContentType, attachmentFileName } from "@/features/messages/attachment";
import { openedAttachmentSelector } from "@/features/messages/store/downloads";
import { removeCachedAttachment } from "@/features/messages/store/messagesActions";
import { I18n } from "@/i18n/engine";
import { os } from "@/platform/os";
import { NoPdfViewerError } from "@/platform/pdfDocuments";
import { shareSheet } from "@/platform/share";
import { DocumentPreview } from "@/ui/DocumentPreview";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { share } from "@/ui/sharing";

interface MessageAttachmentProps {
  messageId: string;
  attachmentId: string;
  /** the message is a legal notification */
  isKorvel?: boolean;
  serviceId?: string;
}

export const MessageAttachment = ({
  messageId,
  attachmentId,
  isKorvel = false,
  serviceId
}: MessageAttachmentProps) => {
  const dispatch = useZelvoDispatch();
  const held = useZelvoSelector(state => openedAttachmentSelector(state, messageId, attachmentId));
  // it stays open, though the message may be read anew meanwhile, or the file prove to be damaged
  const [download, setDownload] = useState(held);
  if (held && held !== download) {
    setDownload(held);
  }
  if (!download?.path) {
    return (
      <OperationResultScreenContent
        isHeaderVisible
        pictogram="umbrellaNew"
        title={I18n.t("global.genericError")}
        subtitle={I18n.t("messageDetails.submitBugText")}
      />
    );
  }
  const { attachment, path } = download;
  const onError = (error: Error) => {
    if (!(error instanceof NoPdfViewerError)) {
      // the file may have been damaged on its way: the next press downloads it again
      dispatch(removeCachedAttachment({ messageId, attachment, path: undefined }));
    }
    if (isKorvel) {
      trackKorvelAttachmentOpeningSuccess("error", attachment.category);
    } else if (!(error instanceof NoPdfViewerError)) {
      trackThirdPartyMessageAttachmentCorruptedFile(messageId, serviceId);
      ZelvoToast.error(I18n.t("messageDetails.attachments.corruptedFile"));
    }
  };
  return (
    <View style={styles.screen}>
      <DocumentPreview
        path={path}
        onLoadComplete={() =>
          isKorvel
            ? trackKorvelAttachmentOpeningSuccess("displayer", attachment.category)
            : trackThirdPartyMessageAttachmentPreviewSuccess()
        }
        onError={onError}
      />
      <MessageAttachmentFooter
        attachmentCategory={attachment.category}
        downloadPath={path}
        isKorvel={isKorvel}
        mimeType={attachmentContentType(attachment)}
        name={attachmentFileName(attachment)}
      />
    </View>
  );
};

const button = (text: "save" | "share" | "singleBtn", onPress: () => void) => ({
  type: "Solid" as const,
  buttonProps: {
    label: I18n.t(`messagePDFPreview.${text}`),
    accessibilityLabel: I18n.t(`messagePDFPreview.${text}Accessibility`),
    onPress
  }
});

interface MessageAttachmentFooterProps {
  attachmentCategory: string;
  downloadPath: string;
  isKorvel: boolean;
  mimeType: string;
  name: string;
}

const MessageAttachmentFooter = ({
  attachmentCategory,
  downloadPath,
  isKorvel,
  mimeType,
  name
}: MessageAttachmentFooterProps) => {
  const track = (ofKorvel: (category: string) => void, action: "share" | "download") =>
    isKorvel ? ofKorvel(attachmentCategory) : trackThirdPartyMessageAttachmentUserAction(action);
  const onShare = async () => {
    track(trackKorvelAttachmentShare, "share");
    if (E.isLeft(await share(`file://${downloadPath}`)())) {
      ZelvoToast.show(I18n.t("messagePDFPreview.errors.sharing"));
    }
  };
  const onSave = async () => {
    track(trackKorvelAttachmentSave, "download");
    try {
      await shareSheet.copyToDownloads(downloadPath, name, mimeType);
      ZelvoToast.show(I18n.t("messagePDFPreview.savedAtLocation", { name }));
    } catch {
      ZelvoToast.error(I18n.t("messagePDFPreview.errors.saving"));
    }
  };
  /** iOS has one menu for both */
  const onSaveOrShare = () => {
    track(trackKorvelAttachmentSaveShare, "share");
    shareSheet
      .presentDocumentMenu(downloadPath)
      .catch(() => ZelvoToast.error(I18n.t("messagePDFPreview.errors.sharing")));
  };
  return os.isIos ? (
    <FooterWithButtons type="SingleButton" primary={button("singleBtn", onSaveOrShare)} />
  ) : (
    <FooterWithButtons
      type="TwoButtonsInlineHalf"
      primary={button("save", () => void onSave())}
      secondary={button("share", () => void onShare())}
    />
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
