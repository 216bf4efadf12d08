import { useEffect, useEffectEvent, useRef, useState } from "react";
import { appState } from "@/platform/appState";
import { biometricAuthenticationRequest } from "@/session/biometrics";

interface BiometricPromptOptions {
  isWanted: boolean;
  /** the citizen is asked something else first */
  mustWait: boolean;
  /** what a match confirms, unless it unlocks the app */
  purpose: string | undefined;
  onSuccess: () => void;
  onFailure: (error: Error) => void;
}

/** Asks the sensor when the unlocking begins and whenever the app comes back, which ends an open prompt. */
export const useBiometricPrompt = ({
  isWanted,
  mustWait,
  purpose,
  onSuccess,
  onFailure
}: BiometricPromptOptions): (() => void) => {
  const isAsking = useRef(false);
  const isDue = useRef(true);
  const [isPromptOpen, setIsPromptOpen] = useState(false);
  const ask = () => {
    if (isAsking.current) {
      return;
    }
    isAsking.current = true;
    isDue.current = false;
    setIsPromptOpen(true);
    void biometricAuthenticationRequest(onSuccess, onFailure, purpose).finally(() => {
      isAsking.current = false;
      setIsPromptOpen(false);
    });
  };
  const askIfDue = useEffectEvent(() => {
    if (isDue.current && !isAsking.current && !mustWait && appState.current() === "active") {
      isDue.current = false;
      if (isWanted) {
        ask();
      }
    }
  });
  useEffect(
    () =>
      appState.onChange(state => {
        isDue.current ||= state === "background";
        askIfDue();
      }),
    []
  );
  // a phone may tell only after the return that it ended the prompt that was left
  useEffect(() => {
    if (!isPromptOpen && !mustWait) {
      askIfDue();
    }
  }, [isPromptOpen, mustWait]);
  return ask;
};
