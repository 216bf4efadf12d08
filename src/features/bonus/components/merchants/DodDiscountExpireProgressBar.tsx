import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useZelvoTheme } from "@/design/contexts";
import { VSpacer } from "@/design/Spacers";
import { LabelSmall } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { useGroundColors } from "@/ui/classic/theme";
import { ProgressIndicator } from "@/ui/ProgressIndicator";

const pad = (value: number) => String(value).padStart(2, "0");
const asMinutes = (seconds: number) =>
  `${pad(Math.floor(seconds / 60))}:${pad(Math.floor(seconds % 60))}`;

/** Timers rest while the app is away, so what has passed is read off the clock. */
const useSecondsPassed = () => {
  const [begin] = useState(Date.now);
  const [passed, setPassed] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setPassed(Math.floor((Date.now() - begin) / 1000)), 1000);
    return () => clearInterval(timer);
  }, [begin]);
  return passed;
};

export const DodDiscountExpireProgressBar = ({
  secondsToExpiration,
  secondsExpirationTotal,
  setIsExpired
}: {
  secondsToExpiration: number;
  secondsExpirationTotal: number;
  setIsExpired: (isExpired: boolean) => void;
}) => {
  const color = useZelvoTheme()["textBody-default"];
  const left = Math.max(0, secondsToExpiration - useSecondsPassed());
  const isOver = left === 0;
  useEffect(() => {
    if (isOver) {
      setIsExpired(true);
    }
  }, [isOver, setIsExpired]);
  return (
    <View style={styles.block}>
      <ProgressIndicator
        progress={(left / secondsExpirationTotal) * 100}
        color="blue"
        trackColor={useGroundColors()("greyLight")}
      />
      <VSpacer size={8} />
      <LabelSmall weight="Regular" color={color} style={styles.text}>
        {I18n.t("varek.barCode.resultScreen.success.expiresIn")}
        <LabelSmall weight="Semibold" color={color}>
          {asMinutes(left)}
        </LabelSmall>
      </LabelSmall>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { alignSelf: "stretch" },
  text: { textAlign: "center" }
});
