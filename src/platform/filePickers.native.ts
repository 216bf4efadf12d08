import { getDocumentAsync } from "expo-document-picker";
import { File } from "expo-file-system";
import { launchImageLibraryAsync } from "expo-image-picker";
import type { FilePickers } from "@/platform/types";

const PDF = "application/pdf";

/** Both pickers leave a copy of the file among the app's. */
const removeCopy = (uri: string) => {
  const copy = new File(uri);
  if (copy.exists) {
    copy.delete();
  }
};

export const filePickers: FilePickers = {
  choosePhoto: async () => {
    const { assets } = await launchImageLibraryAsync({ mediaTypes: "images", base64: true });
    const [photo] = assets ?? [];
    if (!photo) {
      return undefined;
    }
    removeCopy(photo.uri);
    return { base64: photo.base64 ?? undefined };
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
