/*
 * Shows the classic check box and remote switch in fixed states. The switch takes a pot, and the
 * samples cover an absent value, an error, settled values and updates in both directions. No state
 * is held, so a press doesn't change what is passed in.
 */
import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import * as pot from "@/core/pot";
import { VSpacer } from "@/design/Spacers";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { alert } from "@/platform/alert";
import { CheckBox, RemoteSwitch } from "@/ui/classic/controls";
import { H4 } from "@/ui/classic/Text";

const SampleRow = ({ children }: PropsWithChildren) => <View style={styles.row}>{children}</View>;

/**
 * Only the error sample gets onRetry, which here just shows an alert. The two someUpdating samples
 * swap their arguments, (false, true) and (true, false), to show both directions.
 */
export const DSLegacySelection = () => (
  <DesignSystemScreen>
    <H4 role="heading">{"<CheckBox />"}</H4>
    <SampleRow>
      <CheckBox />
      <CheckBox checked />
    </SampleRow>
    <H4 role="heading">{"<RemoteSwitch />"}</H4>
    <SampleRow>
      <RemoteSwitch value={pot.none} />
      <RemoteSwitch value={pot.noneError(new Error())} onRetry={() => alert.show("Retry!")} />
      <RemoteSwitch value={pot.some(true)} accessibilityLabel="RemoteSwitch" />
      <RemoteSwitch value={pot.someUpdating(false, true)} accessibilityLabel="RemoteSwitch" />
      <RemoteSwitch value={pot.some(false)} accessibilityLabel="RemoteSwitch" />
      <RemoteSwitch value={pot.someUpdating(true, false)} accessibilityLabel="RemoteSwitch" />
      <VSpacer size={48} />
    </SampleRow>
  </DesignSystemScreen>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-evenly",
    alignItems: "center",
    columnGap: 8,
    paddingVertical: 16
  }
});
