/*
 * Draws placeholder rows, each a small rounded shape beside a bar, with dividers between them. A
 * `size` of 3 gives the keys 0, 1 and 2 and so two dividers, as row 0 has none above it; 0 gives
 * an empty view.
 */
import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import {
  ZelvoListItemStyles,
  ZelvoListItemVisualParams,
  ZelvoVisualCostants
} from "@/design/constants";
import { Divider } from "@/design/Divider";
import { Skeleton } from "@/design/Skeleton";

const side = ZelvoVisualCostants.avatarSizeSmall;

/**
 * The list carries `aria-hidden`, not the row, so a row used alone has to be hidden by its parent.
 */
export const InstitutionListItemSkeleton = () => (
  <View style={[ZelvoListItemStyles.listItem, styles.row]}>
    <Skeleton width={side} height={side} radius={ZelvoVisualCostants.avatarRadiusSizeSmall} />
    <Skeleton width="60%" height={16} radius={8} />
  </View>
);

/** Stands in the place of institutions that are loading. */
export const InstitutionListSkeleton = ({ size = 3 }: { size?: number }) => (
  <View aria-hidden>
    {[...Array(size).keys()].map(row => (
      <Fragment key={row}>
        {row > 0 && <Divider />}
        <InstitutionListItemSkeleton />
      </Fragment>
    ))}
  </View>
);

/**
 * The same margin that `ListItemSearchInstitution` leaves after its avatar.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    columnGap: ZelvoListItemVisualParams.iconMargin
  }
});
