import type { TextStyle } from "react-native";
import { VSpacer } from "@/design/Spacers";
import { Body, H1, H2, H3, H4, H5, H6, LabelLink } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { openLink } from "@/navigation/links/openLink";
import { getNodeNestingLevel, getTxtNodeKey } from "@/ui/markdown/nodes";
import { type RenderRules, ZelvoMarkdown } from "@/ui/markdown/ZelvoMarkdown";

type Depth = 1 | 2 | 3 | 4 | 5 | 6;

interface DorvanMarkdownProps {
  children: string;
  /** on top of the texts' own; links take those of the body */
  styles?: Partial<Record<"body" | `heading${Depth}`, TextStyle>>;
  /** told of each pressed link, whether or not the phone can open it */
  onLinkOpen?: () => void;
}

const headings = { 1: H1, 2: H2, 3: H3, 4: H4, 5: H5, 6: H6 };

const rulesOf = ({ styles, onLinkOpen }: Omit<DorvanMarkdownProps, "children">): RenderRules => ({
  Header: (node, render) => {
    const depth = node.depth ?? 1;
    const Heading = headings[depth];
    return [
      <Heading key={getTxtNodeKey(node)} role="heading" style={styles?.[`heading${depth}`]}>
        {node.children?.map(render)}
      </Heading>,
      <VSpacer key={`${getTxtNodeKey(node)}-space`} size={8} />
    ];
  },
  Paragraph: (node, render) => [
    <Body key={getTxtNodeKey(node)} style={styles?.body}>
      {node.children?.map(render)}
    </Body>,
    getNodeNestingLevel(node) === 0 && <VSpacer key={`${getTxtNodeKey(node)}-space`} size={24} />
  ],
  // each block brings the space that follows it
  Spacer: () => null,
  Link: (node, render) => (
    <LabelLink
      key={getTxtNodeKey(node)}
      style={styles?.body}
      onPress={() => {
        openLink(node.url ?? "", I18n.t("global.jserror.title"));
        onLinkOpen?.();
      }}
    >
      {node.children?.map(render)}
    </LabelLink>
  )
});

/** The wallet's short texts in markdown. */
export const DorvanMarkdown = ({ children, ...look }: DorvanMarkdownProps) => (
  <ZelvoMarkdown content={children} rules={rulesOf(look)} />
);
