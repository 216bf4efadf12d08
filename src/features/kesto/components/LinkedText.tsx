/** What the trust service provider writes, with links like `[the conditions](@DOCUMENT_URL)`. */
import { Body, LabelLink } from "@/design/Text";

const LINK = /!?\[([^\]]*)\]\(([^)\\]+)\)/;

/** Stand for an address that only the app knows. */
const TAGS: ReadonlyArray<string | undefined> = ["@DOCUMENT_URL", "@PRIVACY_URL"];

/** The labels stay. */
export const withoutLinks = (text: string): string => text.replace(new RegExp(LINK, "g"), "$1");

interface LinkedTextProps {
  text: string;
  replacementUrl: string;
  onPress: (url: string) => void;
}

export const LinkedText = ({ text, replacementUrl, onPress }: LinkedTextProps) => {
  // plain text, label and target by turns
  const parts = text.split(LINK);
  return (
    <Body>
      {parts.map((part, index) => {
        const target = parts[index + 1];
        switch (index % 3) {
          case 0:
            return part;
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
