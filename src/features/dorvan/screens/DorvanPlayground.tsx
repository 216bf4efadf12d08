/** Where developers try the wallet's pieces. Its texts aren't translated. */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useState } from "react";
import { ScrollView } from "react-native";
import { dorvanTrialId } from "@/app/config";
import { ButtonSolid } from "@/design/Button";
import { Divider } from "@/design/Divider";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper, VStack } from "@/design/Stack";
import { H3 } from "@/design/Text";
import { CredentialType } from "@/features/dorvan/api/credential";
import { DorvanSkeumorphicCard } from "@/features/dorvan/components/faces/DorvanSkeumorphicCard";
import { useCredentialIssuance } from "@/features/dorvan/credentialIssuance";
import { DorvanMarkdown } from "@/features/dorvan/DorvanMarkdown";
import {
  dorvanLifecycleIsInstalledSelector,
  dorvanLifecycleIsOperationalSelector,
  dorvanLifecycleIsValidSelector
} from "@/features/dorvan/store/dorvan";
import { dorvanLifecycleWalletReset } from "@/features/dorvan/store/dorvanActions";
import {
  isLoadingTrialStatusSelector,
  isUpdatingTrialStatusSelector,
  trialStatusSelector,
  trialSystemActivationStatus,
  trialSystemActivationStatusReset,
  trialSystemActivationStatusUpsert
} from "@/features/dorvan/store/trialSystem";
import { DorvanStoredCredentialsMocks } from "@/features/dorvan/testCredentials";
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";

const markdown = `# Header 1
## Header 2
### Header 3
#### Header 4
##### Header 5
###### Header 6

A paragraph with *emphasis*, more _emphasis_ and **bold** text.

[A link](https://www.example.com) and [a malformed one](htps:/www.example.com)`;

export const DorvanPlayground = () => {
  const machine = useCredentialIssuance();
  // a failed issuance would take no other choice
  useFocusEffect(useCallback(() => machine.send({ type: "reset" }), [machine]));
  useHeaderSecondLevel({ title: "Dorvan Playground" });

  const issue = (credentialType: CredentialType) =>
    machine.send({ type: "select-credential", credentialType, skipNavigation: false });
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: 64 }}>
      <ContentWrapper>
        <ListItemHeader label="Credentials issuing" />
        <ListItemNav
          value="mDL issuing"
          description="Start the issuing flow to get your mobile driving license"
          onPress={() => issue(CredentialType.DRIVING_LICENSE)}
        />
        <Divider />
        <ListItemNav
          value="TS issuing"
          description="Start the issuing flow to get your health insurance card"
          onPress={() => issue(CredentialType.EUROPEAN_HEALTH_INSURANCE_CARD)}
        />
        <Divider />
        <ListItemNav
          value="DC issuing"
          description="Start the issuing flow to get your european disability card card"
          onPress={() => issue(CredentialType.EUROPEAN_DISABILITY_CARD)}
        />
        <VSpacer size={16} />
        <DorvanLifecycleSection />
        <VSpacer size={16} />
        {__DEV__ && dorvanTrialId && (
          <>
            <DorvanTrialSystemSection id={dorvanTrialId} />
            <VSpacer size={16} />
          </>
        )}
        <ListItemHeader label="Miscellaneous" />
        <H3 role="heading">Dorvan markdown preview</H3>
        <VSpacer size={8} />
        <DorvanMarkdown>{markdown}</DorvanMarkdown>
        <VSpacer size={16} />
        <DorvanSkeumorphicCredentialSection />
      </ContentWrapper>
    </ScrollView>
  );
};

const DorvanLifecycleSection = () => {
  const dispatch = useZelvoDispatch();
  const isInstalled = useZelvoSelector(dorvanLifecycleIsInstalledSelector);
  const isOperational = useZelvoSelector(dorvanLifecycleIsOperationalSelector);
  const isValid = useZelvoSelector(dorvanLifecycleIsValidSelector);
  const status =
    (isInstalled && "INSTALLED") ||
    (isOperational && "OPERATIONAL") ||
    (isValid && "VALID") ||
    "UNKNOWN";
  const confirmReset = () =>
    alert.show(
      I18n.t("features.dorvan.walletRevocation.confirmScreen.title"),
      I18n.t("features.dorvan.walletRevocation.confirmScreen.subtitle"),
      [
        { text: I18n.t("global.buttons.cancel"), style: "cancel" },
        {
          text: I18n.t("global.buttons.confirm"),
          style: "destructive",
          onPress: () => dispatch(dorvanLifecycleWalletReset())
        }
      ],
      { cancelable: false }
    );
  return (
    <>
      <ListItemHeader label="Wallet Instance Lifecycle" />
      <ListItemInfo label="Current status" value={status} />
      <VSpacer size={8} />
      <ButtonSolid fullWidth label="Reset Wallet Instance" onPress={confirmReset} />
    </>
  );
};

const DorvanTrialSystemSection = ({ id }: { id: string }) => {
  const dispatch = useZelvoDispatch();
  const status = useZelvoSelector(trialStatusSelector(id));
  const state = {
    fullWidth: true,
    disabled: useZelvoSelector(isLoadingTrialStatusSelector(id)),
    loading: useZelvoSelector(isUpdatingTrialStatusSelector(id))
  };
  return (
    <>
      <ListItemHeader label="Trial" />
      <ListItemInfo label="ID" value={id} />
      <ListItemInfo label="Current status" value={status ?? "Not present"} />
      <VSpacer size={8} />
      <VStack space={8}>
        {(!status || status === "UNSUBSCRIBED") && (
          <ButtonSolid
            {...state}
            label={I18n.t("profile.main.trial.titleSection")}
            onPress={() => dispatch(trialSystemActivationStatusUpsert.request(id))}
          />
        )}
        <ButtonSolid
          {...state}
          label="Refresh"
          onPress={() => dispatch(trialSystemActivationStatus.request(id))}
        />
        <ButtonSolid
          {...state}
          color="danger"
          label="Reset"
          onPress={() => dispatch(trialSystemActivationStatusReset(id))}
        />
      </VStack>
    </>
  );
};

const DorvanSkeumorphicCredentialSection = () => {
  const [isFlipped, setIsFlipped] = useState(false);
  return (
    <VStack space={16}>
      <H3 role="heading">Skeumorphic credential card</H3>
      <DorvanSkeumorphicCard credential={DorvanStoredCredentialsMocks.mdl} isFlipped={isFlipped} />
      <ButtonSolid
        fullWidth
        label={isFlipped ? "Show front" : "Show rear"}
        onPress={() => setIsFlipped(!isFlipped)}
      />
    </VStack>
  );
};
