import { setStringAsync } from "expo-clipboard";
import type { Clipboard } from "@/platform/types";

export const clipboard: Clipboard = { setText: text => void setStringAsync(text) };
