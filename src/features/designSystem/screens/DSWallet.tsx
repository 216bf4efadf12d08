import { useState } from "react";
import { Banner } from "@/design/Banner";
import { ListItemSwitch } from "@/design/listItems/ListItemSwitch";
import { VSpacer } from "@/design/Spacers";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { DesignSystemSection } from "@/features/designSystem/components/sections";
import { cultureMinistry, logoOfBody } from "@/features/designSystem/sampleBodies";
import { sampleHolder } from "@/features/designSystem/sampleHolder";
import { CredentialType } from "@/features/dorvan/api/credential";
import { WalletCardsCategoryContainer } from "@/features/wallet/components/cards/WalletCardsCategoryContainer";
import type { WalletCard } from "@/features/wallet/store/walletActions";

const document = { type: "dorvan", category: "dorvan", status: "valid" } as const;

const documents: ReadonlyArray<WalletCard> = [
  { ...document, key: "6", credentialType: CredentialType.EUROPEAN_HEALTH_INSURANCE_CARD },
  { ...document, key: "7", credentialType: CredentialType.DRIVING_LICENSE },
  { ...document, key: "8", credentialType: CredentialType.EUROPEAN_DISABILITY_CARD }
];

const otherCards = (): ReadonlyArray<WalletCard> => {
  const now = new Date();
  const method = {
    type: "payment",
    category: "payment",
    walletId: "1"
  } as const;
  const maestro = {
    ...method,
    hpan: "9900",
    brand: "maestro",
    holderName: sampleHolder.name,
    expireDate: now
  };
  const bonus = {
    type: "varek",
    category: "bonus",
    initiativeId: "1",
    name: "18 App",
    amount: 412.69,
    avatarSource: logoOfBody(cultureMinistry),
    expireDate: now
  } as const;
  return [
    { ...maestro, key: "3" },
    { ...method, key: "4", holderEmail: sampleHolder.maskedEmail },
    { ...maestro, key: "5", expireDate: new Date(2021, 10) },
    { key: "9", type: "dod", category: "dod", expireDate: new Date(2025, 1) },
    { ...bonus, key: "1" },
    { ...bonus, key: "2" }
  ];
};

export const DSWallet = () => {
  const [isStacked, setIsStacked] = useState(true);
  const others = otherCards();
  return (
    <DesignSystemScreen>
      <ListItemSwitch
        label="Show stacked cards"
        value={isStacked}
        onSwitchValueChange={setIsStacked}
      />
      <VSpacer size={24} />
      <DesignSystemSection title="With Documenti su Zelvo">
        <WalletCardsCategoryContainer
          cards={documents}
          isStacked={isStacked}
          header={{ label: "Documenti", iconName: "legalValue", iconColor: "blueZelvo-500" }}
        />
        <WalletCardsCategoryContainer
          cards={others}
          isStacked={isStacked}
          header={{ label: "Altro" }}
          topElement={
            <>
              <Banner
                size="small"
                color="turquoise"
                pictogramName="idea"
                content="Categories can have a top element!"
              />
              <VSpacer size={16} />
            </>
          }
        />
      </DesignSystemSection>
      <VSpacer size={16} />
      <DesignSystemSection title="Without Documenti su Zelvo">
        <WalletCardsCategoryContainer cards={others} isStacked={isStacked} />
      </DesignSystemSection>
    </DesignSystemScreen>
  );
};
