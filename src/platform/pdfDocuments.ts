import type { StyleProp, ViewStyle } from "react-native";

/** The document may be sound: it is the phone that draws none. */
export class NoPdfViewerError extends Error {}

/** The mark may stand a little after the start. */
export const isPdf = (bytes: Uint8Array) =>
  String.fromCharCode(...bytes.subarray(0, 1024)).includes("%PDF-");

/** `platform/PdfView` → `PdfView`: a PDF document of the phone's files */
export interface PdfViewProps {
  /** without "file://" */
  path: string;
  onLoadComplete?: (document: { readonly path: string }) => void;
  /** it can't be read, is no PDF, or this phone draws none */
  onError?: (error: Error) => void;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
}
