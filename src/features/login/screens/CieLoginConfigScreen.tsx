/** Points the login with the identity card at the test environment, for those who know the code. */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { developerAccessCode } from "@/app/config";
import { OTPInput } from "@/design/CodeInput";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { ListItemCheckbox } from "@/design/listItems/ListItemCheckbox";
import { CieEntityIds } from "@/features/login/components/CieRequestAuthenticationOverlay";
import { isCieLoginUatEnabledSelector } from "@/session/store/cie";
import { cieLoginDisableUat, cieLoginEnableUat } from "@/session/store/cieLoginActions";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";

const CODE_LENGTH = 6;

export const CieLoginConfigScreen = () => {
  const [isLocked, setIsLocked] = useState(true);
  const [code, setCode] = useState("");
  useHeaderSecondLevel({ title: "CIE Login Settings" });
  const onCodeChange = (typed: string) => {
    if (developerAccessCode !== undefined && typed === developerAccessCode) {
      setIsLocked(false);
    }
    setCode(typed.length < CODE_LENGTH ? typed : "");
  };
  return (
    <View style={ZelvoStyles.flex}>
      {isLocked ? (
        <View style={styles.content}>
          <OTPInput
            secret
            autoFocus
            value={code}
            length={CODE_LENGTH}
            onValueChange={onCodeChange}
          />
        </View>
      ) : (
        <ScrollView contentContainerStyle={styles.content}>
          <CieLoginConfigScreenContent />
        </ScrollView>
      )}
    </View>
  );
};

const CieLoginConfigScreenContent = () => {
  const dispatch = useZelvoDispatch();
  return (
    <>
      <ListItemCheckbox
        icon="warningFilled"
        selected={useZelvoSelector(isCieLoginUatEnabledSelector)}
        value={`Abilita endpoint di collaudo (${CieEntityIds.DEV})`}
        description="Questa opzione serve agli sviluppatori, per testare la login con CIE."
        accessibilityLabel=""
        onValueChange={isOn => dispatch(isOn ? cieLoginEnableUat() : cieLoginDisableUat())}
      />
      <Divider />
    </>
  );
};

const styles = StyleSheet.create({
  content: { padding: ZelvoVisualCostants.appMarginDefault }
});
