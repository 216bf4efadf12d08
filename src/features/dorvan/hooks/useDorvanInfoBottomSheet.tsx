import { VSpacer } from "@/design/Spacers";
import { H6 } from "@/design/Text";
import { DorvanMarkdown } from "@/features/dorvan/DorvanMarkdown";
import { type BottomSheet, useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

interface InfoBlock {
  readonly title?: string;
  /** markdown */
  readonly body: string;
}

/** A sheet that explains something in a few titled texts. */
export const useDorvanInfoBottomSheet = ({
  title,
  content
}: {
  title: string;
  content: ReadonlyArray<InfoBlock>;
}): BottomSheet =>
  useZelvoBottomSheetAutoresizableModal({
    title,
    component: (
      <>
        {content.map(block => (
          <InfoBlockContent key={block.body} {...block} />
        ))}
        <VSpacer size={24} />
      </>
    )
  });

const InfoBlockContent = ({ title, body }: InfoBlock) => (
  <>
    {title && (
      <>
        <H6 role="heading">{title}</H6>
        <VSpacer size={8} />
      </>
    )}
    <DorvanMarkdown>{body}</DorvanMarkdown>
  </>
);
