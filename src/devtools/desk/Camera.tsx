/** What the phone's back camera has before it: a printed code, or any picture. Notices have theirs in their own group. */
import { useState } from "react";
import { useSection } from "@/devtools/phone/useSection";
import { ZELVO_UNIVERSAL_LINK_PREFIX } from "@/navigation/links/urls";
import { Choose, Group, type PanelProps, Press, TakeAway } from "./parts";

const examples: Readonly<Record<string, string>> = {
  "Hold a document to sign": `${ZELVO_UNIVERSAL_LINK_PREFIX}/kesto/main?signatureRequestId=01J0SIGNATURE`,
  "Hold a web page": "https://www.example.com/"
};

export const Camera = ({ phone }: PanelProps) => {
  const held = useSection(phone.heldPicture);
  const { equipment } = useSection(phone.cameraState);
  const [format, setFormat] = useState<"QRCode" | "DataMatrix">("QRCode");
  const codeOf = (text: string) => `/printed-codes/${format}?${new URLSearchParams({ text })}`;
  return (
    <Group title="Camera" isFolded>
      <Choose
        label="Kind of code"
        value={format}
        options={[
          ["QRCode", "QR code"],
          ["DataMatrix", "Data Matrix"]
        ]}
        onChange={value => setFormat(value === "DataMatrix" ? value : "QRCode")}
      />
      <Choose
        label="Camera of the phone"
        value={equipment}
        options={[
          ["cameraWithTorch", "With a torch"],
          ["camera", "Without a torch"],
          ["nothing", "No camera"]
        ]}
        onChange={value =>
          phone.cameraState.update(state => ({
            ...state,
            equipment: value === "camera" || value === "nothing" ? value : "cameraWithTorch"
          }))
        }
      />
      {Object.entries(examples).map(([name, text]) => (
        <Press
          key={name}
          isOn={held === codeOf(text)}
          onPress={() => phone.holdToCamera(codeOf(text))}
        >
          {name}
        </Press>
      ))}
      <label className="file">
        Hold a picture …
        <input
          type="file"
          accept="image/*"
          onChange={({ target }) => {
            const [picture] = target.files ?? [];
            if (picture) {
              phone.holdToCamera(URL.createObjectURL(picture));
            }
            // else choosing the same picture again would raise no event
            target.value = "";
          }}
        />
      </label>
      <TakeAway phone={phone} />
    </Group>
  );
};
