/*
 * Renders one full-width status notice for each entry of a fixed list. The level of an entry
 * drives its look: background, text colour and icon are each looked up from it, and the text is
 * passed as the child.
 */
import { LevelEnum } from "@/api/content/backendStatus";
import { VStack } from "@/design/Stack";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { DSFullWidthComponent } from "@/features/designSystem/components/DSFullWidthComponent";
import {
  getStatusTextColor,
  SectionStatusContent,
  statusColorMap,
  statusIconMap
} from "@/ui/SectionStatus";

/**
 * The level also serves as the React key, so each level may appear only once here. A new level
 * needs an entry in both statusColorMap and statusIconMap.
 */
const notices = [
  {
    level: LevelEnum.normal,
    text: "L’invio dei Certificati Verdi è in corso e potrebbe richiedere diversi giorni."
  },
  {
    level: LevelEnum.warning,
    text: "La sezione Messaggi è in manutenzione, tornerà operativa a breve"
  },
  {
    level: LevelEnum.critical,
    text: "I nostri sistemi potrebbero rispondere con lentezza, ci scusiamo per il disagio."
  }
];

export const DSLegacyAlert = () => (
  <DesignSystemScreen>
    <VStack space={16}>
      {notices.map(({ level, text }) => (
        <DSFullWidthComponent key={level}>
          <SectionStatusContent
            accessibilityLabel="Accessibility text for the advice component"
            backgroundColor={statusColorMap[level]}
            foregroundColor={getStatusTextColor(level)}
            iconName={statusIconMap[level]}
          >
            {text}
          </SectionStatusContent>
        </DSFullWidthComponent>
      ))}
    </VStack>
  </DesignSystemScreen>
);
