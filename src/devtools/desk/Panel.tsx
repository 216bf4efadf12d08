/** Plain controls for what a person does to a phone outside of the app. */
import { useState } from "react";
import { Backends } from "./Backends";
import { Camera } from "./Camera";
import { Finger, IdentityCard, Use } from "./Hand";
import { Outside } from "./Outside";
import { Photos } from "./Photos";
import { Group, Press } from "./parts";
import { System, type SystemProps } from "./System";

export const Panel = ({ phone, size, onResize }: SystemProps) => {
  const [isSure, setSure] = useState(false);
  return (
    <aside className="desk-panel" aria-label="Around the phone">
      <h1>Around the phone</h1>
      <System phone={phone} size={size} onResize={onResize} />
      <Use phone={phone} />
      <Finger phone={phone} />
      <IdentityCard phone={phone} />
      <Camera phone={phone} />
      <Photos phone={phone} />
      <Outside phone={phone} />
      <Backends phone={phone} />
      <Group title="Everything anew">
        {isSure ? (
          <>
            <Press
              onPress={() => {
                setSure(false);
                void phone.resetPhone().then(phone.startApp);
              }}
            >
              Erase the phone
            </Press>
            <Press onPress={() => setSure(false)}>Keep it</Press>
          </>
        ) : (
          <Press onPress={() => setSure(true)}>Factory reset</Press>
        )}
      </Group>
    </aside>
  );
};
