import PdfPages from "./PdfPages";

/** Pictures are read in a web view of its own. */
export const documentLibrary = { PdfPages };
