/*
 * Stacks samples of the classic information blocks with fixed texts and amounts, separated by
 * spacers. Nothing here holds state or handles a press. Colours that depend on the current ground
 * come from one hook call in the screen component and are passed down as props.
 */
import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { Icon } from "@/design/Icon";
import { VSpacer } from "@/design/Spacers";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { DSFullWidthComponent } from "@/features/designSystem/components/DSFullWidthComponent";
import { InfoScreenComponent } from "@/ui/classic/InfoScreenComponent";
import { AdviceComponent, InfoBox, PaymentBannerComponent } from "@/ui/classic/infoBlocks";
import { Body, H5, Label } from "@/ui/classic/Text";
import { useGroundColors, ZelvoStyles } from "@/ui/classic/theme";

const sentence =
  "Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et dolore sua vita.";
/**
 * Longer than the sentence above, so that the InfoBox is seen with a body running over several
 * lines.
 */
const paragraph =
  "Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et dolore magna aliqua. Ut enim ad minim veniam, quis nostrud exercitation ullamcorper laboris nisi ut aliquip ex ea commodo consequat.";

/**
 * Adds the horizontal content padding for the samples wrapped in it. The centred InfoBox, the
 * advice and the info screen are placed without it.
 */
const SampleRow = ({ children }: PropsWithChildren) => (
  <View style={ZelvoStyles.horizontalContentPadding}>{children}</View>
);

export const DSLegacyAdvice = () => {
  // The hook gives back a function from colour name to colour. Calling it once at the top keeps
  // the rules of hooks, and the result can then be used freely in the JSX. In the last InfoBox the
  // icon and the label both ask for "bluegrey", so they match.
  const onGround = useGroundColors();
  return (
    <DesignSystemScreen>
      <AdviceComponent text="Dopo questo passaggio non sarà più possibile annullare il pagamento." />
      <VSpacer size={16} />
      <SampleRow>
        <InfoBox>
          <Body>{paragraph}</Body>
        </InfoBox>
      </SampleRow>
      <VSpacer size={16} />
      <InfoBox alignedCentral iconSize={24} iconColor={onGround("bluegreyDark")}>
        <H5 weight="Regular">
          Per verificare la tua carta, tratteniamo € 0.02. Non preoccuparti: ti restituiremo
          l'importo al più presto.
        </H5>
      </InfoBox>
      <InfoScreenComponent
        image={<Icon name="info" />}
        title="Title"
        body={<Body style={styles.centred}>{sentence}</Body>}
      />
      <VSpacer size={16} />
      <DSFullWidthComponent>
        <PaymentBannerComponent
          paymentReason="Pagamento buoni pasto mensa scuola"
          fee={100}
          currentAmount={30000}
        />
      </DSFullWidthComponent>
      <VSpacer size={24} />
      <SampleRow>
        <InfoBox iconName="profile" iconColor={onGround("bluegrey")}>
          <Label weight="Regular" color={onGround("bluegrey")}>
            Puoi aggiungere o modificare i tuoi IBAN in qualsiasi momento visitando la sezione
            Profilo
          </Label>
        </InfoBox>
      </SampleRow>
      <VSpacer size={40} />
    </DesignSystemScreen>
  );
};

const styles = StyleSheet.create({
  centred: { textAlign: "center" }
});
