/** By a native library: a script on a phone takes seconds for a large document. */
import { fromByteArray } from "react-native-quick-base64";

export const encodeBase64 = (bytes: Uint8Array): string => fromByteArray(bytes);
