import { View } from "react-native";
import * as pot from "@/core/pot";
import { ZelvoStyles } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { Divider } from "@/design/Divider";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { H3, LabelSmall } from "@/design/Text";
import { BaseEuCovidCertificateLayout } from "@/features/certificates/components/BaseEuCovidCertificateLayout";
import { useEUCovidContext } from "@/features/certificates/components/EUCovidContext";
import { EuCovidCertHeader } from "@/features/certificates/components/EuCovidCertHeader";
import { EuCovidCertLearnMoreLink } from "@/features/certificates/components/EuCovidCertLearnMoreLink";
import { MarkdownHandleCustomLink } from "@/features/certificates/components/MarkdownHandleCustomLink";
import type { EUCovidCertificateHeaderData } from "@/features/certificates/store/euCovidCertActions";
import { getPaginatedMessageById } from "@/features/messages/store/paginatedById";
import { I18n } from "@/i18n/engine";
import { localeDateFormat } from "@/i18n/locale";
import { useZelvoSelector } from "@/ui/hooks/store";

const EuCovidCertRevokedContentComponent = ({ revokeInfo }: { revokeInfo?: string }) => {
  const messageId = useEUCovidContext()?.messageId ?? "";
  const message = useZelvoSelector(state => getPaginatedMessageById(state, messageId));
  const createdAt = pot.toUndefined(message)?.createdAt;
  const theme = useZelvoTheme();
  return (
    <>
      <VSpacer size={8} />
      {createdAt && (
        <LabelSmall fontSize="regular" color={theme["textBody-tertiary"]}>
          {localeDateFormat(
            createdAt,
            I18n.t("global.dateFormats.fullFormatShortMonthLiteralWithTime")
          )}
        </LabelSmall>
      )}
      <VSpacer size={8} />
      <Divider />
      <VSpacer size={32} />
      <View style={ZelvoStyles.alignCenter}>
        <Pictogram name="accessDenied" />
        <H3 role="heading" style={{ textAlign: "center" }}>
          {I18n.t("features.euCovidCertificate.revoked.title")}
        </H3>
      </View>
      <VSpacer size={16} />
      {revokeInfo && <MarkdownHandleCustomLink>{revokeInfo}</MarkdownHandleCustomLink>}
      <VSpacer size={32} />
      <EuCovidCertLearnMoreLink />
    </>
  );
};

export const EuCovidCertRevokedScreen = ({
  revokeInfo,
  headerData
}: {
  revokeInfo?: string;
  headerData: EUCovidCertificateHeaderData;
}) => (
  <BaseEuCovidCertificateLayout
    testID="EuCovidCertRevokedScreen"
    header={<EuCovidCertHeader headerData={headerData} />}
    content={<EuCovidCertRevokedContentComponent revokeInfo={revokeInfo} />}
  />
);
