import { Fragment } from "react";
import { View } from "react-native";
import { ZelvoVisualCostants } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { ListItemNav } from "@/design/listItems/ListItemNav";

export interface NavigationRow {
  readonly title: string;
  readonly description: string;
  readonly onPress: () => void;
  readonly accessibilityLabel: string;
}

/** A menu of the section. */
export const NavigationRows = ({ rows }: { rows: ReadonlyArray<NavigationRow> }) => (
  <View style={{ paddingHorizontal: ZelvoVisualCostants.appMarginDefault }}>
    {rows.map(({ title, ...row }, index) => (
      <Fragment key={title}>
        {index > 0 && <Divider />}
        <ListItemNav value={title} {...row} />
      </Fragment>
    ))}
  </View>
);
