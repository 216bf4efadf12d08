import type { ReactElement } from "react";
import { FlatList, StyleSheet } from "react-native";
import type { SpidIdp } from "@/api/content/idps";
import { ZelvoVisualCostants } from "@/design/constants";
import { ModuleIDP } from "@/design/modules/ModuleIDP";
import { VSpacer } from "@/design/Spacers";

/** No provider is always the first. */
export const randomOrderIdps = <Idp,>(idps: ReadonlyArray<Idp>): ReadonlyArray<Idp> =>
  idps
    .map(idp => ({ idp, place: Math.random() }))
    .sort((a, b) => a.place - b.place)
    .map(({ idp }) => idp);

const Separator = () => <VSpacer size={8} />;

export const IdpsGrid = ({
  idps,
  onIdpSelected,
  headerComponent,
  footerComponent
}: {
  idps: ReadonlyArray<SpidIdp>;
  onIdpSelected: (idp: SpidIdp) => void;
  headerComponent?: ReactElement;
  footerComponent?: ReactElement;
}) => (
  <FlatList
    data={idps}
    keyExtractor={({ id }) => id}
    contentContainerStyle={styles.list}
    ItemSeparatorComponent={Separator}
    ListHeaderComponent={headerComponent}
    ListFooterComponent={footerComponent}
    renderItem={({ item }) => (
      <ModuleIDP
        name={item.name}
        logo={item.logo}
        testID={`idp-${item.id}`}
        onPress={() => onIdpSelected(item)}
      />
    )}
  />
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault }
});
