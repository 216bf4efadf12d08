import { useSection } from "@/devtools/phone/useSection";
import type { BackendPanel } from "./backendPanel";
import { Choose, Group, type PanelProps, Press, TakeAway } from "./parts";

interface BackendsProps extends PanelProps {
  backends: BackendPanel;
}

type Control = BackendPanel["sections"][number]["controls"][number];
interface ControlProps extends BackendsProps {
  /** of the section */
  title: string;
  control: Control;
}

const isOnTop = (control: Control) => "isOnTop" in control && control.isOnTop === true;

const BackendControl = ({ title, control, phone, backends: { press } }: ControlProps) => {
  const held = useSection(phone.heldPicture);
  const { label } = control;
  if ("options" in control) {
    return (
      <Choose
        label={label}
        value={control.value}
        options={Object.entries(control.options)}
        onChange={value => void press({ title, label, value })}
      />
    );
  }
  if ("href" in control) {
    const { href } = control;
    return (
      <>
        <a href={href} target="_blank" rel="noreferrer">
          {label}
        </a>
        {href.endsWith(".png") && (
          <>
            <Press isOn={held === href} onPress={() => phone.holdToCamera(href)}>
              Hold it to the camera
            </Press>
            <TakeAway phone={phone} />
          </>
        )}
      </>
    );
  }
  const { isOn } = control;
  const sign = isOn === undefined ? "Done." : undefined;
  return (
    <Press isOn={isOn} onPress={() => void press({ title, label }, sign)}>
      {label}
    </Press>
  );
};

const Controls = ({
  controls,
  ...props
}: Omit<ControlProps, "control"> & { controls: ReadonlyArray<Control> }) => {
  const { answer } = props.backends;
  const isAnswered =
    answer?.to.title === props.title && controls.some(({ label }) => label === answer.to.label);
  return (
    <>
      {controls.map(control => (
        <BackendControl key={control.label} control={control} {...props} />
      ))}
      <output>{isAnswered && answer.text}</output>
    </>
  );
};

/** What visitors look for first, out of whichever section. */
export const FirstPresses = (props: BackendsProps) =>
  props.backends.sections
    .filter(({ controls }) => controls.some(isOnTop))
    .map(({ title, controls }) => (
      <Controls key={title} title={title} controls={controls.filter(isOnTop)} {...props} />
    ));

export const Backends = (props: BackendsProps) =>
  props.backends.sections.map(({ title, note, controls }) => (
    <Group key={title} title={title} isFolded>
      <Controls title={title} controls={controls.filter(control => !isOnTop(control))} {...props} />
      {note && <p>{note}</p>}
    </Group>
  ));
