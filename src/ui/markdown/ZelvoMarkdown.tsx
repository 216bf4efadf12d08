/** Short texts in markdown or HTML, drawn natively. */
import { Fragment, lazy, memo, type ReactNode, Suspense, useState } from "react";
import { Image, StyleSheet, useWindowDimensions, View } from "react-native";
import { Banner } from "@/design/Banner";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { makeFontStyleObject } from "@/design/fonts";
import type { ZelvoPictogramBleed } from "@/design/Pictogram";
import { ZelvoPictogramsBleed } from "@/design/pictograms/table";
import { HSpacer, VSpacer } from "@/design/Spacers";
import { Body, H1, H2, H3, H4, H5, H6, LabelLink } from "@/design/Text";
import { ZelvoToast } from "@/design/toasts";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import { os } from "@/platform/os";
import { Text } from "@/platform/Text";
import { useImageSize } from "@/ui/hooks/useImageResize";
import { loadedMarkup, loadMarkup } from "./loadMarkup";
import {
  getNodeNestingLevel,
  getSoleNode,
  getTxtNodeKey,
  type TxtNode,
  type TxtNodeType
} from "./nodes";

export type Renderer = (node: TxtNode) => ReactNode;
/**
 * `render` is passed in so that children go through the same merged rules as their parent,
 * including those a screen has replaced.
 */
export type RenderRule = (node: TxtNode, render: Renderer) => ReactNode;
export type RenderRules = Partial<Record<TxtNodeType, RenderRule>>;

const headings = { 1: H1, 2: H2, 3: H3, 4: H4, 5: H5, 6: H6 };

/**
 * `hasOwn` keeps inherited names such as "constructor" from passing as pictograms, which `in`
 * would allow.
 */
const isPictogram = (name: string): name is ZelvoPictogramBleed =>
  Object.hasOwn(ZelvoPictogramsBleed, name);

/**
 * A quote without a marker arrives here as undefined and gets the same fallback as an unknown
 * name.
 */
export const getPictogramName = (name = ""): ZelvoPictogramBleed =>
  isPictogram(name) ? name : "notification";

/** "> [!name]" at the beginning names the pictogram, if the quote goes on below. */
const MARKER = /^\s*>\s{0,4}\[!([^\]]*)\](\s*\n {0,4}>)?/;
/**
 * `[^\S\n]` is white space except a line break, which keeps the match on one line: "> ## Title"
 * captures "Title".
 */
const TITLE = /^[^\S\n]*>[^\S\n]{0,4}#{1,6}[^\S\n]+(.*)$/m;
/**
 * Takes the line breaks before a title along, so that its removal leaves no empty line. It is
 * separate from `TITLE` because a global expression remembers its place between calls of `exec`.
 */
const TITLES = new RegExp(`\\n*${TITLE.source}`, "gm");

/**
 * The marker must go first, then titles, then the ">" signs, since the title pattern needs the ">"
 * to find its line. "> [!security]\n> ## Title\n> one" gives the name "security", the title
 * "Title" and the content "one". A marker with no quoted line after it is removed too, but names
 * no pictogram.
 */
const quoteParts = (raw: string) => {
  const [, name, goesOn] = MARKER.exec(raw) ?? [];
  return {
    pictogramName: getPictogramName(goesOn && name),
    title: TITLE.exec(raw)?.[1],
    content: raw
      .replace(MARKER, "$2")
      .replace(TITLES, "")
      .replace(/^[^\S\n]*>+ ?/gm, "")
      .trim()
  };
};

const MarkdownImage = ({ url = "", alt = "", share }: Pick<TxtNode, "url" | "alt" | "share">) => {
  const maxWidth = useWindowDimensions().width - 2 * ZelvoVisualCostants.appMarginDefault;
  // Until the size is known the width is 0 and the ratio falls back to 1, so the picture takes no
  // room. Afterwards a share of 0.5 takes half of `maxWidth`, while a picture without a share
  // keeps its own width up to that limit.
  const [width, height] = useImageSize(url) ?? [0, 1];
  return (
    <Image
      source={{ uri: url }}
      style={{
        width: share && width ? share * maxWidth : Math.min(width, maxWidth),
        aspectRatio: width / height || 1
      }}
      resizeMode="contain"
      accessibilityIgnoresInvertColors
      accessible={alt !== ""}
      accessibilityLabel={alt}
    />
  );
};

