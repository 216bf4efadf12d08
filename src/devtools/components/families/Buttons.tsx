import { useState } from "react";
import { ButtonLink, ButtonOutline, ButtonSolid } from "@/design/Button";
import { IconButton, IconButtonContained, IconButtonSolid } from "@/design/IconButton";
import { Samples } from "@/devtools/components/Samples";

const nothing = () => undefined;

const Paying = () => {
  const [isPaying, setPaying] = useState(false);
  return (
    <ButtonSolid
      fullWidth
      label="Paga 12,50 €"
      loading={isPaying}
      onPress={() => {
        setPaying(true);
        setTimeout(() => setPaying(false), 2000);
      }}
    />
  );
};

export const Buttons = () => (
  <>
    <Samples title="ButtonSolid">
      <ButtonSolid label="Continua" onPress={nothing} />
      <ButtonSolid fullWidth label="Entra con CIE" icon="cie" onPress={nothing} />
      <ButtonSolid
        fullWidth
        label="Avanti"
        icon="arrowRight"
        iconPosition="end"
        onPress={nothing}
      />
      <ButtonSolid fullWidth color="danger" label="Elimina" icon="trashcan" onPress={nothing} />
      <ButtonSolid fullWidth disabled label="Non disponibile" onPress={nothing} />
      <ButtonSolid fullWidth loading label="Attendi" onPress={nothing} />
      <ButtonSolid
        fullWidth
        label="Continua senza ricevere le notifiche sul dispositivo"
        onPress={nothing}
      />
      <Paying />
    </Samples>
    <Samples title="ButtonOutline">
      <ButtonOutline label="Annulla" onPress={nothing} />
      <ButtonOutline fullWidth label="Chiedi aiuto" icon="chat" onPress={nothing} />
      <ButtonOutline fullWidth color="danger" label="Rimuovi" onPress={nothing} />
      <ButtonOutline fullWidth disabled label="Non disponibile" onPress={nothing} />
    </Samples>
    <Samples title="ButtonLink" isRow>
      <ButtonLink label="Modifica" onPress={nothing} />
      <ButtonLink label="Cronologia" icon="history" onPress={nothing} />
      <ButtonLink disabled label="Gira" icon="switchCard" iconPosition="end" onPress={nothing} />
    </Samples>
    <Samples title="IconButton" isRow>
      <IconButton icon="help" accessibilityLabel="Aiuto" onPress={nothing} />
      <IconButton icon="closeLarge" color="neutral" accessibilityLabel="Chiudi" onPress={nothing} />
      <IconButton disabled icon="search" accessibilityLabel="Cerca" onPress={nothing} />
    </Samples>
    <Samples title="IconButtonSolid" isRow>
      <IconButtonSolid icon="arrowBottom" accessibilityLabel="In fondo" onPress={nothing} />
    </Samples>
    <Samples title="IconButtonContained" isRow>
      <IconButtonContained icon="qrCode" accessibilityLabel="Codice" onPress={nothing} />
      <IconButtonContained
        icon="coggle"
        color="neutral"
        accessibilityLabel="Impostazioni"
        onPress={nothing}
      />
      <IconButtonContained disabled icon="add" accessibilityLabel="Aggiungi" onPress={nothing} />
    </Samples>
    <Samples title="Contrast" isOnAccent isRow>
      <ButtonSolid color="contrast" label="Continua" onPress={nothing} />
      <ButtonOutline color="contrast" label="Annulla" onPress={nothing} />
      <ButtonLink color="contrast" label="Modifica" onPress={nothing} />
      <IconButton icon="help" color="contrast" accessibilityLabel="Aiuto" onPress={nothing} />
      <IconButtonSolid
        icon="arrowBottom"
        color="contrast"
        accessibilityLabel="In fondo"
        onPress={nothing}
      />
      <IconButtonContained
        icon="light"
        color="contrast"
        accessibilityLabel="Torcia"
        onPress={nothing}
      />
    </Samples>
  </>
);
