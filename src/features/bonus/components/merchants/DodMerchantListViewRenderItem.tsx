import { memo } from "react";
import { StyleSheet } from "react-native";
import { Badge } from "@/design/Badge";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { ContentWrapper, HStack } from "@/design/Stack";
import { H6 } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import type { ListedMerchant } from "./mixAndSortMerchants";

interface RowProps {
  merchant: ListedMerchant;
  onItemPress: (id: string) => void;
}

/** Drawn once, whatever the list does around it. */
const MerchantRow = memo(({ merchant: { id, name, newDiscounts }, onItemPress }: RowProps) => (
  <ContentWrapper>
    <ListItemNav
      value={
        newDiscounts ? (
          <HStack space={8} style={styles.value}>
            <H6 style={styles.name}>{name}</H6>
            <Badge variant="purple" text={I18n.t("bonus.dod.merchantsList.news")} />
          </HStack>
        ) : (
          name
        )
      }
      accessibilityLabel={name}
      onPress={() => onItemPress(id)}
    />
  </ContentWrapper>
));

/** The rows of a list of shops; to be made once, or every row is drawn again. */
export const DodMerchantListViewRenderItem =
  ({ onItemPress }: Pick<RowProps, "onItemPress">) =>
  ({ item }: { item: ListedMerchant }) => <MerchantRow merchant={item} onItemPress={onItemPress} />;

const styles = StyleSheet.create({
  value: { alignItems: "center" },
  name: { flexShrink: 1 }
});
