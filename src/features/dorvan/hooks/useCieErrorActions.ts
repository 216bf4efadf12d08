import { useEidIssuance } from "@/features/dorvan/eidIssuance";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";

/** The ways on after the identity card could not be read; the phone's back is one of them. */
export const useCieErrorActions = () => {
  const machine = useEidIssuance();
  const { isFocused } = useZelvoNavigation();
  const leave = (type: "back" | "close") => {
    // a second press would lead further back
    if (isFocused()) {
      machine.send({ type });
    }
  };
  const retry = () => leave("back");
  useHardwareBackButton(() => {
    retry();
    return true;
  });
  return { retry, close: () => leave("close") };
};
