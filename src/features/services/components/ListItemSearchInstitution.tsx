/*
 * Lays out a pressable row with an avatar, a name, an optional caption and a chevron. Props other
 * than the row's own go to the pressable base as accessibility settings. The colour hook is called
 * within the markup, which is sound only because that line runs on every render.
 */
import { type ComponentProps, memo, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { AvatarSearch } from "@/design/Avatar";
import { ZelvoListItemVisualParams } from "@/design/constants";
import { useInteractiveColor } from "@/design/contexts";
import {
  type OnPress,
  PressableListItemBase,
  type RowAccessibility,
  RowCaption,
  RowChevron,
  RowValue
} from "@/design/listItems/parts";

interface ListItemSearchInstitutionProps extends RowAccessibility {
  value: ReactNode;
  description?: ReactNode;
  /**
   * `memo` compares by reference, so a function made anew by the parent draws the row again.
   */
  onPress: OnPress;
  /**
   * An object written inline in the parent has the same effect; it has to be kept between renders
   * for `memo` to spare the row.
   */
  avatarProps: ComponentProps<typeof AvatarSearch>;
  numberOfLines?: number;
}

/** A public body that was found. */
export const ListItemSearchInstitution = memo(
  ({
    value,
    description,
    onPress,
    avatarProps,
    numberOfLines,
    ...accessibility
  }: ListItemSearchInstitutionProps) => (
    <PressableListItemBase {...accessibility} onPress={onPress}>
      <View style={styles.avatar}>
        <AvatarSearch {...avatarProps} />
      </View>
      <View style={styles.texts}>
        <RowValue numberOfLines={numberOfLines}>{value}</RowValue>
        {description && <RowCaption>{description}</RowCaption>}
      </View>
      <RowChevron color={useInteractiveColor()} />
    </PressableListItemBase>
  )
);

/**
 * The texts take the width between avatar and chevron, so a long name is wrapped or cut instead of
 * pushing the chevron out.
 */
const styles = StyleSheet.create({
  avatar: { marginRight: ZelvoListItemVisualParams.iconMargin },
  texts: { flex: 1 }
});
