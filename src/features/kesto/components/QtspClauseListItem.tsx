import { StyleSheet, View } from "react-native";
import { CheckboxLabel } from "@/design/Selection";
import type { QtspClause } from "@/features/kesto/api/records";
import { kestoQtspFilledDocumentUrlSelector } from "@/features/kesto/store/qtsp";
import { useZelvoSelector } from "@/ui/hooks/store";
import { LinkedText, withoutLinks } from "./LinkedText";

interface QtspClauseListItemProps {
  clause: QtspClause;
  checked: boolean;
  onChange: (checked: boolean) => void;
  onLinkPress: (url: string) => void;
}

/** A clause to be accepted. */
export const QtspClauseListItem = ({
  clause: { text },
  checked,
  onChange,
  onLinkPress
}: QtspClauseListItemProps) => (
  <View style={styles.row}>
    <View style={styles.text}>
      <LinkedText
        text={text}
        replacementUrl={useZelvoSelector(kestoQtspFilledDocumentUrlSelector)}
        onPress={onLinkPress}
        onLabelPress={() => onChange(!checked)}
      />
    </View>
    <CheckboxLabel
      label=""
      accessibilityLabel={withoutLinks(text)}
      checked={checked}
      onValueChange={onChange}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "flex-start", columnGap: 24, paddingVertical: 16 },
  text: { flex: 1 }
});
