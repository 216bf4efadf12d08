/** Too many wrong codes: nothing but waiting helps. */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { Body, H3 } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { screenReader } from "@/platform/screenReader";
import { type IdentificationFailData, remainingLockMs } from "@/session/store/identification";
import { identificationHideLockModal } from "@/session/store/identificationActions";
import { setAccessibilityFocus } from "@/ui/accessibility";
import { CountdownProvider, useCountdown } from "@/ui/Countdown";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { ProgressIndicator } from "@/ui/ProgressIndicator";

/** `timeSpanInSeconds`: of the whole wait */
const Wait = ({ timeSpanInSeconds }: { timeSpanInSeconds: number }) => {
  const dispatch = useZelvoDispatch();
  const { timerCount, startTimer } = useCountdown();
  useEffect(() => startTimer?.(), [startTimer]);
  useEffect(() => {
    if (timerCount === 0) {
      dispatch(identificationHideLockModal());
    }
  }, [timerCount, dispatch]);
  return (
    <>
      <ProgressIndicator
        progress={timeSpanInSeconds > 0 ? Math.round((timerCount * 100) / timeSpanInSeconds) : 0}
      />
      <VSpacer size={16} />
      <Body style={styles.text}>
        {`${I18n.t("identification.fail.waitMessage")} `}
        <Body weight="Bold">{`${timerCount}s`}</Body>
      </Body>
    </>
  );
};

export const IdentificationLockModal = ({ fail }: { fail: IdentificationFailData }) => {
  const [seconds] = useState(() => Math.round(remainingLockMs(fail, Date.now()) / 1000));
  const theme = useZelvoTheme();
  const title = I18n.t("identification.fail.tooManyAttempts");
  const heading = useRef<View>(null);
  const tell = useEffectEvent(() =>
    screenReader.announce(`${I18n.t("identification.fail.waitMessage")} ${seconds}s`, {
      queue: true
    })
  );
  // the reader stood on a key that has gone; seconds within the title would be read each time that they change
  useEffect(() => setAccessibilityFocus(heading, 0, () => tell()), []);
  return (
    <View style={[styles.screen, { backgroundColor: ZelvoColors[theme["appBackground-primary"]] }]}>
      <Pictogram name="accessDenied" />
      <VSpacer size={24} />
      <View ref={heading} accessible role="heading">
        <H3 style={styles.text}>{title}</H3>
      </View>
      <VSpacer size={32} />
      <View style={styles.wait}>
        <CountdownProvider timerTiming={seconds} intervalDuration={1000}>
          <Wait timeSpanInSeconds={fail.timespanBetweenAttempts} />
        </CountdownProvider>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  },
  wait: { alignSelf: "stretch" },
  text: { textAlign: "center" }
});
