import { getDocumentAsync } from "expo-document-picker";
import { File } from "expo-file-system";
import { launchImageLibraryAsync } from "expo-image-picker";
import { os } from "@/platform/os";
import type { FilePickers } from "@/platform/types";

const PDF = "application/pdf";

/** Both pickers leave a copy of the file among the app's. */
const removeCopy = (uri: string) => {
  const copy = new File(uri);
  if (copy.exists) {
    copy.delete();
  }
};

/**
 * Who reads the photo may not know the phone's own format, such as HEIC. An iPhone's Base64 is always that of a JPEG;
 * Android converts its copy if anything but the best quality is asked for.
 */
const photoOptions = () => (os.isIos ? { base64: true } : { quality: 0.9 });

export const filePickers: FilePickers = {
  choosePhoto: async () => {
    const { assets } = await launchImageLibraryAsync({ mediaTypes: "images", ...photoOptions() });
    const [photo] = assets ?? [];
    if (!photo) {
      return undefined;
    }
    try {
      return { base64: photo.base64 ?? (await new File(photo.uri).base64()) };
    } finally {
      removeCopy(photo.uri);
    }
  },
  choosePdf: async () => {
    const { assets } = await getDocumentAsync({ type: PDF });
    const [document] = assets ?? [];
    if (!document) {
      return undefined;
    }
    try {
      return document.mimeType === PDF ? { base64: await new File(document.uri).base64() } : {};
    } finally {
      removeCopy(document.uri);
    }
  }
};
