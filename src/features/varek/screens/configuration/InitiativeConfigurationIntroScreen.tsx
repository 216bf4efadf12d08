/*
 * Prepares the citizen for the configuration by listing an account and a payment instrument, each
 * as a row drawn by `RequiredDataItem`; nothing is entered here. On the way in, the initiative and
 * the mode are taken from the route and given to `useStartConfiguration`. On the way out, continue
 * sends `next` to the flow, while the close button only goes back in the navigation and sends the
 * flow nothing.
 */
import { useNavigation } from "@react-navigation/native";
import { StyleSheet, View } from "react-native";
import { Divider } from "@/design/Divider";
import { Icon, type ZelvoIcon } from "@/design/Icon";
import { IconButton } from "@/design/IconButton";
import { HSpacer, VSpacer } from "@/design/Spacers";
import { ConfigurationFrame } from "@/features/varek/components/configuration/ConfigurationFrame";
import { useConfigurationSend } from "@/features/varek/configuration";
import { useStartConfiguration } from "@/features/varek/hooks/useStartConfiguration";
import { VarekConfigurationRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { Body, H1, H4, H5, LabelSmall } from "@/ui/classic/Text";
import {
  useGroundColors,
  useInteractiveElementDefaultColor,
  ZelvoStyles
} from "@/ui/classic/theme";

/**
 * Calls two theme hooks in the middle of its JSX. React allows it because they run on every render
 * and in the same order; neither may be moved behind a condition. `useGroundColors()` returns a
 * function, which is then asked for the colour by name. The divider belongs to the row, so the
 * last row has one below it too.
 */
const RequiredDataItem = ({
  icon,
  title,
  subTitle
}: {
  icon: ZelvoIcon;
  title: string;
  subTitle: string;
}) => (
  <>
    <View style={[ZelvoStyles.row, styles.item]}>
      <Icon name={icon} size={24} color={useInteractiveElementDefaultColor()} />
      <HSpacer size={16} />
      <View style={ZelvoStyles.flex}>
        <H4>{title}</H4>
        <LabelSmall weight="Regular" color={useGroundColors()("bluegrey")}>
          {subTitle}
        </LabelSmall>
      </View>
    </View>
    <Divider />
  </>
);

/** What the citizen will be asked for. */
export const InitiativeConfigurationIntroScreen = () => {
  const params = useScreenParams(VarekConfigurationRoutes.VAREK_CONFIGURATION_INTRO);
  // The mode comes from whoever navigates here, whereas the IBAN and instruments screens each pass
  // a fixed one. Without params, both arguments are `undefined`.
  useStartConfiguration(params?.initiativeId, params?.mode);
  const send = useConfigurationSend();
  const { goBack } = useNavigation();
  return (
    <ConfigurationFrame
      customGoBack={
        <IconButton
          icon="closeLarge"
          color="neutral"
          accessibilityLabel={I18n.t("global.buttons.close")}
          onPress={goBack}
        />
      }
      footer={{
        type: "SingleButton",
        primary: {
          type: "Solid",
          buttonProps: {
            label: I18n.t("varek.configuration.intro.buttons.continue"),
            onPress: () => send({ type: "next" })
          }
        }
      }}
    >
      <H1 role="heading">{I18n.t("varek.configuration.intro.title")}</H1>
      <VSpacer size={8} />
      <Body>{I18n.t("varek.configuration.intro.body")}</Body>
      <VSpacer size={24} />
      <H5>{I18n.t("varek.configuration.intro.requiredData.title")}</H5>
      <VSpacer size={8} />
      <RequiredDataItem
        icon="institution"
        title={I18n.t("varek.configuration.intro.requiredData.ibanTitle")}
        subTitle={I18n.t("varek.configuration.intro.requiredData.ibanSubtitle")}
      />
      <RequiredDataItem
        icon="creditCard"
        title={I18n.t("varek.configuration.intro.requiredData.instrumentTitle")}
        subTitle={I18n.t("varek.configuration.intro.requiredData.instrumentSubtitle")}
      />
    </ConfigurationFrame>
  );
};

/**
 * Added to the shared row style; `alignItems` keeps the icon level with the middle of the texts,
 * even when the subtitle wraps.
 */
const styles = StyleSheet.create({ item: { alignItems: "center", paddingVertical: 16 } });
