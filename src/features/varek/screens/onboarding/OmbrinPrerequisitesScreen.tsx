import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { ButtonSolid } from "@/design/Button";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { ModuleSummary } from "@/design/modules/ModuleSummary";
import { VSpacer } from "@/design/Spacers";
import { VStack } from "@/design/Stack";
import { Body, H1 } from "@/design/Text";
import { serviceByIdSelector } from "@/features/services/store/details";
import { BackAndContinue } from "@/features/varek/components/onboarding/BackAndContinue";
import { isLoadingSelector } from "@/features/varek/flows";
import { getOmbrinCriteriaDescription } from "@/features/varek/ombrinCriteria";
import {
  ombrinCriteriaSelector,
  selectServiceId,
  useOnboardingSelector,
  useOnboardingSend
} from "@/features/varek/onboarding";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { LegacyMarkdown } from "@/ui/markdown/Markdown";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

const SHEET_PADDING = 162;

/** `provider`: the public body that is asked */
const useInfoSheet = (provider: string) => {
  const sheet = useZelvoBottomSheetAutoresizableModal(
    {
      title: I18n.t("varek.onboarding.OMBRINPrerequisites.prerequisites.info.header"),
      component: (
        <LegacyMarkdown>
          {I18n.t("varek.onboarding.OMBRINPrerequisites.prerequisites.info.body", { provider })}
        </LegacyMarkdown>
      ),
      footer: (
        <View style={styles.sheetFooter}>
          <ButtonSolid
            fullWidth
            label={I18n.t("varek.onboarding.OMBRINPrerequisites.prerequisites.info.understoodCTA")}
            onPress={() => sheet.dismiss()}
          />
        </View>
      )
    },
    SHEET_PADDING
  );
  return sheet;
};

/** What the platform will check with other public bodies. */
export const OmbrinPrerequisitesScreen = () => {
  const send = useOnboardingSend();
  const serviceId = useOnboardingSelector(selectServiceId);
  const criteria = useOnboardingSelector(ombrinCriteriaSelector);
  const isLoading = useOnboardingSelector(isLoadingSelector);
  const service =
    useZelvoSelector(state => serviceByIdSelector(state, serviceId))?.service_name ??
    I18n.t("varek.onboarding.OMBRINPrerequisites.fallbackInitiativeName");
  const [authority, setAuthority] = useState("");
  const { present, bottomSheet } = useInfoSheet(authority);
  useHeaderSecondLevel({
    title: I18n.t("varek.onboarding.navigation.header"),
    faqCategories: ["bonus_eligible_discrepancies"],
    contextualHelp: emptyContextualHelp,
    supportRequest: true,
    goBack: () => send({ type: "back" })
  });
  return (
    <LoadingSpinnerOverlay isLoading={isLoading}>
      <ScrollView style={ZelvoStyles.flex} contentContainerStyle={styles.content}>
        <H1 role="heading">{I18n.t("varek.onboarding.OMBRINPrerequisites.title")}</H1>
        <VSpacer size={16} />
        <Body>{I18n.t("varek.onboarding.OMBRINPrerequisites.subtitle", { service })}</Body>
        <VSpacer size={24} />
        <VStack space={16}>
          {criteria.map(criterion => (
            <ModuleSummary
              key={criterion.code}
              label={I18n.t(`varek.onboarding.OMBRINPrerequisites.code.${criterion.code}`)}
              description={getOmbrinCriteriaDescription(criterion)}
              onPress={() => {
                setAuthority(criterion.authority);
                present();
              }}
            />
          ))}
        </VStack>
      </ScrollView>
      <BackAndContinue onContinue={() => send({ type: "next" })} />
      {bottomSheet}
    </LoadingSpinnerOverlay>
  );
};

const styles = StyleSheet.create({
  content: {
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
    paddingVertical: 16
  },
  sheetFooter: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault, paddingTop: 16 }
});
