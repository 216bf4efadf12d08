import { memo } from "react";
import { View } from "react-native";
import { ZelvoStyles } from "@/design/constants";
import { HSpacer, VSpacer } from "@/design/Spacers";
import { Body } from "@/design/Text";
import type { TypographicStyleProps } from "@/design/Typography";
import { type ComposedBody, ComposedBodyFromArray } from "./ComposedBody";

interface BulletListItem {
  id: string;
  value: string | ComposedBody;
  textProps?: Omit<TypographicStyleProps, "children">;
  /** one level deep */
  list?: ReadonlyArray<BulletListItem>;
}

interface BulletListProps {
  title: string;
  titleProps?: Omit<TypographicStyleProps, "children">;
  list: ReadonlyArray<BulletListItem>;
  spacing?: number;
}

const Item = ({ value, textProps, list, spacing }: BulletListItem & { spacing: number }) => (
  <View role="listitem" style={ZelvoStyles.row}>
    <HSpacer size={spacing} />
    <Body>•</Body>
    <HSpacer size={spacing} />
    <View style={{ flex: 1 }}>
      <Body {...textProps}>
        {typeof value === "string" ? (
          value
        ) : (
          <ComposedBodyFromArray body={value} textAlign="left" />
        )}
      </Body>
      {list && (
        <View role="list">
          {list.map(({ list: _, ...item }) => (
            <Item key={item.id} {...item} spacing={spacing} />
          ))}
        </View>
      )}
    </View>
  </View>
);

export const BulletList = memo(({ title, titleProps, list, spacing = 8 }: BulletListProps) => (
  <>
    <Body {...titleProps}>{title}</Body>
    <VSpacer size={spacing} />
    <View accessible accessibilityRole="list">
      {list.map(item => (
        <Item key={item.id} {...item} spacing={spacing} />
      ))}
    </View>
  </>
));
