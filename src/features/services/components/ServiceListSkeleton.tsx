import { Fragment } from "react";
import { View } from "react-native";
import { ZelvoListItemStyles } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { Skeleton } from "@/design/Skeleton";

/** Stands in the place of services that are loading. */
export const ServiceListSkeleton = ({ size = 3 }: { size?: number }) => (
  <View aria-hidden>
    {[...Array(size).keys()].map(row => (
      <Fragment key={row}>
        {row > 0 && <Divider />}
        <View style={ZelvoListItemStyles.listItem}>
          <Skeleton width="60%" height={16} radius={8} />
        </View>
      </Fragment>
    ))}
  </View>
);
