import { useRef } from "react";
import { useReadFrom } from "@/design/headers/parts";
import { H2 } from "@/design/Text";
import type { TypographicStyleProps } from "@/design/Typography";
import type { Text } from "@/platform/Text";

/** At the top of a page whose header has no title: a reader begins here. */
export const PageTitle = ({
  as: Heading = H2,
  children,
  ...style
}: TypographicStyleProps & { as?: typeof H2; children: string }) => {
  const heading = useRef<Text>(null);
  useReadFrom(heading, children);
  return (
    <Heading ref={heading} accessible role="heading" {...style}>
      {children}
    </Heading>
  );
};
