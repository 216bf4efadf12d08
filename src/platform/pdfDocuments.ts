import type { Ref } from "react";
import type { StyleProp, ViewStyle } from "react-native";

/** The document may be sound: it is the phone that can't draw it. */
export class NoPdfViewerError extends Error {}

const DATA_URI = "data:application/pdf;base64,";

/** What a data URI holds, if it is one. */
export const embeddedPdf = (source: string): string | undefined =>
  source.startsWith(DATA_URI) ? source.slice(DATA_URI.length) : undefined;

export interface PdfViewHandle {
  /** from 1 */
  setPage(page: number): void;
}

/** `platform/PdfView` → `PdfView`: a PDF document, one page a swipe unless it is `isContinuous`; its links lead nowhere */
export interface PdfViewProps {
  /** a place among the phone's files, without "file://", or a data URI */
  source: string;
  /** its pages stand one below the other */
  isContinuous?: boolean;
  /** the first one to show, from 1 */
  initialPage?: number;
  onLoadComplete?: (document: { readonly pageCount: number }) => void;
  /** told of each page that comes to rest, the first one included */
  onPageChanged?: (page: number) => void;
  /** it can't be read, is no PDF, or this phone can't draw it */
  onError?: (error: Error) => void;
  ref?: Ref<PdfViewHandle>;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
}
