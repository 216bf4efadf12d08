/** The system's own questions over the app. */
import { type ReactNode, useId } from "react";
import { useSection } from "@/devtools/phone/useSection";
import { answerCameraPrompt, cameraPrompt } from "@/platform/camera";
import { answerCieIdApp, cieIdAppRequest } from "@/platform/loginSession";
import { answerShareSheet, shareSheetState } from "@/platform/share";
import { alerts, dismissAlert, pressAlertButton } from "@/platform/simulated/alerts";
import { answerBiometricPrompt, biometricPrompt } from "@/platform/simulated/biometricPrompt";
import { useSystem } from "./useSystem";

/** Where the keyboard and a screen reader go on. */
export const focusWhenShown = (element: HTMLElement | null) =>
  element?.focus({ preventScroll: true });

interface DialogProps {
  title: string;
  message?: string;
  /** from the lower edge, as sheets come */
  isLow?: boolean;
  onPressOutside?: () => void;
  children: ReactNode;
}

const Dialog = ({ title, message, isLow, onPressOutside, children }: DialogProps) => {
  const id = useId();
  return (
    <div className={isLow ? "system-shade low" : "system-shade"}>
      <button
        type="button"
        className="system-outside"
        tabIndex={-1}
        aria-hidden
        onClick={onPressOutside}
      />
      <div
        className="system-dialog"
        role="alertdialog"
        aria-modal
        aria-labelledby={`${id}title`}
        aria-describedby={message ? `${id}message` : undefined}
        tabIndex={-1}
        ref={focusWhenShown}
      >
        <h2 id={`${id}title`}>{title}</h2>
        {message && <p id={`${id}message`}>{message}</p>}
        <div className="buttons">{children}</div>
      </div>
    </div>
  );
};

export const Alerts = () =>
  useSection(alerts).map(alert => (
    <Dialog
      key={alert.id}
      title={alert.title}
      message={alert.message}
      onPressOutside={() => dismissAlert(alert)}
    >
      {alert.buttons.map(({ text, style }) => (
        <button
          key={text}
          type="button"
          className={style}
          onClick={() => pressAlertButton(text, alert)}
        >
          {text}
        </button>
      ))}
    </Dialog>
  ));

export const BiometricPrompt = () => {
  const { texts } = useSystem();
  const prompt = useSection(biometricPrompt);
  return (
    prompt && (
      <Dialog isLow title={prompt.title || texts.biometrics} message={prompt.description}>
        <button
          type="button"
          className="system-sensor"
          aria-label={texts.recognise}
          onClick={() => answerBiometricPrompt("match")}
        >
          <svg viewBox="0 0 24 24" aria-hidden="true">
            <path d="M5 9a8 8 0 0 1 14 0M4 14c0-5 3-8 8-8s8 3 8 8v2M7 18c1-2 1-3 1-5a4 4 0 0 1 8 0c0 3 0 4-1 7M12 13c0 3 0 5-2 8" />
          </svg>
        </button>
        <button type="button" onClick={() => answerBiometricPrompt("cancel")}>
          {prompt.cancelLabel || texts.cancel}
        </button>
      </Dialog>
    )
  );
};

export const CameraPrompt = () => {
  const { texts } = useSystem();
  return (
    useSection(cameraPrompt) && (
      <Dialog title={texts.cameraQuestion}>
        <button type="button" onClick={() => answerCameraPrompt(false)}>
          {texts.dontAllow}
        </button>
        <button type="button" onClick={() => answerCameraPrompt(true)}>
          {texts.allow}
        </button>
      </Dialog>
    )
  );
};

export const ShareSheet = () => {
  const { texts } = useSystem();
  const content = useSection(shareSheetState);
  return (
    content && (
      <Dialog
        isLow
        title={texts.share}
        message={content.message ?? content.url?.split("/").at(-1)}
        onPressOutside={() => answerShareSheet(false)}
      >
        <button type="button" onClick={() => answerShareSheet(false)}>
          {texts.cancel}
        </button>
        <button type="button" onClick={() => answerShareSheet(true)}>
          {texts.send}
        </button>
      </Dialog>
    )
  );
};

interface CardAppProps {
  onAnswer: (answer: "confirm" | "cancel") => void;
  hasFailed?: boolean;
}

/** The identity card's app asks who the citizen is. */
export const CardAppWindow = ({ onAnswer, hasFailed }: CardAppProps) => {
  const { texts, insets } = useSystem();
  return (
    <section
      className="system-card-app"
      style={{ paddingTop: insets.top + 32 }}
      role="dialog"
      aria-modal
      aria-label={texts.cardApp}
      tabIndex={-1}
      ref={focusWhenShown}
    >
      <h2>CieID</h2>
      <p role={hasFailed ? "alert" : undefined}>
        {hasFailed ? texts.unreachable : texts.cardAppQuestion}
      </p>
      <button type="button" onClick={() => onAnswer("confirm")}>
        {texts.confirm}
      </button>
      <button type="button" className="plain" onClick={() => onAnswer("cancel")}>
        {texts.refuse}
      </button>
    </section>
  );
};

export const CardApp = () =>
  useSection(cieIdAppRequest) && <CardAppWindow onAnswer={answerCieIdApp} />;
