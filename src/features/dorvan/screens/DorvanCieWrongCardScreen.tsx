import { useCieErrorActions } from "@/features/dorvan/hooks/useCieErrorActions";
import { CieWrongCard } from "@/features/login/components/cieResults";

export const DorvanCieWrongCardScreen = () => <CieWrongCard {...useCieErrorActions()} />;
