import { StyleSheet } from "react-native";

export const FimsHistorySharedStyles = StyleSheet.create({
  /** grows with the citizen's texts */
  fixedHeightListItem: { minHeight: 117, justifyContent: "center" }
});
