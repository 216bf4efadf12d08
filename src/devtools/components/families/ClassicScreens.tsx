import { View } from "react-native";
import { VStack } from "@/design/Stack";
import { Frame } from "@/devtools/components/Frame";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";
import { BaseHeader } from "@/ui/classic/BaseHeader";
import { BaseScreenComponent, TopScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { GenericErrorComponent, LoadingErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { SearchButton } from "@/ui/classic/SearchButton";
import { Body } from "@/ui/classic/Text";

const onPress = () => undefined;
const settings = {
  iconName: "coggle",
  accessibilityLabel: "Impostazioni",
  onPress
} as const;

/** The frames of the screens that are older than the design system. */
export const ClassicScreens = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection title="BaseHeader">
        <View>
          <BaseHeader hideSafeArea goBack headerTitle="Carte" onShowHelp={onPress} />
          <BaseHeader
            hideSafeArea
            dark
            goBack
            headerTitle="Carte"
            titleColor="white"
            customRightIcon={settings}
          />
          <BaseHeader hideSafeArea primary appLogo titleColor="white" />
        </View>
      </SampleSection>
      <SampleSection title="BaseScreenComponent">
        <Frame height={120}>
          <BaseScreenComponent hideSafeArea goBack headerTitle="Carte" customRightIcon={settings}>
            <Body>Contenuto</Body>
          </BaseScreenComponent>
        </Frame>
      </SampleSection>
      <SampleSection title="TopScreenComponent">
        <Frame height={120}>
          <TopScreenComponent hideSafeArea goBack headerTitle="Bonus">
            <Body>Contenuto</Body>
          </TopScreenComponent>
        </Frame>
      </SampleSection>
      <SampleSection title="SearchButton">
        <SearchButton />
      </SampleSection>
      <SampleSection title="GenericErrorComponent">
        <Frame height={480}>
          <GenericErrorComponent onRetry={onPress} onCancel={onPress} />
        </Frame>
      </SampleSection>
      <SampleSection title="LoadingErrorComponent">
        <Frame height={240}>
          <LoadingErrorComponent isLoading loadingCaption="Carico le carte" onRetry={onPress} />
        </Frame>
      </SampleSection>
    </VStack>
  </DesignSystemScreen>
);
