/*
 * Shows one RawAccordion with a custom header and a long body. The header is put together here
 * from an icon and two headings, while the body is a single multi-line string. No open or closed
 * state is held here, so folding is left to RawAccordion.
 */
import { StyleSheet } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { Icon } from "@/design/Icon";
import { HStack, VStack } from "@/design/Stack";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { RawAccordion } from "@/ui/classic/controls";
import { Body, H3, H5 } from "@/ui/classic/Text";
import { ZelvoStyles } from "@/ui/classic/theme";

/**
 * A template literal keeps its line breaks, so the body shows one verse per line, with a blank
 * line between stanzas.
 */
const verse = `Ahi serva Italia, di dolore ostello,
nave sanza nocchiere in gran tempesta,
non donna di provincie, ma bordello!

Quell’anima gentil fu così presta,
sol per lo dolce suon de la sua terra,
di fare al cittadin suo quivi festa;

e ora in te non stanno sanza guerra
li vivi tuoi, e l’un l’altro si rode
di quei ch’un muro e una fossa serra.

Cerca, misera, intorno da le prode
le tue marine, e poi ti guarda in seno,
s’alcuna parte in te di pace gode.

Che val perché ti racconciasse il freno
Iustinïano, se la sella è vòta?
Sanz’esso fora la vergogna meno.`;

/** The header's ground is light in the dark theme, too. */
const ink = "bluegreyDark";

const renderRawAccordion = () => (
  <RawAccordion
    headerStyle={styles.header}
    header={
      <HStack space={4} style={ZelvoStyles.alignCenter}>
        <Icon name="productZelvoApp" color="grey-650" />
        <H3 color={ink}>Custom header </H3>
        <H5 color={ink} style={ZelvoStyles.flex}>
          Purgatorio, Canto VI
        </H5>
      </HStack>
    }
  >
    <Body>{verse}</Body>
  </RawAccordion>
);

export const DSLegacyAccordion = () => (
  <DesignSystemScreen>
    <VStack space={16}>
      <H3 role="heading">RawAccordion</H3>
      {renderRawAccordion()}
    </VStack>
  </DesignSystemScreen>
);

/**
 * Stands below the code that uses it, which works because the styles are read only at render time,
 * after the whole module has been evaluated.
 */
const styles = StyleSheet.create({
  header: { paddingVertical: 16, backgroundColor: ZelvoColors.greyLight }
});
