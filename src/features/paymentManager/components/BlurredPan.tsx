import { Monospace, type TextProps } from "@/ui/classic/Text";

/** The last digits of a card's number. */
export const BlurredPan = (props: TextProps) => <Monospace color="bluegreyDark" {...props} />;
