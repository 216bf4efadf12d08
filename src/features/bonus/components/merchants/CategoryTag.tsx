import { View } from "react-native";
import { Tag } from "@/design/Tag";
import { getCategorySpecs } from "@/features/bonus/api/categories";
import type { ProductCategory } from "@/features/bonus/api/merchants";
import { I18n } from "@/i18n/engine";

export const CategoryTag = ({ category }: { category: ProductCategory }) => {
  const specs = getCategorySpecs(category);
  return (
    specs && (
      <View style={{ marginRight: 4, marginBottom: 4 }}>
        <Tag
          variant="customIcon"
          text={I18n.t(specs.nameKey)}
          customIconProps={{ iconName: specs.icon, iconColor: "grey-300" }}
        />
      </View>
    )
  );
};

export const CategoryTags = ({ categories }: { categories: ReadonlyArray<ProductCategory> }) => (
  <View style={{ flexDirection: "row", flexWrap: "wrap" }}>
    {categories.map(category => (
      <CategoryTag key={category} category={category} />
    ))}
  </View>
);
