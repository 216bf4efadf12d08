import { Fragment, useState } from "react";
import { useBackendPanel } from "./backendPanel";
import { Choose, Group, type PanelProps, Press } from "./parts";

export const Backends = ({ phone }: PanelProps) => {
  const [isSilent, setSilent] = useState(false);
  const { sections, press } = useBackendPanel(({ notification, restart }) => {
    setSilent(notification !== undefined && !phone.deliverNotification(notification));
    if (restart) {
      phone.restartApp();
    }
  });
  return (
    <>
      {sections.map(({ title, note, controls }) => (
        <Group key={title} title={title}>
          {controls.map(control =>
            "options" in control ? (
              <Choose
                key={control.label}
                label={control.label}
                value={control.value}
                options={Object.entries(control.options)}
                onChange={value => void press({ title, label: control.label, value })}
              />
            ) : "href" in control ? (
              <Fragment key={control.label}>
                <a href={control.href} target="_blank" rel="noreferrer">
                  {control.label}
                </a>
                {control.href.endsWith(".png") && (
                  <Press onPress={() => phone.holdToCamera(control.href)}>
                    Hold it to the camera
                  </Press>
                )}
              </Fragment>
            ) : (
              <Press
                key={control.label}
                isOn={control.isOn}
                onPress={() => void press({ title, label: control.label })}
              >
                {control.label}
              </Press>
            )
          )}
          {note && <p>{note}</p>}
        </Group>
      ))}
      <output>{isSilent && "It came without a notification: the app may not show any."}</output>
    </>
  );
};
