import { useState } from "react";
import { expireSessions, faults, setFault, startOver } from "./backendControls";
import { Group, Press } from "./parts";

export const Backends = () => {
  const [chosen, choose] = useState<string>();
  return (
    <Group title="Backends">
      <Press
        isOn={chosen === undefined}
        onPress={() => {
          choose(undefined);
          void setFault();
        }}
      >
        Healthy
      </Press>
      {Object.entries(faults).map(([name, fault]) => (
        <Press
          key={name}
          isOn={name === chosen}
          onPress={() => {
            choose(name);
            void setFault(fault);
          }}
        >
          {name}
        </Press>
      ))}
      <Press onPress={() => void expireSessions()}>End the session</Press>
      <Press
        onPress={() => {
          choose(undefined);
          void startOver();
        }}
      >
        Forget all that happened
      </Press>
    </Group>
  );
};
