import * as O from "fp-ts/Option";
import { useState } from "react";
import { apiUrlPrefix } from "@/app/config";
import { generateKeyInfo } from "@/core/signing/keyInfo";
import {
  LollipopPlaygroundContent,
  type LollipopPlaygroundState
} from "@/features/developer/components/LollipopPlaygroundContent";
import { trySigning } from "@/features/developer/signingTrial";
import { sessionTokenSelector } from "@/session/store/authentication";
import { lollipopKeyTagSelector, lollipopPublicKeySelector } from "@/session/store/lollipop";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";

const initialState: LollipopPlaygroundState = { doSignBody: true };

/** Where developers see whether the backend accepts what the device key signs. */
export const LollipopPlayground = () => {
  const [playgroundState, setPlaygroundState] = useState(initialState);
  const token = useZelvoSelector(sessionTokenSelector);
  const keyTag = useZelvoSelector(lollipopKeyTagSelector);
  const publicKey = useZelvoSelector(lollipopPublicKeySelector);
  useHeaderSecondLevel({ title: "Lollipop Playground" });

  const sign = async (message: string) => {
    if (token && O.isSome(keyTag) && O.isSome(publicKey)) {
      const signBody = playgroundState.doSignBody;
      const keyInfo = generateKeyInfo(keyTag, publicKey);
      const outcome = await trySigning(apiUrlPrefix, keyInfo, { token, message, signBody });
      setPlaygroundState(current => ({ ...current, ...outcome }));
    }
  };
  return (
    <LollipopPlaygroundContent
      playgroundState={playgroundState}
      onSignButtonPress={sign}
      onCheckBoxPress={doSignBody => setPlaygroundState(current => ({ ...current, doSignBody }))}
      onClearButtonPress={() => setPlaygroundState(initialState)}
    />
  );
};
