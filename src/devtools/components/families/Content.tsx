import { useState } from "react";
import { View } from "react-native";
import { Badge } from "@/design/Badge";
import { ButtonLink } from "@/design/Button";
import { IconNavWallet } from "@/design/Icon";
import { ListItemAmount } from "@/design/listItems/ListItemAmount";
import { ScaleInOutAnimation } from "@/design/ScaleInOutAnimation";
import { HStack, VStack } from "@/design/Stack";
import { Body } from "@/design/Text";
import { Frame } from "@/devtools/components/Frame";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";
import { Barcode } from "@/ui/Barcode";
import { ItemSeparatorComponent } from "@/ui/classic/rows";
import { Pager } from "@/ui/Pager";

const ComingAndGoing = () => {
  const [isVisible, setVisible] = useState(true);
  return (
    <>
      <ButtonLink label="Mostra o nascondi" onPress={() => setVisible(!isVisible)} />
      <ScaleInOutAnimation visible={isVisible}>
        <HStack space={0}>
          <Badge variant="success" text="Salvato" />
        </HStack>
      </ScaleInOutAnimation>
    </>
  );
};

export const Content = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection title="ListItemAmount">
        <View>
          <ListItemAmount label="Totale" valueString="120,50 €" />
          <ListItemAmount label="Costo" valueString="0,50 €" iconName="psp" />
        </View>
      </SampleSection>
      <SampleSection title="ItemSeparatorComponent">
        <ItemSeparatorComponent noPadded />
        <ItemSeparatorComponent bold />
      </SampleSection>
      <SampleSection title="Barcode">
        <Barcode text="RSSMRA85D52H501P" barWidth={1.5} height={60} />
      </SampleSection>
      <SampleSection title="IconNavWallet">
        <IconNavWallet size={24} />
      </SampleSection>
      <SampleSection title="ScaleInOutAnimation">
        <ComingAndGoing />
      </SampleSection>
      <SampleSection title="Pager">
        <Frame height={80}>
          <Pager>
            <Body>Prima pagina</Body>
            <Body>Seconda pagina</Body>
          </Pager>
        </Frame>
      </SampleSection>
    </VStack>
  </DesignSystemScreen>
);
