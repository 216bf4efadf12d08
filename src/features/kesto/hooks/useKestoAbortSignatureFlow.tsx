import { useRoute } from "@react-navigation/native";
import { BlockButtons } from "@/design/BlockButtons";
import { useTextScale, useZelvoExperimentalDesign } from "@/design/contexts";
import { ContentWrapper } from "@/design/Stack";
import { trackKestoUserExit } from "@/features/kesto/analytics";
import { kestoEndRequest } from "@/features/kesto/store/kestoActions";
import {
  kestoEnvironmentSelector,
  kestoSignatureRequestDossierTitleSelector
} from "@/features/kesto/store/signatureRequest";
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { LegacyMarkdown } from "@/ui/markdown/Markdown";
import { type BottomSheet, useZelvoBottomSheetModal } from "@/ui/sheets/bottomSheet";

/** Asks the citizen whether to give the signing up. */
export const useKestoAbortSignatureFlow = (): BottomSheet => {
  const { name } = useRoute();
  const dispatch = useZelvoDispatch();
  const dossierTitle = useZelvoSelector(kestoSignatureRequestDossierTitleSelector)?.trim() ?? "";
  const environment = useZelvoSelector(kestoEnvironmentSelector);
  const textScale = useTextScale();
  const { isExperimental } = useZelvoExperimentalDesign();

  const quit = () => {
    trackKestoUserExit(name, environment);
    dismiss(() => dispatch(kestoEndRequest()));
  };
  const { present, dismiss, bottomSheet } = useZelvoBottomSheetModal({
    title: I18n.t("features.kesto.abort.title"),
    snapPoint: [280 * textScale],
    component: (
      <LegacyMarkdown>{I18n.t("features.kesto.abort.content", { dossierTitle })}</LegacyMarkdown>
    ),
    footer: (
      <ContentWrapper>
        <BlockButtons
          type="TwoButtonsInlineHalf"
          primary={{
            type: "Outline",
            buttonProps: { label: I18n.t("features.kesto.abort.confirm"), onPress: () => dismiss() }
          }}
          secondary={{
            type: "Solid",
            buttonProps: {
              color: "danger",
              label: I18n.t("features.kesto.abort.cancel"),
              onPress: quit
            }
          }}
        />
      </ContentWrapper>
    )
  });
  const ask = () =>
    alert.show(I18n.t("features.kesto.abort.alert.title"), undefined, [
      { text: I18n.t("features.kesto.abort.alert.cancel"), style: "cancel" },
      { text: I18n.t("features.kesto.abort.alert.confirm"), onPress: quit }
    ]);
  return { present: isExperimental ? ask : present, dismiss, bottomSheet };
};
