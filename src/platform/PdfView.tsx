import { lazy, Suspense, useImperativeHandle, useRef, useState } from "react";
import { View } from "react-native";
import { files } from "@/platform/files";
import { embeddedPdf, NoPdfViewerError, type PdfViewProps } from "@/platform/pdfDocuments";
import type { PiecewiseFile } from "@/platform/types";
import { useWholePages } from "@/platform/wholePages";

/** Only when a document shows, or is about to: the library that draws it is large. */
const loadLibrary = () => import("./reading/documentLibrary");
const PdfPages = lazy(async () => ({ default: (await loadLibrary()).documentLibrary.PdfPages }));

/** Loads the library before the citizen opens a document. If that fails, it is loaded when the document opens. */
export const preparePdfView = () => {
  loadLibrary().catch(() => undefined);
};

const loadDecoder = async (filename: string) =>
  (await import("./reading/loadDecoder")).loadDecoder(filename);

const openSource = async (source: string): Promise<PiecewiseFile> => {
  const base64 = embeddedPdf(source);
  if (base64 === undefined) {
    return files.openPieces(source);
  }
  const padding = base64.endsWith("==") ? 2 : Number(base64.endsWith("="));
  return {
    size: (base64.length / 4) * 3 - padding,
    // it is asked for in whole groups
    read: async (begin, end) => base64.slice((begin / 3) * 4, Math.ceil(end / 3) * 4)
  };
};

/** The library's names for a file that is damaged, and "Error" for one that the app itself couldn't read. */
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
  useWholePages();
  const file = useRef<PiecewiseFile>(null);
  const shownPage = useRef(initialPage);
  const [turn, setTurn] = useState({ page: initialPage, id: 0 });
  useImperativeHandle(ref, () => ({
    setPage: page => setTurn(({ id }) => ({ page, id: id + 1 }))
  }));
  return (
    <View style={[{ flex: 1 }, style]} testID={testID}>
      <Suspense>
        <PdfPages
          openFile={async () => {
            if (file.current) {
              // the phone had ended the web view to have its memory
              setTurn(({ id }) => ({ page: shownPage.current, id: id + 1 }));
            }
            file.current = await openSource(source);
            return file.current.size;
          }}
          readFile={async (begin, end) => file.current?.read(begin, end) ?? ""}
          loadDecoder={loadDecoder}
          label={accessibilityLabel}
          isContinuous={isContinuous}
          turn={turn}
          onOpened={async pageCount => onLoadComplete?.({ pageCount })}
          onPage={async page => {
            shownPage.current = page;
            onPageChanged?.(page);
          }}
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
