import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useState } from "react";
import { Keyboard } from "react-native";
import {
  trackDorvanCiePinEnter,
  trackDorvanCiePinForgotten,
  trackDorvanCiePinInfo
} from "@/features/dorvan/analytics";
import { useEidIssuance } from "@/features/dorvan/eidIssuance";
import { dorvanIsNfcEnabledSelector } from "@/features/dorvan/store/dorvan";
import { dorvanNfcIsEnabled } from "@/features/dorvan/store/dorvanActions";
import { CIE_PIN_LENGTH, CiePinEntry } from "@/features/login/components/CiePinEntry";
import { useZelvoStore } from "@/ui/hooks/store";

export const DorvanCiePinScreen = () => {
  const machine = useEidIssuance();
  const { dispatch, getState } = useZelvoStore();
  const [pin, setPin] = useState("");
  useFocusEffect(
    useCallback(() => {
      trackDorvanCiePinEnter();
      dispatch(dorvanNfcIsEnabled.request());
      return () => setPin("");
    }, [dispatch])
  );
  const onPinChange = (typed: string) => {
    setPin(typed);
    if (typed.length === CIE_PIN_LENGTH) {
      Keyboard.dismiss();
      machine.send({
        type: "cie-pin-entered",
        pin: typed,
        isNfcEnabled: dorvanIsNfcEnabledSelector(getState())
      });
    }
  };
  return (
    <CiePinEntry
      pin={pin}
      onPinChange={onPinChange}
      onHelp={trackDorvanCiePinInfo}
      onForgotten={trackDorvanCiePinForgotten}
    />
  );
};
