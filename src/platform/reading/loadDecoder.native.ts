import { File, Paths } from "expo-file-system";
import { readAsset } from "@/platform/assets.native";
import { os } from "@/platform/os";
import { decoderNamed } from "./decoders";

/** The scripts of the pages that Expo builds into the app. */
const pageScript = (filename: string) =>
  new File(os.isAndroid ? "asset:///" : Paths.bundle, "www.bundle/_expo/static/js/web", filename);

export const loadDecoder = async (filename: string): Promise<string> =>
  /^documentWorker-[\da-f]+\.js$/.test(filename)
    ? pageScript(filename).base64()
    : readAsset(decoderNamed(filename));
