import { StyleSheet, View } from "react-native";
import { ButtonLink, type ButtonLinkProps } from "@/design/Button";
import { Divider } from "@/design/Divider";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { Pictogram, type ZelvoPictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper, VStack } from "@/design/Stack";
import { H3 } from "@/design/Text";
import { type ComposedBody, Explanation } from "./ComposedBody";
import { PageTitle } from "./PageTitle";
import { ZelvoScrollView, type ZelvoScrollViewActions } from "./ZelvoScrollView";

type InfoRow = Parameters<typeof ListItemInfo>[0];

export const ItemsList = ({ items }: { items: ReadonlyArray<InfoRow> }) =>
  items.map((item, index) => {
    const value = typeof item.value === "string" ? item.value : "";
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: two rows may say the same
      <View key={`${value}-${index}`}>
        <ListItemInfo {...item} accessibilityLabel={`${item.label}; ${value}`} />
        {index < items.length - 1 && <Divider />}
      </View>
    );
  });

/** Instructions, point by point. */
export const ZelvoScrollViewWithListItems = ({
  title,
  subtitle,
  listItemHeaderLabel,
  renderItems,
  actions
}: {
  title: string;
  subtitle?: string | ComposedBody;
  listItemHeaderLabel?: string;
  renderItems: ReadonlyArray<InfoRow>;
  actions?: ZelvoScrollViewActions;
}) => (
  <ZelvoScrollView actions={actions}>
    <PageTitle>{title}</PageTitle>
    {subtitle && (
      <>
        <VSpacer size={8} />
        <Explanation textAlign={typeof subtitle === "string" ? "left" : "center"}>
          {subtitle}
        </Explanation>
      </>
    )}
    {listItemHeaderLabel && (
      <>
        <VSpacer size={16} />
        <ListItemHeader label={listItemHeaderLabel} />
      </>
    )}
    <ItemsList items={renderItems} />
  </ZelvoScrollView>
);

/** One thing to say, in the middle of the screen. */
export const ZelvoScrollViewCentredContent = ({
  pictogram,
  title,
  description,
  additionalLink,
  actions
}: {
  pictogram: ZelvoPictogram;
  title: string;
  description?: string | ComposedBody;
  additionalLink?: ButtonLinkProps;
  actions?: ZelvoScrollViewActions;
}) => (
  <ZelvoScrollView centerContent actions={actions}>
    <VStack space={16} style={styles.centred}>
      <Pictogram name={pictogram} size={180} />
      <ContentWrapper>
        <VStack space={8} style={styles.centred}>
          <PageTitle as={H3} style={styles.centredText}>
            {title}
          </PageTitle>
          {description && <Explanation textAlign="center">{description}</Explanation>}
        </VStack>
      </ContentWrapper>
      {additionalLink && (
        <View>
          <ButtonLink {...additionalLink} />
        </View>
      )}
    </VStack>
  </ZelvoScrollView>
);

const styles = StyleSheet.create({
  centred: { alignItems: "center" },
  centredText: { textAlign: "center" }
});
