import { useFocusEffect } from "@react-navigation/native";
import * as E from "fp-ts/Either";
import { useCallback, useRef, useState } from "react";
import { Divider } from "@/design/Divider";
import type { ZelvoIcon } from "@/design/Icon";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { VSpacer } from "@/design/Spacers";
import {
  type BarcodeAnalyticsFlow,
  trackBarcodeFileUpload,
  trackBarcodeImageUpload,
  trackBarcodeUploadPath
} from "@/features/barcodes/analytics";
import type { AcceptedBarcodes } from "@/features/barcodes/barcodes";
import {
  documentDecodingTask,
  imageDecodingTask,
  type ReadBarcodes
} from "@/features/barcodes/fileReading";
import { I18n } from "@/i18n/engine";
import { filePickers } from "@/platform/filePickers";
import { PictureReaderHost } from "@/platform/pictureReader";
import type { ChosenFile } from "@/platform/types";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";
import type { BarcodeHandlers } from "./useZelvoBarcodeCameraScanner";

interface FileReaderOptions extends AcceptedBarcodes, BarcodeHandlers {
  barcodeAnalyticsFlow: BarcodeAnalyticsFlow;
}

type Decode = (file: string, signal: AbortSignal) => Promise<ReadBarcodes>;

/**
 * One file at a time: another choice takes the place of the former. What was read is told while the citizen has
 * the screen in front; once they have left it, nothing comes of it any more.
 */
const useReading = ({ onBarcodeSuccess, onBarcodeError }: BarcodeHandlers) => {
  const running = useRef<AbortController>(undefined);
  const [isLoading, setLoading] = useState(false);
  const [result, setResult] = useState<ReadBarcodes>();

  const cancel = useCallback(() => {
    running.current?.abort();
    setLoading(false);
    setResult(undefined);
  }, []);
  useFocusEffect(useCallback(() => cancel, [cancel]));

  useWhenInFront(result, read => {
    setResult(undefined);
    if (E.isRight(read)) {
      onBarcodeSuccess(read.right, "file");
    } else {
      onBarcodeError(read.left, "file");
    }
  });

  const read = async (choose: () => Promise<ChosenFile | undefined>, decode: Decode) => {
    cancel();
    const run = new AbortController();
    running.current = run;
    setLoading(true);
    let outcome: ReadBarcodes | undefined;
    try {
      const file = await choose();
      if (file && !run.signal.aborted) {
        outcome = file.base64
          ? await decode(file.base64, run.signal)
          : E.left({ reason: "INVALID_FILE" });
      }
    } catch {
      // such as for a photo that isn't kept on the phone, and can't be fetched now
      outcome = E.left({ reason: "UNEXPECTED" });
    } finally {
      if (!run.signal.aborted) {
        setLoading(false);
        setResult(outcome);
      }
    }
  };
  return { isLoading, read };
};

const Choice = ({
  label,
  icon,
  onPress
}: {
  label: string;
  icon: ZelvoIcon;
  onPress: () => void;
}) => <ListItemNav value={label} accessibilityLabel={label} icon={icon} onPress={onPress} />;

/** Lets the citizen choose a picture or a PDF document, and reads the codes in it. */
export const useZelvoBarcodeFileReader = ({
  barcodeFormats,
  barcodeTypes,
  barcodeAnalyticsFlow: flow,
  ...handlers
}: FileReaderOptions) => {
  const { isLoading, read } = useReading(handlers);
  const [isFilePickerVisible, setFilePickerVisible] = useState(false);
  const accepted = { barcodeFormats, barcodeTypes };

  const showImagePicker = () =>
    read(filePickers.choosePhoto, picture => imageDecodingTask(picture, accepted));
  const showDocumentPicker = () =>
    read(filePickers.choosePdf, (document, signal) =>
      documentDecodingTask(document, accepted, signal)
    );

  const { present, dismiss, bottomSheet } = useZelvoBottomSheetAutoresizableModal({
    title: "",
    accessibilityLabel: I18n.t("barcodeScan.tabs.upload"),
    component: (
      <>
        <Choice
          label={I18n.t("barcodeScan.upload.image")}
          icon="gallery"
          onPress={() => {
            trackBarcodeImageUpload(flow);
            dismiss();
            void showImagePicker();
          }}
        />
        <Divider />
        <Choice
          label={I18n.t("barcodeScan.upload.file")}
          icon="docAttach"
          onPress={() => {
            trackBarcodeFileUpload(flow);
            dismiss();
            void showDocumentPicker();
          }}
        />
        <VSpacer size={16} />
      </>
    ),
    onDismiss: () => setFilePickerVisible(false)
  });
  return {
    showFilePicker: () => {
      trackBarcodeUploadPath(flow);
      setFilePickerVisible(true);
      present();
    },
    filePickerBottomSheet: (
      <>
        {bottomSheet}
        {isLoading && <PictureReaderHost />}
      </>
    ),
    showImagePicker,
    showDocumentPicker,
    isLoading,
    isFilePickerVisible
  };
};
