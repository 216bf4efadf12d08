import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ButtonLink, type ButtonLinkProps, ButtonSolid } from "@/design/Button";
import { ZelvoVisualCostants } from "@/design/constants";
import { Pictogram, type ZelvoPictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { H3 } from "@/design/Text";
import { type ComposedBody, Explanation } from "@/ui/ComposedBody";
import { PageTitle } from "@/ui/PageTitle";

type WizardButton = Pick<ButtonLinkProps, "label" | "onPress">;

/** One thing to say in the middle, and what to do about it below. */
export const CustomWizardScreen = ({
  title,
  description,
  pictogram,
  primaryButton,
  actionButton,
  buttonLink
}: {
  title: string;
  description: string | ComposedBody;
  pictogram: ZelvoPictogram;
  primaryButton: WizardButton;
  actionButton?: WizardButton;
  buttonLink?: WizardButton;
}) => (
  <SafeAreaView style={styles.screen}>
    <ScrollView centerContent contentContainerStyle={styles.content}>
      <Pictogram name={pictogram} size={120} />
      <VSpacer size={24} />
      <PageTitle as={H3} style={styles.text}>
        {title}
      </PageTitle>
      <VSpacer size={8} />
      <Explanation textAlign="center">{description}</Explanation>
      {buttonLink && (
        <>
          <VSpacer size={16} />
          <View style={styles.action}>
            <ButtonLink {...buttonLink} />
          </View>
        </>
      )}
    </ScrollView>
    <ButtonSolid fullWidth {...primaryButton} />
    {actionButton && (
      <View style={styles.action}>
        <VSpacer size={16} />
        <ButtonLink {...actionButton} />
      </View>
    )}
    <VSpacer size={16} />
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  },
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
  text: { textAlign: "center" },
  action: { alignSelf: "center" }
});
