import { useRef, useState } from "react";
import { useWindowDimensions, View } from "react-native";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { ZelvoThemeContextProvider } from "@/design/contexts";
import { GradientScrollView } from "@/design/GradientScrollView";
import { HeaderSecondLevel } from "@/design/headers/HeaderSecondLevel";
import { VSpacer } from "@/design/Spacers";
import { Body } from "@/design/Text";
import { ZelvoToast } from "@/design/toasts";
import { calculateVarekBarcodeSecondsToExpire } from "@/features/varek/store/barcode";
import type { ReceivedBarcode } from "@/features/varek/store/spendingActions";
import { I18n } from "@/i18n/engine";
import { captureScreenshot } from "@/ui/captureScreenshot";
import { PageTitle } from "@/ui/PageTitle";
import { BarcodeBox } from "./BarcodeBox";
import { BarcodeExpiredContent } from "./BarcodeExpiredContent";

const texts = "varek.barCode.resultScreen.success";

/** A bar code, until it expires. */
export const SuccessContent = ({
  barcode,
  goBack
}: {
  barcode: ReceivedBarcode;
  goBack: () => void;
}) => {
  const [isExpired, setIsExpired] = useState(
    () => calculateVarekBarcodeSecondsToExpire(barcode) === 0
  );
  const box = useRef<View>(null);
  // of the box as it shows: bars that are drawn anew in another size would blur
  const width = useWindowDimensions().width - 2 * ZelvoVisualCostants.appMarginDefault;
  if (isExpired) {
    return <BarcodeExpiredContent initiativeId={barcode.initiativeId} />;
  }
  const close = I18n.t("global.buttons.close");
  const save = () =>
    void captureScreenshot(
      box,
      { width, filename: I18n.t(`${texts}.savedImage.filename`) },
      {
        onSuccess: () => ZelvoToast.success(I18n.t(`${texts}.savedImage.ok`)),
        onNoPermissions: () => ZelvoToast.info(I18n.t(`${texts}.savedImage.noPermission`)),
        onError: () => ZelvoToast.error(I18n.t("global.genericError"))
      }
    );
  return (
    <View style={ZelvoStyles.flex}>
      <HeaderSecondLevel
        title=""
        goBack={goBack}
        backAccessibilityLabel={I18n.t("global.buttons.back")}
        type="singleAction"
        firstAction={{ icon: "closeLarge", accessibilityLabel: close, onPress: goBack }}
      />
      <View style={ZelvoStyles.flex}>
        <GradientScrollView
          primaryActionProps={{ label: I18n.t(`${texts}.saveImageCta`), onPress: save }}
          secondaryActionProps={{ label: close, onPress: goBack }}
        >
          <PageTitle>{I18n.t(`${texts}.header`)}</PageTitle>
          <VSpacer size={8} />
          <Body>{I18n.t(`${texts}.body`, { initiativeName: barcode.initiativeName })}</Body>
          <VSpacer size={24} />
          {/* scanners want it light */}
          <ZelvoThemeContextProvider theme="light">
            <BarcodeBox ref={box} barcode={barcode} onExpired={setIsExpired} />
          </ZelvoThemeContextProvider>
        </GradientScrollView>
      </View>
    </View>
  );
};
