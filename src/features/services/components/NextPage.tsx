import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { VSpacer } from "@/design/Spacers";

/**
 * Below the last row: the placeholders of a page that is loading. If it fails they go, but not their height: a
 * list reports its end anew when its height changes, and would ask again without end.
 */
export const NextPage = ({
  isLoading,
  hasFailed,
  children
}: PropsWithChildren<{ isLoading: boolean; hasFailed: boolean }>) => (
  <>
    {(isLoading || hasFailed) && <View style={hasFailed && styles.unseen}>{children}</View>}
    <VSpacer size={16} />
  </>
);

const styles = StyleSheet.create({ unseen: { opacity: 0 } });
