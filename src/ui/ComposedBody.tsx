import type { ReactNode } from "react";
import type { TextStyle } from "react-native";
import { Body } from "@/design/Text";
import type { TypographicStyleProps } from "@/design/Typography";

/** A part of a paragraph, with a look of its own. */
interface BodyPart extends Omit<TypographicStyleProps, "children"> {
  text: ReactNode;
  key?: string;
}
export type ComposedBody = ReadonlyArray<BodyPart>;

export const ComposedBodyFromArray = ({
  body,
  textAlign = "center"
}: {
  body: ComposedBody;
  textAlign?: TextStyle["textAlign"];
}) => (
  <Body style={{ textAlign }}>
    {body.map(({ text, key, ...part }, index) => (
      <Body key={key ?? index} {...part}>
        {text}
      </Body>
    ))}
  </Body>
);

/** An explanation: plain, or composed. */
export const Explanation = ({
  children,
  textAlign,
  ...text
}: {
  children: string | ComposedBody;
  textAlign?: TextStyle["textAlign"];
} & Omit<TypographicStyleProps, "children">) =>
  typeof children === "string" ? (
    <Body {...text} style={{ textAlign }}>
      {children}
    </Body>
  ) : (
    <ComposedBodyFromArray body={children} textAlign={textAlign} />
  );
