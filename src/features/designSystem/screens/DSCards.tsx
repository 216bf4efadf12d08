import { useState } from "react";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { TabItem, TabNavigation } from "@/design/TabNavigation";
import { BonusCards } from "@/features/designSystem/components/cards/BonusCards";
import { DorvanCards } from "@/features/designSystem/components/cards/DorvanCards";
import { PaymentCards } from "@/features/designSystem/components/cards/PaymentCards";
import { ServicesCards } from "@/features/designSystem/components/cards/ServicesCards";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";

const tabs = [
  { label: "Payments", Cards: PaymentCards },
  { label: "Bonus", Cards: BonusCards },
  { label: "Services", Cards: ServicesCards },
  { label: "Documenti", Cards: DorvanCards }
];

export const DSCards = () => {
  const [selectedIndex, select] = useState(0);
  const Cards = tabs[selectedIndex]?.Cards ?? PaymentCards;
  return (
    <DesignSystemScreen noMargin>
      <TabNavigation tabAlignment="start" selectedIndex={selectedIndex} onItemPress={select}>
        {tabs.map(({ label }) => (
          <TabItem key={label} label={label} accessibilityLabel={label} />
        ))}
      </TabNavigation>
      <VSpacer size={24} />
      <ContentWrapper>
        <Cards />
      </ContentWrapper>
    </DesignSystemScreen>
  );
};
