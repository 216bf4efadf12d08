/** What hands do: put the phone away, touch its sensor, hold a card to it. */
import { useSection } from "@/devtools/phone/useSection";
import { Choose, Group, type PanelProps, Press } from "./parts";

const HOUR = 3_600_000;

/** the answer when the app asks for one; for the camera, the phone itself asks */
const permissions = [
  ["granted", "Given"],
  ["denied", "Refused"],
  ["never_ask_again", "Refused for good"]
] as const;

export const Use = ({ phone }: PanelProps) => {
  const { appState, isAsleep, isBehindPage } = useSection(phone.activity);
  const page = useSection(phone.browserSession);
  const { os, isOnline, clockOffset } = useSection(phone.settings);
  const { pattern, times } = useSection(phone.felt);
  const { answer } = useSection(phone.permissionState);
  const { isEnabled: hasReader } = useSection(phone.screenReaderState);
  const isKeyLost = useSection(phone.isStorageKeyLost);
  return (
    <Group title="In the hand">
      <Press
        isOn={appState !== "active" && !isAsleep}
        onPress={() => (appState === "active" ? phone.moveAppTo("background") : phone.openApp())}
      >
        App in the background
      </Press>
      <Press isOn={isAsleep} onPress={() => (isAsleep ? phone.openApp() : phone.sleep())}>
        Phone asleep
      </Press>
      <Press isOn={!isOnline} onPress={() => phone.changeSettings({ isOnline: !isOnline })}>
        No network
      </Press>
      <Press
        isOn={clockOffset < 0}
        onPress={() => phone.changeSettings({ clockOffset: clockOffset < 0 ? 0 : -HOUR })}
      >
        Clock an hour back
      </Press>
      {os === "android" && page && !isBehindPage && (
        <Press onPress={phone.showLeftPage}>Back to the web page</Press>
      )}
      <Press
        isOn={hasReader}
        onPress={() => phone.screenReaderState.set({ isEnabled: !hasReader })}
      >
        Screen reader
      </Press>
      <Press isOn={isKeyLost} onPress={() => phone.isStorageKeyLost.set(!isKeyLost)}>
        Secure storage unreadable
      </Press>
      <Choose
        label="Permissions, but the camera's"
        value={answer}
        options={permissions}
        onChange={value =>
          phone.permissionState.update(state => ({
            ...state,
            answer: permissions.find(([known]) => known === value)?.[0] ?? state.answer
          }))
        }
      />
      <Press onPress={phone.closeApp}>Close the app</Press>
      <Press onPress={phone.restartApp}>Restart the app</Press>
      <output>
        {times > 0 && `The phone vibrated: ${pattern}${times > 1 ? `, ${times} times` : ""}`}
      </output>
    </Group>
  );
};

export const Finger = ({ phone }: PanelProps) => {
  const isAsked = useSection(phone.biometricPrompt) !== undefined;
  const { isEnrolled, enrolment = 0 } = useSection(phone.biometricState);
  return (
    <Group title="Fingerprint">
      <Press isDisabled={!isAsked} onPress={() => phone.answerBiometricPrompt("match")}>
        Right finger
      </Press>
      <Press isDisabled={!isAsked} onPress={() => phone.answerBiometricPrompt("fail")}>
        Wrong finger
      </Press>
      <Press isDisabled={!isAsked} onPress={() => phone.answerBiometricPrompt("lock")}>
        Too many tries
      </Press>
      <Press
        isOn={!isEnrolled}
        onPress={() =>
          isEnrolled
            ? phone.biometricState.update(state => ({ ...state, isEnrolled: false }))
            : phone.enrol()
        }
      >
        No finger enrolled
      </Press>
      <Press onPress={phone.enrol}>Enrol another finger</Press>
      <output>{enrolment > 0 && `Enrolled since the phone was new: ${enrolment}`}</output>
    </Group>
  );
};

export const IdentityCard = ({ phone }: PanelProps) => {
  const { pin, triesLeft } = useSection(phone.identityCard);
  const { isNfcEnabled } = useSection(phone.cardReaderState);
  const isIgnored = !useSection(phone.isReading);
  return (
    <Group title="Identity card">
      <Press isDisabled={isIgnored} onPress={() => void phone.holdCard("identityCard")}>
        Hold the identity card
      </Press>
      <Press isDisabled={isIgnored} onPress={() => void phone.holdCard("lostCard")}>
        Take it away early
      </Press>
      <Press isDisabled={isIgnored} onPress={() => void phone.holdCard("otherCard")}>
        Hold another card
      </Press>
      <Press isDisabled={isIgnored} onPress={() => void phone.holdCard("expiredCard")}>
        Hold an expired card
      </Press>
      <Press
        isOn={!isNfcEnabled}
        onPress={() =>
          phone.cardReaderState.update(state => ({ ...state, isNfcEnabled: !isNfcEnabled }))
        }
      >
        NFC off
      </Press>
      {triesLeft === 0 && <Press onPress={phone.unlockCard}>Unlock the card</Press>}
      <output>
        PIN {pin}, {triesLeft} {triesLeft === 1 ? "try" : "tries"} left
        {isIgnored && ". The app isn't reading."}
      </output>
    </Group>
  );
};
