import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoListItemStyles } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { Skeleton } from "@/design/Skeleton";
import { HStack, VStack } from "@/design/Stack";

const PspSkeleton = ({ showFeatured = false }: { showFeatured?: boolean }) => (
  <View style={[ZelvoListItemStyles.listItem, styles.row]}>
    <View style={styles.texts}>
      <VStack space={8}>
        <Skeleton width="50%" height={18} radius={8} />
        {showFeatured && <Skeleton width="40%" height={12} radius={8} />}
      </VStack>
    </View>
    <HStack space={8} style={styles.end}>
      <Skeleton width={18} height={26} radius={8} />
      <Skeleton width={26} height={26} radius={13} />
    </HStack>
  </View>
);

const rows = [0, 1, 2];

export const WalletPspListSkeleton = () =>
  rows.map(row => (
    <Fragment key={row}>
      {row > 0 && <Divider />}
      <PspSkeleton showFeatured={row === 0} />
    </Fragment>
  ));

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", paddingVertical: 16 },
  texts: { flex: 1 },
  end: { alignItems: "center" }
});
