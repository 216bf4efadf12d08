/** Plain controls for what a person does to a phone outside of the app. */
import { useState } from "react";
import { Backends, FirstPresses } from "./Backends";
import { resetBackends, useBackendPanel } from "./backendPanel";
import { Camera } from "./Camera";
import { Finger, IdentityCard, Use } from "./Hand";
import { Outside } from "./Outside";
import { Photos } from "./Photos";
import { type PanelProps, Press } from "./parts";
import { System, type SystemProps } from "./System";

/** Resets phone and backends together: otherwise one would remember what the other has forgotten. */
const Reset = ({ phone, onErased }: PanelProps & { onErased: () => void }) => {
  const [isSure, setSure] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const erase = async () => {
    const isDone = await resetBackends();
    setFailed(!isDone);
    setSure(false);
    if (isDone) {
      onErased();
      // it remains the same model
      const { os, insets } = phone.settings.get();
      await phone.resetPhone();
      phone.changeSettings({ os, insets });
      phone.startApp();
    }
  };
  return (
    <>
      {/* the second press of a hasty hand erases nothing */}
      <Press onPress={() => setSure(!isSure)}>{isSure ? "Keep everything" : "Factory reset"}</Press>
      {isSure && <Press onPress={() => void erase()}>Erase everything</Press>}
      <output>
        {isSure && "The phone forgets all, and so do the backends."}
        {hasFailed && "Nothing was erased: the backends can't be reached."}
      </output>
    </>
  );
};

export const Panel = ({ phone, size, onResize }: SystemProps) => {
  const backends = useBackendPanel(phone);
  return (
    <aside className="desk-panel" aria-label="Around the phone">
      <header>
        <h1>Around the phone</h1>
        <div className="row">
          <FirstPresses phone={phone} backends={backends} />
          <Reset phone={phone} onErased={backends.forgetAnswer} />
        </div>
      </header>
      <div className="groups">
        <Use phone={phone} />
        <IdentityCard phone={phone} />
        <Finger phone={phone} />
      </div>
      <div className="groups">
        <System phone={phone} size={size} onResize={onResize} />
        <Camera phone={phone} />
        <Photos phone={phone} />
        <Outside phone={phone} />
      </div>
      <div className="groups list">
        <Backends phone={phone} backends={backends} />
      </div>
    </aside>
  );
};
