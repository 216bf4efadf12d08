import { View } from "react-native";
import { Divider } from "@/design/Divider";
import { Skeleton } from "@/design/Skeleton";
import { VSpacer } from "@/design/Spacers";
import { FimsHistorySharedStyles } from "./rowStyles";

/** Stands for an access that is about to come. */
export const LoadingFimsHistoryListItem = () => (
  <View aria-hidden testID="loadingAccess" style={FimsHistorySharedStyles.fixedHeightListItem}>
    <Skeleton width={84} height={8} radius={8} />
    <VSpacer size={16} />
    <Skeleton width={248} height={16} radius={8} />
    <VSpacer size={8} />
    <Skeleton width={178} height={16} radius={8} />
  </View>
);

export const LoadingFimsHistoryItemsFooter = ({
  showFirstDivider
}: {
  showFirstDivider: boolean;
}) => (
  <>
    {showFirstDivider && <Divider />}
    <LoadingFimsHistoryListItem />
    <LoadingFimsHistoryListItem />
    <LoadingFimsHistoryListItem />
  </>
);
