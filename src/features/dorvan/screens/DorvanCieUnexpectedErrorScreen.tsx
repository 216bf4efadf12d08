import { trackDorvanCieCardReadingFailure } from "@/features/dorvan/analytics";
import { useCieErrorActions } from "@/features/dorvan/hooks/useCieErrorActions";
import { CieUnexpectedError } from "@/features/login/components/cieResults";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";

export const DorvanCieUnexpectedErrorScreen = () => {
  useOnFirstRender(() => trackDorvanCieCardReadingFailure({ reason: "KO" }));
  return <CieUnexpectedError {...useCieErrorActions()} />;
};
