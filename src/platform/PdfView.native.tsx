import { useEffect } from "react";
import { WebView } from "react-native-webview";
import { os } from "@/platform/os";
import { NoPdfViewerError, type PdfViewProps } from "@/platform/pdfViewTypes";

/** Android draws no PDF documents by itself: the citizen opens them in another app. */
const NoPdfView = ({ onError }: PdfViewProps) => {
  useEffect(() => onError?.(new NoPdfViewerError("This phone shows no PDF documents")), []);
  return null;
};

const SystemPdfView = ({
  path,
  onLoadComplete,
  onError,
  style,
  accessibilityLabel,
  testID
}: PdfViewProps) => (
  <WebView
    source={{ uri: `file://${encodeURI(path)}` }}
    originWhitelist={["file://*"]}
    allowingReadAccessToURL={`file://${encodeURI(path)}`}
    javaScriptEnabled={false}
    onLoad={() => onLoadComplete?.({ path })}
    onError={({ nativeEvent: { description } }) => onError?.(new Error(description))}
    style={style}
    accessibilityLabel={accessibilityLabel}
    testID={testID}
  />
);

export const PdfView = (props: PdfViewProps) =>
  os.isIos ? <SystemPdfView {...props} /> : <NoPdfView {...props} />;
