/** What this phone can do with the citizen's identity card. */
import { cardReader } from "@/platform/cardReader";
import { os } from "@/platform/os";

/** On iPhones it always is. */
export const isNfcEnabled = async (): Promise<boolean> =>
  os.isAndroid ? cardReader.isNFCEnabled() : true;

export const openNFCSettings = async (): Promise<void> => {
  if (os.isAndroid) {
    await cardReader.openNFCSettings();
  }
};
