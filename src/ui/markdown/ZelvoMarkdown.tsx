/** Short texts in markdown, drawn natively. */
import { memo, type ReactNode, useEffect, useMemo, useState } from "react";
import { Image, StyleSheet, Text, useWindowDimensions, View } from "react-native";
import { Banner } from "@/design/Banner";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { Divider } from "@/design/Divider";
import type { ZelvoPictogramBleed } from "@/design/Pictogram";
import { ZelvoPictogramsBleed } from "@/design/pictograms/table";
import { HSpacer, VSpacer } from "@/design/Spacers";
import { Body, H1, H2, H3, H4, H5, H6, LabelLink } from "@/design/Text";
import { ZelvoToast } from "@/design/Toast";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import {
  getNodeNestingLevel,
  getTxtNodeKey,
  parseMarkdown,
  type TxtNode,
  type TxtNodeType
} from "./parse";

export type Renderer = (node: TxtNode) => ReactNode;
export type RenderRule = (node: TxtNode, render: Renderer) => ReactNode;
export type RenderRules = Partial<Record<TxtNodeType, RenderRule>>;

const headings = { 1: H1, 2: H2, 3: H3, 4: H4, 5: H5, 6: H6 };

export const getPictogramName = (name?: string): ZelvoPictogramBleed =>
  name !== undefined && Object.hasOwn(ZelvoPictogramsBleed, name)
    ? (name as ZelvoPictogramBleed)
    : "notification";

const MARKER = /^\s*>\s{0,4}\[!([^\]]*)\]/;
const NAMED_MARKER = /^\s*>\s{0,4}\[!([^\]]*)\]\s*\n {0,4}>/;
const TITLE_LINE = /^\s*>\s{0,4}#{1,6}\s+(.*)$/m;
const TITLE_LINES = /\n*^\s*>\s{0,4}#{1,6}\s+.*$/gm;

const quoteParts = (raw: string) => ({
  pictogramName: getPictogramName(NAMED_MARKER.exec(raw)?.[1]),
  title: TITLE_LINE.exec(raw)?.[1],
  content: raw
    .replace(MARKER, "")
    .replace(TITLE_LINES, "")
    .replace(/^[\s>]*>/gm, "")
    .trim()
});

const MarkdownImage = ({ url = "", alt = "" }: Pick<TxtNode, "url" | "alt">) => {
  const maxWidth = useWindowDimensions().width - 2 * ZelvoVisualCostants.appMarginDefault;
  const [size, setSize] = useState({ width: 0, aspectRatio: 1 });
  useEffect(() => {
    let isCurrent = true;
    Image.getSize(
      url,
      (width, height) => {
        if (isCurrent) {
          setSize({ width: Math.min(width, maxWidth), aspectRatio: width / height });
        }
      },
      () => undefined
    );
    return () => {
      isCurrent = false;
    };
  }, [url, maxWidth]);
  return (
    <Image
      source={{ uri: url }}
      style={size}
      resizeMode="contain"
      accessibilityIgnoresInvertColors
      accessibilityLabel={alt}
    />
  );
};

const List: RenderRule = (node, render) => {
  const level = getNodeNestingLevel(node, "List");
  const bullet = level % 2 === 0 ? "•" : "◦";
  const isTop = level === 0;
  return (
    <View key={getTxtNodeKey(node)}>
      {isTop && <VSpacer size={8} />}
      <View style={ZelvoStyles.row}>
        {isTop && <HSpacer size={12} />}
        <View accessible accessibilityRole="list" style={styles.list}>
          {node.children?.map((child, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place
            <View key={`${child.type}_${index}`} accessible style={ZelvoStyles.row}>
              <Body>{node.ordered ? `${index + 1}.` : bullet}</Body>
              <HSpacer size={8} />
              {render(child)}
            </View>
          ))}
        </View>
      </View>
      {isTop && <VSpacer size={8} />}
    </View>
  );
};

const childrenOf = (node: TxtNode, render: Renderer) => node.children?.map(render);

export const DEFAULT_RULES: Record<TxtNodeType, RenderRule> = {
  Header: (node, render) => {
    const Heading = headings[node.depth ?? 1];
    return <Heading key={getTxtNodeKey(node)}>{childrenOf(node, render)}</Heading>;
  },
  Paragraph: (node, render) => <Body key={getTxtNodeKey(node)}>{childrenOf(node, render)}</Body>,
  Emphasis: (node, render) => (
    <Text key={getTxtNodeKey(node)} style={styles.emphasis}>
      {childrenOf(node, render)}
    </Text>
  ),
  Strong: (node, render) => (
    <Text key={getTxtNodeKey(node)} style={styles.strong}>
      {childrenOf(node, render)}
    </Text>
  ),
  Str: ({ value }) => value,
  Link: (node, render) => (
    <LabelLink
      key={getTxtNodeKey(node)}
      onPress={() =>
        openWebUrl(node.url ?? "", () => ZelvoToast.error(I18n.t("global.jserror.title")))
      }
    >
      {childrenOf(node, render)}
    </LabelLink>
  ),
  Image: node => <MarkdownImage key={getTxtNodeKey(node)} url={node.url} alt={node.alt} />,
  List,
  ListItem: (node, render) => (
    <View key={getTxtNodeKey(node)} accessible={false} style={styles.item}>
      {childrenOf(node, render)}
    </View>
  ),
  Comment: () => null,
  Spacer: ({ key, size }) => <VSpacer key={key} size={size} />,
  BlockQuote: node => (
    <Banner key={getTxtNodeKey(node)} color="neutral" size="big" {...quoteParts(node.raw)} />
  ),
  CodeBlock: node => <Body key={getTxtNodeKey(node)}>{node.raw}</Body>,
  Code: node => (
    <Body key={getTxtNodeKey(node)} weight="Light">
      {node.value?.replace(/\s+/g, "   ")}
    </Body>
  ),
  Break: () => "\n",
  Html: ({ value = "" }) => (/^<br\s*\/>$/.test(value) ? "\n" : null),
  HorizontalRule: node => <Divider key={getTxtNodeKey(node)} />
};

export const ZelvoMarkdown = memo(
  ({ content, rules }: { content: string; rules?: RenderRules }) => {
    const nodes = useMemo(() => parseMarkdown(content), [content]);
    const own = { ...DEFAULT_RULES, ...rules };
    const render: Renderer = node => own[node.type](node, render);
    return <View>{nodes.map(render)}</View>;
  }
);

const styles = StyleSheet.create({
  emphasis: { fontStyle: "italic" },
  strong: { fontWeight: "800" },
  list: { flex: 1 },
  item: { flex: 1, flexShrink: 1 }
});
