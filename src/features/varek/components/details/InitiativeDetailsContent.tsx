/** What stands below an initiative's card: it depends on how the initiative pays. */
import { StyleSheet, View } from "react-native";
import { ButtonSolid } from "@/design/Button";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import type { InitiativeDTO } from "@/features/varek/api/wallet";
import { isVarekCodeBannerAwaitedSelector } from "@/features/varek/store/code";
import {
  initiativeNeedsConfigurationSelector,
  LATEST_SIZE
} from "@/features/varek/store/initiative";
import { ConfigurationMode, VarekConfigurationRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { Moving } from "@/platform/Moving";
import { Body, H3 } from "@/ui/classic/Text";
import { useZelvoSelector } from "@/ui/hooks/store";
import { HELD_MS, useHasLasted } from "@/ui/hooks/useHasLasted";
import { useNow } from "@/ui/hooks/useNow";
import { useUntilLoaded } from "@/ui/hooks/useUntilLoaded";
import {
  InitiativeDiscountSettingsComponent,
  InitiativeRefundSettingsComponent
} from "./InitiativeSettings";
import {
  InitiativeTimelineComponent,
  InitiativeTimelineComponentSkeleton
} from "./InitiativeTimelineComponent";
import { MissingConfigurationAlert } from "./MissingConfigurationAlert";
import { canPay, hasEnded } from "./VarekCardStatus";
import { VarekCodeCieBanner } from "./VarekCodeCieBanner";

interface ContentProps {
  initiative: InitiativeDTO;
}

const DiscountContent = ({ initiative }: ContentProps) => {
  const { initiativeId } = initiative;
  const mayPay = canPay(useNow(), initiative);
  const isBannerAwaited = useZelvoSelector(isVarekCodeBannerAwaitedSelector) && mayPay;
  // or the banner would push away what is about to be pressed
  const hasWaited = useHasLasted(HELD_MS);
  const isReady = useUntilLoaded(true, isBannerAwaited && !hasWaited);
  return (
    <ContentWrapper>
      {mayPay && <VarekCodeCieBanner initiativeId={initiativeId} />}
      {isReady ? (
        <Moving>
          <InitiativeTimelineComponent initiativeId={initiativeId} size={LATEST_SIZE} />
          <InitiativeDiscountSettingsComponent initiative={initiative} />
        </Moving>
      ) : (
        <InitiativeTimelineComponentSkeleton size={LATEST_SIZE} />
      )}
    </ContentWrapper>
  );
};

const RefundContent = ({ initiative }: ContentProps) => {
  const isOver = hasEnded(useNow(), initiative.endDate);
  return useZelvoSelector(initiativeNeedsConfigurationSelector) && !isOver ? (
    <ConfigurationInvitation initiative={initiative} />
  ) : (
    <ContentWrapper>
      <MissingConfigurationAlert initiative={initiative} />
      <InitiativeTimelineComponent initiativeId={initiative.initiativeId} size={3} />
      <InitiativeRefundSettingsComponent initiative={initiative} />
    </ContentWrapper>
  );
};

const ConfigurationInvitation = ({
  initiative: { initiativeId, initiativeName = "" }
}: ContentProps) => {
  const { navigate } = useZelvoNavigation();
  return (
    <View style={styles.invitation}>
      <Pictogram name="empty" />
      <VSpacer size={16} />
      <H3 role="heading" style={styles.text}>
        {I18n.t("varek.initiative.details.initiativeDetailsScreen.notConfigured.header")}
      </H3>
      <VSpacer size={8} />
      <Body style={styles.text}>
        {I18n.t("varek.initiative.details.initiativeDetailsScreen.notConfigured.footer", {
          initiative: initiativeName
        })}
      </Body>
      <VSpacer size={16} />
      <View style={styles.wide}>
        <ButtonSolid
          fullWidth
          label={I18n.t(
            "varek.initiative.details.initiativeDetailsScreen.configured.startConfigurationCTA"
          )}
          onPress={() =>
            navigate(VarekConfigurationRoutes.VAREK_CONFIGURATION_NAVIGATOR, {
              screen: VarekConfigurationRoutes.VAREK_CONFIGURATION_INTRO,
              params: { initiativeId, mode: ConfigurationMode.COMPLETE }
            })
          }
        />
      </View>
    </View>
  );
};

export const getInitiativeDetailsContent = (initiative: InitiativeDTO) =>
  initiative.initiativeRewardType === "DISCOUNT" ? (
    <DiscountContent initiative={initiative} />
  ) : (
    <RefundContent initiative={initiative} />
  );

const styles = StyleSheet.create({
  invitation: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 24
  },
  text: { textAlign: "center" },
  wide: { alignSelf: "stretch" }
});
