import { Fragment } from "react";
import { View } from "react-native";
import { ZelvoListItemVisualParams } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { Skeleton } from "@/design/Skeleton";
import { ContentWrapper } from "@/design/Stack";

const ROWS = [1, 2, 3, 4, 5, 6];

export const DodMerchantListSkeleton = () => (
  <ContentWrapper>
    {ROWS.map(row => (
      <Fragment key={row}>
        <View style={{ paddingVertical: ZelvoListItemVisualParams.paddingVertical }}>
          <Skeleton width="100%" height={24} radius={8} />
        </View>
        <Divider />
      </Fragment>
    ))}
  </ContentWrapper>
);
