/** What the details of all kinds of operations are made of. */
import type { PropsWithChildren, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { VSpacer } from "@/design/Spacers";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { format } from "@/i18n/dates";
import { CopyButtonComponent } from "@/ui/classic/controls";
import { ItemSeparatorComponent } from "@/ui/classic/rows";
import { Body, H4 } from "@/ui/classic/Text";

/**
 * Tests for undefined and not for a falsy value, so zero cents are formatted as an amount and only
 * a missing one gives "-".
 */
export const amountText = (cents: number | undefined): string =>
  cents === undefined ? "-" : formatNumberCentsToAmount(cents, true, "right");

/**
 * Day, short month and year, then the time on a 24-hour clock: half past two in the afternoon ends
 * in "14:30".
 */
export const momentText = (date: Date): string => format(date, "DD MMM YYYY, HH:mm");

/** A value beside what it is. */
export const DetailRow = ({
  label,
  value,
  numberOfLines,
  children
}: {
  label: string;
  /**
   * Given as text, it makes the whole row one accessible element, read together with its label. An
   * empty text still counts as given.
   */
  value?: string;
  /**
   * Left out, it sets no limit, so a long value wraps over as many lines as it needs.
   */
  numberOfLines?: number;
  /**
   * For content other than text. With children alone the row is not grouped for accessibility, so
   * a button among them can still be reached by itself.
   */
  children?: ReactNode;
}) => (
  <View accessible={value !== undefined} style={styles.row}>
    <Body style={styles.label}>{label}</Body>
    {value !== undefined && (
      <Body weight="Semibold" numberOfLines={numberOfLines} style={styles.value}>
        {value}
      </Body>
    )}
    {children}
  </View>
);

/** For an identifier, which is to be copied rather than read. */
export const CopiedRow = ({ label, value = "" }: { label: string; value?: string }) => (
  <DetailRow label={label}>
    <View style={styles.copied}>
      <Body weight="Semibold" numberOfLines={1} ellipsizeMode="tail" style={styles.value}>
        {value}
      </Body>
      <CopyButtonComponent textToCopy={value} />
    </View>
  </DetailRow>
);

/**
 * Sets the rows that follow apart by a line and a heading. The title is marked as a heading, so a
 * screen reader can jump to it.
 */
export const DetailSection = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <>
    <VSpacer size={8} />
    <View style={styles.separator}>
      <ItemSeparatorComponent noPadded />
    </View>
    <VSpacer size={16} />
    <H4 role="heading">{title}</H4>
    <VSpacer size={4} />
    {children}
  </>
);

/**
 * Label and value may both shrink, so neither pushes the other out of the row. The copied group
 * takes the width left by the label; the identifier in it is cut with an ellipsis and leaves room
 * for the button.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 16,
    paddingVertical: 8
  },
  label: { flexShrink: 1 },
  // an IBAN has no blank to break at
  value: { flexShrink: 1, minWidth: 0, textAlign: "right" },
  copied: {
    flexDirection: "row",
    flex: 1,
    alignItems: "center",
    justifyContent: "flex-end",
    columnGap: 8
  },
  // up to the edges of the sheet
  separator: { marginHorizontal: -24 }
});
