/** What the citizen has set up in an initiative, and where it is changed. */
import type { PropsWithChildren } from "react";
import { Divider } from "@/design/Divider";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { ListItemNavAlert } from "@/design/listItems/ListItemNavAlert";
import { VSpacer } from "@/design/Spacers";
import type { InitiativeDTO, InitiativeStatusEnum } from "@/features/varek/api/wallet";
import { Skeleton } from "@/features/varek/components/Skeleton";
import { setUpStatusOf } from "@/features/varek/store/initiative";
import { VarekConfigurationRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { H3 } from "@/ui/classic/Text";
import { useNow } from "@/ui/hooks/useNow";
import { canPay, hasEnded } from "./VarekCardStatus";

interface SettingsProps {
  /** without it, placeholders stand in its place */
  initiative?: InitiativeDTO;
}

const texts = "varek.initiative.details.initiativeDetailsScreen.configured.settings";

const nothing = () => undefined;

const Settings = ({ children }: PropsWithChildren) => (
  <>
    <VSpacer size={24} />
    <H3 role="heading">{I18n.t(`${texts}.header`)}</H3>
    <VSpacer size={8} />
    {children}
  </>
);

interface RowProps {
  initiative: InitiativeDTO;
  title: string;
  description: string;
  onPress: () => void;
  needsAction?: boolean;
  /** there is nothing to change in it */
  isFixed?: boolean;
}

const SettingsRow = ({
  initiative,
  title,
  description,
  onPress,
  needsAction = false,
  isFixed = initiative.status === "UNSUBSCRIBED"
}: RowProps) => {
  if (isFixed) {
    return <ListItemInfo label={title} value={description || "-"} />;
  }
  const spoken = `${title}, ${description}`;
  const required = I18n.t(`${texts}.actionsRequired`);
  return needsAction ? (
    <ListItemNavAlert
      value={title}
      description={required}
      accessibilityLabel={`${spoken}, ${required}`}
      onPress={onPress}
    />
  ) : (
    <ListItemNav
      value={title}
      description={description}
      accessibilityLabel={spoken}
      onPress={onPress}
    />
  );
};

const LoadingRow = ({ title, width }: { title: string; width: number }) => (
  <ListItemNav
    value={title}
    description={<Skeleton width={width} height={21} />}
    accessibilityLabel={`${title}, ${I18n.t("global.remoteStates.loading")}`}
    onPress={nothing}
  />
);

const methods = ({ nInstr }: InitiativeDTO) => I18n.t(`${texts}.methods`, { count: nInstr });

export const InitiativeDiscountSettingsComponent = ({ initiative }: SettingsProps) => {
  const { navigate } = useZelvoNavigation();
  const now = useNow();
  const title = I18n.t(`${texts}.associatedPaymentMethods`);
  return (
    <Settings>
      {initiative ? (
        <SettingsRow
          initiative={initiative}
          title={title}
          description={methods(initiative)}
          isFixed={!canPay(now, initiative)}
          onPress={() =>
            navigate(VarekConfigurationRoutes.VAREK_CONFIGURATION_NAVIGATOR, {
              screen: VarekConfigurationRoutes.VAREK_CONFIGURATION_DISCOUNT_INSTRUMENTS,
              params: {
                initiativeId: initiative.initiativeId,
                initiativeName: initiative.initiativeName
              }
            })
          }
        />
      ) : (
        <LoadingRow title={title} width={100} />
      )}
    </Settings>
  );
};

const lacksInstrument = (status: InitiativeStatusEnum) =>
  status === "NOT_REFUNDABLE" || status === "NOT_REFUNDABLE_ONLY_IBAN";
const lacksIban = (status: InitiativeStatusEnum) =>
  status === "NOT_REFUNDABLE" || status === "NOT_REFUNDABLE_ONLY_INSTRUMENT";

export const InitiativeRefundSettingsComponent = ({ initiative }: SettingsProps) => {
  const { navigate } = useZelvoNavigation();
  const now = useNow();
  const instruments = I18n.t(`${texts}.associatedPaymentMethods`);
  const iban = I18n.t(`${texts}.selectedIBAN`);
  if (!initiative) {
    return (
      <Settings>
        <LoadingRow title={instruments} width={100} />
        <Divider />
        <LoadingRow title={iban} width={180} />
      </Settings>
    );
  }
  const { initiativeId } = initiative;
  const isOver = hasEnded(now, initiative.endDate);
  const status = setUpStatusOf(initiative, isOver);
  return (
    <Settings>
      <SettingsRow
        initiative={initiative}
        title={instruments}
        description={
          isOver || status === initiative.status
            ? methods(initiative)
            : I18n.t("varek.configuration.instruments.instrumentStatus.pendingActivation")
        }
        needsAction={lacksInstrument(status)}
        isFixed={isOver || undefined}
        onPress={() =>
          navigate(VarekConfigurationRoutes.VAREK_CONFIGURATION_NAVIGATOR, {
            screen: VarekConfigurationRoutes.VAREK_CONFIGURATION_INSTRUMENTS_ENROLLMENT,
            params: { initiativeId }
          })
        }
      />
      <Divider />
      <SettingsRow
        initiative={initiative}
        title={iban}
        description={initiative.iban ?? ""}
        needsAction={lacksIban(status)}
        onPress={() =>
          navigate(VarekConfigurationRoutes.VAREK_CONFIGURATION_NAVIGATOR, {
            screen: VarekConfigurationRoutes.VAREK_CONFIGURATION_IBAN_ENROLLMENT,
            params: { initiativeId }
          })
        }
      />
    </Settings>
  );
};
