/** Which phone it is. The app reads most of it when it starts, and is started again. */
import { useSection } from "@/devtools/phone/useSection";
import type { OS } from "@/platform/types";
import { Choose, Group, type PanelProps, Press } from "./parts";
import type { PhoneSize } from "./phoneSizes";

export interface SystemProps extends PanelProps {
  size: PhoneSize;
  onResize: (size: PhoneSize) => void;
}

const insetsOf = {
  android: { top: 24, right: 0, bottom: 24, left: 0 },
  ios: { top: 47, right: 0, bottom: 34, left: 0 },
  none: { top: 0, right: 0, bottom: 0, left: 0 }
};

const systems: ReadonlyArray<[OS, string]> = [
  ["android", "Android"],
  ["ios", "iOS"]
];

export const System = ({ phone, size, onResize }: SystemProps) => {
  const { os, fontScale, languages, insets } = useSection(phone.settings);
  const change = (changes: Parameters<typeof phone.changeSettings>[0]) => {
    phone.changeSettings(changes);
    phone.restartApp();
  };
  return (
    <Group title="Phone">
      {systems.map(([system, name]) => (
        <Press
          key={system}
          isOn={os === system}
          onPress={() => change({ os: system, insets: insetsOf[system] })}
        >
          {name}
        </Press>
      ))}
      <Choose
        label="Language until a login"
        value={languages[0] ?? "it-IT"}
        options={[
          ["it-IT", "Italiano"],
          ["en-GB", "English"],
          ["de-DE", "Deutsch"]
        ]}
        onChange={language => change({ languages: [language] })}
      />
      <Choose
        label="Text size"
        value={fontScale}
        options={[
          [1, "100 %"],
          [1.3, "130 %"],
          [2, "200 %"]
        ]}
        onChange={scale => phone.changeSettings({ fontScale: Number(scale) })}
      />
      <Choose
        label="Size"
        value={size}
        options={[
          ["everyday", "390 × 844"],
          ["small", "320 × 568"]
        ]}
        onChange={next => onResize(next === "small" ? "small" : "everyday")}
      />
      <Choose
        label="Edges"
        value={insets.top > 0 ? "insets" : "none"}
        options={[
          ["insets", "With system bars"],
          ["none", "Without system bars"]
        ]}
        onChange={next => phone.changeSettings({ insets: insetsOf[next === "none" ? "none" : os] })}
      />
      {fontScale !== 1 && (
        <p>
          Texts grow where “Usa il nuovo design system” is on: tap the version five times, at the
          foot of the settings.
        </p>
      )}
    </Group>
  );
};
