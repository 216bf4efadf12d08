/** The phone's engine has no way of its own, and takes seconds for a large document. */
import { fromByteArray } from "react-native-quick-base64";

export const encodeBase64 = (bytes: Uint8Array): string => fromByteArray(bytes);
