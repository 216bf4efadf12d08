import { File } from "expo-file-system";
import { useEffect, useEffectEvent, useMemo } from "react";
import { WebView } from "react-native-webview";
import { toFileUri } from "@/platform/fileUris";
import { os } from "@/platform/os";
import { isPdf, NoPdfViewerError, type PdfViewProps } from "@/platform/pdfDocuments";

const beginningOf = (path: string) => {
  const file = new File(toFileUri(path)).open();
  try {
    return file.readBytes(1024);
  } finally {
    file.close();
  }
};

const faultOf = (path: string): Error | undefined => {
  try {
    if (!isPdf(beginningOf(path))) {
      return new Error("The file is no PDF document");
    }
  } catch (cause) {
    return new Error("The file can't be read", { cause });
  }
  // Android draws none by itself: the citizen opens the document in another app
  return os.isIos ? undefined : new NoPdfViewerError("This phone shows no PDF documents");
};

export const PdfView = ({ path, onLoadComplete, onError, ...props }: PdfViewProps) => {
  const fault = useMemo(() => faultOf(path), [path]);
  const report = useEffectEvent((error: Error) => onError?.(error));
  useEffect(() => {
    if (fault) {
      report(fault);
    }
  }, [fault]);
  return fault ? null : (
    <WebView
      {...props}
      source={{ uri: toFileUri(path) }}
      originWhitelist={["file://*"]}
      allowingReadAccessToURL={toFileUri(path)}
      javaScriptEnabled={false}
      onLoad={() => onLoadComplete?.({ path })}
      onError={({ nativeEvent: { description } }) => onError?.(new Error(description))}
    />
  );
};
