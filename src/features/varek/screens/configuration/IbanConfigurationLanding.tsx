/*
 * Introduces the IBAN step, with a button that moves the flow on and a link that opens a bottom
 * sheet with more to read. The sheet hook hands back three things that are wired up here:
 * `present` goes to the link, `dismiss` to the button inside the sheet, and `bottomSheet` is the
 * element to render. Only the continue button speaks to the configuration flow; opening and
 * closing the sheet sends it nothing.
 */
import { StyleSheet, View } from "react-native";
import { ButtonSolid } from "@/design/Button";
import { ZelvoVisualCostants } from "@/design/constants";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { isSettingsVisibleAndHideProfileSelector } from "@/features/profile/store/profileSettings";
import { ConfigurationFrame } from "@/features/varek/components/configuration/ConfigurationFrame";
import { useConfigurationSend } from "@/features/varek/configuration";
import { I18n } from "@/i18n/engine";
import { Body, H3, Link } from "@/ui/classic/Text";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

const SHEET_PADDING = 130;

/** In place of the list, while the citizen has saved no account. */
export const IbanConfigurationLanding = () => {
  const send = useConfigurationSend();
  // Changes nothing but the wording of the sheet: `content` when it holds, `legacyContent` when it
  // doesn't.
  const hasSettings = useZelvoSelector(isSettingsVisibleAndHideProfileSelector);
  // `dismiss` is used inside the argument of the very call that returns it. This works because the
  // arrow on the sheet's button reads it only when pressed, long after the call is over;
  // `onPress={dismiss}` would read it before it has a value.
  const { present, dismiss, bottomSheet } = useZelvoBottomSheetAutoresizableModal(
    {
      title: I18n.t("varek.configuration.iban.landing.modal.title"),
      component: (
        <Body>
          {I18n.t(
            hasSettings
              ? "varek.configuration.iban.landing.modal.content"
              : "varek.configuration.iban.landing.modal.legacyContent"
          )}
        </Body>
      ),
      footer: (
        <View style={styles.sheetFooter}>
          <ButtonSolid
            fullWidth
            label={I18n.t("varek.configuration.iban.landing.modal.button")}
            onPress={() => dismiss()}
          />
        </View>
      )
    },
    SHEET_PADDING
  );
  // The sheet stands beside the frame and not among its children, hence the fragment.
  return (
    <>
      <ConfigurationFrame
        footer={{
          type: "SingleButton",
          primary: {
            type: "Solid",
            buttonProps: {
              label: I18n.t("global.buttons.continue"),
              onPress: () => send({ type: "next" })
            }
          }
        }}
      >
        <View style={styles.content}>
          <Pictogram name="ibanCard" size={180} />
          <VSpacer size={24} />
          <H3 role="heading" style={styles.text}>
            {I18n.t("varek.configuration.iban.landing.header")}
          </H3>
          <VSpacer size={8} />
          <Body style={styles.text}>{I18n.t("varek.configuration.iban.landing.body")}</Body>
          <Link role="button" onPress={present}>
            {I18n.t("varek.configuration.iban.landing.bodyLink")}
          </Link>
        </View>
      </ConfigurationFrame>
      {bottomSheet}
    </>
  );
};

/**
 * `flexGrow` lets the block take up the free height of its container, which gives `justifyContent`
 * the room to centre it.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
  text: { textAlign: "center" },
  sheetFooter: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault, paddingTop: 16 }
});
