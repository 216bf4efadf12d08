import { View } from "react-native";
import { Icon } from "@/design/Icon";
import { Each, Samples } from "@/devtools/components/Samples";
import { Screen } from "@/devtools/components/Screen";
import { BaseHeader } from "@/ui/classic/BaseHeader";
import { BaseScreenComponent, TopScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { InfoScreenComponent } from "@/ui/classic/InfoScreenComponent";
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
  <>
    <Samples title="BaseHeader">
      <Screen height={180}>
        <View>
          <Each
            of={BaseHeader}
            samples={[
              { hideSafeArea: true, goBack: true, headerTitle: "Carte", onShowHelp: onPress },
              {
                hideSafeArea: true,
                dark: true,
                goBack: true,
                headerTitle: "Carte",
                titleColor: "white",
                customRightIcon: settings
              },
              { hideSafeArea: true, primary: true, appLogo: true, titleColor: "white" }
            ]}
          />
        </View>
      </Screen>
    </Samples>
    <Samples title="BaseScreenComponent">
      <Screen height={120}>
        <BaseScreenComponent hideSafeArea goBack headerTitle="Carte" customRightIcon={settings}>
          <Body>Contenuto</Body>
        </BaseScreenComponent>
      </Screen>
    </Samples>
    <Samples title="TopScreenComponent">
      <Screen height={120}>
        <TopScreenComponent hideSafeArea goBack headerTitle="Bonus">
          <Body>Contenuto</Body>
        </TopScreenComponent>
      </Screen>
    </Samples>
    <Samples title="SearchButton">
      <Screen height={80}>
        <SearchButton />
      </Screen>
    </Samples>
    <Samples title="InfoScreenComponent">
      <Screen height={240}>
        <InfoScreenComponent
          image={<Icon name="creditCard" size={48} color="blue" />}
          title="Nessuna carta"
          body="Aggiungine una per pagare."
        />
      </Screen>
    </Samples>
    <Samples title="GenericErrorComponent">
      <Screen height={480}>
        <GenericErrorComponent onRetry={onPress} onCancel={onPress} />
      </Screen>
    </Samples>
    <Samples title="LoadingErrorComponent">
      <Screen height={240}>
        <LoadingErrorComponent isLoading loadingCaption="Carico le carte" onRetry={onPress} />
      </Screen>
    </Samples>
  </>
);
