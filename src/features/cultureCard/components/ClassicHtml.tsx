import { StyleSheet } from "react-native";
import { ZelvoToast } from "@/design/toasts";
import { I18n } from "@/i18n/engine";
import { handleItemOnPress, openWebUrl } from "@/navigation/links/openLink";
import {
  BaseTypography,
  Body,
  bodyDefaultColor,
  bodyFontSize,
  H1,
  H2,
  H3,
  H4,
  H5,
  Link,
  type TextProps
} from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";
import { getNodeNestingLevel, getSoleNode, getTxtNodeKey } from "@/ui/markdown/nodes";
import {
  drawList,
  type ListMarkerProps,
  type RenderRules,
  ZelvoRenderHtml
} from "@/ui/markdown/ZelvoMarkdown";

const headings = { 1: H1, 2: H2, 3: H3, 4: H4, 5: H5, 6: H5 };

const openHtmlLink = (url: string) => {
  const tellFailure = () => ZelvoToast.error(I18n.t("global.jserror.title"));
  if (/^(?:mailto|tel):/i.test(url)) {
    handleItemOnPress(url, "LINK", undefined, tellFailure)();
  } else {
    openWebUrl(url, tellFailure);
  }
};

/** The lines of a list stand closer. */
const ListText = (props: TextProps) => (
  <BaseTypography
    {...props}
    color={useGroundColors()(bodyDefaultColor)}
    fontStyle={{ fontSize: bodyFontSize, lineHeight: 20 }}
  />
);

const ListMarker = (props: ListMarkerProps) => <ListText {...props} style={styles.marker} />;

/** The letters of the older screens. */
const rules: RenderRules = {
  Header: (node, render) => {
    const Heading = headings[node.depth ?? 1];
    return (
      <Heading key={getTxtNodeKey(node)} role="heading">
        {node.children?.map(render)}
      </Heading>
    );
  },
  Paragraph: (node, render) => {
    const Paragraph = getNodeNestingLevel(node, "List") > 0 ? ListText : Body;
    const sole = getSoleNode(node);
    return sole ? (
      render(sole)
    ) : (
      <Paragraph key={getTxtNodeKey(node)}>{node.children?.map(render)}</Paragraph>
    );
  },
  List: (node, render) => drawList(node, render, ListMarker),
  Link: (node, render) => (
    <Link key={getTxtNodeKey(node)} onPress={() => openHtmlLink(node.url ?? "")}>
      {node.children?.map(render)}
    </Link>
  )
};

export const ClassicHtml = ({ content }: { content: string }) => (
  <ZelvoRenderHtml content={content} rules={rules} />
);

const styles = StyleSheet.create({ marker: { marginRight: 10 } });