export interface ListMarkerProps {
  /**
   * Undefined for a numbered list, which leaves the default in force, and false for a bulleted
   * one.
   */
  accessible: boolean | undefined;
  children: string;
}

const ListMarker = (props: ListMarkerProps) => (
  <>
    <Body {...props} />
    <HSpacer size={8} />
  </>
);

/** `Marker`: what stands before each item, and the space between them */
export const drawList = (node: TxtNode, render: Renderer, Marker = ListMarker) => {
  // The number of lists around this one: 0 at the top, so even depths get "•" and odd ones "◦".
  const level = getNodeNestingLevel(node, "List");
  const bullet = level % 2 === 0 ? "•" : "◦";
  // Just the outermost list adds space around itself, or each nested one would add its own again.
  const isTop = level === 0;
  // an iPhone's reader wouldn't reach the links in it
  const isOneElement = os.isAndroid;
  return (
    <View key={getTxtNodeKey(node)}>
      {isTop && <VSpacer size={8} />}
      <View style={ZelvoStyles.row}>
        {isTop && <HSpacer size={12} />}
        <View accessible={isOneElement} accessibilityRole="list" style={styles.list}>
          {node.children?.map((child, index) => (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place
              key={`${child.type}_${index}`}
              accessible={isOneElement}
              role="listitem"
              style={ZelvoStyles.row}
            >
              {/* bullets tell readers nothing */}
              <Marker accessible={node.ordered && undefined}>
                {node.ordered ? `${index + 1}.` : bullet}
              </Marker>
              {render(child)}
            </View>
          ))}
        </View>
      </View>
      {isTop && <VSpacer size={8} />}
    </View>
  );
};

/**
 * A node without children gives undefined, which React draws as nothing. The results form an
 * array, so each rule must put a key on the element it returns.
 */
const childrenOf = (node: TxtNode, render: Renderer) => node.children?.map(render);

/**
 * Serves list items and table cells alike: the flex fills the width left beside a marker, or
 * shares a row evenly between its cells.
 */
const Item: RenderRule = (node, render) => (
  <View key={getTxtNodeKey(node)} accessible={false} style={styles.item}>
    {childrenOf(node, render)}
  </View>
);

/** It may stand between blocks, where a bare text can't. */
const lineBreak = (node: TxtNode) => <Text key={getTxtNodeKey(node)}>{"\n"}</Text>;

/**
 * The `Record` type demands a rule for every node type, so a new type fails to compile until it
 * has one here.
 */
