/** What all groups of the panel are made of. */
import type { ReactNode } from "react";
import type { PhoneControls } from "@/devtools/phone/controls";
import { useSection } from "@/devtools/phone/useSection";

export interface PanelProps {
  phone: PhoneControls;
}

interface GroupProps {
  title: string;
  /** until somebody opens it */
  isFolded?: boolean;
  children: ReactNode;
}
export const Group = ({ title, isFolded = false, children }: GroupProps) => (
  <details open={!isFolded}>
    <summary>{title}</summary>
    <fieldset className="row" aria-label={title}>
      {children}
    </fieldset>
  </details>
);

interface PressProps {
  onPress: () => void;
  children: string;
  /** for what is on or off, or one of several */
  isOn?: boolean;
  isDisabled?: boolean;
}
export const Press = ({ onPress, children, isOn, isDisabled }: PressProps) => (
  <button type="button" aria-pressed={isOn} disabled={isDisabled} onClick={onPress}>
    {children}
  </button>
);

interface ChooseProps {
  label: string;
  value: string | number;
  /** value and text */
  options: ReadonlyArray<readonly [string | number, string]>;
  onChange: (value: string) => void;
}
export const Choose = ({ label, value, options, onChange }: ChooseProps) => (
  <label className="choice">
    <span>{label}</span>
    <select value={value} onChange={event => onChange(event.target.value)}>
      {options.map(([option, text]) => (
        <option key={option} value={option}>
          {text}
        </option>
      ))}
    </select>
  </label>
);

/** For every group that holds a picture to the camera, which sees it until this is pressed. */
export const TakeAway = ({ phone }: PanelProps) =>
  useSection(phone.heldPicture) !== undefined && (
    <Press onPress={() => phone.holdToCamera(undefined)}>Take it away</Press>
  );
