import { lazy, Suspense, useImperativeHandle, useState } from "react";
import { View } from "react-native";
import { files } from "@/platform/files";
import { embeddedPdf, NoPdfViewerError, type PdfViewProps } from "@/platform/pdfDocuments";

/** Only when a document shows: the library that draws it is large. */
const PdfPages = lazy(async () => {
  const { documentLibrary } = await import("./reading/documentLibrary");
  return { default: documentLibrary.PdfPages };
});

const loadDecoder = async (filename: string) =>
  (await import("./reading/loadDecoder")).loadDecoder(filename);

/** How the library calls what is wrong with the file itself; our own failures to read it are plain errors. */
const damages = ["InvalidPDFException", "FormatError", "Error"];

const Document = ({
  source,
  isContinuous = false,
  initialPage = 1,
  onLoadComplete,
  onPageChanged,
  onError,
  ref,
  style,
  accessibilityLabel = "PDF",
  testID
}: PdfViewProps) => {
  const [turn, setTurn] = useState({ page: initialPage, id: 0 });
  useImperativeHandle(ref, () => ({
    setPage: page => setTurn(({ id }) => ({ page, id: id + 1 }))
  }));
  return (
    <View style={[{ flex: 1 }, style]} testID={testID}>
      <Suspense>
        <PdfPages
          loadDocument={async () => embeddedPdf(source) ?? files.readBase64(source)}
          loadDecoder={loadDecoder}
          label={accessibilityLabel}
          isContinuous={isContinuous}
          turn={turn}
          onOpened={async pageCount => onLoadComplete?.({ pageCount })}
          onPage={async page => onPageChanged?.(page)}
          onFailure={async (name, message) =>
            onError?.(damages.includes(name) ? new Error(message) : new NoPdfViewerError(message))
          }
          dom={{ style: { flex: 1 } }}
        />
      </Suspense>
    </View>
  );
};

export const PdfView = (props: PdfViewProps) => <Document key={props.source} {...props} />;
