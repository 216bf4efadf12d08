import { View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { Body } from "@/design/Text";
import { Samples } from "@/devtools/components/Samples";
import { Screen } from "@/devtools/components/Screen";
import { samplePicture } from "@/devtools/components/samplePicture";
import { BonusCardScreenComponent } from "@/ui/bonusCard/BonusCardScreenComponent";
import { ComingSoon } from "@/ui/ComingSoon";
import { RNavScreenWithLargeHeader, ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { Pager } from "@/ui/Pager";
import { ZelvoScrollViewCentredContent, ZelvoScrollViewWithListItems } from "@/ui/screenLayouts";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

const onPress = () => undefined;
const goOn = { label: "Continua", onPress };
const later = { label: "Più tardi", onPress };
const actions = { type: "TwoButtons", primary: goOn, secondary: later } as const;

const LongText = () => <Body>{"Leggi fino in fondo prima di continuare. ".repeat(20)}</Body>;

export const Screens = () => (
  <>
    <Samples title="ZelvoScrollView">
      <Screen height={420}>
        <ZelvoScrollView
          actions={actions}
          headerConfig={{
            type: "base",
            title: "Preferenze",
            goBack: onPress,
            backAccessibilityLabel: "Indietro",
            ignoreSafeAreaMargin: true
          }}
        >
          <LongText />
        </ZelvoScrollView>
      </Screen>
    </Samples>
    <Samples title="ZelvoScrollViewWithLargeHeader">
      <Screen height={420}>
        <ZelvoScrollViewWithLargeHeader
          ignoreSafeAreaMargin
          title={{ section: "Profilo", label: "Il tuo indirizzo e-mail" }}
          description="Qui ricevi le copie dei messaggi."
          actions={actions}
        >
          <View style={{ paddingHorizontal: 24 }}>
            <LongText />
          </View>
        </ZelvoScrollViewWithLargeHeader>
      </Screen>
    </Samples>
    <Samples title="RNavScreenWithLargeHeader">
      <Screen height={420}>
        <RNavScreenWithLargeHeader
          title={{ label: "Iniziative" }}
          description="Quelle a cui partecipi."
          fixedBottomSlot={<Body style={{ textAlign: "center" }}>Sempre in fondo</Body>}
        >
          <View style={{ paddingHorizontal: 24 }}>
            <LongText />
          </View>
        </RNavScreenWithLargeHeader>
      </Screen>
    </Samples>
    <Samples title="BonusCardScreenComponent">
      <Screen height={520}>
        <BonusCardScreenComponent
          logoUris={[samplePicture]}
          name="Bonus biciclette"
          organizationName="Regione Esempio"
          status={<Body>Valido fino al 31/12/2027</Body>}
          counters={[
            { type: "ValueWithProgress", label: "Disponibile", value: "80,00 €", progress: 0.4 },
            { type: "Value", label: "Speso", value: "120,00 €" }
          ]}
        />
      </Screen>
      <Screen height={420}>
        <BonusCardScreenComponent isLoading />
      </Screen>
      <Screen height={420}>
        <BonusCardScreenComponent
          name="Carta giovani"
          organizationName="Un ministero"
          cardBackground={
            <View style={{ flex: 1, backgroundColor: ZelvoColors["turquoise-100"] }} />
          }
        />
      </Screen>
    </Samples>
    <Samples title="ZelvoScrollViewWithListItems">
      <Screen height={480}>
        <ZelvoScrollViewWithListItems
          title="Attiva le notifiche"
          subtitle="Dalle impostazioni del telefono."
          listItemHeaderLabel="Come fare"
          renderItems={[
            { label: "Primo", value: "Apri le impostazioni", icon: "coggle" },
            { label: "Secondo", value: "Scegli Notifiche", icon: "bell" }
          ]}
          actions={{ type: "SingleButton", primary: goOn }}
        />
      </Screen>
    </Samples>
    <Samples title="ZelvoScrollViewCentredContent">
      <Screen height={560}>
        <ZelvoScrollViewCentredContent
          pictogram="notification"
          title="Resta al corrente"
          description="Ti avvisiamo quando arriva un messaggio."
          additionalLink={{ label: "Scopri di più", onPress }}
          actions={{ type: "SingleButton", primary: goOn }}
        />
      </Screen>
    </Samples>
    <Samples title="OperationResultScreenContent">
      <Screen height={420}>
        <OperationResultScreenContent
          pictogram="success"
          title="Hai pagato"
          subtitle="Trovi la ricevuta tra i messaggi."
          action={goOn}
          secondaryAction={later}
        />
      </Screen>
    </Samples>
    <Samples title="ComingSoon">
      <Screen>
        <ComingSoon />
      </Screen>
    </Samples>
    <Samples title="Pager">
      <Screen height={80}>
        <Pager onPageSelected={onPress}>
          <Body>Prima pagina</Body>
          <Body>Seconda pagina</Body>
        </Pager>
      </Screen>
    </Samples>
  </>
);
