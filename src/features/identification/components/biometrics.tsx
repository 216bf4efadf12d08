/** How the citizen may unlock, in words and on the keypad. */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Body } from "@/design/Text";
import { isFingerprintEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { I18n } from "@/i18n/engine";
import type { BiometricSensor } from "@/platform/types";
import { getBiometricsType, isBiometricsValidType } from "@/session/biometrics";
import { useZelvoSelector } from "@/ui/hooks/store";

/** The sensor, while the citizen wants to unlock by it. */
export const useBiometricType = () => {
  const isFingerprintEnabled = useZelvoSelector(isFingerprintEnabledSelector) === true;
  const [sensor, setSensor] = useState<BiometricSensor | undefined>(undefined);
  useEffect(() => {
    if (!isFingerprintEnabled) {
      return undefined;
    }
    let isWanted = true;
    getBiometricsType().then(
      type => isWanted && setSensor(isBiometricsValidType(type) ? type : undefined),
      () => undefined
    );
    return () => {
      isWanted = false;
    };
  }, [isFingerprintEnabled]);
  return { biometricType: isFingerprintEnabled ? sensor : undefined, isFingerprintEnabled };
};

type Instruction = readonly [prefix: string, word: string];

const codeInstruction = (): Instruction => [
  I18n.t("identification.instructions.unlockCodepPrefix"),
  I18n.t("identification.instructions.unlockCode")
];

const biometricInstruction = (type: BiometricSensor | undefined): Instruction | undefined => {
  switch (type) {
    case "BIOMETRICS":
    case "TOUCH_ID":
      return [
        I18n.t("identification.instructions.fingerprintPrefix"),
        I18n.t("identification.instructions.fingerprint")
      ];
    case "FACE_ID":
      return [
        I18n.t("identification.instructions.faceIdPrefix"),
        I18n.t("identification.instructions.faceId")
      ];
    default:
      return undefined;
  }
};

/** Nothing stands between an elided article and its word. */
const afterPrefix = (prefix: string) => (prefix.endsWith("'") ? prefix : `${prefix} `);

const inWords = ([prefix, word]: Instruction) => `${afterPrefix(prefix)}${word}`;

const conjunction = () => ` ${I18n.t("identification.instructions.congiunction")} `;

export const getAccessibiliyIdentificationInstructions = (
  biometricType: BiometricSensor | undefined,
  isBimoetricIdentificatoinFailed = false
): string => {
  const code = inWords(codeInstruction());
  const biometric = isBimoetricIdentificatoinFailed
    ? undefined
    : biometricInstruction(biometricType);
  return biometric ? `${inWords(biometric)}${conjunction()}${code}` : code;
};

export const getBiometryIconName = (biometricType: BiometricSensor): string =>
  biometricType === "FACE_ID"
    ? I18n.t("identification.unlockCode.accessibility.faceId")
    : I18n.t("identification.unlockCode.accessibility.fingerprint");

const Words = ({ instruction: [prefix, word] }: { instruction: Instruction }) => (
  <Body color="white">
    {afterPrefix(prefix)}
    <Body color="white" weight="Bold">
      {word}
    </Body>
  </Body>
);

export const IdentificationInstructionsComponent = ({
  biometricType,
  isBimoetricIdentificatoinFailed
}: {
  biometricType: BiometricSensor | undefined;
  isBimoetricIdentificatoinFailed: boolean;
}) => {
  const biometric = isBimoetricIdentificatoinFailed
    ? undefined
    : biometricInstruction(biometricType);
  return (
    <View
      accessible
      accessibilityLabel={getAccessibiliyIdentificationInstructions(
        biometricType,
        isBimoetricIdentificatoinFailed
      )}
    >
      <Body color="white" style={styles.text}>
        {biometric && (
          <>
            <Words instruction={biometric} />
            {conjunction()}
          </>
        )}
        <Words instruction={codeInstruction()} />
      </Body>
    </View>
  );
};

const styles = StyleSheet.create({ text: { textAlign: "center" } });
