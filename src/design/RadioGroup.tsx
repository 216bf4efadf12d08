import { Fragment } from "react";
import { Divider } from "./Divider";
import { ListItemRadio, type ListItemRadioProps } from "./listItems/ListItemRadio";
import {
  ListItemRadioWithAmount,
  type ListItemRadioWithAmountProps
} from "./listItems/ListItemRadioWithAmount";

type Held = "selected" | "onValueChange" | "accessibilityLabel" | "accessibilityHint" | "testID";

export interface RadioItem<T extends string | number> extends Omit<ListItemRadioProps, Held> {
  id: T;
}
export interface RadioItemWithAmount<T extends string | number>
  extends Omit<ListItemRadioWithAmountProps, Held> {
  id: T;
}

type RadioGroupProps<T extends string | number> = {
  selectedItem?: T;
  onPress: (id: T) => void;
} & (
  | { type: "radioListItem"; items: ReadonlyArray<RadioItem<T>> }
  | { type: "radioListItemWithAmount"; items: ReadonlyArray<RadioItemWithAmount<T>> }
);

/** One choice among several. The caller holds it: a press only tells which row it was. */
export const RadioGroup = <T extends string | number>(group: RadioGroupProps<T>) => {
  const { selectedItem, onPress } = group;
  const held = (id: T) => ({ selected: selectedItem === id, onValueChange: () => onPress(id) });
  const rows =
    group.type === "radioListItem"
      ? group.items.map(({ id, ...item }) => ({
          id,
          row: <ListItemRadio {...item} {...held(id)} testID={`RadioItemTestID_${id}`} />
        }))
      : group.items.map(({ id, ...item }) => ({
          id,
          row: <ListItemRadioWithAmount {...item} {...held(id)} />
        }));
  return rows.map(({ id, row }, index) => (
    <Fragment key={`radio_item_${id}`}>
      {index > 0 && <Divider />}
      {row}
    </Fragment>
  ));
};
