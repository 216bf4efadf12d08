/** A document that came with a message. */
import { useRoute } from "@react-navigation/native";
import * as E from "fp-ts/Either";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoColors } from "@/design/colors";
import { ZelvoToast } from "@/design/Toast";
import {
  trackThirdPartyMessageAttachmentCorruptedFile,
  trackThirdPartyMessageAttachmentPreviewSuccess,
  trackThirdPartyMessageAttachmentUserAction
} from "@/features/messages/analytics";
import { attachmentContentType, attachmentDisplayName } from "@/features/messages/store/attachment";
import { downloadedMessageAttachmentSelector } from "@/features/messages/store/downloads";
import { I18n } from "@/i18n/engine";
import { os } from "@/platform/os";
import { PdfView } from "@/platform/PdfView";
import { shareSheet } from "@/platform/share";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { emptyContextualHelp } from "@/ui/screenLayouts";
import { share } from "@/ui/sharing";

export interface MessageAttachmentParams {
  readonly messageId: string;
  readonly attachmentId: string;
  readonly serviceId?: string;
}

export const MessageAttachmentScreen = () => {
  useHeaderSecondLevel({
    title: "",
    supportRequest: true,
    contextualHelp: emptyContextualHelp
  });
  return <MessageAttachment {...(useRoute().params as MessageAttachmentParams)} />;
};

export const MessageAttachment = ({
  messageId,
  attachmentId,
  serviceId
}: MessageAttachmentParams) => {
  const download = useZelvoSelector(state =>
    downloadedMessageAttachmentSelector(state, messageId, attachmentId)
  );
  const [hasFailed, setHasFailed] = useState(false);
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
  return (
    <View style={styles.screen}>
      {hasFailed ? (
        <OperationResultScreenContent
          isHeaderVisible
          pictogram="umbrellaNew"
          title={I18n.t("messagePDFPreview.errors.previewing.title")}
          subtitle={I18n.t("messagePDFPreview.errors.previewing.body")}
        />
      ) : (
        <PdfViewer
          downloadPath={download.path}
          onLoadComplete={trackThirdPartyMessageAttachmentPreviewSuccess}
          onError={() => {
            setHasFailed(true);
            trackThirdPartyMessageAttachmentCorruptedFile(messageId, serviceId);
            ZelvoToast.error(I18n.t("messageDetails.attachments.corruptedFile"));
          }}
        />
      )}
      <MessageAttachmentFooter
        downloadPath={download.path}
        mimeType={attachmentContentType(download.attachment)}
        name={attachmentDisplayName(download.attachment)}
      />
    </View>
  );
};

export const PdfViewer = ({
  downloadPath,
  onError,
  onLoadComplete
}: {
  downloadPath: string;
  onError: () => void;
  onLoadComplete: () => void;
}) => {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <LoadingSpinnerOverlay
      isLoading={isLoading}
      loadingCaption={I18n.t("messageDetails.attachments.loading")}
    >
      <PdfView
        path={downloadPath}
        accessibilityLabel={I18n.t("messagePDFPreview.pdfAccessibility")}
        style={styles.document}
        onLoadComplete={() => {
          setIsLoading(false);
          onLoadComplete();
        }}
        onError={() => {
          setIsLoading(false);
          onError();
        }}
      />
    </LoadingSpinnerOverlay>
  );
};

interface MessageAttachmentFooterProps {
  downloadPath: string;
  mimeType: string;
  name: string;
}

export const MessageAttachmentFooter = ({
  downloadPath,
  mimeType,
  name
}: MessageAttachmentFooterProps) => {
  if (os.isIos) {
    return (
      <FooterWithButtons
        type="SingleButton"
        primary={{
          type: "Solid",
          buttonProps: {
            label: I18n.t("messagePDFPreview.singleBtn"),
            accessibilityLabel: I18n.t("messagePDFPreview.singleBtnAccessibility"),
            onPress: () => {
              trackThirdPartyMessageAttachmentUserAction("share");
              shareSheet
                .presentDocumentMenu(downloadPath)
                .catch(() => ZelvoToast.error(I18n.t("messagePDFPreview.errors.sharing")));
            }
          }
        }}
      />
    );
  }
  const onShare = async () => {
    trackThirdPartyMessageAttachmentUserAction("share");
    if (E.isLeft(await share(`file://${downloadPath}`)())) {
      ZelvoToast.show(I18n.t("messagePDFPreview.errors.sharing"));
    }
  };
  const onSave = async () => {
    trackThirdPartyMessageAttachmentUserAction("download");
    try {
      await shareSheet.copyToDownloads(downloadPath, name, mimeType);
      ZelvoToast.show(I18n.t("messagePDFPreview.savedAtLocation", { name }));
    } catch {
      ZelvoToast.error(I18n.t("messagePDFPreview.errors.saving"));
    }
  };
  return (
    <FooterWithButtons
      type="TwoButtonsInlineHalf"
      primary={{
        type: "Solid",
        buttonProps: {
          label: I18n.t("messagePDFPreview.save"),
          accessibilityLabel: I18n.t("messagePDFPreview.saveAccessibility"),
          onPress: () => void onSave()
        }
      }}
      secondary={{
        type: "Solid",
        buttonProps: {
          label: I18n.t("messagePDFPreview.share"),
          accessibilityLabel: I18n.t("messagePDFPreview.shareAccessibility"),
          onPress: () => void onShare()
        }
      }}
    />
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ZelvoColors.white },
  document: { flex: 1, backgroundColor: ZelvoColors.bluegrey }
});
