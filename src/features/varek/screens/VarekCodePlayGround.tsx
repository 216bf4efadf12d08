import * as E from "fp-ts/Either";
import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { NonEmptyString } from "@/core/codecs/strings";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { VSpacer } from "@/design/Spacers";
import { VarekCodeRoutes } from "@/features/varek/store/routes";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { TopScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { LabelledItem } from "@/ui/classic/LabelledItem";

/** Where developers open the payment code's screens. Its texts aren't translated. */
export const VarekCodePlayGround = () => {
  const [typed, setTyped] = useState("");
  const { navigate } = useZelvoNavigation();
  const initiativeId = E.isRight(NonEmptyString.decode(typed)) ? typed : undefined;
  return (
    <TopScreenComponent goBack headerTitle="Varek Code Playground">
      <ScrollView
        style={ZelvoStyles.flex}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <LabelledItem
          label="Initiative ID (optional)"
          accessibilityLabel="Initiative ID (optional)"
          inputProps={{
            value: typed,
            onChangeText: setTyped,
            keyboardType: "default",
            returnKeyType: "done",
            autoFocus: true
          }}
        />
        <VSpacer size={16} />
        <ListItemNav
          value="Code Onboarding"
          accessibilityLabel="Code Onboarding Screen"
          description="Varek code generation and enrollment (if Initiative ID is configured)"
          onPress={() =>
            navigate(VarekCodeRoutes.VAREK_CODE_MAIN, {
              screen: VarekCodeRoutes.VAREK_CODE_ONBOARDING,
              params: { initiativeId }
            })
          }
        />
        <Divider />
        <ListItemNav
          value="Code Renew"
          accessibilityLabel="Code Renew Screen"
          description="Varek Code is generated again"
          onPress={() =>
            navigate(VarekCodeRoutes.VAREK_CODE_MAIN, { screen: VarekCodeRoutes.VAREK_CODE_RENEW })
          }
        />
      </ScrollView>
    </TopScreenComponent>
  );
};

const styles = StyleSheet.create({
  content: { padding: ZelvoVisualCostants.appMarginDefault }
});
