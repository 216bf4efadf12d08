import { useWindowDimensions } from "react-native";

/** How large the phone's owner wants texts, also once that changes. */
export const useFontScale = (): number => useWindowDimensions().fontScale;
