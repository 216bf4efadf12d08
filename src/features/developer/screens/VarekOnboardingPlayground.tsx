import { useState } from "react";
import { ScrollView } from "react-native";
import { ButtonSolid } from "@/design/Button";
import { Divider } from "@/design/Divider";
import { ContentWrapper, VStack } from "@/design/Stack";
import { Body, H3 } from "@/design/Text";
import { TestServiceItem } from "@/features/developer/components/TestServiceItem";
import { VarekOnboardingRoutes } from "@/features/varek/store/routes";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { LabelledItem } from "@/ui/classic/LabelledItem";

/** Those of the local backend. The bundler leaves them out of a release. */
const testInitiatives = __DEV__
  ? [
      { serviceId: "TESTSRV01", label: "Flusso completo" },
      { serviceId: "TESTSRV02", label: "Iniziativa con invito" },
      { serviceId: "TESTSRV03", label: "Senza prerequisiti" },
      { serviceId: "TESTSRV04", label: "Solo Ombrin" },
      { serviceId: "TESTSRV05", label: "Solo autodichiarazioni" },
      { serviceId: "TESTSRV06", label: "KO - Generico", isFailing: true },
      { serviceId: "TESTSRV07", label: "KO - Iniziativa non iniziata", isFailing: true },
      { serviceId: "TESTSRV08", label: "KO - Iniziativa conclusa", isFailing: true },
      { serviceId: "TESTSRV09", label: "KO - Budget terminato", isFailing: true },
      { serviceId: "TESTSRV10", label: "KO - Requisiti non soddisfatti", isFailing: true },
      { serviceId: "TESTSRV11", label: "KO - Non in whitelist", isFailing: true },
      { serviceId: "TESTSRV12", label: "KO - In valutazione", isFailing: true },
      { serviceId: "TESTSRV13", label: "KO - Non ammissibile", isFailing: true },
      { serviceId: "TESTSRV14", label: "KO - Utente già ammesso", isFailing: true },
      { serviceId: "TESTSRV15", label: "KO - Recesso", isFailing: true }
    ]
  : [];

/** Begins to join the initiative of any service. */
export const VarekOnboardingPlayground = () => {
  const navigation = useZelvoNavigation();
  const [typedId, setTypedId] = useState<string>();
  const start = (serviceId: string) =>
    navigation.navigate(VarekOnboardingRoutes.VAREK_ONBOARDING_MAIN, {
      screen: VarekOnboardingRoutes.VAREK_ONBOARDING_INITIATIVE_DETAILS,
      params: { serviceId }
    });
  return (
    <BaseScreenComponent goBack headerTitle="Playground">
      <ScrollView
        contentContainerStyle={{ paddingVertical: 16 }}
        keyboardShouldPersistTaps="handled"
      >
        <ContentWrapper>
          <VStack space={16}>
            <LabelledItem
              label="Service ID"
              accessibilityLabel="Service ID"
              inputProps={{
                autoFocus: true,
                keyboardType: "default",
                returnKeyType: "done",
                value: typedId,
                onChangeText: setTypedId
              }}
            />
            <ButtonSolid
              fullWidth
              label="Start onboarding"
              onPress={() => {
                if (typedId) {
                  start(typedId);
                }
              }}
            />
            {__DEV__ && (
              <>
                <H3 role="heading">Iniziative di test</H3>
                <Body>Iniziative disponibili tramite zelvo-dev-server</Body>
                {testInitiatives.map(initiative => (
                  <VStack key={initiative.serviceId} space={16}>
                    <TestServiceItem {...initiative} onPress={() => start(initiative.serviceId)} />
                    <Divider />
                  </VStack>
                ))}
              </>
            )}
          </VStack>
        </ContentWrapper>
      </ScrollView>
    </BaseScreenComponent>
  );
};
