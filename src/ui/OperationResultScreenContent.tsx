import { isValidElement, type ReactNode, type Ref, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import {
  ButtonLink,
  type ButtonLinkProps,
  ButtonSolid,
  type ButtonSolidProps
} from "@/design/Button";
import { ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { useReadFrom } from "@/design/headers/parts";
import { Pictogram, type ZelvoPictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { H3 } from "@/design/Text";
import type { Text } from "@/platform/Text";
import { type ComposedBody, Explanation } from "./ComposedBody";

interface OperationResultProps {
  pictogram?: ZelvoPictogram;
  title: string;
  subtitle?: string | ComposedBody;
  action?: ButtonSolidProps;
  secondaryAction?: ButtonLinkProps;
  /** one element, drawn last */
  children?: ReactNode;
  /** the navigator's header keeps clear of the phone's upper edge */
  isHeaderVisible?: boolean;
  /** a reader begins here: not where the page has another title, or says this one by itself */
  isReadFrom?: boolean;
  testID?: string;
  ref?: Ref<View>;
}

/** How something ended, or why there is nothing to show. */
export const OperationResultScreenContent = ({
  pictogram,
  title,
  subtitle,
  action,
  secondaryAction,
  children,
  isHeaderVisible = false,
  isReadFrom = true,
  testID,
  ref
}: OperationResultProps) => {
  const theme = useZelvoTheme();
  const heading = useRef<Text>(null);
  useReadFrom(heading, isReadFrom && title);
  return (
    <SafeAreaView
      edges={isHeaderVisible ? ["bottom"] : undefined}
      ref={ref}
      testID={testID}
      style={[styles.screen, { backgroundColor: ZelvoColors[theme["appBackground-primary"]] }]}
    >
      <ScrollView centerContent contentContainerStyle={styles.content}>
        {pictogram && (
          <View style={styles.centred}>
            <Pictogram name={pictogram} size={120} />
            <VSpacer size={24} />
          </View>
        )}
        <H3
          ref={heading}
          accessible
          role="heading"
          color={theme["textHeading-default"]}
          style={styles.text}
        >
          {title}
        </H3>
        {subtitle && subtitle.length > 0 && (
          <>
            <VSpacer size={8} />
            <Explanation textAlign="center" color={theme["textBody-default"]}>
              {subtitle}
            </Explanation>
          </>
        )}
        {action && (
          <View style={styles.centred}>
            <VSpacer size={24} />
            <ButtonSolid {...action} />
          </View>
        )}
        {secondaryAction && (
          <View style={styles.centred}>
            <VSpacer size={24} />
            <ButtonLink {...secondaryAction} />
          </View>
        )}
        {isValidElement(children) && children}
      </ScrollView>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flexGrow: 1, flexShrink: 1, paddingHorizontal: ZelvoVisualCostants.appMarginDefault },
  content: { flexGrow: 1, alignItems: "stretch", justifyContent: "center" },
  centred: { alignSelf: "center", alignItems: "center" },
  text: { textAlign: "center" }
});
