import { Alert } from "@/design/Alert";
import { VSpacer } from "@/design/Spacers";
import type { InitiativeDTO } from "@/features/varek/api/wallet";
import { setUpStatusOf } from "@/features/varek/store/initiative";
import { ConfigurationMode, VarekConfigurationRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import type { NestedScreen } from "@/navigation/service/screens";
import { useNow } from "@/ui/hooks/useNow";
import { hasEnded } from "./VarekCardStatus";

/** Where the citizen adds what is missing. */
const remedies = {
  NOT_REFUNDABLE_ONLY_IBAN: (initiativeId: string): NestedScreen => ({
    screen: VarekConfigurationRoutes.VAREK_CONFIGURATION_INSTRUMENTS_ENROLLMENT,
    params: { initiativeId }
  }),
  NOT_REFUNDABLE_ONLY_INSTRUMENT: (initiativeId: string): NestedScreen => ({
    screen: VarekConfigurationRoutes.VAREK_CONFIGURATION_IBAN_ENROLLMENT,
    params: { initiativeId }
  }),
  NOT_REFUNDABLE: (initiativeId: string): NestedScreen => ({
    screen: VarekConfigurationRoutes.VAREK_CONFIGURATION_INTRO,
    params: { initiativeId, mode: ConfigurationMode.COMPLETE }
  })
} as const;

const texts = "varek.initiative.details.initiativeDetailsScreen.configured.errorAlerts";

/** Why nothing is refunded yet. */
export const MissingConfigurationAlert = ({ initiative }: { initiative: InitiativeDTO }) => {
  const { navigate } = useZelvoNavigation();
  const status = setUpStatusOf(initiative, hasEnded(useNow(), initiative.endDate));
  if (status === "REFUNDABLE" || status === "UNSUBSCRIBED" || status === "SUSPENDED") {
    return null;
  }
  return (
    <>
      <Alert
        variant="error"
        content={I18n.t(`${texts}.${status}.content`)}
        action={I18n.t(`${texts}.${status}.action`)}
        onPress={() =>
          navigate(
            VarekConfigurationRoutes.VAREK_CONFIGURATION_NAVIGATOR,
            remedies[status](initiative.initiativeId)
          )
        }
      />
      <VSpacer size={8} />
    </>
  );
};
