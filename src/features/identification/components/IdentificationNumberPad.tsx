import { useEffect, useEffectEvent, useRef, useState } from "react";
import { View } from "react-native";
import { CodeInput } from "@/design/CodeInput";
import { NumberPad } from "@/design/NumberPad";
import { VSpacer } from "@/design/Spacers";
import { I18n } from "@/i18n/engine";
import { appState } from "@/platform/appState";
import { PIN_LENGTH_SIX } from "@/session/pin";

export interface BiometricsConfig {
  biometricType: string;
  biometricAccessibilityLabel: string;
  onBiometricPress: () => void;
}

interface IdentificationNumberPadProps {
  isPin: (typed: string) => boolean;
  /** told at once, so that a wrong code counts also when the app is closed right after it */
  pinValidation: (isRight: boolean) => void;
  numberPadVariant: "dark" | "light";
  /** between the dots and the keys */
  keypadSpace: 16 | 48;
  biometricsConfig?: BiometricsConfig;
}

const RIGHT_CODE_SHOWN_MS = 250;
const WRONG_CODE_SHOWN_MS = 500;

/** The unlock code, typed key by key. */
export const IdentificationNumberPad = ({
  isPin,
  pinValidation,
  numberPadVariant,
  keypadSpace,
  biometricsConfig
}: IdentificationNumberPadProps) => {
  const [value, setValue] = useState("");
  const timer = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);
  const isWrongShown = useRef(false);
  const beginAnew = () => {
    clearTimeout(timer.current);
    isWrongShown.current = false;
    setValue("");
  };
  const onLeave = useEffectEvent(beginAnew);
  useEffect(() => {
    // a code typed before the citizen left opens nothing for whoever comes back
    const stop = appState.onChange(state => {
      if (state === "background") {
        onLeave();
      }
    });
    return () => {
      stop();
      clearTimeout(timer.current);
    };
  }, []);
  /** A fast hand is at the next code while the wrong one still stands. */
  const type = (change: (typed: string) => string) => {
    if (isWrongShown.current) {
      beginAnew();
    }
    setValue(change);
  };
  const onValidate = (code: string) => {
    const isRight = isPin(code);
    if (isRight) {
      timer.current = setTimeout(() => pinValidation(true), RIGHT_CODE_SHOWN_MS);
    } else {
      pinValidation(false);
      isWrongShown.current = true;
      timer.current = setTimeout(beginAnew, WRONG_CODE_SHOWN_MS);
    }
    return isRight;
  };
  return (
    <View>
      <CodeInput
        value={value}
        length={PIN_LENGTH_SIX}
        variant="light"
        onValidate={onValidate}
        testID="unlock-code"
      />
      <VSpacer size={keypadSpace} />
      <NumberPad
        variant={numberPadVariant}
        deleteAccessibilityLabel={I18n.t("global.buttons.delete")}
        onNumberPress={digit =>
          type(typed => (typed.length < PIN_LENGTH_SIX ? `${typed}${digit}` : typed))
        }
        onDeletePress={() =>
          type(typed => (typed.length < PIN_LENGTH_SIX ? typed.slice(0, -1) : typed))
        }
        {...biometricsConfig}
      />
    </View>
  );
};
