import { useState } from "react";
import { expireSessions, type FaultName, faults, setFault, startOver } from "./backendControls";
import { Group, Press } from "./parts";

// Object.keys forgets which keys they are
const names = Object.keys(faults).sort((one, other) =>
  one === "Healthy" ? -1 : other === "Healthy" ? 1 : 0
) as ReadonlyArray<FaultName>;

export const Backends = () => {
  const [chosen, choose] = useState<FaultName>("Healthy");
  return (
    <Group title="Backends">
      {names.map(name => (
        <Press
          key={name}
          isOn={name === chosen}
          onPress={() => {
            choose(name);
            void setFault(name);
          }}
        >
          {name}
        </Press>
      ))}
      <Press onPress={() => void expireSessions()}>End the session</Press>
      <Press
        onPress={() => {
          choose("Healthy");
          void startOver();
        }}
      >
        Forget all that happened
      </Press>
    </Group>
  );
};
