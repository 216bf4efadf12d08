import { useEffect, useLayoutEffect, useRef, useState } from "react";
import { View } from "react-native";
import { fromBase64 } from "@/core/base64";
import { files } from "@/platform/files";
import { isPdf, NoPdfViewerError, type PdfViewProps } from "@/platform/pdfDocuments";

const isInBrowser = typeof document !== "undefined";

const readPdf = async (path: string) => {
  const bytes = fromBase64(await files.readBase64(path));
  if (!isPdf(bytes)) {
    throw new Error("The file is no PDF document");
  }
  if (isInBrowser && !navigator.pdfViewerEnabled) {
    throw new NoPdfViewerError("This browser shows no PDF documents");
  }
  return bytes;
};

/** The browser's own viewer, without its tools. */
export const PdfView = (props: PdfViewProps) => {
  const { path, style, accessibilityLabel, testID } = props;
  const [address, setAddress] = useState<string>();
  const newest = useRef(props);
  useLayoutEffect(() => {
    newest.current = props;
  });

  useEffect(() => {
    let isGone = false;
    let url: string | undefined;
    readPdf(path).then(
      bytes => {
        if (isGone) {
          return;
        }
        if (isInBrowser) {
          url = URL.createObjectURL(new Blob([new Uint8Array(bytes)], { type: "application/pdf" }));
          setAddress(url);
        } else {
          newest.current.onLoadComplete?.({ path });
        }
      },
      (error: Error) => {
        if (!isGone) {
          newest.current.onError?.(error);
        }
      }
    );
    return () => {
      isGone = true;
      if (url !== undefined) {
        URL.revokeObjectURL(url);
      }
      setAddress(undefined);
    };
  }, [path]);

  return (
    <View style={[{ flex: 1 }, style]} testID={testID}>
      {address !== undefined && (
        <iframe
          title={accessibilityLabel ?? "PDF"}
          src={`${address}#toolbar=0&navpanes=0&view=FitH`}
          onLoad={() => newest.current.onLoadComplete?.({ path })}
          style={{ border: 0, width: "100%", height: "100%", flex: 1 }}
        />
      )}
    </View>
  );
};
