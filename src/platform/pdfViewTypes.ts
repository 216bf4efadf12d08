import type { StyleProp, ViewStyle } from "react-native";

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
