import { useCodeGeneration } from "@/features/varek/hooks/useCodeGeneration";
import { useKnownCodeStatus } from "@/features/varek/hooks/useKnownCodeStatus";
import { useVarekInfoCieBottomSheet } from "@/features/varek/hooks/useVarekInfoCieBottomSheet";
import { VarekCodeRoutes } from "@/features/varek/store/routes";
import { varekEnrollCode } from "@/features/varek/store/spendingActions";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { ZelvoScrollViewCentredContent } from "@/ui/screenLayouts";

/** Makes the citizen's code, or links the one they have to an initiative. */
export const VarekCodeOnboardingScreen = () => {
  const { initiativeId } = useScreenParams(VarekCodeRoutes.VAREK_CODE_ONBOARDING);
  const dispatch = useZelvoDispatch();
  const { replace } = useZelvoNavigation();
  const { present, bottomSheet } = useVarekInfoCieBottomSheet();
  const generate = useCodeGeneration({ initiativeId, isOnboarding: true });
  const { start, isAwaited } = useKnownCodeStatus(hasCode => {
    if (!hasCode) {
      generate();
    } else if (initiativeId) {
      dispatch(varekEnrollCode.request({ initiativeId }));
      replace(VarekCodeRoutes.VAREK_CODE_RESULT, { linkedTo: initiativeId });
    } else {
      // the next page says that a new code would replace the one that works
      replace(VarekCodeRoutes.VAREK_CODE_RENEW);
    }
  });
  useHeaderSecondLevel({ title: "" });
  return (
    <>
      <ZelvoScrollViewCentredContent
        pictogram="cie"
        title={I18n.t("varek.code.onboarding.title")}
        description={I18n.t("varek.code.onboarding.description")}
        actions={{
          type: "TwoButtons",
          primary: {
            label: I18n.t("varek.code.onboarding.buttons.start"),
            loading: isAwaited,
            onPress: start
          },
          secondary: {
            label: I18n.t("varek.code.onboarding.buttons.howItWorks"),
            onPress: present
          }
        }}
      />
      {bottomSheet}
    </>
  );
};
