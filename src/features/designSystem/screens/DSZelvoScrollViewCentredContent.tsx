import { plainAction } from "@/features/designSystem/components/sampleActions";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { ZelvoScrollViewCentredContent } from "@/ui/screenLayouts";

export const DSZelvoScrollViewCentredContent = () => {
  useHeaderSecondLevel({ title: "" });
  return (
    <ZelvoScrollViewCentredContent
      pictogram="cie"
      title="Titolo del wizard"
      description="Descrizione del wizard che può essere più lunga e occupare più righe."
      additionalLink={plainAction("Pulsante facoltativo")}
      actions={{
        type: "TwoButtons",
        primary: plainAction("Avanti"),
        secondary: plainAction("Come funziona?")
      }}
    />
  );
};
