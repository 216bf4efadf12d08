/** What the trust service provider writes, with links like `[the conditions](@DOCUMENT_URL)`. */
import { Body, LabelLink } from "@/design/Text";
import { useScreenReader } from "@/ui/accessibility";

const LINK = /!?\[([^\]]*)\]\(([^)\\]+)\)/;

/** Stand for an address that only the app knows. */
const TAGS: ReadonlyArray<string | undefined> = ["@DOCUMENT_URL", "@PRIVACY_URL"];

/** The labels stay. */
export const withoutLinks = (text: string): string => text.replace(new RegExp(LINK, "g"), "$1");

interface LinkedTextProps {
  text: string;
  replacementUrl: string;
  onPress: (url: string) => void;
  /** It is the text of a control, which bears it as its name: only the links are read here. */
  onLabelPress?: () => void;
}

export const LinkedText = ({ text, replacementUrl, onPress, onLabelPress }: LinkedTextProps) => {
  // plain text, label and target by turns
  const parts = text.split(LINK);
  const isLabel = onLabelPress !== undefined;
  // phones' readers stand on the whole text, and would take it for a link that ticks the control without a word
  const hasReader = useScreenReader();
  return (
    <Body
      aria-hidden={isLabel && parts.length === 1}
      onPress={hasReader ? undefined : onLabelPress}
    >
      {parts.map((part, index) => {
        const target = parts[index + 1];
        switch (index % 3) {
          case 0:
            return isLabel ? (
              // biome-ignore lint/suspicious/noArrayIndexKey: two parts may be the same
              <Body key={index} aria-hidden>
                {part}
              </Body>
            ) : (
              part
            );
          case 1:
            return (
              <LabelLink
                // biome-ignore lint/suspicious/noArrayIndexKey: two links may be the same
                key={index}
                onPress={() => onPress(TAGS.includes(target) ? replacementUrl : String(target))}
              >
                {part}
              </LabelLink>
            );
          default:
            return null;
        }
      })}
    </Body>
  );
};
