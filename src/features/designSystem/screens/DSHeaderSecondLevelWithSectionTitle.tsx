import { useState } from "react";
import { View } from "react-native";
import { VSpacer } from "@/design/Spacers";
import { H3 } from "@/design/Text";
import { RepeatedText } from "@/features/designSystem/components/layoutSamples";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { alert } from "@/platform/alert";
import { BaseTypography, Body } from "@/ui/classic/Text";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

const title = "Seleziona un argomento";

export const DSHeaderSecondLevelWithSectionTitle = () => {
  const { goBack } = useZelvoNavigation();
  const [titleHeight, setTitleHeight] = useState(0);
  return (
    <ZelvoScrollView
      snapOffset={titleHeight}
      headerConfig={{
        title,
        isTitleInContent: true,
        goBack,
        backAccessibilityLabel: "Torna indietro",
        type: "singleAction",
        firstAction: {
          icon: "help",
          accessibilityLabel: I18n.t("global.accessibility.contextualHelp.open.label"),
          onPress: () => alert.show("Contextual Help")
        }
      }}
    >
      <View onLayout={({ nativeEvent }) => setTitleHeight(nativeEvent.layout.height)}>
        <VSpacer size={8} />
        <BaseTypography
          font="ReadexPro"
          weight="Regular"
          color="grey-700"
          fontStyle={{ fontSize: 14, lineHeight: 18 }}
        >
          Apri una richiesta
        </BaseTypography>
        <H3 accessibilityRole="header">{title}</H3>
      </View>
      <VSpacer size={8} />
      <Body>
        Aiutaci a capire meglio come possiamo aiutarti selezionando l’argomento del tuo problema: ti
        risponderemo il prima possibile, in orario lavorativo.
      </Body>
      <VSpacer size={16} />
      <RepeatedText style={Body} times={40} />
    </ZelvoScrollView>
  );
};