export const DEFAULT_RULES: Record<TxtNodeType, RenderRule> = {
  Header: (node, render) => {
    const Heading = headings[node.depth ?? 1];
    return <Heading key={getTxtNodeKey(node)}>{childrenOf(node, render)}</Heading>;
  },
  Paragraph: (node, render) => {
    // A node that `getSoleNode` finds is drawn in place of the paragraph, without a `Body` around
    // it.
    const sole = getSoleNode(node);
    return sole ? render(sole) : <Body key={getTxtNodeKey(node)}>{childrenOf(node, render)}</Body>;
  },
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
  // React Native draws a bare string only inside a text, so this relies on a parent such as
  // `Paragraph` or `Strong`.
  Str: ({ value }) => value,
  // The toast is handed over as the callback for failure, so that a press that opens nothing still
  // gets an answer.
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
  Image: node => (
    <MarkdownImage key={getTxtNodeKey(node)} url={node.url} alt={node.alt} share={node.share} />
  ),
  List: drawList,
  ListItem: Item,
  Comment: () => null,
  Spacer: ({ key, size }) => <VSpacer key={key} size={size} />,
  // Works from the raw source and not from the children, so rules for nested nodes don't apply
  // inside a quote and emphasis keeps its asterisks.
  BlockQuote: node => (
    <Banner key={getTxtNodeKey(node)} color="neutral" size="big" {...quoteParts(node.raw)} />
  ),
  CodeBlock: node => <Body key={getTxtNodeKey(node)}>{node.raw}</Body>,
  // Each run of white space, line breaks included, becomes three spaces.
  Code: node => (
    <Body key={getTxtNodeKey(node)} weight="Light">
      {node.value?.replace(/\s+/g, "   ")}
    </Body>
  ),
  Break: lineBreak,
  // `<br/>` and `<br />` match; any other tag is left out, while text between tags comes as nodes
  // of its own.
  Html: node => (/^<br\s*\/>$/.test(node.value ?? "") ? lineBreak(node) : null),
  HorizontalRule: node => <Divider key={getTxtNodeKey(node)} />,
  // Dividers stand between rows, so the first row has none above it. The key belongs on the
  // `Fragment`, as that is the element in the array.
  Table: (node, render) => (
    <View key={getTxtNodeKey(node)}>
      {node.children?.map((row, index) => (
        <Fragment key={getTxtNodeKey(row)}>
          {index > 0 && <Divider />}
          {render(row)}
        </Fragment>
      ))}
    </View>
  ),
  TableRow: (node, render) => (
    <View key={getTxtNodeKey(node)} style={styles.row}>
      {childrenOf(node, render)}
    </View>
  ),
  TableCell: Item
};

type Parse = (content: string) => ReadonlyArray<TxtNode>;

interface NodesProps {
  content: string;
  render: Renderer;
}

/** A parser loads when the first text is shown; later ones are there at once. */
const nodesBy = (name: "parseMarkdown" | "parseHtml") => {
  // Makes a component out of a parser. It uses no hooks, which is why it can also be called as a
  // plain function below.
  const nodesOf =
    (parse: Parse) =>
    ({ content, render }: NodesProps) =>
      parse(content).map(render);
  // Made once for each parser while the module loads. Made during a render, it would be a new
  // component each time and would suspend again.
  const FirstNodes = lazy(async () => ({ default: nodesOf((await loadMarkup())[name]) }));
  return (props: NodesProps) => {
    // The choice is kept from the first render. If it changed once the parser had loaded, React
    // would replace `FirstNodes` and mount everything below it anew.
    const [parse] = useState(() => loadedMarkup()?.[name]);
    return parse ? nodesOf(parse)(props) : <FirstNodes {...props} />;
  };
};
const MarkdownNodes = nodesBy("parseMarkdown");
const HtmlNodes = nodesBy("parseHtml");

interface NativeTextProps {
  content: string;
  rules?: RenderRules;
}

/**
 * `memo` compares props by identity, so a `rules` object written inline in a screen makes the text
 * parse and draw again with each of its renders. A constant object avoids that.
 */
const drawnBy = (Nodes: typeof MarkdownNodes) =>
  memo(({ content, rules }: NativeTextProps) => {
    // The screen's rules are spread last and so win over the defaults of the same type.
    const allRules = { ...DEFAULT_RULES, ...rules };
    // Hands itself on to the rule, which is how the merged rules reach nodes at any depth.
    const render: Renderer = node => allRules[node.type](node, render);
    return (
      <View>
        <Suspense fallback={null}>
          <Nodes content={content} render={render} />
        </Suspense>
      </View>
    );
  });

export const ZelvoMarkdown = drawnBy(MarkdownNodes);
/** The same for a text in HTML. */
export const ZelvoRenderHtml = drawnBy(HtmlNodes);

/**
 * May stand below the rules that use it, because they read it only when called, after the module
 * has run.
 */
const styles = StyleSheet.create({
  emphasis: { fontStyle: "italic" },
  // a weight alone would smear the regular cut
  strong: makeFontStyleObject("Bold"),
  list: { flex: 1 },
  item: { flex: 1, flexShrink: 1 },
  row: { flexDirection: "row", columnGap: 8, paddingVertical: 8 }
});
