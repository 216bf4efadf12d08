import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { Icon, type ZelvoIcon } from "@/design/Icon";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import { Body, Link } from "@/ui/classic/Text";
import { useGroundColors, ZelvoStyles } from "@/ui/classic/theme";

const Row = ({ icon, children }: PropsWithChildren<{ icon: ZelvoIcon }>) => (
  <View style={styles.row}>
    <Icon name={icon} size={24} color={useGroundColors()("bluegrey")} />
    <View style={ZelvoStyles.flex}>{children}</View>
  </View>
);

export const PspInfoBottomSheetContent = ({
  pspFee,
  pspName,
  pspPrivacyUrl
}: {
  /** in euro cents */
  pspFee: number;
  pspName: string;
  pspPrivacyUrl?: string;
}) => (
  <View style={styles.rows}>
    <Row icon="psp">
      <Body>{I18n.t("wallet.onboarding.paypal.selectPsp.infoBottomSheet.row1Description")}</Body>
    </Row>
    <Row icon="tag">
      <Body>
        {I18n.t("wallet.onboarding.paypal.selectPsp.infoBottomSheet.row2Description1")}
        <Body weight="Bold">{formatNumberCentsToAmount(pspFee, true)}</Body>
        {I18n.t("wallet.onboarding.paypal.selectPsp.infoBottomSheet.row2Description2")}
      </Body>
    </Row>
    <Row icon="security">
      <Link onPress={() => pspPrivacyUrl && openWebUrl(pspPrivacyUrl)}>
        {I18n.t("wallet.onboarding.paypal.selectPsp.infoBottomSheet.row3Description1", {
          psp: pspName
        })}
      </Link>
    </Row>
  </View>
);

const styles = StyleSheet.create({
  rows: { gap: 16, paddingVertical: 16 },
  row: { flexDirection: "row", gap: 16 }
});
