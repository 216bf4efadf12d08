/*
 * Lists bottom sheets and opens one when its row is pressed. The screen calls one hook for each
 * sheet; the result carries a present function, which goes to the row, and a bottomSheet element,
 * which is rendered next to it. Two sheets use a fixed snap point, four use the autoresizable hook
 * and two the legacy one.
 */
import { Fragment } from "react";
import { ButtonSolid } from "@/design/Button";
import { Divider } from "@/design/Divider";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper, VStack } from "@/design/Stack";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";
import { Body } from "@/ui/classic/Text";
import {
  type BottomSheet,
  useLegacyZelvoBottomSheetModal,
  useZelvoBottomSheetAutoresizableModal,
  useZelvoBottomSheetModal
} from "@/ui/sheets/bottomSheet";

const sentence =
  "Lorem ipsum dolor sit amet, consectetur adipiscing elit, integer vitae nisl et arcu pretium tempor, praesent ac urna massa.";
/**
 * Six copies joined with spaces, to differ clearly from the body that holds one sentence.
 */
const paragraph = Array(6).fill(sentence).join(" ");

const BottomSheetContentBody = () => <Body>{sentence}</Body>;
const BottomSheetLongContentBody = () => <Body>{paragraph}</Body>;
/**
 * Ten paragraphs of six sentences, 60 in all, to push a sheet to its height limit. The list never
 * changes, so the index will do as key.
 */
const BottomSheetVeryLongContentBody = () =>
  Array.from({ length: 10 }, (_, index) => index).map(index => (
    <Body key={index}>{paragraph}</Body>
  ));

/**
 * One row with the sheet it opens. Taking the hook's whole result keeps the present function and
 * the element of the same sheet together.
 */
interface SheetRow {
  value: string;
  description?: string;
  sheet: BottomSheet;
}

/**
 * value is the visible text, the accessibility label and the React key at once, so it must be
 * unique within a section. The divider goes before a row unless it is the first, so six rows get
 * five dividers and a single row gets none.
 */
const SheetSection = ({ title, rows }: { title: string; rows: ReadonlyArray<SheetRow> }) => (
  <SampleSection title={title} space={0}>
    {rows.map(({ value, description, sheet }, index) => (
      <Fragment key={value}>
        {index > 0 && <Divider />}
        <ListItemNav
          value={value}
          description={description}
          accessibilityLabel={value}
          onPress={sheet.present}
        />
        {sheet.bottomSheet}
      </Fragment>
    ))}
  </SampleSection>
);

/**
 * The eight sheet hooks run on each render in the same order, as React requires. A new sheet needs
 * its own unconditional hook call here as well as an entry in rows.
 */
export const DSBottomSheet = () => {
  // The row's description repeats the 300 as text, so change both together.
  const fixed = useZelvoBottomSheetModal({
    title: "Static Bottom Sheet",
    component: <BottomSheetContentBody />,
    snapPoint: [300]
  });
  // Built ahead of the five hooks that take it, since they receive it as an argument when called.
  const footer = (
    <ContentWrapper>
      <VSpacer size={16} />
      <ButtonSolid
        fullWidth
        label="Dismiss bottom sheet"
        accessibilityLabel="Tap to dismiss the bottom sheet"
        // closes whichever is open
        onPress={() => fixed.dismiss()}
      />
    </ContentWrapper>
  );
  const fixedWithFooter = useZelvoBottomSheetModal({
    title: "Static Bottom Sheet",
    component: <BottomSheetContentBody />,
    snapPoint: [300],
    footer
  });
  // Shared by three sheets; the full-screen one has its own title.
  const title = "Autoresizable Bottom Sheet";
  const resized = useZelvoBottomSheetAutoresizableModal({
    title,
    component: <BottomSheetLongContentBody />
  });
  const resizedWithFooter = useZelvoBottomSheetAutoresizableModal(
    { title, component: <BottomSheetLongContentBody />, footer },
    150
  );
  const veryLong = useZelvoBottomSheetAutoresizableModal(
    { title, component: <BottomSheetVeryLongContentBody />, footer },
    80
  );
  // Content, footer and second argument are the same as for veryLong, so apart from the title the
  // two rows differ by fullScreen alone.
  const fullScreen = useZelvoBottomSheetAutoresizableModal(
    {
      title: "Autoresizable Bottom Sheet, Full Screen",
      component: <BottomSheetVeryLongContentBody />,
      footer,
      fullScreen: true
    },
    80
  );
  // This hook takes content, title and a number by position, not in one object as the other two
  // hooks do. The footer, when there is one, comes fourth.
  const legacy = useLegacyZelvoBottomSheetModal(
    <BottomSheetContentBody />,
    "Legacy Bottom Sheet",
    250
  );
  const legacyWithFooter = useLegacyZelvoBottomSheetModal(
    <BottomSheetContentBody />,
    "Legacy Bottom Sheet with footer",
    400,
    footer
  );
  return (
    <DesignSystemScreen>
      <VStack space={40}>
        <SheetSection
          title="Available bottom sheets"
          rows={[
            {
              value: "Static bottom sheet",
              description:
                "This bottom sheet has a static snap point of 300 hard coded in the hook declaration",
              sheet: fixed
            },
            {
              value: "Static bottom sheet with footer",
              description:
                "This bottom sheet has a static snap point of 300 hard coded in the hook declaration with a footer",
              sheet: fixedWithFooter
            },
            {
              value: "Autoresizable bottom sheet",
              description:
                "This bottom sheet has a snap point that is calculated based on the content height",
              sheet: resized
            },
            {
              value: "Autoresizable bottom sheet with footer",
              description:
                "This bottom sheet has a snap point that is calculated based on the content height with a footer",
              sheet: resizedWithFooter
            },
            {
              value: "Autoresizable bottom sheet with very long content and a footer",
              description:
                "This bottom sheet has a snap point that is calculated based on the content height with a footer, its content is very long  and the modal should snap below the upper safe area limit",
              sheet: veryLong
            },
            {
              value: "Autoresizable bottom sheet with very long content and a footer, full screen",
              description:
                "This bottom sheet has a snap point that is calculated based on the content height with a footer, its content is very long and the modal takes the full screen",
              sheet: fullScreen
            }
          ]}
        />
        <SheetSection
          title="Legacy"
          rows={[
            { value: "Legacy bottom sheet", sheet: legacy },
            { value: "Legacy bottom sheet with footer", sheet: legacyWithFooter }
          ]}
        />
      </VStack>
    </DesignSystemScreen>
  );
};
