import { useState } from "react";
import { ListItemCheckbox } from "@/design/listItems/ListItemCheckbox";
import { ListItemRadio } from "@/design/listItems/ListItemRadio";
import { ListItemSwitch, type ListItemSwitchProps } from "@/design/listItems/ListItemSwitch";
import { Each, Samples } from "@/devtools/components/Samples";
import { samplePicture } from "@/devtools/components/samplePicture";

const description = "Puoi cambiare la tua scelta quando vuoi";

const Switched = ({ value = false, ...row }: ListItemSwitchProps) => {
  const [isOn, setIsOn] = useState(value);
  return <ListItemSwitch {...row} value={isOn} onSwitchValueChange={setIsOn} />;
};

/** Rows that hold a choice. */
export const Settings = () => (
  <>
    <Samples title="ListItemCheckbox" isList>
      <Each
        of={ListItemCheckbox}
        samples={[
          { value: "Avvisi di pagamento" },
          { value: "Avvisi di pagamento", description, selected: true },
          { value: "Promemoria", icon: "bell", selected: true },
          { value: "Non disponibile", description, disabled: true }
        ]}
      />
    </Samples>
    <Samples title="ListItemRadio" isList>
      <Each
        of={ListItemRadio}
        samples={[
          { value: "Manuale" },
          { value: "Automatica", description, selected: true },
          { value: "Con icona", startImage: { icon: "coggle" } },
          { value: "Visa", startImage: { paymentLogo: "visa" } },
          { value: "Ente", startImage: { uri: samplePicture.uri } },
          { value: "Non disponibile", disabled: true },
          {
            value: "In arrivo",
            loadingProps: { state: true, skeletonIcon: true, skeletonDescription: true }
          }
        ]}
      />
    </Samples>
    <Samples title="ListItemSwitch" isList>
      <Each
        of={Switched}
        samples={[
          { label: "Ricevi notifiche" },
          { label: "Ricevi notifiche", description, icon: "bell", value: true },
          { label: "Paga con", paymentLogo: "payPal", value: true },
          {
            label: "Anteprima",
            description,
            action: { label: "Scopri di più", onPress: () => undefined }
          },
          { label: "Si aggiorna", isLoading: true },
          { label: "Carta", badge: { text: "Scaduta", variant: "error" } },
          { label: "Non disponibile", description, disabled: true }
        ]}
      />
    </Samples>
  </>
);
