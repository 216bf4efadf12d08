import {
  trackDorvanCiePinForgotten,
  trackDorvanCiePukForgotten,
  trackDorvanCieRetryPin,
  trackDorvanErrorPin,
  trackDorvanLastErrorPin,
  trackDorvanSecondErrorPin
} from "@/features/dorvan/analytics";
import { useCieErrorActions } from "@/features/dorvan/hooks/useCieErrorActions";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { CieWrongPin } from "@/features/login/components/cieResults";
import { useScreenParams } from "@/navigation/service/hooks";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";

/** by the tries that are left */
const trackers = [trackDorvanLastErrorPin, trackDorvanSecondErrorPin, trackDorvanErrorPin];

export const DorvanCieWrongCiePinScreen = () => {
  const { remainingCount } = useScreenParams(DORVAN_ROUTES.IDENTIFICATION.CIE.WRONG_PIN);
  const { retry, close } = useCieErrorActions();
  useOnFirstRender(() => trackers[remainingCount]?.());
  return (
    <CieWrongPin
      remainingCount={remainingCount}
      retry={() => {
        trackDorvanCieRetryPin();
        retry();
      }}
      close={close}
      onPinForgotten={trackDorvanCiePinForgotten}
      onPukForgotten={trackDorvanCiePukForgotten}
    />
  );
};
