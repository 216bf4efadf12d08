import { BlockButtons } from "@/design/BlockButtons";
import { useTextScale } from "@/design/contexts";
import { ContentWrapper } from "@/design/Stack";
import { Body } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { type BottomSheet, useZelvoBottomSheetModal } from "@/ui/sheets/bottomSheet";
import { useSignatureSteps } from "./useSignatureSteps";

/** Asks for a document without fields, which is signed as a whole. */
export const useKestoNoSignatureFields = ({ currentDoc }: { currentDoc: number }): BottomSheet => {
  const textScale = useTextScale();
  const { goOn } = useSignatureSteps(currentDoc);
  const sheet = useZelvoBottomSheetModal({
    title: I18n.t("features.kesto.noFields.title"),
    snapPoint: [280 * textScale],
    component: <Body>{I18n.t("features.kesto.noFields.content")}</Body>,
    footer: (
      <ContentWrapper>
        <BlockButtons
          type="TwoButtonsInlineThird"
          primary={{
            type: "Outline",
            buttonProps: {
              label: I18n.t("features.kesto.noFields.leftButton"),
              onPress: () => sheet.dismiss()
            }
          }}
          secondary={{
            type: "Solid",
            buttonProps: {
              label: I18n.t("features.kesto.noFields.rightButton"),
              onPress: () => sheet.dismiss(goOn)
            }
          }}
        />
      </ContentWrapper>
    )
  });
  return sheet;
};
