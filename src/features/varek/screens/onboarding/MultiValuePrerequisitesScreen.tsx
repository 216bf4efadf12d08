import { useState } from "react";
import { MultiValuePrerequisiteItemScreenContent } from "@/features/varek/components/onboarding/MultiValuePrerequisiteItemScreenContent";
import { isLoadingSelector } from "@/features/varek/flows";
import {
  multiRequiredCriteriaSelector,
  selectCurrentMultiSelfDeclarationPage,
  useOnboardingSelector,
  useOnboardingSend
} from "@/features/varek/onboarding";
import { I18n } from "@/i18n/engine";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { Pager } from "@/ui/Pager";

/** The questions, one a page. Only the machine turns the pages. */
export const MultiValuePrerequisitesScreen = () => {
  const send = useOnboardingSend();
  const declarations = useOnboardingSelector(multiRequiredCriteriaSelector);
  const page = useOnboardingSelector(selectCurrentMultiSelfDeclarationPage);
  const isLoading = useOnboardingSelector(isLoadingSelector);
  const [initialPage] = useState(page);
  useHeaderSecondLevel({
    title: I18n.t("varek.onboarding.headerTitle"),
    contextualHelp: emptyContextualHelp,
    supportRequest: true,
    goBack: () => send({ type: "back" })
  });
  return (
    <LoadingSpinnerOverlay isLoading={isLoading}>
      <Pager initialPage={initialPage} page={page}>
        {declarations.map(declaration => (
          <MultiValuePrerequisiteItemScreenContent
            key={declaration.code}
            selfDeclaration={declaration}
          />
        ))}
      </Pager>
    </LoadingSpinnerOverlay>
  );
};
