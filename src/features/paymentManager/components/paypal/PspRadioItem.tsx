/** A provider for PayPal, and what there is to know of it. */
import { StyleSheet, View } from "react-native";
import { ButtonSolid } from "@/design/Button";
import { IconButton } from "@/design/IconButton";
import { ContentWrapper } from "@/design/Stack";
import type { ZelvoPayPalPsp } from "@/features/paymentManager/store/paypalActions";
import { I18n } from "@/i18n/engine";
import { ZelvoStyles } from "@/ui/classic/theme";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";
import { PspInfoBottomSheetContent } from "./PspInfoBottomSheetContent";
import { PspLogo } from "./PspLogo";

/** for the sheet's header and its button */
const SHEET_PADDING = 180;

export const PspRadioItem = ({ psp, testID }: { psp: ZelvoPayPalPsp; testID?: string }) => {
  const { name, fee, privacyUrl } = psp;
  const title = I18n.t("wallet.onboarding.paypal.selectPsp.infoBottomSheet.title", {
    pspName: name
  });
  const close = I18n.t("wallet.onboarding.paypal.selectPsp.infoBottomSheet.ctaTitle");
  const { present, dismiss, bottomSheet } = useZelvoBottomSheetAutoresizableModal(
    {
      title,
      component: (
        <PspInfoBottomSheetContent pspFee={fee} pspName={name} pspPrivacyUrl={privacyUrl} />
      ),
      footer: (
        <ContentWrapper>
          <ButtonSolid
            fullWidth
            label={close}
            accessibilityLabel={close}
            onPress={() => dismiss()}
          />
        </ContentWrapper>
      )
    },
    SHEET_PADDING
  );
  return (
    <View style={styles.row} testID={testID}>
      <View style={ZelvoStyles.flex}>
        <PspLogo psp={psp} />
      </View>
      <IconButton icon="info" accessibilityLabel={title} onPress={present} />
      {bottomSheet}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 16 }
});
