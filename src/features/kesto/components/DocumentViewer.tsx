import { StyleSheet, View } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoColors } from "@/design/colors";
import { ZelvoStyles } from "@/design/constants";
import { useSinglePress } from "@/design/singlePress";
import { ZelvoToast } from "@/design/toasts";
import { getFileNameFromUrl } from "@/features/kesto/files";
import { useDocumentFile } from "@/features/kesto/hooks/useDocumentFile";
import { kestoDocumentRead } from "@/features/kesto/store/kestoActions";
import { I18n } from "@/i18n/engine";
import { os } from "@/platform/os";
import { PdfView } from "@/platform/PdfView";
import { shareSheet } from "@/platform/share";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { LoadingComponent } from "@/ui/LoadingComponent";
import { GenericErrorComponent } from "./ErrorComponent";

interface DocumentViewerProps {
  documentUrl: string;
  /** Nothing will lie there any more. */
  onOutdated: () => void;
}

/** Brings a document to the phone and shows it. */
export const DocumentViewer = ({ documentUrl, onOutdated }: DocumentViewerProps) => {
  const dispatch = useZelvoDispatch();
  const { file, hasFailed, failureTexts, isOutdated, retry, onUnreadable } =
    useDocumentFile(documentUrl);
  useWhenInFront(isOutdated, onOutdated);
  if (hasFailed) {
    return (
      <GenericErrorComponent {...failureTexts} isHeaderVisible retry assistance onPress={retry} />
    );
  }
  if (!file) {
    return <LoadingComponent />;
  }
  const { path, digest } = file;
  return (
    <View style={ZelvoStyles.flex}>
      <PdfView
        source={path}
        style={styles.document}
        onLoadComplete={() => dispatch(kestoDocumentRead({ document_id: documentUrl, digest }))}
        onError={onUnreadable}
      />
      <Actions path={path} name={getFileNameFromUrl(documentUrl)} />
    </View>
  );
};

const PDF = "application/pdf";

/** Two quick presses would save two copies, or say that a document can't be opened while it is opening. */
const useRun = () => {
  const press = useSinglePress();
  return (act: () => Promise<unknown>, error: "sharing" | "saving" | "opening") =>
    press(() => {
      act().catch(() => ZelvoToast.error(I18n.t(`messagePDFPreview.errors.${error}`)));
    });
};

const button = (type: "Solid" | "Outline", label: string, onPress: () => void) => ({
  type,
  buttonProps: { label, accessibilityLabel: label, onPress }
});

/** What else the citizen can do with the file. */
const Actions = ({ path, name }: { path: string; name: string }) => {
  const run = useRun();
  const save = async () => {
    await shareSheet.copyToDownloads(path, name, PDF);
    ZelvoToast.success(I18n.t("messagePDFPreview.savedAtLocation", { name }));
  };
  return os.isIos ? (
    <FooterWithButtons
      type="SingleButton"
      primary={button("Solid", I18n.t("messagePDFPreview.open"), () =>
        run(() => shareSheet.presentDocumentMenu(path), "opening")
      )}
    />
  ) : (
    <FooterWithButtons
      type="ThreeButtonsInLine"
      primary={button("Solid", I18n.t("global.buttons.share"), () =>
        run(() => shareSheet.open({ url: `file://${path}` }), "sharing")
      )}
      third={button("Outline", I18n.t("messagePDFPreview.save"), () => run(save, "saving"))}
      secondary={button("Outline", I18n.t("messagePDFPreview.open"), () =>
        run(() => shareSheet.openInOtherApp(path, PDF), "opening")
      )}
    />
  );
};

const styles = StyleSheet.create({
  document: { flex: 1, backgroundColor: ZelvoColors.bluegrey }
});
