import { Fragment, type ReactElement } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Icon } from "@/design/Icon";
import { VSpacer } from "@/design/Spacers";
import type { CardInsertionAttempt } from "@/features/paymentManager/store/cardInsertion";
import { TouchableDefaultOpacity } from "@/ui/classic/controls";
import { ItemSeparatorComponent } from "@/ui/classic/rows";
import { Body, H2 } from "@/ui/classic/Text";
import { themeVariables, ZelvoStyles } from "@/ui/classic/theme";
import { AttemptResult, getAttemptTime, getPanDescription } from "./CreditCardAttempt";
import { EdgeBorderComponent } from "./contentFrames";

interface CreditCardAttemptsListProps {
  title: string;
  creditCardAttempts: ReadonlyArray<CardInsertionAttempt>;
  ListEmptyComponent: ReactElement;
  onAttemptPress: (attempt: CardInsertionAttempt) => void;
}

export const CreditCardAttemptsList = ({
  title,
  creditCardAttempts,
  ListEmptyComponent,
  onAttemptPress
}: CreditCardAttemptsListProps) => (
  <ScrollView contentContainerStyle={styles.page}>
    <H2 role="heading">{title}</H2>
    <VSpacer size={8} />
    {creditCardAttempts.length === 0 && ListEmptyComponent}
    {creditCardAttempts.map((attempt, index) => (
      <Fragment key={attempt.hashedPan}>
        {index > 0 && <ItemSeparatorComponent noPadded />}
        <TouchableDefaultOpacity
          accessibilityRole="button"
          onPress={() => onAttemptPress(attempt)}
          style={styles.row}
        >
          <View style={ZelvoStyles.flex}>
            <AttemptResult attempt={attempt} />
            <VSpacer size={4} />
            <Body>{getPanDescription(attempt)}</Body>
            <Body>{getAttemptTime(attempt)}</Body>
          </View>
          <Icon name="chevronRightListItem" size={24} color="blue" />
        </TouchableDefaultOpacity>
      </Fragment>
    ))}
    {creditCardAttempts.length > 0 && <EdgeBorderComponent />}
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { padding: themeVariables.contentPadding },
  row: { flexDirection: "row", alignItems: "center", paddingVertical: themeVariables.spacerHeight }
});
