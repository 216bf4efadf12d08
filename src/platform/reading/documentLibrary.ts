/**
 * All that draws documents in a browser, as one script: what two of them share would be loaded with the app's
 * first one, and the library is large.
 */
import PdfPages from "./PdfPages";
import { createReader } from "./reader";

export const documentLibrary = { PdfPages, createReader };
