import { Fragment } from "react";
import { View } from "react-native";
import { Divider } from "@/design/Divider";
import { VSpacer } from "@/design/Spacers";
import { H3 } from "@/ui/classic/Text";
import { DetailRow } from "./timeline/details";

export interface TableRow {
  label: string;
  value: string;
  testID?: string;
}

interface TableProps {
  title: string;
  rows: ReadonlyArray<TableRow>;
}

export const Table = ({ title, rows }: TableProps) => (
  <View>
    <VSpacer size={24} />
    <H3 role="heading">{title}</H3>
    <VSpacer size={8} />
    {rows.map(({ label, value, testID }, index) => (
      <Fragment key={label}>
        {index > 0 && <Divider />}
        <View testID={testID}>
          <DetailRow label={label} value={value} />
        </View>
      </Fragment>
    ))}
  </View>
);
