/** What the panel beside the phone shows of a backend, and what a press there does. */

/** What the phone does after a press, and what the panel says of it. */
export interface Outcome {
  notification?: { title: string; message: string; payload: Readonly<Record<string, string>> };
  /** the app only reads at its start what was changed */
  restart?: boolean;
  /** in a sentence, where "Done" isn't all */
  said?: string;
}

export interface PanelButton {
  label: string;
  /** for what is on or off, or one of several */
  isOn?: boolean;
  /** stands above all groups, since it is what visitors look for first */
  isOnTop?: boolean;
}
export interface PanelChoice {
  label: string;
  value: string;
  /** texts by value */
  options: Readonly<Record<string, string>>;
}
/** Something to look at or to keep, such as a picture. */
export interface PanelLink {
  label: string;
  href: string;
}

export interface PanelSection<Control = ((PanelButton | PanelChoice) & Acting) | PanelLink> {
  title: string;
  /** how things stand, in a sentence */
  note?: string;
  controls: ReadonlyArray<Control>;
}
interface Acting {
  act: (value: string) => Outcome | undefined;
}

/** Sections as the panel gets them, without what stays on the server. */
export interface PanelAnswer extends Outcome {
  sections: ReadonlyArray<PanelSection<PanelButton | PanelChoice | PanelLink>>;
}
export interface PanelPress {
  title: string;
  label: string;
  value?: string;
}

// biome-ignore lint/suspicious/noConfusingVoidType: most presses have nothing to say
type Act<Args extends ReadonlyArray<unknown>> = (...args: Args) => Outcome | void;

export const button = (label: string, press: Act<[]>, isOn?: boolean): PanelButton & Acting => ({
  label,
  isOn,
  act: () => press() ?? undefined
});

export const onTop = (shown: PanelButton & Acting): PanelButton & Acting => ({
  ...shown,
  isOnTop: true
});

export const choice = <Value extends string>(
  label: string,
  value: string,
  options: Readonly<Record<Value, string>>,
  choose: Act<[Value]>
): PanelChoice & Acting => {
  const isOption = (text: string): text is Value => Object.hasOwn(options, text);
  return {
    label,
    value,
    options,
    act: chosen => (isOption(chosen) ? (choose(chosen) ?? undefined) : undefined)
  };
};

export const link = (label: string, href: string): PanelLink => ({ label, href });
