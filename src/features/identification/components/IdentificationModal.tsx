/** The door of the app: the citizen shows that it is them, by their code or by the phone's sensor. */
import * as O from "fp-ts/Option";
import { type PropsWithChildren, useEffect, useRef, useState } from "react";
import { ScrollView, StatusBar, StyleSheet, useWindowDimensions, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ButtonLink } from "@/design/Button";
import { ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { IconButton } from "@/design/IconButton";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { H2 } from "@/design/Text";
import { ToastNotification } from "@/design/Toast";
import { type Started, useAnswers } from "@/features/identification/hooks/useAnswers";
import { useBiometricPrompt } from "@/features/identification/hooks/useBiometricPrompt";
import { profileNameSelector } from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { Cover } from "@/platform/Cover";
import { os } from "@/platform/os";
import { isPermissionLost } from "@/session/biometrics";
import {
  identificationFailSelector,
  isCoveredSelector,
  maxAttempts,
  progressSelector
} from "@/session/store/identification";
import { outOfReach, setAccessibilityFocus } from "@/ui/accessibility";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { useLanguage } from "@/ui/hooks/useLanguage";
import { useCoveringScreen } from "@/ui/PressGround";
import {
  getBiometryIconName,
  IdentificationInstructionsComponent,
  useBiometricType
} from "./biometrics";
import { IdentificationLockModal } from "./IdentificationLockModal";
import { IdentificationNumberPad } from "./IdentificationNumberPad";

export const FAIL_ATTEMPTS_TO_SHOW_ALERT = 4;

/** On a low screen the whole keypad must still be within reach. */
const LOW_SCREEN = 650;
const spaces = { notice: 64, texts: 8, blocks: 32, keypad: 48 } as const;
const tightSpaces = { notice: 48, texts: 4, blocks: 8, keypad: 16 } as const;

const ALERT_FOCUS_DELAY_MS = 1000;
const LOCKED_BY_SYSTEM = ["DeviceLocked", "DeviceLockedPermanent"];

/** `isHeld`: it stays in sight after its answer, out of reach, until there is something else to see. */
export const IdentificationModal = ({ isHeld = false }: { isHeld?: boolean }) => {
  const isCovered = useZelvoSelector(isCoveredSelector);
  const [isBiometricLocked, setIsBiometricLocked] = useState(false);
  return (
    (isCovered || isHeld) && (
      <Door>
        <Prompt
          isHeld={isHeld}
          isBiometricLocked={isBiometricLocked}
          onBiometricLocked={() => setIsBiometricLocked(true)}
        />
      </Door>
    )
  );
};

const Prompt = ({ isHeld, ...biometrics }: { isHeld: boolean } & BiometricLock) => {
  const progress = useZelvoSelector(progressSelector);
  const [last, setLast] = useState<Started>();
  // whoever is asked again while it is held gets a new one
  const [count, setCount] = useState(0);
  const [wasHeld, setWasHeld] = useState(isHeld);
  if (progress.kind === "started" && progress !== last) {
    setLast(progress);
  }
  if (isHeld !== wasHeld) {
    setWasHeld(isHeld);
    setCount(count + (wasHeld ? 1 : 0));
  }
  const shown = progress.kind === "started" ? progress : isHeld ? last : undefined;
  return (
    <View
      style={styles.screen}
      pointerEvents={isHeld ? "none" : "auto"}
      {...(isHeld && outOfReach)}
    >
      {shown && <Identification key={count} progress={shown} isHeld={isHeld} {...biometrics} />}
    </View>
  );
};

/** One window for every step of the unlocking, so that the app never shows in between. */
const Door = ({ children }: PropsWithChildren) => {
  useAvoidHardwareBackButton();
  useCoveringScreen();
  const theme = useZelvoTheme();
  return (
    <Cover transparent onRequestClose={() => undefined}>
      <View
        style={[styles.screen, { backgroundColor: ZelvoColors[theme["appBackground-accent"]] }]}
      >
        {children}
      </View>
    </Cover>
  );
};

interface BiometricLock {
  isBiometricLocked: boolean;
  onBiometricLocked: () => void;
}

interface IdentificationProps extends BiometricLock {
  progress: Started;
  isHeld: boolean;
}

const Identification = ({
  progress,
  isHeld,
  isBiometricLocked,
  onBiometricLocked
}: IdentificationProps) => {
  const language = useLanguage();
  const answers = useAnswers(progress);
  const fail = O.toUndefined(useZelvoSelector(identificationFailSelector));
  const { biometricType, isFingerprintEnabled } = useBiometricType();
  const [isRenewalDue, setIsRenewalDue] = useState(false);
  const isBiometricAllowed = isFingerprintEnabled && !isRenewalDue && !progress.isCodeNeeded;
  const isLocked = fail?.showLockModal === true;
  const [isGivingUpCode, setIsGivingUpCode] = useState(false);
  const askSensor = useBiometricPrompt({
    isWanted: isBiometricAllowed && !isLocked,
    // a match would unlock below the open question, which no phone can close
    mustWait: isGivingUpCode || isHeld,
    purpose: progress.identificationGenericData?.message,
    onSuccess: () => answers.succeed(true),
    onFailure: error => {
      if (isPermissionLost(error)) {
        setIsRenewalDue(true);
      } else if (LOCKED_BY_SYSTEM.includes(error.name)) {
        onBiometricLocked();
      }
    }
  });
  if (fail && isLocked) {
    return <IdentificationLockModal key={fail.nextLegalAttempt.getTime()} fail={fail} />;
  }
  return (
    <UnlockScreen
      key={language}
      progress={progress}
      answers={answers}
      remainingAttempts={fail?.remainingAttempts ?? maxAttempts}
      biometricType={isBiometricAllowed ? biometricType : undefined}
      isBiometricLocked={isBiometricLocked}
      onBiometricPress={askSensor}
      onRightCode={() => {
        answers.succeed(false);
        if (isRenewalDue) {
          void answers.renewBiometrics();
        }
      }}
      onForgotten={() => {
        setIsGivingUpCode(true);
        answers.forget(() => setIsGivingUpCode(false));
      }}
    />
  );
};

interface UnlockScreenProps {
  progress: Started;
  answers: ReturnType<typeof useAnswers>;
  remainingAttempts: number;
  biometricType: ReturnType<typeof useBiometricType>["biometricType"];
  isBiometricLocked: boolean;
  onBiometricPress: () => void;
  onRightCode: () => void;
  onForgotten: () => void;
}

const UnlockScreen = ({
  progress,
  answers,
  remainingAttempts,
  biometricType,
  isBiometricLocked,
  onBiometricPress,
  onRightCode,
  onForgotten
}: UnlockScreenProps) => {
  const name = useZelvoSelector(profileNameSelector);
  const space = useWindowDimensions().height < LOW_SCREEN ? tightSpaces : spaces;
  const heading = useRef<View>(null);
  const warning = useRef<View>(null);
  const [wrongCodes, setWrongCodes] = useState(0);
  // a browser would begin at the keypad's first digit
  useEffect(() => setAccessibilityFocus(heading), []);
  useEffect(() => {
    if (wrongCodes > 0) {
      setAccessibilityFocus(warning, ALERT_FOCUS_DELAY_MS);
    }
  }, [wrongCodes]);
  const { isValidatingTask } = progress;
  const isRunningOut = remainingAttempts <= FAIL_ATTEMPTS_TO_SHOW_ALERT;
  const title = isValidatingTask
    ? (progress.identificationGenericData?.message ?? I18n.t("identification.titleValidation"))
    : name
      ? I18n.t("identification.title", { name })
      : "";
  const forgotten = `${I18n.t("identification.unlockCode.reset.button")} ${I18n.t("identification.unlockCode.reset.code")}?`;
  return (
    <>
      {os.isIos && <StatusBar barStyle="light-content" />}
      <SafeAreaView style={styles.screen}>
        {isValidatingTask && (
          <View style={styles.close}>
            <IconButton
              icon="closeLarge"
              color="contrast"
              accessibilityLabel={
                progress.identificationCancelData?.label ?? I18n.t("global.buttons.close")
              }
              onPress={answers.cancel}
            />
          </View>
        )}
        <ScrollView
          centerContent={!isValidatingTask}
          contentContainerStyle={[styles.content, !isValidatingTask && styles.centred]}
        >
          {/* the keys stay where they are when a warning takes the picture's place */}
          <View style={[styles.notice, { minHeight: space.notice }]}>
            {isRunningOut || wrongCodes > 0 ? (
              <View ref={warning} accessible>
                <ToastNotification
                  icon="warningFilled"
                  variant="warning"
                  message={
                    isRunningOut ? attemptsText(remainingAttempts) : I18n.t("global.genericRetry")
                  }
                />
              </View>
            ) : (
              <View style={styles.pictogram}>
                <Pictogram
                  name={isValidatingTask ? "passcode" : "key"}
                  size={space.notice}
                  pictogramStyle="light-content"
                />
              </View>
            )}
          </View>
          <VSpacer size={space.texts} />
          <View ref={heading} accessible role="heading">
            <H2 color="white" style={styles.text}>
              {title}
            </H2>
            <VSpacer size={space.texts} />
            <IdentificationInstructionsComponent
              biometricType={biometricType}
              isBimoetricIdentificatoinFailed={isBiometricLocked}
            />
          </View>
          <VSpacer size={space.blocks} />
          <IdentificationNumberPad
            isPin={progress.isPin}
            numberPadVariant="dark"
            keypadSpace={space.keypad}
            pinValidation={isRight => {
              if (isRight) {
                setWrongCodes(0);
                onRightCode();
              } else {
                setWrongCodes(count => count + 1);
                answers.fail();
              }
            }}
            biometricsConfig={
              biometricType && {
                biometricType,
                biometricAccessibilityLabel: getBiometryIconName(biometricType),
                onBiometricPress
              }
            }
          />
          <VSpacer size={space.blocks} />
          <View style={styles.link}>
            <ButtonLink color="contrast" label={forgotten} onPress={onForgotten} />
          </View>
        </ScrollView>
      </SafeAreaView>
    </>
  );
};

const attemptsText = (attempts: number) =>
  attempts > 1
    ? I18n.t("identification.fail.remainingAttempts", { attempts })
    : I18n.t("identification.fail.remainingAttemptSingle", { attempts });

const styles = StyleSheet.create({
  screen: { flex: 1 },
  close: {
    alignItems: "flex-end",
    paddingTop: 16,
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  },
  content: {
    flexGrow: 1,
    paddingVertical: 8,
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  },
  centred: { justifyContent: "center" },
  notice: { justifyContent: "center" },
  pictogram: { alignItems: "center" },
  text: { textAlign: "center" },
  link: { alignSelf: "center" }
});
