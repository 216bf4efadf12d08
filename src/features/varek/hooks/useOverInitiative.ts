import { VarekDetailsRoutes } from "@/features/varek/store/routes";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import type { NestedScreen } from "@/navigation/service/screens";

/** Opens a further screen of an initiative, from which back leads here again. */
export const useOverInitiative = () => {
  const navigation = useZelvoNavigation();
  return (destination: NestedScreen) => {
    // a second press would open it twice
    if (navigation.isFocused()) {
      navigation.push(VarekDetailsRoutes.VAREK_DETAILS_MAIN, destination);
    }
  };
};
