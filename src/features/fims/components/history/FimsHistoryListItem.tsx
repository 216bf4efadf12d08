import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { ServicePublic } from "@/api/backend/services";
import * as pot from "@/core/pot";
import { ZelvoListItemStyles } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { Icon } from "@/design/Icon";
import { VSpacer } from "@/design/Spacers";
import { HStack } from "@/design/Stack";
import { Caption, H6, LabelSmall } from "@/design/Text";
import type { Consent } from "@/features/fims/api/records";
import { useAutoFetchingServiceByIdPot } from "@/features/fims/hooks/useAutoFetchingServiceByIdPot";
import { I18n } from "@/i18n/engine";
import { dateToAccessibilityReadableFormat } from "@/ui/accessibility";
import { LoadingFimsHistoryListItem } from "./FimsHistoryLoaders";
import { FimsHistorySharedStyles } from "./rowStyles";

/** One access. Who runs the site is looked up when the row first shows. */
export const FimsHistoryListItem = ({ item }: { item: Consent }) => {
  const service = useAutoFetchingServiceByIdPot(item.service_id);
  if (pot.isSome(service) && !pot.isUpdating(service)) {
    return <SuccessListItem service={service.value} item={item} />;
  }
  return pot.isError(service) ? <FailureListItem item={item} /> : <LoadingFimsHistoryListItem />;
};

const Row = ({ children }: { children: ReactNode }) => (
  <View
    accessible
    testID="access"
    style={[ZelvoListItemStyles.listItem, FimsHistorySharedStyles.fixedHeightListItem]}
  >
    {children}
  </View>
);

const Time = ({ date, pattern }: { date: Date; pattern: string }) => {
  const theme = useZelvoTheme();
  return (
    <HStack space={4} style={styles.centred}>
      <View aria-hidden>
        <Icon name="calendar" size={16} color={theme["icon-decorative"]} />
      </View>
      <Caption color={theme["textBody-tertiary"]}>
        {dateToAccessibilityReadableFormat(date, pattern)}
      </Caption>
    </HStack>
  );
};

const SuccessListItem = ({ service, item }: { service: ServicePublic; item: Consent }) => {
  const theme = useZelvoTheme();
  const site = item.redirect?.display_name;
  return (
    <Row>
      <Time date={item.timestamp} pattern="DD/MM/YYYY, HH:mm" />
      <VSpacer size={4} />
      <H6>{service.organization_name}</H6>
      {site && (
        <LabelSmall weight="Regular" color={theme["textBody-tertiary"]}>
          {site}
        </LabelSmall>
      )}
    </Row>
  );
};

const FailureListItem = ({ item }: { item: Consent }) => {
  const theme = useZelvoTheme();
  return (
    <Row>
      <View style={ZelvoListItemStyles.listItemInner}>
        <View style={styles.texts}>
          <Time date={item.timestamp} pattern="DD,MM,YYYY" />
          <VSpacer size={4} />
          <LabelSmall weight="Semibold" color={theme.errorText}>
            {I18n.t("FIMS.history.errorStates.dataUnavailable")}
          </LabelSmall>
        </View>
        <View aria-hidden>
          <Icon name="errorFilled" color={theme.errorIcon} />
        </View>
      </View>
    </Row>
  );
};

const styles = StyleSheet.create({
  centred: { alignItems: "center" },
  texts: { flexShrink: 1 }
});
