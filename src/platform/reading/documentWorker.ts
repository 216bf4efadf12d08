/** The half of the library that reads a document, as a script of its own: it answers the page that started it. */
import "pdfjs-dist/legacy/build/pdf.worker.mjs";
