import type { PictureReader } from "@/platform/types";

/** Only now: the libraries are large. */
const load = async () => {
  const [{ documentLibrary }, { loadDecoder }] = await Promise.all([
    import("./reading/documentLibrary"),
    import("./reading/loadDecoder")
  ]);
  return documentLibrary.createReader(loadDecoder);
};

let reader: ReturnType<typeof load> | undefined;

const loaded = () => {
  reader ??= load().catch(error => {
    // the next picture tries again
    reader = undefined;
    throw error;
  });
  return reader;
};

/** For the simulated camera, which sees codes of both kinds at once. */
export const findCodes = async (picture: Blob) => (await loaded()).findCodes(picture);

export const pictureReader: PictureReader = {
  detectCodes: async picture => (await loaded()).detectCodes(picture),
  openPdf: async document => (await loaded()).openPdf(document)
};

/** A browser needs none. */
export const PictureReaderHost = () => null;
