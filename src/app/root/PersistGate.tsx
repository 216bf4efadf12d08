import { type PropsWithChildren, useEffect, useState } from "react";
import { I18n } from "@/i18n/engine";
import { splash } from "@/platform/splash";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { forgetRefusal, isKeyLost } from "./lostKey";

const GIVE_UP_MS = 10_000;

const ClosedStorage = ({ giveUp }: { giveUp: () => Promise<void> }) => {
  const [isLost, setIsLost] = useState(false);
  useEffect(() => {
    void isKeyLost().then(setIsLost, () => undefined);
  }, []);
  return (
    <OperationResultScreenContent
      pictogram="umbrellaNew"
      title={I18n.t("startup.cdn_unreachable_results_screen.title")}
      subtitle={I18n.t(
        isLost ? "profile.logout.alertMessage" : "startup.cdn_unreachable_results_screen.subtitle"
      )}
      action={
        isLost
          ? {
              label: I18n.t(
                "fastLogin.userInteraction.sessionExpired.continueNavigation.submitButtonTitle"
              ),
              onPress: () => void giveUp().catch(() => undefined)
            }
          : undefined
      }
    />
  );
};

/**
 * Draws nothing until the stored state is there; the splash screen stays up. If the storage stays closed, the citizen
 * is told so. The app goes on as soon as the storage opens, or its contents are given up.
 */
export const PersistGate = ({
  ready,
  giveUp,
  children
}: PropsWithChildren<{
  ready: Promise<unknown>;
  /** gives up what is stored under a key that the phone has lost */
  giveUp: () => Promise<void>;
}>) => {
  const [isReady, setIsReady] = useState(false);
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const patience = setTimeout(() => {
      setIsLate(true);
      splash.hide();
    }, GIVE_UP_MS);
    void ready.then(() => {
      clearTimeout(patience);
      setIsReady(true);
      void forgetRefusal().catch(() => undefined);
    });
    return () => clearTimeout(patience);
  }, [ready]);
  if (isReady) {
    return children;
  }
  return isLate && <ClosedStorage giveUp={giveUp} />;
};
