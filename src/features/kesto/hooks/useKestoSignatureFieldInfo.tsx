import { useTextScale } from "@/design/contexts";
import { Body } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { useZelvoBottomSheetModal } from "@/ui/sheets/bottomSheet";

/** Explains the clauses that the law wants signed apart. */
export const useKestoSignatureFieldInfo = () => {
  const textScale = useTextScale();
  return useZelvoBottomSheetModal({
    title: I18n.t("features.kesto.signatureFieldInfo.title"),
    snapPoint: [300 * textScale],
    component: <Body>{I18n.t("features.kesto.signatureFieldInfo.subTitle")}</Body>
  });
};
