import { Children, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import * as pot from "@/core/pot";
import { Avatar } from "@/design/Avatar";
import { useZelvoTheme } from "@/design/contexts";
import { Divider } from "@/design/Divider";
import { VSpacer } from "@/design/Spacers";
import { H3, Label, LabelLink, LabelSmall } from "@/design/Text";
import { DoubleAvatar } from "@/features/messages/components/DoubleAvatar";
import { gapBetweenItemsInAGrid } from "@/features/messages/layout";
import { messagePaymentDataSelector } from "@/features/messages/store/details";
import { getPaginatedMessageById } from "@/features/messages/store/paginatedById";
import { logoForService } from "@/features/services/api/logos";
import { serviceByIdSelector } from "@/features/services/store/details";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { I18n } from "@/i18n/engine";
import { localeDateFormat } from "@/i18n/locale";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";
import { PageTitle } from "@/ui/PageTitle";

interface MessageDetailsHeaderProps {
  messageId: string;
  serviceId: string;
  subject: string;
  createdAt: Date;
  /** tags */
  children?: ReactNode;
}

export const MessageDetailsTagBox = ({ children }: { children: ReactNode }) => (
  <View style={styles.tag}>{children}</View>
);

const MessageDetailsHeaderContent = ({
  subject,
  createdAt
}: Pick<MessageDetailsHeaderProps, "subject" | "createdAt">) => {
  const theme = useZelvoTheme();
  return (
    <>
      <PageTitle as={H3}>{subject}</PageTitle>
      <VSpacer size={8} />
      <LabelSmall weight="Regular" color={theme["textBody-tertiary"]}>
        {localeDateFormat(
          createdAt,
          I18n.t("global.dateFormats.fullFormatShortMonthLiteralWithTime")
        )}
      </LabelSmall>
    </>
  );
};

export const MessageDetailsHeader = ({
  messageId,
  serviceId,
  subject,
  createdAt,
  children
}: MessageDetailsHeaderProps) => {
  const service = useZelvoSelector(state => serviceByIdSelector(state, serviceId));
  // knows the names also of a service that can't be had
  const message = pot.toUndefined(
    useZelvoSelector(state => getPaginatedMessageById(state, messageId))
  );
  const organizationName = service?.organization_name ?? message?.organizationName;
  const serviceName = service?.service_name ?? message?.serviceName;
  return (
    <>
      <View style={styles.tags}>{Children.toArray(children)}</View>
      <VSpacer size={8} />
      <MessageDetailsHeaderContent subject={subject} createdAt={createdAt} />
      <VSpacer size={8} />
      <Divider />
      {organizationName && serviceName && (
        <>
          <OrganizationHeader
            messageId={messageId}
            serviceId={serviceId}
            logoUri={logoForService(
              serviceId,
              service?.organization_fiscal_code ?? message?.organizationFiscalCode
            )}
            organizationName={organizationName}
            serviceName={serviceName}
            hasLink={service !== undefined}
          />
          <Divider />
        </>
      )}
    </>
  );
};

interface OrganizationHeaderProps {
  messageId: string;
  serviceId: string;
  logoUri: ReadonlyArray<{ uri: string }>;
  organizationName: string;
  serviceName: string;
  hasLink: boolean;
}

const OrganizationHeader = ({
  messageId,
  serviceId,
  logoUri,
  organizationName,
  serviceName,
  hasLink
}: OrganizationHeaderProps) => {
  const theme = useZelvoTheme();
  const navigation = useZelvoNavigation();
  const hasPayment =
    useZelvoSelector(state => messagePaymentDataSelector(state, messageId)) !== undefined;
  return (
    <View style={styles.organization}>
      <View style={styles.names}>
        <LabelSmall color={theme["textBody-tertiary"]}>{organizationName}</LabelSmall>
        {hasLink ? (
          <LabelLink
            onPress={() =>
              navigation.openOnTop(SERVICES_ROUTES.SERVICES_NAVIGATOR, {
                screen: SERVICES_ROUTES.SERVICE_DETAIL,
                params: { serviceId }
              })
            }
          >
            {serviceName}
          </LabelLink>
        ) : (
          <Label>{serviceName}</Label>
        )}
      </View>
      {hasPayment ? (
        <DoubleAvatar backgroundLogoUri={logoUri} />
      ) : (
        <Avatar size="small" logoUri={logoUri} />
      )}
    </View>
  );
};

const half = gapBetweenItemsInAGrid / 2;

const styles = StyleSheet.create({
  tags: { flexDirection: "row", flexWrap: "wrap", marginHorizontal: -half },
  tag: { margin: half },
  organization: { flexDirection: "row", alignItems: "center", columnGap: 16, paddingVertical: 16 },
  names: { flex: 1 }
});
