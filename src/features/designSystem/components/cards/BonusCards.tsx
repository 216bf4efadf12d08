/*
 * Shows two bonus cards of the wallet in sample states, as two titled sections in one column. The
 * VarekCard sample stands straight in its section, while the DodCard ones get a captioned frame
 * apiece.
 */
import { VStack } from "@/design/Stack";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";
import { cultureMinistry, logoOfBody } from "@/features/designSystem/sampleBodies";
import { DodCard } from "@/features/wallet/components/bonus/DodCard";
import { VarekCard } from "@/features/wallet/components/bonus/VarekCard";
import { useToday } from "@/ui/hooks/useNow";
import { CardSection } from "./CardSection";

/**
 * Months count from zero, so 11 is December: 2 December 2023, midnight local time. The sample
 * captioned "Expired" gets no date at all.
 */
const expireDate = new Date(2023, 11, 2);

export const BonusCards = () => (
  <VStack space={40}>
    <CardSection title="VarekCard">
      <VarekCard
        name="18 app"
        amount={9999}
        avatarSource={logoOfBody(cultureMinistry)}
        expireDate={useToday()}
      />
    </CardSection>
    <CardSection title="DodCard">
      <DSComponentViewerBox name="Under 31">
        <DodCard expireDate={expireDate} withEycaLogo />
      </DSComponentViewerBox>
      <DSComponentViewerBox name="Expired">
        <DodCard withEycaLogo />
      </DSComponentViewerBox>
      <DSComponentViewerBox name="Over 31">
        <DodCard expireDate={expireDate} />
      </DSComponentViewerBox>
    </CardSection>
  </VStack>
);
