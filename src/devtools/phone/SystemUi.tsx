/** What the simulated phone's own system draws over the app. */
import { useSyncExternalStore } from "react";
import { pressBack } from "@/platform/backButton";
import {
  answerCieIdApp,
  browserSession,
  cieIdAppRequest,
  closeBrowser,
  returnFromBrowser
} from "@/platform/loginSession";
import { notices, tapNotification } from "@/platform/push";
import { answerShareSheet, shareSheetState } from "@/platform/share";
import { alerts, dismissAlert, pressAlertButton } from "@/platform/simulated/alerts";
import { answerBiometricPrompt, biometricPrompt } from "@/platform/simulated/biometricPrompt";
import { activity, type Section, settings, wake } from "@/platform/simulated/phone";
import { WebView } from "@/platform/WebView";
import { systemStyle } from "./systemStyle";

const useSection = <T,>(section: Section<T>) =>
  useSyncExternalStore(section.subscribe, section.get, section.get);

const Bars = () => {
  const { os, insets } = useSection(settings);
  return (
    <>
      <div className="system-bar" style={{ height: insets.top }} aria-hidden>
        <span>9:41</span>
        <span>●●● 100%</span>
      </div>
      <div className="system-home" style={{ height: insets.bottom }} aria-hidden>
        <i />
      </div>
      {os === "android" && (
        <button
          type="button"
          className="system-back"
          style={{ height: insets.bottom }}
          aria-label="Indietro (sistema)"
          onClick={pressBack}
        >
          ‹
        </button>
      )}
    </>
  );
};

const Alerts = () =>
  useSection(alerts).map(alert => (
    <div
      key={alert.id}
      className="system-shade"
      role="presentation"
      onClick={event => event.target === event.currentTarget && dismissAlert(alert)}
    >
      <section
        className="system-dialog"
        role="alertdialog"
        aria-modal
        aria-labelledby={`alert-${alert.id}`}
      >
        <h2 id={`alert-${alert.id}`}>{alert.title}</h2>
        {alert.message !== "" && <p>{alert.message}</p>}
        <div>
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
        </div>
      </section>
    </div>
  ));

const BiometricPrompt = () => {
  const prompt = useSection(biometricPrompt);
  return (
    prompt && (
      <div className="system-shade low">
        <section className="system-dialog" role="dialog" aria-label={prompt.title || "Biometria"}>
          <h2>{prompt.title}</h2>
          <p>{prompt.description}</p>
          <div>
            <button type="button" onClick={() => answerBiometricPrompt("cancel")}>
              {prompt.cancelLabel}
            </button>
            <button type="button" onClick={() => answerBiometricPrompt("match")}>
              👆 Impronta
            </button>
          </div>
        </section>
      </div>
    )
  );
};

const ShareSheet = () => {
  const content = useSection(shareSheetState);
  return (
    content && (
      <div className="system-shade low">
        <section className="system-dialog" role="dialog" aria-label="Condividi">
          <h2>Condividi</h2>
          <p>{content.message ?? content.filename ?? content.url?.split("/").at(-1)}</p>
          <div>
            <button type="button" onClick={() => answerShareSheet(false)}>
              Annulla
            </button>
            <button type="button" onClick={() => answerShareSheet(true)}>
              Invia
            </button>
          </div>
        </section>
      </div>
    )
  );
};

const Browser = () => {
  const session = useSection(browserSession);
  return (
    session && (
      <section className="system-browser" role="dialog" aria-label="Browser">
        <header>
          <button type="button" onClick={closeBrowser}>
            Chiudi
          </button>
          <span>{new URL(session.url).host}</span>
        </header>
        <WebView
          source={{ uri: session.url }}
          onShouldStartLoadWithRequest={({ url }) => {
            const isBack = url.startsWith(`${session.callbackScheme}:`);
            if (isBack) {
              returnFromBrowser(url);
            }
            return !isBack;
          }}
        />
      </section>
    )
  );
};

const CieIdApp = () =>
  useSection(cieIdAppRequest) && (
    <div className="system-shade low">
      <section className="system-dialog" role="dialog" aria-label="App CieID">
        <h2>CieID</h2>
        <p>Confermi di voler accedere con la tua Carta d'identità elettronica?</p>
        <div>
          <button type="button" onClick={() => answerCieIdApp("cancel")}>
            Annulla in CieID
          </button>
          <button type="button" onClick={() => answerCieIdApp("confirm")}>
            Conferma in CieID
          </button>
        </div>
      </section>
    </div>
  );

const Notices = () => {
  const notice = useSection(notices).at(-1);
  return (
    notice && (
      <button
        type="button"
        className="system-notice"
        onClick={() => {
          tapNotification(notice.id);
          wake();
        }}
      >
        <b>{notice.title}</b>
        {notice.message}
      </button>
    )
  );
};

const Away = () => {
  const { appState, isAsleep } = useSection(activity);
  return (
    appState !== "active" && (
      <button type="button" className={`system-away ${isAsleep ? "asleep" : ""}`} onClick={wake}>
        {isAsleep ? "Accendi lo schermo" : "Torna all'app"}
      </button>
    )
  );
};

export const SystemUi = () => (
  <div className="system">
    <style>{systemStyle}</style>
    <Browser />
    <Away />
    <Alerts />
    <BiometricPrompt />
    <ShareSheet />
    <CieIdApp />
    <Notices />
    <Bars />
  </div>
);
