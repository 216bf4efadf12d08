/** The identity card is held to the phone, which reads it. */
import { ButtonSolid } from "@/design/Button";
import { VSpacer } from "@/design/Spacers";
import { CieCardReadingContent } from "@/features/login/components/CieCardReadingContent";
import { useCardReading } from "@/features/login/hooks/useCardReading";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { os } from "@/platform/os";

export const CieCardReaderScreenWrapper = () => {
  const { popToTop } = useZelvoNavigation();
  const { readingState, texts, restart } = useCardReading();
  return (
    <CieCardReadingContent readingState={readingState} texts={texts} onClose={popToTop}>
      {os.isIos && (
        <>
          <ButtonSolid label={I18n.t("authentication.cie.nfc.retry")} onPress={restart} />
          <VSpacer size={24} />
        </>
      )}
    </CieCardReadingContent>
  );
};
