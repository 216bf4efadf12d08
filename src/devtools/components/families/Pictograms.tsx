import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { Pictogram, PictogramBleed } from "@/design/Pictogram";
import {
  type ZelvoPictogram,
  type ZelvoPictogramBleed,
  ZelvoPictograms,
  ZelvoPictogramsBleed
} from "@/design/pictograms/table";
import { Caption } from "@/design/Text";
import { Samples } from "@/devtools/components/Samples";

const regular = Object.keys(ZelvoPictograms) as ReadonlyArray<ZelvoPictogram>;
const bleed = Object.keys(ZelvoPictogramsBleed) as ReadonlyArray<ZelvoPictogramBleed>;

export const Pictograms = () => {
  const color = useZelvoTheme()["textBody-tertiary"];
  return (
    <>
      <Samples title="Pictogram" isRow>
        {regular.map(name => (
          <View key={name} style={styles.pictogram}>
            <Pictogram name={name} size={80} />
            <Caption numberOfLines={1} color={color}>
              {name}
            </Caption>
          </View>
        ))}
      </Samples>
      <Samples title="PictogramBleed" isRow>
        {bleed.map(name => (
          <View key={name} style={styles.pictogram}>
            <PictogramBleed name={name} />
            <Caption numberOfLines={1} color={color}>
              {name}
            </Caption>
          </View>
        ))}
      </Samples>
      <Samples isRow>
        <View style={[styles.surface, { backgroundColor: ZelvoColors.white }]}>
          <Pictogram name="feedback" pictogramStyle="dark-content" />
        </View>
        <View style={[styles.surface, { backgroundColor: ZelvoColors.black }]}>
          <Pictogram name="feedback" pictogramStyle="light-content" />
        </View>
      </Samples>
    </>
  );
};

const styles = StyleSheet.create({
  pictogram: { width: 98, alignItems: "center", rowGap: 4 },
  surface: { borderRadius: 8 }
});
