/** What may stand at the end of a header or of an information. */
import { View } from "react-native";
import { Badge, type BadgeProps } from "@/design/Badge";
import { ButtonLink, type ButtonLinkProps } from "@/design/Button";
import { ZelvoListItemVisualParams } from "@/design/constants";
import { IconButton, type IconButtonProps } from "@/design/IconButton";

export type EndElement =
  | { readonly type: "buttonLink"; readonly componentProps: ButtonLinkProps }
  | { readonly type: "iconButton"; readonly componentProps: IconButtonProps }
  | { readonly type: "badge"; readonly componentProps: BadgeProps };

const element = (end: EndElement, say: (own: string | undefined) => string | undefined) => {
  switch (end.type) {
    case "buttonLink":
      return (
        <ButtonLink
          {...end.componentProps}
          accessibilityLabel={say(
            end.componentProps.accessibilityLabel ?? end.componentProps.label
          )}
        />
      );
    case "iconButton":
      return (
        <IconButton
          {...end.componentProps}
          accessibilityLabel={say(end.componentProps.accessibilityLabel) ?? ""}
        />
      );
    case "badge":
      return <Badge {...end.componentProps} />;
    default:
      return null;
  }
};

/** `of` is what the button belongs to: readers say it first. */
export const RowEnd = ({ end, of }: { end: EndElement; of?: string }) => (
  <View style={{ marginLeft: ZelvoListItemVisualParams.actionMargin }}>
    {element(end, own => (of ? `${of}; ${own ?? ""}` : own))}
  </View>
);
