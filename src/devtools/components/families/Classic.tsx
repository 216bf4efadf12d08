import { useState } from "react";
import { View } from "react-native";
import * as pot from "@/core/pot";
import { Icon } from "@/design/Icon";
import { Samples } from "@/devtools/components/Samples";
import { BadgeComponent, CustomBadge, ZelvoBadge } from "@/ui/classic/badges";
import {
  CheckBox,
  CopyButtonComponent,
  RawAccordion,
  RawCheckBox,
  RemoteSwitch
} from "@/ui/classic/controls";
import {
  AdviceComponent,
  DodDiscountValueBox,
  InfoBox,
  PaymentBannerComponent
} from "@/ui/classic/infoBlocks";
import { LabelledItem } from "@/ui/classic/LabelledItem";
import { ListItemComponent } from "@/ui/classic/ListItemComponent";
import { DetailedlistItemComponent, ItemSeparatorComponent, OrderOption } from "@/ui/classic/rows";
import { Body, H1, H2, H3, H4, H5, Label, LabelSmall, Link, Monospace } from "@/ui/classic/Text";

const typeStyles = { H1, H2, H3, H4, H5, Body, Link, Label, LabelSmall, Monospace };
const badgeColors = ["blue", "white", "grey", "red"] as const;
const orders = ["Più vicini", "In ordine alfabetico"];
const remoteValues: ReadonlyArray<pot.Pot<boolean, Error>> = [
  pot.noneLoading,
  pot.noneError(new Error()),
  pot.some(true),
  pot.someUpdating(true, false)
];

const Fields = () => {
  const [iban, setIban] = useState("");
  const [card, setCard] = useState("");
  return (
    <>
      <LabelledItem
        label="Numero della carta"
        accessibilityLabel="Numero della carta"
        icon="creditCard"
        description="Il numero sul fronte della carta"
        inputMaskProps={{
          mask: "9999 9999 9999 9999 999",
          keyboardType: "numeric",
          placeholder: "0000 0000 0000 0000",
          value: card,
          onChangeText: setCard
        }}
      />
      <LabelledItem
        label="IBAN"
        accessibilityLabel="IBAN"
        isValid={iban.length === 27}
        description="Un IBAN ha 27 caratteri"
        inputProps={{ value: iban, onChangeText: setIban, placeholder: "IT" }}
      />
      <LabelledItem
        label="Codice fiscale"
        accessibilityLabel="Codice fiscale"
        icon="locked"
        iconPosition="right"
        inputProps={{ value: "BNCLCU85C12H501T", disabled: true }}
      />
    </>
  );
};

const Orders = () => {
  const [order, setOrder] = useState(orders[0]);
  return (
    <View role="radiogroup" aria-label="Ordine">
      {orders.map(value => (
        <OrderOption
          key={value}
          text={value}
          value={value}
          checked={value === order}
          onPress={setOrder}
        />
      ))}
    </View>
  );
};

const SwitchedRow = () => {
  const [isOn, setIsOn] = useState(true);
  return (
    <ListItemComponent
      isLastItem
      isLongPressEnabled
      title="Ricevi avvisi"
      switchValue={isOn}
      onSwitchValueChanged={setIsOn}
      accessibilityRole="switch"
      accessibilityState={{ checked: isOn }}
    />
  );
};

/** The widgets of the screens that are older than the design system. */
export const Classic = () => (
  <>
    <Samples title="Text">
      {Object.entries(typeStyles).map(([name, Style]) => (
        <Style key={name}>{name}</Style>
      ))}
    </Samples>
    <Samples title="LabelledItem">
      <Fields />
    </Samples>
    <Samples title="ZelvoBadge" isRow isOnAccent>
      {badgeColors.map(color => (
        <ZelvoBadge key={color} color={color} text={color} />
      ))}
      <ZelvoBadge small color="aqua" text="aqua" />
      <ZelvoBadge small variant="outline" color="white" text="white" />
    </Samples>
    <Samples isRow>
      <ZelvoBadge variant="outline" text="blue" />
      <ZelvoBadge small variant="outline" color="orange" text="orange" />
    </Samples>
    <Samples title="BadgeComponent" isRow>
      <BadgeComponent />
    </Samples>
    <Samples title="CustomBadge" isRow>
      {[5, 42, 100].map(count => (
        <View key={count} style={{ width: 48 }}>
          <Icon name="message" />
          <CustomBadge badgeValue={count} />
        </View>
      ))}
    </Samples>
    <Samples title="ListItemComponent">
      <View>
        <ListItemComponent
          title="Bonus vacanze"
          subTitle="Fino al 31 dicembre"
          titleBadge="Nuovo"
        />
        <ListItemComponent
          hasBadge
          title="Un titolo che per intero non sta in una riga sola"
          iconName="coggle"
          onPress={() => undefined}
        />
        <SwitchedRow />
      </View>
    </Samples>
    <Samples title="DetailedlistItemComponent">
      <View>
        <DetailedlistItemComponent
          isNew
          isPaid
          text11="Avviso di pagamento"
          text12="€ 120,00"
          text2="12 marzo 2026"
          text3="Comune di Ripalta"
        />
        <DetailedlistItemComponent
          isSelectionModeEnabled
          isItemSelected
          text11="Ricevuta"
          text12="€ 8,50"
          text2="2 marzo 2026"
          text3="Un ente dal nome lungo, che prende due righe e qui si ferma"
        />
      </View>
    </Samples>
    <Samples title="ItemSeparatorComponent">
      <ItemSeparatorComponent noPadded />
      <ItemSeparatorComponent bold />
    </Samples>
    <Samples title="OrderOption">
      <Orders />
    </Samples>
    <Samples title="RawCheckBox" isRow>
      <RawCheckBox />
      <RawCheckBox checked disabled />
    </Samples>
    <Samples title="CheckBox" isRow>
      <CheckBox checked />
    </Samples>
    <Samples title="CopyButtonComponent" isRow>
      <CopyButtonComponent textToCopy="IT60X0542811101000000123456" />
    </Samples>
    <Samples title="RemoteSwitch" isRow>
      {remoteValues.map(value => (
        <RemoteSwitch key={value.kind} value={value} accessibilityLabel="Paga con questa carta" />
      ))}
    </Samples>
    <Samples title="RawAccordion">
      <RawAccordion
        header={<H4>Dettagli dell’errore</H4>}
        accessibilityLabel="Dettagli dell’errore"
      >
        <Body>La banca non ha autorizzato il pagamento.</Body>
      </RawAccordion>
    </Samples>
    <Samples title="PaymentBannerComponent">
      <PaymentBannerComponent
        paymentReason="Tassa sui rifiuti, prima rata dell’anno 2026"
        currentAmount={30000}
        fee={100}
      />
    </Samples>
    <Samples title="InfoBox">
      <InfoBox>
        <Body>Puoi cambiare la tua scelta quando vuoi, dalle impostazioni.</Body>
      </InfoBox>
      <InfoBox alignedCentral iconName="errorFilled" iconColor="red">
        <Body>La carta è bloccata.</Body>
      </InfoBox>
    </Samples>
    <Samples title="AdviceComponent">
      <AdviceComponent text="Il rimborso arriva sul conto che indichi." />
    </Samples>
    <Samples title="DodDiscountValueBox" isRow>
      <DodDiscountValueBox value={25} />
      <DodDiscountValueBox small value={10} />
      <DodDiscountValueBox value={100} />
    </Samples>
  </>
);
