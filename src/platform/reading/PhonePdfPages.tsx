"use dom";
// for web views that start no worker
import "pdfjs-dist/legacy/build/pdf.worker.mjs";
import PdfPages, { type PdfPagesProps } from "./PdfPages";

/** The page of a phone's web view. */
export default function PhonePdfPages(props: PdfPagesProps) {
  return <PdfPages {...props} />;
}
