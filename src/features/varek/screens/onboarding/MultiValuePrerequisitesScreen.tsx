import { useState } from "react";
import { MultiValuePrerequisiteItemScreenContent } from "@/features/varek/components/onboarding/MultiValuePrerequisiteItemScreenContent";
import { isLoadingSelector } from "@/features/varek/flows";
import {
  multiRequiredCriteriaSelector,
  selectCurrentMultiSelfDeclarationPage,
  useOnboardingSelector
} from "@/features/varek/onboarding";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { Pager } from "@/ui/Pager";

/** The questions, one a page. Only the machine turns the pages. */
export const MultiValuePrerequisitesScreen = () => {
  const declarations = useOnboardingSelector(multiRequiredCriteriaSelector);
  const page = useOnboardingSelector(selectCurrentMultiSelfDeclarationPage);
  const isLoading = useOnboardingSelector(isLoadingSelector);
  const [initialPage] = useState(page);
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
