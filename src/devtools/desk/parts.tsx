/** What all groups of the panel are made of. */
import type { ReactNode } from "react";
import type { PhoneControls } from "@/devtools/phone/controls";

export interface PanelProps {
  phone: PhoneControls;
}

export const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <fieldset>
    <legend>{title}</legend>
    <div className="row">{children}</div>
  </fieldset>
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
  <select aria-label={label} value={value} onChange={event => onChange(event.target.value)}>
    {options.map(([option, text]) => (
      <option key={option} value={option}>
        {text}
      </option>
    ))}
  </select>
);
