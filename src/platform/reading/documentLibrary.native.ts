import PdfPages from "./PhonePdfPages";

/** Pictures are read in a web view of its own. */
export const documentLibrary = { PdfPages };
